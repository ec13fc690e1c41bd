// One thing that waits on the adventure map, seen closely: what it is, for how long, and whom it wants. The
// player goes there himself, sends somebody, or lets it be, unless it has come upon him.
#pragma once

#include "adventure/map/map_requests.h"
#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

// Somebody whom he would meet there.
class XXMapTeamItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(XXMapTeamItem);

    void Bind(const Shared<RoleSP>& role);

  private:
    FIELD(Handle<HeadAvata>, head);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Button>, frame);
};

class UIXXMapInteractionEventWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXXMapInteractionEventWin);

    using Reply = ReplyTo<ConfirmXXMapInteraction>;
    void Bind(const ConfirmXXMapInteraction& asked, const Reply& reply);

  private:
    void ShowStars(int level);
    void ShowPeople(const XXMapInteractionSP& interaction);
    engine::Routine Dispatch(int count, int points, Reply reply);

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Image>, picImage);
    FIELD(Handle<Label>, tipsText);
    FIELD(std::vector<Handle<Image>>, levelStars);
    FIELD(engine::Color, starOn);
    FIELD(engine::Color, starOff);
    FIELD(Handle<Node>, teamInfoGo);
    FIELD(Handle<Node>, teamItem);
    FIELD(Handle<Node>, tufaIcon);  // it can't be refused
    FIELD(Handle<Button>, DispatchBtn);
    FIELD(Handle<Label>, DispatchText);
    FIELD(Handle<Button>, CancelBtn);
};

}  // namespace Vellmoor
