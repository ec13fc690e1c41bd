/*
 * Shows both sides of a raid and replies with those who will defend the place. The fight button
 * goes straight to EnterBattle, while the support button first adds helpers to ours_ and then
 * takes the same path. So ours_ is what both routines work on, and its order matters: chosen
 * leaders stand at the front. Giving up closes the window without handing over a list.
 */
#include "ui/screens/xing_xia/events/ui_xx_map_xi_ji_event_win.h"

#include "base/format.h"
#include "role/condition/execution_points.h"
#include "role/condition/out_of_bed.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "ui/screens/xing_xia/events/ui_xx_map_interaction_event_win.h"

namespace Vellmoor {

namespace {

constexpr int mostLeaders = 3;
constexpr char whatCounts[] = "A气血\nA外功\nA内功\nA轻功";

}  // namespace

void UIXXMapXiJiEventWin::Bind(const DefendXXMapLocation& asked, const Reply& reply) {
    const auto& raid = asked.raid;
    // A copy, because helpers are added and the order changes while the window is open.
    ours_ = raid.defenders;
    descText->SetText(raid.desc);
    spendText->SetText(Format("支援消耗行动力:{0}", {raid.supportCost}));
    DestroyAllWidget<XXMapTeamItem>();
    for (const auto& role : raid.raiders) AddWidget<XXMapTeamItem>(teamItem, teamGoLeft).Bind(role);
    for (const auto& role : ours_) AddWidget<XXMapTeamItem>(teamItem, teamGoRight).Bind(role);
    nobody->SetActive(ours_.empty());
    // With no defenders there is nobody to fight, which leaves support or giving up.
    battleBtn->GetNode().SetActive(!ours_.empty());
    WhileInUse(battleBtn->clicked, [=, this] { engine::StartRoutine(*this, EnterBattle(reply)); });
    WhileInUse(supportBtn->clicked,
               [=, this, cost = raid.supportCost] { engine::StartRoutine(*this, SendSupport(cost, reply)); });
    WhileInUse(giveUpBtn->clicked, [this] { Close(); });
}

// Of many, three lead the others.
engine::Routine UIXXMapXiJiEventWin::EnterBattle(Reply reply) {
    if (ours_.size() > mostLeaders) {
        auto leaders = co_await Ask(PickRoles{.selectRoles = ours_,
                                              .maxSelectCount = mostLeaders,
                                              .infoType = PickRolesInfo::Custom,
                                              .infoScript = whatCounts,
                                              .isSortable = true,
                                              .title = "参与战斗的角色大于3人，请选择3人作为战斗主力。"});
        // Nothing has been changed yet, so the player is back at the window with the same people.
        if (!leaders) co_return;
        // Leaders are taken out before they are put in front, or they would be listed twice. Of A,
        // B, C, D, E with the leaders E, A, C this leaves B, D and then makes E, A, C, B, D.
        std::erase_if(ours_,
                      [&](const auto& role) { return std::ranges::find(*leaders, role) != leaders->end(); });
        ours_.insert(ours_.begin(), leaders->begin(), leaders->end());
    }
    CloseWith(reply, ours_);
}

// They pay as they set out, and only once.
engine::Routine UIXXMapXiJiEventWin::SendSupport(int cost, Reply reply) {
    // The search asks for one point more than is paid: for a cost of 2 it passes 3.
    auto free = WhoCanComeAlong(cost + 1);
    // Whoever is in ours_ already, as a defender or from an earlier sending, can't be picked and
    // charged again.
    std::erase_if(free, [&](const auto& role) { return std::ranges::find(ours_, role) != ours_.end(); });
    auto sent = co_await Ask(PickRoles{.selectRoles = free,
                                       .maxSelectCount = mostLeaders,
                                       .infoType = PickRolesInfo::Custom,
                                       .infoScript = whatCounts,
                                       .isSortable = true});
    if (!sent) co_return;
    for (const auto& role : *sent) {
        XiaKeExtension::ChangeXiaKeExecution(*role, -cost, false);
        // Helpers stay in ours_ even if the choice of leaders is then broken off; the fight button
        // takes them along later without a second payment. Where nobody defended, at most three
        // are sent, so that choice doesn't come up.
        ours_.push_back(role);
    }
    co_await EnterBattle(reply);
}

}  // namespace Vellmoor
