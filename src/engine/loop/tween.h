// A change that takes its time: a window slides in, a bar fills, a colour fades.
//     MoveTo(*window, {0, 100}, 0.3f).With(Ease::OutCirc).OnComplete([] { ... });
// It starts by itself, goes on while its target is hidden, and ends with it. A routine can wait for it:
//     co_await ScaleTo(*seal, {1.2f, 1.2f, 1}, 0.2f);
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "base/enum_names.h"
#include "engine/geometry.h"
#include "engine/scene/object.h"

namespace Vellmoor::engine {

class Node;

NAMED_ENUM(Ease, Linear, InOutQuad, OutCirc, InSine);

class Tween {
  public:
    Tween() = default;
    // `show` is called once a frame with the eased part that is behind it, at last with 1. Without it, time
    // passes.
    Tween(const Object& target, float seconds, std::function<void(float part)> show);

    Tween& With(Ease ease);  // in-out quad unless told otherwise
    Tween& OnStep(std::function<void()> call);
    Tween& OnComplete(std::function<void()> call);

    void Pause() const;
    void Resume() const;
    void Kill() const;  // leaves everything as it stands; OnComplete is not called
    bool IsRunning() const;

  private:
    friend class Tweens;
    friend Tween Sequence(std::vector<Tween> parts);
    friend Tween Shake(const Object& target, std::function<void(Vector2 step)> move, float seconds,
                       float strength, int vibrations);
    struct State;
    explicit Tween(std::shared_ptr<State> state);
    State& GetState() const;  // an error for one that was never begun
    std::shared_ptr<State> state_;
};

// One after the other. It ends as a whole when it is killed or the target of the part that runs is gone.
Tween Sequence(std::vector<Tween> parts);

// From the value that `get` gives when the tween begins. With it, a tween of any value is one line:
//     return TweenTo(group, [&] { return group.Alpha(); }, [&](float alpha) { group.SetAlpha(alpha); }, to,
//     seconds);
template <class T, class Get, class Set>
Tween TweenTo(const Object& target, Get get, Set set, T to, float seconds) {
    return Tween(target, seconds, [get, set, to, from = std::optional<T>()](float part) mutable {
        if (!from) from = get();
        set(Between(*from, to, part));
    });
}

Tween MoveTo(Node& node, Vector3 localPosition, float seconds);
Tween MoveToWorld(Node& node, Vector3 position, float seconds);
Tween ScaleTo(Node& node, Vector3 localScale, float seconds);
Tween RotateTo(Node& node, const Rotation& localRotation, float seconds);  // the shorter way round

// Straight from point to point (local positions) at an even speed; `reached` is told the index of each.
Tween MoveAlong(Node& node, std::vector<Vector3> points, float seconds,
                std::function<void(size_t index)> reached = {});

// To and fro by up to `strength`, ever less, and back to where it began, also when it is killed. `move` is
// told each further step, so that the target may move on its own meanwhile.
Tween Shake(const Object& target, std::function<void(Vector2 step)> move, float seconds, float strength,
            int vibrations = 10);
Tween Shake(Node& node, float seconds, float strength, int vibrations = 10);

}  // namespace Vellmoor::engine
