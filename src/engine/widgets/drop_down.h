// Shows one of several choices; a touch opens the list of them all.
#pragma once

#include "base/signal.h"
#include "engine/widgets/button.h"
#include "engine/widgets/label.h"

namespace Vellmoor::engine {

class DropDown final : public Control {
  public:
    COMPONENT_FIELDS(DropDown);

    Signal<int> changed;  // the new choice; only when it really changes

    const std::vector<Text>& Options() const { return options_; }
    // The first one is chosen, without an event.
    void SetOptions(std::vector<Text> options);
    int Choice() const { return choice_; }
    void Choose(int option);

    bool IsOpen() const { return static_cast<bool>(curtain_); }
    // The button of that choice, while the list is open.
    Button& Row(int option) const;
    void Open();
    void Close();

    void OnClick(PointerEvent& event) override;

  protected:
    void OnCreate() override;
    void OnDisable() override;

  private:
    void ShowChoice() const;
    void PlaceList(Rect& list, const Rect& rows) const;

    FIELD_AS("options", std::vector<Text>, options_);
    FIELD_AS("choice", int32_t, choice_);
    FIELD_AS("caption", Handle<Label>, caption_);
    FIELD_AS("list", Handle<Node>, list_);      // hidden until it opens
    FIELD_AS("option", Handle<Node>, option_);  // inside the list: what each choice is made from

    std::vector<Handle<Button>> rows_;
    Handle<Node> curtain_;  // covers the screen while the list is open, so that a touch beside it closes it
};

}  // namespace Vellmoor::engine
