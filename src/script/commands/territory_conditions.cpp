// What may depend on the land: what stands where, who may go there, and which work is done.
#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "places/game_territory_system.h"
#include "places/houses.h"
#include "places/location_effects.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "territory/building/building_system.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/geographical_structure.h"
#include "territory/tables/location_group_table.h"
#include "territory/tables/territory_build_feature.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "territory/tables/work_project_table.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

// Exist asks only whether the location has the interaction. Display and Hide also evaluate the
// conditions in its table row and want them to hold or to fail.
NAMED_ENUM(InteractionPresence, Display, Hide, Exist);

GameTerritorySystem& Territory() {
    return System<GameTerritorySystem>();
}
WorkerProjectSystem& Work() {
    return System<WorkerProjectSystem>();
}

// The result may be null when no location matches the key, so the conditions below test it before
// they use what it points to.
Shared<TerritoryLocationSP> LocationOf(const std::string& building) {
    return Territory().GetTerritoryLocationMatchBuildEntityKey(building);
}

// Reads the state straight through the pointer, so the group must not be null. A group in any
// other state counts as not linked.
bool IsLinked(const Shared<TerritoryLocationGroupSP>& group) {
    return group->State == TerritoryLocationGroupState::LinkDisply;
}

bool HasInteraction(const RowKey<BuildEntity>& building, const RowKey<TerritoryLocationInteractionTable>& key,
                    InteractionPresence presence) {
    auto location = LocationOf(building);
    // A missing building and a missing interaction give false for every presence, Hide included:
    // what is not there does not count as hidden.
    if (!location || !location->GetInteractionMatchTableKey(key)) return false;
    if (presence == InteractionPresence::Exist) return true;
    // The conditions come from the table row and are evaluated anew on each call, so the answer
    // can change while the location stays the same.
    auto conditions = TerritoryLocationInteractionTable::GetTable(key)->conditions;
    bool isShown = ConditionsHold(conditions);
    // Exist has already returned, so only Display and Hide get here. If the conditions hold,
    // Display compares true with true and passes, while Hide compares true with false and fails;
    // if they do not hold, both answers turn round.
    return isShown == (presence == InteractionPresence::Display);
}

// Or looks after that place.
bool SomebodyWorksOn(Written<"{WorkProjectTable}|{BuildEntity}"> project) {
    // The argument may be the key of a project or of a building. It is tried as a building first;
    // with no such location, or one without a garrison role, the same text is compared with the
    // projects of the members.
    auto place = LocationOf(project);
    if (place && !place->GarrisonRole().empty()) return true;
    return std::ranges::any_of(System<XiaKeSystem>().GetXiaKeMembers(), [&](const auto& member) {
        // A member without a project yields null, which has to be tested before the key is read.
        // The search ends at the first member whose project matches.
        auto work = Work().GetWorkProjectSPMatchWorker(member->Key.Get());
        return work && work->Key.Get() == project;
    });
}

}  // namespace

std::vector<Command> TerritoryConditions() {
    return {
        // The second argument stands in content and means nothing.
        Command("CDTTerritoryHasBuildEntity",
                [](RowKey<BuildEntity> building, int32_t) { return LocationOf(building) != nullptr; }),
        Command("CDTIsBeingBuilt",
                [](RowKey<BuildEntity> building) {
                    // The building system takes the location by reference, so the null test must
                    // come first. An unknown building is simply not being built.
                    auto location = LocationOf(building);
                    return location && System<BuildingSystem>().HasBuildingOrExtensioningLocation(*location);
                }),
        Command("CDTIsRuin",
                [](RowKey<BuildEntity> building) {
                    // An unknown building is not a ruin either; the condition is false for it.
                    auto location = LocationOf(building);
                    return location && IsRuin(*location);
                }),
        Command("CDTTerritoryHasGeographic",
                [](RowKey<GeographicalStructure> land) {
                    // The lookup gives a collection, and a single location on such land is enough.
                    return !Territory().GetTerritoryLocationMatchGeographic(land).empty();
                }),
        Command("CDTTerritoryHasFeature",
                [](RowKey<BuildEntity> building, RowKey<TerritoryBuildFeature> feature) {
                    auto location = LocationOf(building);
                    return location && location->HasFeature(feature);
                }),
        Command("CDTTerritoryCurrentScaleLv",
                [](RowKey<BuildEntity> building, Comparison compare, int32_t level) {
                    // Without a location the condition fails whatever the comparison. A missing
                    // building is not treated as level 0, so "less than 3" does not hold for it.
                    auto location = LocationOf(building);
                    return location && compare(FinalScaleLv(*location), level);
                }),
        Command("CDTLinkLocationGroupHas",
                [](RowKey<LocationGroupTable> key) {
                    // Looks the group up under the fixed name "HallvarScene" together with the
                    // key. A group that is not found and a group that is not linked both give
                    // false.
                    auto group = Territory().GetTerritoryLocationGroup("HallvarScene", key);
                    return group && IsLinked(group);
                }),
        Command("CDTLinkLocationGroupIs",
                [](RowKey<LocationGroupTable> key) {
                    return IsLinked(Territory().GetTerritoryLocationGroup(key));
                }),
        Command("CDTBuildEntityHasInteraction", HasInteraction),
        Command("CDTDoneHereThisXun",
                [](Comparison compare, int32_t count) {
                    // With no interaction under way the count is taken as 0, and the comparison
                    // still runs. "Less than 1" therefore holds then, and "at least 1" does not.
                    auto meeting = Territory().CurrentInteraction;
                    return compare(meeting ? meeting->CurrentTimeInteractionCount.Get() : 0, count);
                }),
        Command("CDTHasWorkProject",
                [](RowKey<WorkProjectTable> project) { return Work().GetWorkeProject(project) != nullptr; }),
        Command("CDTSomebodyWorksOn", SomebodyWorksOn),
        Command("CDTHasWorkProjectSeries",
                [](std::string series) { return !Work().GetWorkeProjectMatchSeries(series).empty(); }),
        Command("CDTWorkProjectMatchLocation",
                [](RowKey<WorkProjectTable> project, RowKey<BuildEntity> building) {
                    // Both must be there: a location for the building, and the project at that
                    // very location. The same project elsewhere does not satisfy it.
                    auto location = LocationOf(building);
                    return location && Work().GetWorkeProject(project, *location);
                }),
        Command("CDTWorkProjectSeriesMatchLocation",
                [](std::string series, RowKey<BuildEntity> building) {
                    // As for a single project, but one project of the series at this location is
                    // enough. The series is looked up only once the building has been found.
                    auto location = LocationOf(building);
                    return location && !Work().GetWorkeProjectMatchSeries(series, *location).empty();
                }),
    };
}

}  // namespace Vellmoor
