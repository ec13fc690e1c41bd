/*
 * Collects the ways in which the sect could earn more, and picks the best. Each kind has a
 * function that lists its candidates with gain and cost; AddBest then takes the best one and drops
 * what clashes with it, until none is left. Clashes are looked for within a kind, so one person
 * can be named for a job and for a post. The advice at the end thins the list by what the purse
 * can bear and by how much a reader wants to see.
 */
#include "territory/economy/ways_to_earn.h"

#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/config/rounding.h"
#include "places/houses.h"
#include "places/location_effects.h"
#include "places/places_in_sight.h"
#include "role/condition/execution_points.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "territory/building/building_system.h"
#include "territory/economy/buyers_of_stock.h"
#include "territory/economy/hours_spoken_for.h"
#include "territory/economy/location_income.h"
#include "territory/economy/location_services.h"
#include "territory/economy/ten_days_ahead.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "work/pay_of_work.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

using Place = Shared<TerritoryLocationSP>;
using Ways = std::vector<WayToEarn>;

BuildingSystem& Building() {
    return System<BuildingSystem>();
}

// Silver that comes back sooner is better than much that comes late.
auto HowGood(const WayToEarn& way) {
    // Pairs compare by the first part, then by the second. What costs nothing has 0 and beats all
    // that must pay itself back; among those, -4 periods beat -10. Gain decides between equals.
    return std::pair(way.cost > 0 ? -way.PeriodsToPayBack() : 0, way.gain);
}

// From the best one on, each that shares nothing with a better one.
template <class Clash>
void AddBest(Ways& ways, Ways candidates, Clash clash) {
    std::erase_if(candidates, [](const auto& way) { return way.gain < 1; });
    while (!candidates.empty()) {
        ways.push_back(*std::ranges::max_element(candidates, {}, HowGood));
        std::erase_if(candidates, [&](const auto& other) { return clash(ways.back(), other); });
    }
}

// For anybody: what they pay depends on who comes.
std::vector<JobOpening> Openings() {
    auto& work = System<WorkerProjectSystem>();
    std::vector<JobOpening> openings;
    for (const auto& place : PlacesInSight()) {
        for (const auto& project : work.GetWorkeProjectMatchLocation(*place)) {
            // One opening for a project, however many positions are idle.
            if (work.GetWorkerIdlePosition(*project) > 0) openings.push_back({project, place});
        }
    }
    return openings;
}

Ways Jobs() {
    Ways jobs;
    auto free = System<XiaKeSystem>().GetCanDoWorkMembers();
    std::erase_if(free, [](const auto& hero) { return XiaKeExtension::GetXiaKeExecution(*hero) < 1; });
    for (const auto& opening : Openings()) {
        PayOfWork pay(*opening.project);
        // Pairs everybody free with each opening: three people and two openings make six
        // candidates, from which AddBest keeps one per person and per project.
        for (const auto& hero : free)
            jobs.push_back(
                {EarningBy::Job, opening.place, Round(pay.InTenDays(hero)), 0, hero, opening.project});
    }
    return jobs;
}

// Whoever was sent to the first job that came may be the best one for this.
void ExchangeWhereThatPays(Ways& jobs) {
    for (auto& job : jobs) {
        auto exchange = BestExchange(job.project, job.who);
        // Whoever already has a job in this list stays out. Jobs changed earlier in the loop
        // count, too, so nobody is sent to two.
        if (!exchange.who || std::ranges::count(jobs, exchange.who, &WayToEarn::who) > 0) continue;
        job.who = exchange.who;
        job.gain = exchange.gain;
        job.exchange = exchange;
    }
    // Exchanges change the gains, so the order has to be made anew.
    std::ranges::sort(jobs, std::greater(), &WayToEarn::gain);
}

Ways PostsAt(const Place& place) {
    Ways posts;
    // The gain is what he adds to the present account, not the whole of it. It can be negative,
    // when he keeps more than he brings.
    int now = AccountOf(*place).Gain();
    for (const auto& hero : FreeForSteward())
        posts.push_back({EarningBy::Steward, place, AccountWith(*place, hero).Gain() - now, 0, hero, {}});
    return posts;
}

Ways Posts() {
    Ways posts;
    for (const auto& place : PlacesInSight()) {
        if (!place->GarrisonRole().empty() || !CanHaveRegulator(*place)) continue;
        std::ranges::copy(PostsAt(place), std::back_inserter(posts));
    }
    return posts;
}

Ways Repairs() {
    Ways repairs;
    for (const auto& place : PlacesInSight()) {
        if (!IsRuin(*place) || Building().HasBuildingOrExtensioningLocation(*place)) continue;
        // Reckoned as if it stood, and without a steward, because AccountOf gives zeros for a ruin
        // of the sect.
        repairs.push_back({EarningBy::Repair,
                           place,
                           AccountWith(*place, nullptr).Gain(),
                           Building().GenerateRepairPlan(*place)->SpendMoney.Get(),
                           {},
                           {}});
    }
    return repairs;
}

void AddExtension(Ways& extensions, const Place& house, const Row<TerritoryBuildExtensionTable>& step,
                  int option) {
    auto scale = option == 1 ? step->projectScaleNumbe1 : step->projectScaleNumbe2;
    // Counts with the first number: "2#4" is taken as 2. What can't be read as a number counts as
    // 0, and then the feature alone can bring a gain.
    int least = ParseInt(Split(scale, "#")[0]).value_or(0);
    auto plan = Building().GenerateExtensionPlan(*house, *step, option);
    // The plan has to be made first, since it tells how long a team would need.
    if (!Building().HasAnyTeamTimeFor(plan->BuildTimes)) return;
    int gain = GainOfExtension(*house, least, plan->FinishBuildFeatures.Get());
    extensions.push_back({EarningBy::Extension, house, gain, plan->SpendMoney, {}, {}, step, option});
}

Ways Extensions() {
    Ways extensions;
    for (const auto& place : PlacesInSight()) {
        if (!IsStanding(*place) || Building().HasBuildingOrExtensioningLocation(*place)) continue;
        for (const auto& step : OpenExtensions(*place)) {
            for (int option = 1; option <= step->ProjectCount(); ++option)
                AddExtension(extensions, place, step, option);
        }
    }
    return extensions;
}

bool IsDrawnOn(const WayToEarn& way, const BuildingPlanSP& plan) {
    return way.house->planArticle == plan.planArticle;
}

int GainOfHouse(const BuildingPlanSP& plan) {
    auto entity = BuildEntity::GetBuildEntity(plan.BuildEntityKey);
    auto structure = entity ? BuildingStructure::GetBuildingStructure(entity->structure) : nullptr;
    if (!structure) return 0;
    // Without a steward, as the house would begin. Upkeep may exceed the money, and AddBest then
    // drops the plan.
    auto income = IncomeOfNewHouse(*structure, Lines(plan.FinishBuildFeatures.Get()));
    return income.money - income.upkeep;
}

int WorthOfCollecting(const Place& place) {
    // Half the limit, which is what a single find of silver brings in CollectResources.
    return GameConfigSystem::ComputeCollectResWorthUpLimit(FinalScaleLv(*place), 0) / 2;
}

// One round past all places: nobody wants to be sent to each of them.
Ways Collectings() {
    auto places = PlacesToCollectAt();
    if (places.empty() || HoursToSpare() < 1) return {};
    auto first = *std::ranges::max_element(places, {}, WorthOfCollecting);
    int worth = 0;
    // The round is already cut to the points that are left, so the sum promises no places beyond
    // them.
    for (const auto& place : RoundFrom(first)) worth += WorthOfCollecting(place);
    return {{EarningBy::Collecting, first, worth, 0, {}, {}}};
}

Ways Sales() {
    Ways sales;
    for (const auto& buyer : BuyersOfStock())
        sales.push_back({EarningBy::Selling, buyer.place, buyer.liang, 0, {}, {}});
    return sales;
}

}  // namespace

JobOpening BestOpening(const Shared<RoleSP>& hero) {
    auto openings = Openings();
    // The pay is filled in for this hero, as the openings come without one.
    for (auto& opening : openings) opening.pay = PayOfWork(*opening.project).InTenDays(hero);
    auto best = std::ranges::max_element(openings, {}, &JobOpening::pay);
    return best == openings.end() ? JobOpening() : *best;
}

std::string TellBestSteward(const Place& place) {
    auto posts = PostsAt(place);
    auto best = std::ranges::max_element(posts, {}, &WayToEarn::gain);
    if (best == posts.end()) return "";
    // With nobody free the text is empty. If even the best adds nothing, that is said instead of a
    // name.
    return best->gain > 0 ? Format("让{0}来管，每旬多收{1}两", {best->who->Name(), best->gain})
                          : "地方还小。来管的人长本事，不添银子；手脚不净的，还会少一点。";
}

std::vector<Row<TerritoryBuildExtensionTable>> OpenExtensions(TerritoryLocationSP& house) {
    std::vector<Row<TerritoryBuildExtensionTable>> open;
    if (!IsStanding(house) || !Building().CanExtend(house)) return open;
    for (const auto& key : house.GetExtensionTableRecord()) {
        auto node = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(key);
        // Follows the chain past finished steps, taking the first of the next keys. It stops at
        // the first unfinished step or at the end of the chain, and CanExtend decides whether that
        // one is open.
        while (node && house.HasExtensionFinishRecord(node->key) && !node->nextTableKeys.empty())
            node = ConfigTable::Get<TerritoryBuildExtensionTable>(Split(node->nextTableKeys, "\n")[0]);
        if (node && Building().CanExtend(house, *node)) open.push_back(node);
    }
    return open;
}

Ways HousesToBuild() {
    Ways houses;
    for (const auto& place : PlacesInSight()) {
        if (Building().HasBuildingOrExtensioningLocation(*place)) continue;
        for (const auto& plan : Building().GetBuildingEnablePlanList(*place)) {
            bool isNew = plan->PlanType == BuildingPlanType::Build;
            bool isPossible = isNew && Building().HasAnyTeamTimeFor(plan->BuildTimes);
            // A plan drawn on the same article is offered once, at the first place in sight that
            // allows it. The time of the teams is asked for new buildings alone.
            if (!isPossible || std::ranges::any_of(houses, [&](auto& way) { return IsDrawnOn(way, *plan); }))
                continue;
            houses.push_back({.by = EarningBy::House,
                              .place = place,
                              .gain = GainOfHouse(*plan),
                              .cost = plan->SpendMoney,
                              .who = {},
                              .project = {},
                              .house = plan});
        }
    }
    return houses;
}

Ways WaysToEarn() {
    Ways ways;
    auto samePlace = [](const auto& way, const auto& other) { return way.place == other.place; };
    AddBest(ways, Jobs(), [](const auto& way, const auto& other) {
        return way.who == other.who || way.project == other.project;
    });
    // Has to run while the list holds nothing but jobs: it looks at the project of every entry and
    // sorts the whole list.
    ExchangeWhereThatPays(ways);
    AddBest(ways, Posts(), [&](const auto& way, const auto& other) {
        return way.who == other.who || samePlace(way, other);
    });
    AddBest(ways, Repairs(), samePlace);
    AddBest(ways, HousesToBuild(), samePlace);
    AddBest(ways, Extensions(), samePlace);
    // Always a clash, so the best buyer alone remains.
    AddBest(ways, Sales(), [](const auto&, const auto&) { return true; });  // all have the same to sell
    AddBest(ways, Collectings(), samePlace);
    return ways;
}

Ways AdviceOfBooks(const TenDaysAhead& ahead) {
    constexpr int most = 6, mostOfAKind = 2;
    constexpr int periodsOfYear = 36;  // what takes longer is built for its view
    // The wages are paid before anything comes in.
    int toSpare = System<HallvarSystem>().GetHallvarMoney().liang - std::max(ahead.wages, -ahead.Change());
    auto ways = WaysToEarn();
    // Ways without a cost pass, even when the purse is empty.
    std::erase_if(ways, [&](const auto& way) {
        return way.cost > 0 && (way.cost > toSpare || way.PeriodsToPayBack() > periodsOfYear);
    });
    std::map<EarningBy, int> told;
    // Enters each kind that is left, so that the size of the map tells how many lines their first
    // ones need.
    for (const auto& way : ways) told[way.by] = 0;
    // With four kinds, two second entries fit. With seven it is -1, and the seven first ones stay
    // nevertheless.
    int roomForMore = most - static_cast<int>(told.size());
    // Counts as it goes and relies on the best standing first within a kind. The first of a kind
    // stays, a third goes, and a second uses up room while there is some.
    std::erase_if(ways, [&](const auto& way) {
        int before = told[way.by]++;
        return before >= mostOfAKind || (before > 0 && roomForMore-- < 1);
    });
    return ways;
}

}  // namespace Vellmoor
