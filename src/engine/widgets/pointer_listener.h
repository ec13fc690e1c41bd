// Tells others what the pointer does to a node, for whoever needs no widget class of his own:
//     PointerListener::On(node).pressed.Add(this, &TraitItem::OnPressEnter);
// What nobody listens to goes on to the widgets around.
#pragma once

#include "base/signal.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

class PointerListener final : public Widget {
  public:
    COMPONENT_FIELDS(PointerListener);

    // The node's listener, added where there is none yet.
    static PointerListener& On(Node& node);

    Signal<PointerEvent&> pressed, released, clicked, entered, exited, dragBegun, dragged, dragEnded;

    void OnPress(PointerEvent& event) override { Send(pressed, event); }
    void OnRelease(PointerEvent& event) override { Send(released, event); }
    void OnClick(PointerEvent& event) override { Send(clicked, event); }
    void OnEnter(PointerEvent& event) override { entered.Send(event); }
    void OnExit(PointerEvent& event) override { exited.Send(event); }
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override { dragged.Send(event); }
    void OnEndDrag(PointerEvent& event) override { dragEnded.Send(event); }
    bool CatchesPointer(Vector2 /*local*/) const override { return true; }

  private:
    static void Send(const Signal<PointerEvent&>& signal, PointerEvent& event);
};

}  // namespace Vellmoor::engine
