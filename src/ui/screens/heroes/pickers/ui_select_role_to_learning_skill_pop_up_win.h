// The player sends his people to study with a teacher, and calls back those who do.
#pragma once

#include "app/core/requests/request.h"
#include "story/scenes/scene_windows.h"
#include "ui/screens/heroes/pickers/role_picker_window.h"

namespace Vellmoor {

// Switches between sending people to a teacher and calling them back, on top of the shared cards
// and ticks. Bind sets the skill and the teacher before anything is listed. Several rounds of
// either kind may follow, and closing by closeBtn answers for all of them together.
class UISelectRoleToLearningSkillPopUpWin final : public RolePickerWindow {
  public:
    COMPONENT_FIELDS(UISelectRoleToLearningSkillPopUpWin);

    void Bind(const LearnSkillFrom& asked, const ReplyTo<LearnSkillFrom>& reply);

  private:
    void OnOpen() override;
    void OnFilter() override;
    void OnLook(const Role& role) override;
    void OnChoice() override;
    int MostChosen() const override;
    void BindCard(UIRoleFrameItem& card, const Role& role) override;
    // Whenever this is off the window calls people back; learningToggle isn't asked.
    bool IsSelecting() const { return selectingToggle->IsOn(); }
    Roles WhoCanStudy() const;
    Roles WhoStudy() const;
    std::string WhoKnowsIt() const;
    std::string WhatBecomesOfFee() const;
    void Confirm();
    void Cancel();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, infoText);
    FIELD(Handle<Label>, busyText);
    FIELD(Handle<Label>, endsText);
    FIELD(Handle<Toggle>, selectingToggle);
    FIELD(Handle<Toggle>, learningToggle);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, cancelBtn);
    FIELD(Handle<Button>, closeBtn);

    std::string skill_;  // with its level
    Role teacher_;
    // Grows with each Confirm and Cancel, and starts empty with each Bind.
    LearnSkillFrom::Answer decided_;
};

}  // namespace Vellmoor
