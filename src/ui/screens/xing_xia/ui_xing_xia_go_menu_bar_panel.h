// Ten days on the road: a diary of what everybody did, to which each day adds its page. It grows no further
// while the player reads back in it. When the days are over, the way home.
#pragma once

#include "engine/loop/completion.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class XingXiaDayLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(XingXiaDayLine);

    // The first line of a day bears its date.
    void Bind(const std::string& date, const std::string& text);

  private:
    FIELD(Handle<Label>, dateText);
    FIELD(Handle<Label>, lineText);
};

class UIXingXiaGoMenuBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaGoMenuBarPanel);

    void ShowDay();
    bool IsReading() const { return isReading_; }
    // Done when the player goes home.
    engine::Completion OfferWayHome();

  private:
    void OnOpen() override;
    void OnFrame() override;
    void SetReading(bool isReading);
    void TurnTo(float height);

    FIELD(Handle<Label>, dayTimeText);
    FIELD(Handle<ScrollArea>, days);
    FIELD(Handle<Node>, dayContent);
    FIELD(Handle<Node>, line);
    FIELD(Handle<Button>, waitBtn);
    FIELD(Handle<Label>, waitText);
    FIELD(Handle<Button>, homeBtn);

    bool isReading_ = false;
    float openedAt_ = 0;  // how far down the diary was opened; elsewhere, the player has turned the page
};

}  // namespace Vellmoor
