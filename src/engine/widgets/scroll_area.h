// Shows a part of something larger, its first child, which the player moves by dragging, by a throw or by the
// wheel. A drag may begin on a button inside. Only the rows that can be seen are drawn.
#pragma once

#include "engine/pictures/sprite_slot.h"
#include "engine/scene/links.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

class ScrollArea : public Widget {
  public:
    COMPONENT_FIELDS(ScrollArea);

    // How far the content has moved from its beginning, which is at the upper left.
    Vector2 Scrolled() const;
    void SetScrolled(Vector2 distance);
    // The farthest that it goes.
    Vector2 Longest() const;
    void ScrollToEnd() { SetScrolled(Longest()); }
    // As little as needed for that widget inside to be seen.
    void ScrollTo(const Rect& inside);
    void SetDirections(bool horizontal, bool vertical);

    void OnPress(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
    void OnWheel(PointerEvent& event) override;
    bool CatchesPointer(Vector2 /*local*/) const override { return true; }
    bool Clips() const override { return true; }
    bool HoldsWiderContent() const override { return horizontal_; }
    void DrawOver(const Brush& brush) override;

  protected:
    void OnCreate() override;
    void OnFrame() override;

  private:
    Rect* Content() const;
    void TieContent();
    void ShowHint() const;
    Vector2 Nearest() const;
    Vector2 Within(Vector2 distance) const;
    void MoveTo(Vector2 distance);

    FIELD_AS("horizontal", bool, horizontal_);
    FIELD_AS("vertical", bool, vertical_, true);
    FIELD_AS("inertia", bool, inertia_, true);
    FIELD_AS("centred", bool, isCentred_);           // content that is narrower stands in the middle
    FIELD_AS("handle", Text, handle_);               // the sprite that shows which part is seen
    FIELD_AS("emptyHint", Maybe<Node>, emptyHint_);  // seen while the content has nothing to show

    SpriteSlot handleSprite_;
    bool isDragged_ = false;
    Vector2 dragged_;   // since the last frame
    Vector2 velocity_;  // units a second
    Vector2 wheeled_;   // still to go
};

}  // namespace Vellmoor::engine
