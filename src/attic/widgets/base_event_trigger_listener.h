// Calls back whatever the pointer and the keyboard's focus do to a node:
//     BaseEventTriggerListener::Get(node).onPress = [](Node& node) { ... };  // each frame while it is held
//     down
#pragma once

#include <functional>

#include "engine/widgets/widget.h"

namespace Vellmoor {

class BaseEventTriggerListener final : public engine::Widget {
  public:
    COMPONENT_FIELDS(BaseEventTriggerListener);
    using VoidDelegate = std::function<void(engine::Node&)>;

    // The node's own, added where there is none yet.
    static BaseEventTriggerListener& Get(engine::Node& node);

    VoidDelegate onClick, onDown, onUp, onPress, onEnter, onExit, onSelect, onUpdateSelect;
    bool IsPress() const { return isPress_; }

    void OnClick(engine::PointerEvent&) override { Tell(onClick); }
    void OnPress(engine::PointerEvent&) override;
    void OnRelease(engine::PointerEvent&) override;
    void OnEnter(engine::PointerEvent&) override { Tell(onEnter); }
    void OnExit(engine::PointerEvent&) override { Tell(onExit); }
    void OnFocus(bool hasFocus) override;
    bool CatchesPointer(engine::Vector2 /*local*/) const override { return true; }

  protected:
    void OnFrame() override;
    void OnDisable() override;

  private:
    void Tell(const VoidDelegate& callback) {
        if (callback) callback(GetNode());
    }

    bool isPress_ = false, isSelected_ = false;
};

}  // namespace Vellmoor
