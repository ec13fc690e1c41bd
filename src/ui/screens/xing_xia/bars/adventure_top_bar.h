// What both kinds of adventure show above them: the sect's money and fame, the date, the ten days with how
// much of them is over, and how fast they pass.
#pragma once

#include "adventure/map/map_clock.h"
#include "sect/sect_messages.h"
#include "ui/framework/windows/window.h"
#include "world/world_messages.h"

namespace Vellmoor {

// One of the ten days.
class UIXingXiaTimeLinePoint final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIXingXiaTimeLinePoint);

    void SetNone() { SetFade(0); }
    void SetFade(float alpha) { fill->SetColor(fill->GetColor().WithAlpha(alpha)); }
    void ShowStoryTag(bool isShown) { storyTag->SetActive(isShown); }

  private:
    FIELD(Handle<Image>, fill);
    FIELD(Handle<Node>, storyTag);
};

class AdventureTopBar : public ZRUIBase {
  protected:
    void OnOpen() override;
    void OnShow() override { OnRefreshData(); }

    // Of the adventure whose bar it is.
    virtual float TimePassScale() const = 0;
    virtual void SetTimePassScale(float scale) = 0;
    virtual std::vector<float> Scales() const = 0;  // slow, normal, fast
    virtual float DayProgress() const { return told_; }
    virtual std::shared_ptr<void> HoldTime() = 0;  // until that is gone

    void OnRefreshData();
    void ShowDays(float progress);

    std::vector<UIXingXiaTimeLinePoint*> points_;
    float told_ = 0;  // how much of today is over

    FIELD(Handle<Label>, dayTimeText);
    FIELD(Handle<Label>, moneyText);
    FIELD(Handle<Label>, shengwangText);
    FIELD(Handle<Image>, shengwangIcon);
    FIELD(Handle<Button>, menuButton);
    FIELD(Handle<Node>, TimeLineContent);
    FIELD(Handle<Node>, timelinePointPrefab);
    FIELD(std::vector<Handle<Toggle>>, timeSpeedToggles);

  private:
    engine::Routine OpenMenu();
    void OnMoneyChange(const HallvarMoneyChange&) { OnRefreshData(); }
    void OnFameChange(const HallvarShengWangChange&) { OnRefreshData(); }
    void OnTimeChange(const GameWorldTimeChange&);
    void OnTimeProgressPass(const XingXiaTimeProgressPass& told) { ShowDays(told_ = told.progress); }
};

// That of the map.
class UIXingXiaGoTopBarPanel final : public AdventureTopBar {
  public:
    COMPONENT_FIELDS(UIXingXiaGoTopBarPanel);

  private:
    float TimePassScale() const override;
    void SetTimePassScale(float scale) override;
    std::vector<float> Scales() const override { return {MapClock::slow, MapClock::normal, MapClock::fast}; }
    float DayProgress() const override;
    std::shared_ptr<void> HoldTime() override;
};

}  // namespace Vellmoor
