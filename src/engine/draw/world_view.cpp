/*
 * Keeps the list of enabled views and draws them from back to front, inside one part of the
 * screen, through the current camera; without a camera nothing is drawn.
 */
#include "engine/draw/world_view.h"

#include "base/process_wide.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

struct ActiveViews {
    std::vector<WorldView*> views;
};

}  // namespace

void WorldView::SetOrder(int order) {
    order_ = order;
    NoteLookChange();
}

void WorldView::SetColor(const Color& color) {
    if (color_ == color) return;
    color_ = color;
    NoteLookChange();
}

void WorldView::OnEnable() {
    ProcessWide<ActiveViews>().views.push_back(this);
}

void WorldView::OnDisable() {
    std::erase(ProcessWide<ActiveViews>().views, this);
}

void DrawWorld(Painter& painter, const PixelArea& view) {
    auto camera = Camera::Current();
    if (!camera) return;
    camera->SetView(view);

    // A copy, so that a view may be enabled or disabled during the drawing without changing the
    // list that is walked.
    auto views = ProcessWide<ActiveViews>().views;
    std::vector<std::tuple<int, float, size_t>> places;  // from back to front
    for (size_t i = 0; i < views.size(); ++i) {
        // Sorted upwards, so z 5 becomes -5 and comes before z 1; the index settles ties in the
        // order of enabling.
        places.emplace_back(views[i]->Order(), -views[i]->GetNode().Position().z, i);
    }
    std::sort(places.begin(), places.end());

    painter.PushClip(view);
    for (const auto& [order, depth, i] : places) {
        Guarded("drawing the world", [&] { views[i]->Draw(painter, *camera); });
    }
    painter.PopClip();
}

}  // namespace Vellmoor::engine
