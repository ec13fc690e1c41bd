// Something that is on or off. Toggles of one group are exclusive: turning one on turns the others off.
#pragma once

#include "base/signal.h"
#include "engine/widgets/control.h"

namespace Vellmoor::engine {

class Toggle;

// A toggle belongs to the nearest group on a node around it, or to the one that it was given.
class ToggleGroup final : public Component {
  public:
    COMPONENT_FIELDS(ToggleGroup);

    // Otherwise the player can't turn off the one that is on; code can.
    bool AllowsNone() const { return allowsNone_; }
    void SetAllowsNone(bool allowsNone) { allowsNone_ = allowsNone; }
    Handle<Toggle> On() const;  // empty when all are off

  private:
    friend class Toggle;
    void TurnOffAllBut(const Toggle& toggle) const;
    std::vector<Handle<Toggle>> Members() const;

    FIELD_AS("allowsNone", bool, allowsNone_);
    std::vector<Handle<Toggle>> guests_;  // from outside of its node
};

class Toggle final : public Control {
  public:
    COMPONENT_FIELDS(Toggle);

    Signal<bool> changed;  // only when it really changes

    bool IsOn() const { return on_; }
    void SetOn(bool on);
    Handle<ToggleGroup> GetGroup() const;
    void SetGroup(Handle<ToggleGroup> group);
    void LeaveGroup();  // from now on it stands alone, wherever it is

    void OnClick(PointerEvent& event) override;

  protected:
    void OnCreate() override;
    const Text& Face() const override { return on_ && !onFace_.empty() ? onFace_ : Control::Face(); }

  private:
    void ShowMark() const;

    FIELD_AS("on", bool, on_);
    FIELD_AS("onFace", Text, onFace_);
    FIELD_AS("mark", Maybe<Node>, mark_);        // shown while it is on
    FIELD_AS("offMark", Maybe<Node>, offMark_);  // shown while it is off

    enum class Belongs : uint8_t { ByPlace, ToGiven, ToNone };
    Belongs belongs_ = Belongs::ByPlace;
    Handle<ToggleGroup> group_;
};

}  // namespace Vellmoor::engine
