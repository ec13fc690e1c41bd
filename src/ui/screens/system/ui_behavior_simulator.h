// Where designers read what heroes and gods do on their own, day by day. What passes is told by whoever runs
// the days.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

class UIBehaviorSimulatorRoleItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIBehaviorSimulatorRoleItem);

    void Bind(const RoleSP& role, std::function<void()> chosen);

  private:
    FIELD(Handle<Button>, roleBtn);
    FIELD(Handle<Label>, nameText);
};

class UIBehaviorSimulatorDay final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIBehaviorSimulatorDay);

    void Bind(const std::string& report) { dayText->SetText(report); }

  private:
    FIELD(Handle<Label>, dayText);
};

class UIBehaviorSimulator final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIBehaviorSimulator);

    // The heroes and gods who are watched.
    void Bind(const std::vector<Shared<RoleSP>>& heroes, const std::vector<Shared<RoleSP>>& gods);
    void SetTitle(const std::string& title) { titleText->SetText(title); }
    void SetProgress(float share) { progressSlider->SetValue(share); }
    void SetWaited(float share) { waitFill->SetValue(share); }
    // Below the days before, which go once the text has grown too long.
    void UpdateReportText(const std::string& txt);

    bool IsAutoRunMode() const { return autoToggle->IsOn(); }
    float WaiteTime() const { return waitSlider->Value(); }
    std::function<void()> runNext;

  private:
    void OnOpen() override;
    void OnAutoChange(bool isAuto);
    void OnWaitChange(float seconds);
    void AddRole(const Shared<RoleSP>& role, const std::vector<Shared<RoleSP>>& heroes);

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Button>, nextDayBtn);
    FIELD(Handle<Toggle>, autoToggle);
    FIELD(Handle<Slider>, waitSlider);
    FIELD(Handle<Label>, waitText);
    FIELD(Handle<Slider>, waitFill);
    FIELD(Handle<Slider>, progressSlider);
    FIELD(Handle<ScrollArea>, reports);
    FIELD(Handle<Node>, reportContent);
    FIELD(Handle<Node>, dayItem);
    FIELD(Handle<Button>, allBtn);
    FIELD(Handle<Node>, roleContent);
    FIELD(Handle<Node>, roleItem);

    size_t length_ = 0;  // of all that can be read, in characters
};

}  // namespace Vellmoor
