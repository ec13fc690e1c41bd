#include "engine/widgets/widget.h"

#include "base/process_wide.h"
#include "engine/scene/node.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

struct ScreenChange {
    bool happened = true;
};

}  // namespace

void ScreenNeedsDrawing() { ProcessWide<ScreenChange>().happened = true; }

bool TakeScreenNeedsDrawing() { return std::exchange(ProcessWide<ScreenChange>().happened, false); }

Rect& Widget::GetRect() const {
    Rect* rect = Rect::Of(GetNode());
    return rect == nullptr ? GetNode().Add<Rect>() : *rect;
}

void Widget::OnEnable() { NeedsLayout(); }

void Widget::OnDisable() { NeedsLayout(); }

void Widget::LooksDifferent() const { ScreenNeedsDrawing(); }

void Widget::NeedsLayout() const { GetRect().NeedsLayout(); }

}  // namespace Vellmoor::engine
