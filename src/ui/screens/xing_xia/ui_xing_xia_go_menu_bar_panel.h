// Ten days on the road: what day it is, and what everybody did on it. When they are over, the way home.
#pragma once

#include "engine/loop/completion.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class XingXiaDayLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(XingXiaDayLine);
    void Bind(const std::string& text) { lineText->SetText(text); }

  private:
    FIELD(Handle<Label>, lineText);
};

class UIXingXiaGoMenuBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaGoMenuBarPanel);

    void ShowDay();
    // Done when the player goes home.
    engine::Completion OfferWayHome();

  private:
    void OnOpen() override;

    FIELD(Handle<Label>, dayTimeText);
    FIELD(Handle<Node>, dayContent);
    FIELD(Handle<Node>, line);
    FIELD(Handle<Button>, homeBtn);
};

}  // namespace Vellmoor
