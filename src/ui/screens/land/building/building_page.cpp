/*
 * The common frame of the pages about building. ShowPlace asks for the plan at this place: if
 * there is one it tells the progress, otherwise it lists the teams and lets the derived page show
 * its offers. That page reads the chosen team through CurrentTeam and hands its finished plan to
 * Carry.
 */
#include "ui/screens/land/building/building_page.h"

#include <algorithm>

#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "places/territory_messages.h"
#include "territory/building/building_system.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_team_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/land/building/ui_build_team_detail_pop_up_win.h"

namespace Vellmoor {

void BuildingPage::ShowPlace() {
    auto plan = System<BuildingSystem>().GetBuildingOrExtensionPlan(*Place());
    offers->SetActive(!plan);
    progress->SetActive(plan != nullptr);
    view->SetActive(plan || alwaysInView);
    if (!plan) {
        // The teams come first, so that CurrentTeam is already set when ShowOffers runs. It is
        // null if the sect has no teams.
        ShowTeams();
        return ShowOffers();
    }
    bool grows = plan->PlanType == BuildingPlanType::Extension;
    grown->SetActive(grows);
    if (grows) whenGrown->ShowFinished(*Place());
    // If the table doesn't know the team, the text speaks of "工匠" instead.
    auto team = BuildTeamTable::GetTable(plan->BuildTeamKey);
    buildTips->SetText(
        Format("{0}{1}\n还需<color=#C42724>{2}</color>天{3}",
               {team ? std::string(team->name) : "工匠", WhatIsDone(*plan), plan->BuildTimes.Get(),
                plan->PlanType == BuildingPlanType::Destroy ? "" : "\n架子还没拆，已经用上了。"}));
}

void BuildingPage::ShowTeams() {
    DestroyAllWidget<BuildTeamToggleItem>();
    currentTeam_ = nullptr;
    auto teams = System<BuildingSystem>().GetBuildTeamList();
    noTeamText->SetActive(teams.empty());
    for (const auto& team : teams)
        AddWidget<BuildTeamToggleItem>(teamPrefab, teamContent).Bind(*team, [this, team] {
            LookAtTeam(team);
        });
    if (teams.empty()) return;
    // Who has built a house knows it best, if he has days to spare. The player may send others.
    auto own = std::ranges::find(teams, Place()->CurrentBuildTeamKey.Get(), &BuildTeamTable::key);
    // Moves his team to the front and keeps the order of the rest: A B C D with C as his becomes C
    // A B D. The items on screen are already made, so their order doesn't change.
    if (own != teams.end()) std::rotate(teams.begin(), own, own + 1);
    auto hasTime = [](const Team& team) {
        return System<BuildingSystem>().GetBuildTeamCurrentChanNeng(team->key) > 0;
    };
    auto next = std::ranges::find_if(teams, hasTime);
    // If nobody has time, the first is chosen all the same, which is the team that built the house
    // if it is among them.
    ChooseTeam((next == teams.end() ? teams.front() : *next)->key);
}

// A press on a team opens its details; the choice is made from there.
void BuildingPage::LookAtTeam(const Team& team) {
    ZRUIManager::Instance().OpenUI<UIBuildTeamDetailPopUpWin>().Bind(
        team, [this](const auto& key) { ChooseTeam(key); });
}

void BuildingPage::ChooseTeam(const std::string& teamKey) {
    currentTeam_ = BuildTeamTable::GetTable(teamKey);
    for (const auto& item : GetWidgetList<BuildTeamToggleItem>()) item->SetOn(item->Key() == teamKey);
}

bool BuildingPage::Carry(const Plan& plan) {
    auto& building = System<BuildingSystem>();
    // The team named in the plan is where the search starts; the one that comes back is the one
    // bound to the plan.
    auto team = building.WhoHasTimeFor(*plan, BuildTeamTable::GetTable(plan->BuildTeamKey));
    if (!building.ComfirmBuildingPlan(Place(), building.ConnectBuilTeamToBuildingPlan(plan, team)))
        return false;
    Tell(TerritoryLocationUIRefresh());
    return true;
}

}  // namespace Vellmoor
