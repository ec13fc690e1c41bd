// Who is on the way, how he is, and what he has earned; and the ways to his bag and to what he has to do.
#pragma once

#include "avatar/head_avata.h"
#include "role/role_messages.h"
#include "travel/travel_messages.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIXingXiaTravelTopBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaTravelTopBarPanel);

    void FollowParty(const Handle<Node>& party);  // with what is said, and what rises

  private:
    void OnOpen() override;
    void OnFrame() override;

    void OnResChange(const TravelResChange&) { ShowTraveller(); }
    void OnHpChange(const RoleHpChange&) { ShowTraveller(); }
    void OnHUDText(const TravelHUDText& told) { waiting_.push_back(told.text); }
    void OnDialogue(const TravelDialogueText& told);

    void ShowTraveller();
    void ShowPace();
    void WalkOrRunning();
    void LookAtTraveller(bool showBag);

    FIELD(Handle<HeadAvata>, head);
    FIELD(Handle<Button>, detailBtn);
    FIELD(Handle<Image>, hpFill);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, hpText);
    FIELD(Handle<Label>, attributeText);
    FIELD(Handle<Label>, pointText);
    FIELD(Handle<Label>, exploreText);
    FIELD(Handle<Button>, exploreBtn);
    FIELD(Handle<Button>, paceBtn);
    FIELD(Handle<Label>, paceText);
    FIELD(Handle<Button>, taskBtn);
    FIELD(Handle<Button>, bagBtn);
    FIELD(Handle<Node>, speech);
    FIELD(Handle<Label>, speechText);
    FIELD(Handle<Label>, hudText);

    std::vector<std::string> waiting_;  // lines that rise over the party, one after the other
    float secondsShown_ = 0;
};

}  // namespace Vellmoor
