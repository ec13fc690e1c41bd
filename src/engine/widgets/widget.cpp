/*
 * Passes a widget's changes on: switching it on or off asks its node's Rect for a new layout.
 */
#include "engine/widgets/widget.h"

#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

Rect& Widget::GetRect() const {
    // A node without a Rect gets one on the first call.
    Rect* rect = Rect::Of(GetNode());
    return rect == nullptr ? GetNode().Add<Rect>() : *rect;
}

void Widget::OnEnable() {
    NeedsLayout();
}

void Widget::OnDisable() {
    NeedsLayout();
}

void Widget::LooksDifferent() const {
    NoteLookChange();
}

void Widget::NeedsLayout() const {
    GetRect().NeedsLayout();
}

}  // namespace Vellmoor::engine
