// Lets the thumb lean a card: it follows from wherever it is touched. Far enough to one side, letting go
// means it; else the card springs back. Whoever only touches it is shown how it goes.
#pragma once

#include "engine/widgets/rect.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class DragCarPanel final : public engine::Widget {
  public:
    COMPONENT_FIELDS(DragCarPanel);
    template <class T>
    using Handle = engine::Handle<T>;

    // While it is leaned, how far to the right; and where it was let go.
    Signal<float> leaned, letGo;
    Signal<> touched;

    void SetIsCanDrag(bool can) { isCanDrag_ = can; }
    bool IsMeant(float way) const { return std::abs(way) > xCheckDistance; }
    // How much of the answer on that side has come forward, from 0 to 1.
    float Forward(float way) const;

    void Lean(engine::Vector2 way);
    void SpringBack();
    void Nod();               // a little to both sides: this is how it is done
    void PullTo(float side);  // as far as a thumb that means it, -1 to the left or 1 to the right

    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnEndDrag(engine::PointerEvent& event) override;
    void OnClick(engine::PointerEvent& event) override;
    bool CatchesPointer(engine::Vector2 /*local*/) const override { return true; }

  private:
    engine::Vector2 Way(const engine::PointerEvent& event) const;
    engine::Rect& Car() const { return *engine::Rect::Of(*imgRect); }
    engine::Routine NodTwice();
    engine::Routine Pull(float side);

    FIELD(Handle<engine::Node>, imgRect);
    FIELD(float, xCheckDistance, 240.f);
    FIELD(float, tipsDistance, 70.f);
    FIELD(float, imgMovtion, 0.36f);           // of the way that the thumb goes
    FIELD(float, MovtionPreRotation, 0.028f);  // degrees for each unit

    bool isCanDrag_ = false, isDragged_ = false;
    engine::RoutineHandle moving_;
};

}  // namespace Vellmoor
