#include "engine/widgets/drawing.h"

#include <numbers>

#include "engine/scene/node.h"
#include "engine/widgets/arrangement.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/turned_painter.h"

namespace Vellmoor::engine {

namespace {

// What a node inherits: where its own origin lies on the screen, how large a unit is, and the tint of all above.
struct Sheet {
    Painter& painter;
    Vector2 origin;
    float scale;
    Color tint;
    PixelArea seen;  // nothing outside is visible
};

PixelArea Meet(const PixelArea& a, const PixelArea& b) {
    float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
    float right = std::min(a.x + a.width, b.x + b.width), bottom = std::min(a.y + a.height, b.y + b.height);
    return {x, y, std::max(0.f, right - x), std::max(0.f, bottom - y)};
}

bool IsNothing(const PixelArea& area) { return area.width <= 0 || area.height <= 0; }

void DrawNode(const Node& node, const Sheet& parent);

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
    if (!IsNothing(Meet(area, sheet.seen))) {
        for (Widget* widget : widgets) widget->Draw(brush);
    }
    if (clips) {
        sheet.seen = Meet(area, sheet.seen);
        if (IsNothing(sheet.seen)) return;
        sheet.painter.PushClip(sheet.seen);
    }
    for (const auto& child : node.Children()) DrawNode(*child, sheet);
    if (clips) sheet.painter.PopClip();
    for (Widget* widget : widgets) widget->DrawOver(brush);
}

void DrawNode(const Node& node, const Sheet& parent) {
    if (!node.IsActiveSelf() || node.IsDestroyed()) return;
    Sheet sheet = parent;
    Vector3 place = node.LocalPosition(), scale = node.LocalScale();
    sheet.origin = {parent.origin.x + place.x * parent.scale, parent.origin.y - place.y * parent.scale};

    if (node.LocalRotation() == Rotation() && scale.x == scale.y && scale.x > 0) {
        sheet.scale *= scale.x;
        DrawContent(node, sheet);
        return;
    }
    // What the turned node's own axes look like from the front: also when it turns over like a card.
    Vector3 right = node.LocalRotation() * Vector3{scale.x, 0, 0}, up = node.LocalRotation() * Vector3{0, scale.y, 0};
    float height = up.Flat().Length();
    if (height <= 0) return;
    float width = (right.x * up.y - right.y * up.x) / height;
    float degrees = std::atan2(up.x, up.y) * 180 / std::numbers::pi_v<float>;
    TurnedPainter painter(parent.painter, sheet.origin, {width, height}, degrees);
    // Which part of it can be seen is hard to say from in there, so everything counts as visible.
    DrawContent(node, {painter, sheet.origin, sheet.scale, sheet.tint, {-1e6f, -1e6f, 2e6f, 2e6f}});
}

}  // namespace

void DrawCanvases(Painter& painter) {
    LayOutNow();
    for (const Canvas* canvas : Canvas::All()) {
        const auto& fit = canvas->Fit();
        Sheet sheet{painter, canvas->ToPixel({}), fit.scale, Color(), fit.view};
        painter.PushClip(fit.view);
        DrawNode(canvas->GetNode(), sheet);
        painter.PopClip();
    }
}

}  // namespace Vellmoor::engine
