// The tweens that move nodes.
#include "engine/loop/tween.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

Tween MoveTo(Node& node, Vector3 localPosition, float seconds) {
    return TweenTo(
        node, [&] { return node.LocalPosition(); }, [&](Vector3 at) { node.SetLocalPosition(at); },
        localPosition, seconds);
}

Tween MoveToWorld(Node& node, Vector3 position, float seconds) {
    return TweenTo(
        node, [&] { return node.Position(); }, [&](Vector3 at) { node.SetPosition(at); }, position, seconds);
}

Tween ScaleTo(Node& node, Vector3 localScale, float seconds) {
    return TweenTo(
        node, [&] { return node.LocalScale(); }, [&](Vector3 scale) { node.SetLocalScale(scale); },
        localScale, seconds);
}

Tween RotateTo(Node& node, const Rotation& localRotation, float seconds) {
    return TweenTo(
        node, [&] { return node.LocalRotation(); },
        [&](const Rotation& rotation) { node.SetLocalRotation(rotation); }, localRotation, seconds);
}

// Each step is added to where the node stands at that moment, so no fixed position is held and
// other movement of the node is kept.
Tween Shake(Node& node, float seconds, float strength, int vibrations) {
    return Shake(
        node, [&](Vector2 step) { node.SetLocalPosition(node.LocalPosition() + step); }, seconds, strength,
        vibrations);
}

namespace {

// A way of straight pieces that begins where its node stands.
class Path {
  public:
    Path(Node& node, std::vector<Vector3> points, std::function<void(size_t)> reached)
        : node_(node), points_(std::move(points)), reached_(std::move(reached)) {}

    // With ends_ at 3 and 4, a part of 0.5 is a distance of 2 and lies on piece 0; a part of 0.9
    // is 3.6 and lies on piece 1. There must be at least one point, which MoveAlong() sees to.
    void Show(float part) {
        // Measured at the first showing, not on construction, so the way begins where the node
        // stands when the movement really starts.
        if (ends_.empty()) Measure();
        float distance = part * ends_.back();
        size_t piece = 0;
        while (piece + 1 < points_.size() && distance > ends_[piece]) ++piece;
        node_.SetLocalPosition(PointOn(piece, distance));
        // One frame may pass several points, and each is reported in order. A part of 1 reports
        // all that are left, whatever rounding did to the distance.
        while (next_ < points_.size() && (part == 1 || distance >= ends_[next_])) {
            // Moves on before the call, so a point is not reported twice if the callback leads
            // back here or throws.
            size_t index = next_++;
            if (reached_) reached_(index);
        }
    }

  private:
    // Sums up the pieces: from 0 over points at 3 and then 1 further, ends_ becomes 3 and 4.
    void Measure() {
        start_ = node_.LocalPosition();
        float length = 0;
        for (size_t i = 0; i < points_.size(); ++i) {
            length += (points_[i] - Before(i)).Length();
            ends_.push_back(length);
        }
    }

    Vector3 Before(size_t piece) const { return piece == 0 ? start_ : points_[piece - 1]; }

    Vector3 PointOn(size_t piece, float distance) const {
        float length = (points_[piece] - Before(piece)).Length();
        // Two equal points in a row, or a first point where the node already stands, would
        // otherwise divide by zero.
        if (length == 0) return points_[piece];
        // Goes back from the end of the piece by the share still to cover: on a piece of length 3
        // that ends at 3, distance 2 leaves 1/3. The limit of 1 keeps rounding from going back
        // past the beginning.
        return Between(points_[piece], Before(piece), std::min((ends_[piece] - distance) / length, 1.0f));
    }

    Node& node_;
    std::vector<Vector3> points_;
    std::function<void(size_t)> reached_;
    Vector3 start_;
    std::vector<float> ends_;  // the way up to each point
    size_t next_ = 0;
};

}  // namespace

Tween MoveAlong(Node& node, std::vector<Vector3> points, float seconds,
                std::function<void(size_t index)> reached) {
    if (points.empty()) return Tween(node, seconds, {});
    Path path(node, std::move(points), std::move(reached));
    // The lambda owns its copy of the path and is mutable because Show() keeps its progress there.
    // Linear easing gives an even speed over long and short pieces alike.
    return Tween(node, seconds, [path](float part) mutable { path.Show(part); }).With(Ease::Linear);
}

}  // namespace Vellmoor::engine
