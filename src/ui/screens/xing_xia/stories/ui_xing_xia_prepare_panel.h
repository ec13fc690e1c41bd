// Stories that the player has laid aside, and how many days each still waits. A touch takes one up.
#pragma once

#include "adventure/stories/adventure_messages.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class XXStoryEventSP;

class UIXingXiaPrepareStoryItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIXingXiaPrepareStoryItem);

    void Bind(const XXStoryEventSP& story);

  private:
    FIELD(Handle<Button>, clickButton);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, numberText);
};

class UIXingXiaPreparePanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaPreparePanel);

  private:
    void OnOpen() override;
    void InitPrepareBoxItems();
    void OnInit(const InitUIPrepareBoxs&) { InitPrepareBoxItems(); }
    void OnRefresh(const RefreshUIPrepareBoxs&) { InitPrepareBoxItems(); }

    FIELD(Handle<Node>, prepareStoryItem);
    FIELD(Handle<Node>, boxes);
};

}  // namespace Vellmoor
