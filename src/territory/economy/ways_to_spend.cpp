/*
 * Gathers what silver can be spent on, keeps what the purse can bear and picks a few of it to be
 * named. WaysToSpend fills one list through AddBuildings and AddDeeds, strikes out what costs too
 * much at once or in upkeep, and sorts the rest by cost. WishesOfBooks starts from that list and
 * relies on its order: the front is the cheapest, the back the dearest.
 */
#include "territory/economy/ways_to_spend.h"

#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "places/houses.h"
#include "places/places_in_sight.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "sect/money/price_of_lines.h"
#include "sect/tables/good_deed_table.h"
#include "sect/tables/hallvar_state_table.h"
#include "territory/building/building_system.h"
#include "territory/building/plan_results.h"
#include "territory/economy/ten_days_ahead.h"
#include "territory/economy/ways_to_earn.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/territory_build_extension_table.h"

namespace Vellmoor {

namespace {

using Ways = std::vector<WayToSpend>;

// The first half of what is written about a house tells how it is once it stands, the second of its ruin.
std::string AtItsBest(const Text& building) {
    auto entity = BuildEntity::GetBuildEntity(building);
    return entity ? Split(entity->desc, "/")[0] : "";
}

// A place where something is being built is passed over; another can give a repair and several
// steps at once. Upkeep is 0 for all that is added here, so only the cost at once can strike it
// out later.
void AddBuildings(Ways& ways) {
    auto& building = System<BuildingSystem>();
    for (const auto& place : PlacesInSight()) {
        if (building.HasBuildingOrExtensioningLocation(*place)) continue;
        auto repair = IsRuin(*place) ? building.GenerateRepairPlan(*place) : nullptr;
        if (repair && building.HasAnyTeamTimeFor(repair->BuildTimes))
            ways.push_back({SpendingOn::Repair, "修好" + place->ShowName(), AtItsBest(place->BuildEntityKey),
                            repair->SpendMoney, 0, place});
        // A step without a text of what is seen is left out. Time and cost are both asked for
        // option 1, so they belong to the same way of growing.
        for (const auto& step : OpenExtensions(*place)) {
            if (!step->seen.empty() && building.HasAnyTeamTimeFor(step->GetExtensionTimes(1)))
                ways.push_back({SpendingOn::Step, place->ShowName() + "·" + step->name, step->seen,
                                building.CostOfExtension(*place, *step, 1), 0, place});
        }
    }
    for (const auto& way : HousesToBuild())
        ways.push_back({SpendingOn::House, "盖" + NameOfNewBuilding(*way.house),
                        AtItsBest(way.house->BuildEntityKey), way.cost, 0, way.place});
}

// A school wants ink every ten days.
int KeepOf(const StoryEventConstruction& scene) {
    // The colon belongs to the prefix, so the rest of the line is the key of the state. Several
    // such lines add up, and a key without a row adds nothing.
    constexpr std::string_view begins = "GainHallvarState:";
    int keep = 0;
    for (const auto& line : Lines(scene.feedbackScripts)) {
        if (!line.starts_with(begins)) continue;
        auto state = HallvarStateTable::GetTable(line.substr(begins.size()));
        if (state) keep += LiangTakenBy(state->dynamicEffect);
    }
    return keep;
}

// The price is read from the script of the scene itself. A deed has no place, which matters in
// WishesOfBooks.
void AddDeeds(Ways& ways) {
    for (const auto& deed : ConfigTable::GetAll<GoodDeedTable>()) {
        auto scene = StoryEventConstruction::GetStoryEvent(deed->scene);
        if (scene && ConditionsHold(deed->conditions))
            ways.push_back({SpendingOn::Deed,
                            deed->name,
                            deed->seen,
                            LiangTakenBy(scene->feedbackScripts),
                            KeepOf(*scene),
                            {},
                            deed});
    }
}

}  // namespace

Ways WaysToSpend(const TenDaysAhead& ahead) {
    // Nobody is told to spend who will need his silver next month.
    auto later = ahead.Later();
    // Six periods of ten days: a Change() of -50 sets 300 aside, a gain sets nothing aside. With
    // 1000 liang, debts of 100 and an outlay of 200, 1000 - 100 - 400 - 300 leaves 200 to spare.
    int lossOfTwoMonths = 6 * std::max(0, -later.Change());
    int toSpare =
        System<HallvarSystem>().GetHallvarMoney().liang - ahead.debts - 2 * later.Outlay() - lossOfTwoMonths;
    Ways ways;
    AddBuildings(ways);
    AddDeeds(ways);
    // A school that has to close next month is none.
    int toKeepUp = std::max(0, later.Change());
    // Each way is measured alone against the whole sum, so two of them together may cost more than
    // toSpare.
    std::erase_if(ways, [&](const auto& way) { return way.cost > toSpare || way.everyTenDays > toKeepUp; });
    std::ranges::sort(ways, {}, &WayToSpend::cost);
    return ways;
}

Ways WishesOfBooks(const TenDaysAhead& ahead, const std::vector<WayToEarn>& earning) {
    auto ways = WaysToSpend(ahead);
    // A place on which the earning advice already wants to spend isn't named a second time. Deeds
    // have no place and stay.
    std::erase_if(ways, [&](const auto& way) {
        return way.place && std::ranges::any_of(earning, [&](const auto& other) {
                   return other.cost > 0 && other.place == way.place;
               });
    });
    // Also keeps front(), back() and size() - 2 away from a list too short for them.
    if (ways.size() < 3) return ways;
    // With costs 10, 40, 90, 200, 500 and deeds at 40 and 90, the search goes down from 200, stops
    // at 90 and gives 10, 90, 500. Without a deed between them it stays at two.
    Ways wishes{ways.front(), ways.back()};
    // Between them the next good work: houses would hide it for years.
    for (size_t i = ways.size() - 2; i > 0 && wishes.size() < 3; --i)
        if (ways[i].on == SpendingOn::Deed) wishes.insert(wishes.begin() + 1, ways[i]);
    return wishes;
}

}  // namespace Vellmoor
