// Lets the player pick one of a few things, which then takes its place at once.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

// Carries a choice through a window that is completed by derivation. The derived class supplies
// its choices through Things(); the base holds one of them in looked_ and the callback given to
// Bind in taken_. Each choice brings its own take function with it.
struct PickedThing {
    std::string name, picture, desc;
    std::function<void()> take;
};

class SelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(SelectItem);

    void Bind(const PickedThing& thing, std::function<void()> chosen);

  private:
    // Switched off on leaving, so that a widget that is used again does not start out chosen.
    void OnDespawn() override { toggle->SetOn(false); }

    FIELD(Handle<Toggle>, toggle);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, name);
};

class ThingPickerWindow : public ZRUIBase {
  public:
    void Bind(std::function<void()> taken);

  protected:
    virtual std::vector<PickedThing> Things() const = 0;

  private:
    void OnOpen() override;
    void OnClose() override;
    void LookAt(const PickedThing& thing);
    void Confirm();

    FIELD(Handle<Node>, selectItemPrefab);
    FIELD(Handle<Node>, selectItemContent);
    FIELD(Handle<Label>, titleNameText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    // A copy, because Things() returns its list by value.
    PickedThing looked_;
    std::function<void()> taken_;
};

}  // namespace Vellmoor
