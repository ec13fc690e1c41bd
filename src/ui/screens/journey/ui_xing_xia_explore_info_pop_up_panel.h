// What the traveller has to do, and what is known of the region by now.
#pragma once

#include "travel/journey.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UITravelTaskItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UITravelTaskItem);

    void Bind(const std::string& title, const std::string& desc, const std::string& detail,
              const std::string& mark);

  private:
    FIELD(Handle<Label>, Title);
    FIELD(Handle<Label>, Desc);
    FIELD(Handle<Label>, Attr);
    FIELD(Handle<Label>, Mark);
};

class UIXingXiaExploreInfoPopUpPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaExploreInfoPopUpPanel);

  private:
    void OnOpen() override;
    void RefreshTask();
    void AddTask(const TravelTask& given);
    void RefreshTravelRateInfo();

    FIELD(Handle<Toggle>, m_TaskToggle);
    FIELD(Handle<Toggle>, m_BonusToggle);
    FIELD(Handle<Button>, m_CloseButton);
    FIELD(Handle<Node>, itemContent);
    FIELD(Handle<Node>, item);
};

// Only how much of the region is known, and what he has heard there.
class UIXingXiaExploreRateInfoPopUpPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaExploreRateInfoPopUpPanel);

  private:
    void OnOpen() override;

    FIELD(Handle<Label>, m_Text);
    FIELD(Handle<Button>, m_SelfButton);
};

}  // namespace Vellmoor
