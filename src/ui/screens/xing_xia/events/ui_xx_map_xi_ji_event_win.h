// A raid: who comes, who stands there, and what it costs to send them help. The player lets them fight, sends
// some more, or gives the place up.
#pragma once

#include "adventure/map/map_requests.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class XXMapTeamItem;

class UIXXMapXiJiEventWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXXMapXiJiEventWin);

    using Reply = ReplyTo<DefendXXMapLocation>;
    using Roles = std::vector<Shared<RoleSP>>;
    void Bind(const DefendXXMapLocation& asked, const Reply& reply);

  private:
    engine::Routine EnterBattle(Reply reply);
    engine::Routine SendSupport(int cost, Reply reply);

    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, spendText);
    FIELD(Handle<Node>, teamItem);
    FIELD(Handle<Node>, teamGoLeft);
    FIELD(Handle<Node>, teamGoRight);
    FIELD(Handle<Node>, nobody);  // defends it
    FIELD(Handle<Button>, battleBtn);
    FIELD(Handle<Button>, supportBtn);
    FIELD(Handle<Button>, giveUpBtn);

    Roles ours_;  // the defenders, and whoever was sent
};

}  // namespace Vellmoor
