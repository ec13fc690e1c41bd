/*
 * Carries building plans from the first check to the finished house. The teams' state and the
 * running plans both live in the game's runtime data. ComfirmBuildingPlan checks a plan, pays for
 * it, puts it on the list and charges its days to the team.
 * RefreshBuildingAndExtensioningPlanTimes then counts the days down on plan and team, but finishes
 * nothing itself: CheackBuildingAndExtensioningFinish has to follow, which reports plans that have
 * reached 0 and takes them off the list.
 */
#include "territory/building/building_system.h"

#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "places/territory_messages.h"
#include "role/memory/great_days.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/effects/global_triggers.h"
#include "script/flags/recent_news.h"
#include "sect/hallvar_system.h"
#include "territory/building/construction_reports.h"
#include "territory/building/plan_results.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/territory_build_extension_table.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using Plans = BuildingSystem::Plans;

// The colon matters: without it the entries for capacity would begin with the same text, and
// GetActiveBuildTeam would take them for teams.
constexpr std::string_view activeTeam = "HallvarTeamBuild:";

std::string ActiveEntry(std::string_view teamKey) {
    return std::string(activeTeam).append(teamKey);
}
std::string CapacityEntry(std::string_view teamKey) {
    return std::string("HallvarTeamBuild_ChanNeng:").append(teamKey);
}
SaveableStringDictionary& Entries() {
    return *GameRuntimeData::Instance()->KeyValues;
}
const auto& RunningPlans() {
    return GameRuntimeData::Instance()->CurrentBuildPlanList;
}

// A plan that was given a record number is matched by that number; one with 0 falls back on the
// location's ID.
bool IsAt(const BuildingPlanSP& plan, TerritoryLocationSP& location) {
    if (plan.LocationRecord != 0) return plan.LocationRecord == location.Id();
    return plan.LocationID.Get() == location.LocationID();
}

// Two plots offer the same drawing; whoever builds on the first has none for the second.
bool IsUsedUp(const BuildingPlanSP& plan) {
    // ComfirmBuildingPlan sets the record, so a plan that has been carried out once can't be used
    // again. Plans without a drawing pass the second test.
    if (plan.LocationRecord != 0) return true;
    const auto& stored = System<ArticleSystem>().GetWareHouseArticleList();
    return plan.planArticle && std::ranges::find(stored, plan.planArticle) == stored.end();
}

// A line holds a key, and perhaps more after a '^': "n3^x" leads to n3, and so does a plain "n3",
// as substr then takes the whole line.
bool LeadsTo(const TerritoryBuildExtensionTable& step, const TerritoryBuildExtensionTable& node) {
    auto next = Lines(step.nextTableKeys);
    return std::ranges::any_of(
        next, [&](std::string_view line) { return line.substr(0, line.find('^')) == node.key; });
}

// Whether the node that leads to this one is built. Most trees begin with one to which nothing leads.
bool IsReached(TerritoryLocationSP& location, const TerritoryBuildExtensionTable& node) {
    // Children alone need something before them, and where several nodes lead to one, a single
    // finished one is enough.
    if (node.NodeType() != ExtensionTableNodeType::Child) return true;
    return std::ranges::any_of(ConfigTable::GetAll<TerritoryBuildExtensionTable>(), [&](const auto& other) {
        return location.HasExtensionFinishRecord(other->key) && LeadsTo(*other, node);
    });
}

// Each column of a tree opens at a scale of its own; the first two at 0.
int ScaleFor(const TerritoryBuildExtensionTable& node) {
    // The column is the second number of posID: "2,3" gives column 3 and so the entry at index 2.
    // Column 0 is answered apart, since it has no entry before it.
    auto column = static_cast<size_t>(FromText<int32_t>(Split(node.posID, ",").at(1)));
    if (column == 0) return 0;
    return static_cast<int>(GameTerritorySystem::EXTENSION_LV_NUMBER.at(column - 1));
}

// Of the first condition that doesn't hold yet: "声望等级达到3时，才能动工。" Empty where all of them do.
std::string WhatIsMissing(std::string_view conditions) {
    static const std::map<std::string_view, const char*> inWords = {
        {">=", "达到"}, {">", "超过"}, {"=", "正好"}, {"<=", "不过"}, {"<", "不到"}};
    for (const auto& line : Lines(conditions)) {
        if (ConditionsHold(line)) continue;
        GameScript condition(line, GameScriptType::NormalCommand);
        Values told;
        for (const auto& argument : condition.Argvs()) {
            // Signs are put into words before the sentence is made; other arguments go in as they
            // are.
            auto sign = inWords.find(argument);
            told.push_back(sign == inWords.end() ? Value(argument) : Value(sign->second));
        }
        return condition.ToDescText(told) + "才能动工。";
    }
    return "";
}

}  // namespace

// Forgets the remembered draws, so that the next question draws anew. Teams and running plans stay
// as they are.
void BuildingSystem::Clear() {
    drawnFeatures_.clear();
    drawnExtensions_.clear();
}

// --- Teams ---

void BuildingSystem::SetTeamBuildActive(std::string_view teamKey, bool active) {
    Entries().Set(ActiveEntry(teamKey), active);
}
bool BuildingSystem::HasTeamBuildActive(std::string_view teamKey) const {
    return Entries().GetOrInit(ActiveEntry(teamKey), false);
}

// The days of work a team has taken on and not yet worked off. Confirming a plan raises them, and
// passing days lower them.
void BuildingSystem::SetBuildTeamSpendChanNeng(std::string_view teamKey, int days) {
    Entries().Set(CapacityEntry(teamKey), days);
}
int BuildingSystem::GetBuildTeamSpendChanNeng(std::string_view teamKey) const {
    return Entries().GetOrInit(CapacityEntry(teamKey), 0);
}
int BuildingSystem::GetBuildTeamCurrentChanNeng(std::string_view teamKey) const {
    auto team = BuildTeamTable::GetTable(teamKey);
    // What is left of the table's capacity: 30 with 12 taken gives 18. An unknown team has 0.
    return team ? FromText<int32_t>(team->chanNeng) - GetBuildTeamSpendChanNeng(teamKey) : 0;
}

std::vector<std::string> BuildingSystem::GetActiveBuildTeam() const {
    std::vector<std::string> teams;
    for (const auto& [key, value] : Entries()) {
        std::string_view entry = key;
        // A team that was switched off keeps its entry, so the value has to be looked at as well
        // as the key.
        if (entry.starts_with(activeTeam) && value.AsText() == "true")
            teams.emplace_back(entry.substr(activeTeam.size()));
    }
    return teams;
}

std::vector<BuildingSystem::Team> BuildingSystem::GetBuildTeamList() const {
    std::vector<Team> teams;
    for (const auto& key : GetActiveBuildTeam()) {
        if (auto team = BuildTeamTable::GetTable(key)) teams.push_back(team);
    }
    return teams;
}

BuildingSystem::Team BuildingSystem::GetCurrentBuildTeam() const {
    auto teams = GetBuildTeamList();
    return teams.empty() ? nullptr : teams.front();
}

BuildingSystem::Team BuildingSystem::WhoHasTimeFor(const BuildingPlanSP& plan, const Team& wanted) const {
    // Without a wanted team the answer is null, even if another one has time.
    if (!wanted || GetBuildTeamCurrentChanNeng(wanted->key) >= plan.BuildTimes) return wanted;
    auto other = WhoHasTime(plan.BuildTimes);
    // If nobody has time, the wanted team comes back, and CanBuild then names it in its refusal.
    return other ? other : wanted;
}

BuildingSystem::Team BuildingSystem::WhoHasTime(int days) const {
    for (const auto& team : GetBuildTeamList()) {
        if (GetBuildTeamCurrentChanNeng(team->key) >= days) return team;
    }
    return nullptr;
}

Plans BuildingSystem::GetBuildTeamCurrentPlans(std::string_view teamKey) const {
    Plans plans;
    std::ranges::copy_if(RunningPlans(), std::back_inserter(plans),
                         [&](const auto& plan) { return plan->BuildTeamKey.Get() == teamKey; });
    return plans;
}

// Changes the given plan itself and returns the same one. Without a team the key becomes empty,
// which CanBuild refuses.
BuildingSystem::Plan BuildingSystem::ConnectBuilTeamToBuildingPlan(const Plan& plan, const Team& team) const {
    plan->BuildTeamKey = team ? team->key : Text("");
    return plan;
}

// --- Whether it can be done ---

Verdict BuildingSystem::CanBuild(TerritoryLocationSP& location, const BuildingPlanSP& plan) const {
    // The first reason found is the one the player reads, so the state of the place and the
    // drawing come before team, money and days.
    if (HasBuildingOrExtensioningLocation(location)) return Verdict::No("这里已经动工了。");
    if (IsUsedUp(plan)) return Verdict::No("这张图纸已经用掉了。");
    if (plan.BuildTeamKey.Get().empty()) return Verdict::No("没有可用工匠队！");
    auto team = BuildTeamTable::GetTable(plan.BuildTeamKey);
    if (!team) return Verdict::No("没有可用工匠队！");
    if (plan.PlanType == BuildingPlanType::Extension) {
        if (auto verdict = CanExtend(location); !verdict) return verdict;
    }
    // Having exactly enough will do, for money as for days: a team with 20 days left can take a
    // plan of 20.
    if (System<HallvarSystem>().GetHallvarMoney().liang < plan.SpendMoney)
        return Verdict::No(GSText::GetText(GSTextKey::MoneyLimit));
    if (GetBuildTeamCurrentChanNeng(team->key) < plan.BuildTimes)
        return Verdict::No(GSText::GetText(GSTextKey::TerritoryBuildTeamChangNengLimit, {team->name}));
    return Verdict::Yes();
}

// Counts the unbuilt nodes on the way to this one. If A is built and leads to B, B to C and C to
// D, then B gives 0, C gives 1 and D gives 2. Where several nodes lead to one, the first in the
// table is followed.
int BuildingSystem::StepsBefore(TerritoryLocationSP& location,
                                const TerritoryBuildExtensionTable& node) const {
    if (IsReached(location, node)) return 0;
    for (const auto& step : ConfigTable::GetAll<TerritoryBuildExtensionTable>()) {
        if (LeadsTo(*step, node)) return 1 + StepsBefore(location, *step);
    }
    return 0;
}

Verdict BuildingSystem::CanExtend(const TerritoryLocationSP& location) const {
    // Extensions are counted when they are begun, so one still under way takes up room as well.
    bool hasRoom = location.CurrentExtensionCount < location.MaxExtensionCount;
    return hasRoom ? Verdict::Yes() : Verdict::No("已达到最大扩建次数！");
}

Verdict BuildingSystem::CanExtend(TerritoryLocationSP& location,
                                  const TerritoryBuildExtensionTable& node) const {
    if (location.HasExtensionFinishRecord(node.key)) return Verdict::No("这里已经建好了。");
    if (!IsReached(location, node)) return Verdict::No("先要建好前面的。");
    // Scale is tested before the node's conditions, and the room for extensions last of all.
    int scale = ScaleFor(node);
    if (FinalScaleLv(location) < scale) return Verdict::No("规模到" + std::to_string(scale) + "才能动工。");
    if (auto missing = WhatIsMissing(node.conditions); !missing.empty()) return Verdict::No(missing);
    return CanExtend(location);
}

// --- Carried out ---

bool BuildingSystem::ComfirmBuildingPlan(const Shared<TerritoryLocationSP>& location, const Plan& plan) {
    auto verdict = plan ? CanBuild(*location, *plan) : Verdict::No("没有可以扩建的了。");
    if (!verdict) {
        UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
        return false;
    }
    plan->LocationID = Text(location->LocationID());
    // Has to wait until CanBuild has passed, since IsUsedUp takes a plan with a record for one
    // already used. From here on IsAt finds the plan by it.
    plan->LocationRecord = location->Id();
    // The kept extension was priced for the old count, so the next question has to draw another.
    drawnExtensions_.erase(location->Id());
    if (plan->PlanType == BuildingPlanType::Extension) location->CurrentExtensionCount += 1;
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Minus, plan->SpendMoney);
    GameRuntimeData::Instance()->CurrentBuildPlanList.push_back(plan);
    GenerateConstructionReport(*location, *plan);
    const auto& team = plan->BuildTeamKey.Get();
    // The whole time is booked at once: with 5 days taken, a plan of 10 makes it 15.
    SetBuildTeamSpendChanNeng(team, GetBuildTeamSpendChanNeng(team) + plan->BuildTimes);
    CarryOut(location, *plan);
    // A plan of 0 days is finished here, without waiting for a day to pass.
    CheackBuildingAndExtensioningFinish();

    // Triggers and listeners come last, when the money, the list and the results of the plan have
    // all changed.
    RefreshTriggerMachine(*location);
    AllTriggers().RefreshAllLocationBuildTriggersMachine();
    System<XiaKeSystem>().RefreshAllXiaKeMemberTriggerMachine();
    Tell(TerritoryLocationDisplyStateChange());
    return true;
}

BuildingSystem::Plan BuildingSystem::GetBuildingOrExtensionPlan(TerritoryLocationSP& location) const {
    // A place counts as under construction as long as its plan is on the list; null means that
    // nothing is going on there.
    return FindFirst(RunningPlans(), [&](const auto& plan) { return IsAt(plan, location); });
}
bool BuildingSystem::HasBuildingOrExtensioningLocation(TerritoryLocationSP& location) const {
    return GetBuildingOrExtensionPlan(location) != nullptr;
}

void BuildingSystem::RefreshBuildingAndExtensioningPlanTimes(int days) {
    for (const auto& plan : RunningPlans()) {
        // A plan at 0 has nothing left to count down, so it must not lower its team's days again
        // while it waits to be taken off the list.
        if (plan->BuildTimes < 1) continue;
        plan->BuildTimes = std::max(0, plan->BuildTimes - days);
        const auto& team = plan->BuildTeamKey.Get();
        SetBuildTeamSpendChanNeng(team, std::max(0, GetBuildTeamSpendChanNeng(team) - days));
    }
}

void BuildingSystem::CheackBuildingAndExtensioningFinish() {
    // Collected first, because Remove below changes the list that is being searched.
    Plans finished;
    std::ranges::copy_if(RunningPlans(), std::back_inserter(finished),
                         [](const auto& plan) { return plan->BuildTimes < 1; });
    for (const auto& plan : finished) {
        // Set before the report is made: GenerateConstructionReport was called for this plan once
        // already, when the work began.
        plan->FinishTag = true;
        auto location = System<GameTerritorySystem>().LocationOf(*plan);
        // A clearing ends without report or news, but its plan leaves the list like the others, as
        // does one whose location isn't found.
        bool isTold = plan->PlanType != BuildingPlanType::Destroy;
        if (location && isTold) {
            GenerateConstructionReport(*location, *plan);
            BecomeNews("盖好了房");
            bool isNew = plan->PlanType == BuildingPlanType::Build;
            // Repairs and extensions are news too, but the leader remembers new buildings alone.
            if (isNew) RememberAsLeader("盖成·", NameOfNewBuilding(*plan));
        }
        GameRuntimeData::Instance()->CurrentBuildPlanList.Remove(plan);
    }
    // One message is enough, however many plans were finished.
    if (!finished.empty()) Tell(TerritoryLocationUIRefresh());
}

}  // namespace Vellmoor
