#include "engine/widgets/drawing.h"

#include <numbers>

#include "engine/platform/log.h"
#include "engine/widgets/arrangement.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/flat_view.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/turned_painter.h"

namespace Vellmoor::engine {

namespace {

// What a node inherits: where its origin lies on the screen, how large a unit is, and the tint of all above.
struct Sheet {
    Painter& painter;
    Vector2 origin;
    float scale;
    Color tint;
    PixelArea seen;  // nothing outside is visible
};

void DrawNode(const Node& node, const Sheet& parent);

// Of a list only the rows near the visible part are looked at. What a row shows beyond its own rectangle may
// reach as far as the next row.
bool IsFarOutside(const Node& row, const Sheet& sheet) {
    const Rect* rect = Rect::Of(row);
    if (rect == nullptr) return false;
    Area local = rect->Local();
    float size = std::max(local.width, local.height) * sheet.scale * 2;
    Vector2 place = row.LocalPosition().Flat() * sheet.scale;
    Vector2 middle{sheet.origin.x + place.x, sheet.origin.y - place.y};
    return sheet.seen.Intersection({middle.x - size, middle.y - size, size * 2, size * 2}).IsNothing();
}

void DrawContent(const Node& node, Sheet sheet) {
    const Rect* rect = nullptr;
    std::vector<Widget*> widgets;
    bool clips = false, isList = false;
    for (const auto& component : node.Components()) {
        if (!component->IsEnabled()) continue;
        if (auto* found = dynamic_cast<Rect*>(component.get())) {
            rect = found;
        } else if (auto* widget = dynamic_cast<Widget*>(component.get())) {
            widgets.push_back(widget);
            sheet.tint = sheet.tint * widget->Tint();
            clips = clips || widget->Clips();
            isList = isList || dynamic_cast<Arrangement*>(widget) != nullptr;
        }
    }
    if (sheet.tint.a <= 0) return;

    Area local = rect == nullptr ? Area() : rect->Local();
    PixelArea area{sheet.origin.x + local.x * sheet.scale, sheet.origin.y - local.Top() * sheet.scale,
                   local.width * sheet.scale, local.height * sheet.scale};
    Brush brush{sheet.painter, area, sheet.scale, sheet.tint};
    if (!sheet.seen.Intersection(area).IsNothing()) {
        for (Widget* widget : widgets) Guarded(node.Name(), [&] { widget->Draw(brush); });
    }
    if (clips) {
        sheet.seen = sheet.seen.Intersection(area);
        if (sheet.seen.IsNothing()) return;
        sheet.painter.PushClip(sheet.seen);
    }
    for (const auto& child : node.Children()) {
        if (!isList || !IsFarOutside(*child, sheet)) DrawNode(*child, sheet);
    }
    if (clips) sheet.painter.PopClip();
    for (Widget* widget : widgets) Guarded(node.Name(), [&] { widget->DrawOver(brush); });
}

void DrawNode(const Node& node, const Sheet& parent) {
    if (!node.IsActiveSelf() || node.IsDestroyed()) return;
    Sheet sheet = parent;
    FlatView view(node);
    sheet.origin = {parent.origin.x + view.place.x * parent.scale,
                    parent.origin.y - view.place.y * parent.scale};
    if (view.isUpright) {
        sheet.scale *= view.right.x;
        DrawContent(node, sheet);
        return;
    }
    float height = view.up.Length();
    if (view.Flatness() == 0) return;
    float degrees = std::atan2(view.up.x, view.up.y) * 180 / std::numbers::pi_v<float>;
    TurnedPainter painter(parent.painter, sheet.origin, {view.Flatness() / height, height}, degrees);
    // Which part of it can be seen is hard to say from in there, so everything counts as visible.
    DrawContent(node, {painter, sheet.origin, sheet.scale, sheet.tint, {-1e6f, -1e6f, 2e6f, 2e6f}});
}

}  // namespace

void DrawCanvases(Painter& painter) {
    LayOutNow();
    for (const Canvas* canvas : Canvas::All()) {
        for (const PixelArea& area : canvas->Areas()) {
            painter.PushClip(area);
            DrawNode(canvas->GetNode(), {painter, canvas->ToPixel({}), canvas->Fit().scale, Color(), area});
            painter.PopClip();
        }
    }
}

}  // namespace Vellmoor::engine
