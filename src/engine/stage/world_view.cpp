/*
 * Keeps a process-wide list of the enabled views and paints them from back to front. Enabling a
 * view appends it and disabling takes it out, so the list stays in the order of enabling.
 * DrawWorld() works out a depth for each entry, sorts by it and lets the views draw inside one
 * clip.
 */
#include "engine/stage/world_view.h"

#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "engine/stage/depth.h"
#include "engine/stage/figure.h"

namespace Vellmoor::engine {

namespace {

struct ActiveViews {
    std::vector<WorldView*> views;
};

// A view and the place that it has between all others.
struct Part {
    WorldView* view;
    const Figure* figure;
    Depth depth;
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

    std::vector<Part> parts;
    for (WorldView* each : ProcessWide<ActiveViews>().views) {
        const auto* figure = Figure::Of(each->GetNode());
        // The last argument counts the parts made before this one, so it grows with the order of
        // enabling.
        parts.push_back({each, figure, Depth(*camera, each->GetNode(), each->Order(), figure, parts.size())});
    }
    // std::sort promises no order among equals, so views of the same depth could change places.
    std::sort(parts.begin(), parts.end(), [](const Part& a, const Part& b) { return a.depth < b.depth; });

    painter.PushClip(view);
    for (const auto& [each, figure, depth] : parts) {
        WorldBrush brush{painter, *camera};
        if (figure != nullptr) brush.tint = figure->Tint(), brush.light = figure->Light();
        Guarded("drawing the world", [&] { each->Draw(brush); });
    }
    painter.PopClip();
}

}  // namespace Vellmoor::engine
