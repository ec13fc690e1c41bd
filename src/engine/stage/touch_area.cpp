/*
 * Finds the areas under a pixel and passes presses, releases and clicks on the bare world to the
 * foremost one. One process-wide Touches keeps the enabled areas, listens to the input and
 * remembers in touched_ which area was pressed. At() sorts by Depth, and IsUnder() does its test
 * in the node's own units.
 */
#include "engine/stage/touch_area.h"

#include "base/process_wide.h"
#include "engine/stage/depth.h"
#include "engine/stage/node_on_screen.h"
#include "engine/widgets/input.h"

namespace Vellmoor::engine {

namespace {

// Brings what the pointer does over the bare world to the foremost area under it.
class Touches : public Listener {
  public:
    Touches() {
        auto& world = TheInput().world;
        world.pressed.Add(this, &Touches::Press);
        world.released.Add(this, &Touches::Release);
        world.clicked.Add(this, &Touches::Click);
    }

    std::vector<TouchArea*> areas;

  private:
    void Press(PointerEvent& event) {
        auto under = TouchArea::At(event.place);
        touched_ = under.empty() ? nullptr : under.front();
        if (touched_) touched_->pressed.Send(event);
    }
    void Release(PointerEvent& event) {
        // Goes to the area that was pressed, wherever the finger is now; touched_ stays set for a
        // click that follows.
        if (touched_) touched_->released.Send(event);
    }
    void Click(PointerEvent& event) {
        auto camera = Camera::Current();
        bool isStillThere = touched_ && camera && touched_->IsUnder(event.place, *camera);
        if (isStillThere) touched_->clicked.Send(event);
    }

    Handle<TouchArea> touched_;
};

}  // namespace

void TouchArea::OnEnable() {
    ProcessWide<Touches>().areas.push_back(this);
}

void TouchArea::OnDisable() {
    std::erase(ProcessWide<Touches>().areas, this);
}

Vector2 TouchArea::MiddleOnScreen(const Camera& camera) const {
    auto [place, right, up] = NodeOnScreen(GetNode(), camera, facesCamera_);
    return place + right * middle_.x + up * middle_.y;
}

bool TouchArea::IsUnder(Vector2 pixel, const Camera& camera) const {
    auto local = NodeOnScreen(GetNode(), camera, facesCamera_).FromPixel(pixel);
    if (!local || size_.x <= 0 || size_.y <= 0) return false;
    Vector2 away = *local - middle_;
    // Scales the area to -1 to 1. With a size of 4 by 2, its corner (2, 1) becomes (1, 1): inside
    // the rectangle, but 1.41 from the middle and so outside the ellipse.
    away = {away.x / size_.x * 2, away.y / size_.y * 2};
    return isRound_ ? away.Length() <= 1 : std::max(std::abs(away.x), std::abs(away.y)) <= 1;
}

std::vector<Handle<TouchArea>> TouchArea::At(Vector2 pixel, std::string_view layer) {
    auto camera = Camera::Current();
    if (!camera) return {};
    std::vector<std::pair<Depth, TouchArea*>> found;
    for (TouchArea* area : ProcessWide<Touches>().areas) {
        const Node& node = area->GetNode();
        if ((!layer.empty() && node.Layer() != layer) || !area->IsUnder(pixel, *camera)) continue;
        // The running number settles ties: of two that are otherwise equal, the one enabled later
        // lies in front.
        found.emplace_back(Depth(*camera, node, area->Order(), Figure::Of(node), found.size()), area);
    }
    // Compares b with a, as a smaller Depth lies further back.
    std::sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return b.first < a.first; });
    std::vector<Handle<TouchArea>> areas;
    for (const auto& [depth, area] : found) areas.emplace_back(area);
    return areas;
}

}  // namespace Vellmoor::engine
