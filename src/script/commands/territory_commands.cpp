// What changes the land: what stands where, how it is shown, and what can be done there.
#include "app/core/systems/zr_game_system_manager.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "places/territory_messages.h"
#include "script/commands/all_commands.h"
#include "territory/building/building_system.h"
#include "territory/map/territory_map.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/geographical_structure.h"
#include "territory/tables/location_group_table.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

using Location = GameTerritorySystem::Location;

// By its building, or where something is being done. Perhaps there is none.
template <>
struct ArgumentType<Location> {
    // Specialised ahead of the commands below, because the template must know this form before a
    // handler with a Location argument first uses it.
    static std::string Form() { return "{BuildEntity}|[$InteractionBuild]|[System]"; }
    static Location Read(const std::string& text) {
        // The place may be empty, and each handler settles that for itself: most do nothing,
        // ChangeScaleExp fails the line.
        return System<GameTerritorySystem>().GetSctiptTargetLocation(text);
    }
};

namespace {

using InteractionKey = RowKey<TerritoryLocationInteractionTable>;

GameTerritorySystem& Territory() {
    return System<GameTerritorySystem>();
}

void AddBuilding(ScriptCall& call, std::string scene, RowKey<LocationGroupTable> group,
                 RowKey<BuildEntity> building, RowKey<GeographicalStructure> terrain) {
    AddTerritoryBuildEntityTo(scene, group, building, terrain);
    Tell(TerritoryLocationMapUIRefresh());
    // The building is looked up again after it was added, and its name is told only if it now has
    // a place. The map is refreshed in either case.
    if (auto location = Territory().GetTerritoryLocationMatchBuildEntityKey(building))
        call.Tell({location->ShowName()});
}

void SetGroupState(RowKey<LocationGroupTable> key, int32_t state) {
    auto group = Territory().GetTerritoryLocationGroup(key);
    // An unknown group is logged and left at that; the script goes on, and the map is not
    // refreshed.
    if (!group) return GameDebug::LogError("设置地理组状态失败：地理组为空 - " + key);
    // The number in the line is the one behind the state's value.
    group->State = static_cast<TerritoryLocationGroupState>(state);
    Tell(TerritoryLocationMapUIRefresh());
}

void RepairBuilding(RowKey<BuildEntity> building, RowKey<BuildTeamTable> team, int32_t extensions,
                    int32_t level) {
    auto location = Territory().GetTerritoryLocationMatchBuildEntityKey(building);
    // A building without a place is passed over in silence.
    if (!location) return;
    location->CurrentBuildTeamKey = Text(team);
    location->MaxExtensionCount = extensions;
    // The count of extensions starts again at 0, whatever has been built before, while the limit
    // and the scale level are taken from the line.
    location->CurrentExtensionCount = 0;
    location->CurrentScaleLv = level;
}

void AddInteraction(ScriptCall& call, Location location, InteractionKey key) {
    if (!location) return;
    // Asked before the interaction is added, as afterwards it would be found in any case. The
    // message needs the earlier answer.
    bool isNew = !location->GetInteractionMatchTableKey(key);
    if (isNew) AddTerritoryLocationInteraction(*location, key);
    // The place is named even if nothing was new; the title is then left empty, so the message
    // keeps its two values.
    call.Tell(
        {location->ShowName(), isNew ? TerritoryLocationInteractionTable::GetTable(key)->title : Text("")});
}

void ChangeScaleExp(Location location, Sign sign, int32_t exp) {
    // Here a missing place is an error in the script, unlike in the other commands that take one.
    if (!location) FailLine("没有这处地方");
    auto building = location->GetBuildingStructure();
    // A place without a building structure gains no experience, and the seat of the sect is left
    // out on purpose by its type; neither fails the line.
    if (!building || building->type == NameOf(BuildingStructureType::Hallvar)) return;
    // Each sign has its own call, so the number in the line is written without a minus.
    if (sign == Sign::Plus) Territory().AddLocationScaleExp(*location, exp);
    if (sign == Sign::Minus) Territory().ReduceLocationScaleExp(*location, exp);
}

}  // namespace

// RemoveTerritoryInteractionTable and RemoveAVGInteraction are two names for the same action. Of
// the commands that change how things look, only some send the map refresh themselves.
std::vector<Command> TerritoryCommands() {
    return {
        Command("GenerateTerritoryLocationGroup",
                [](std::string scene, RowKey<LocationGroupTable> group) {
                    // The group gets the key of its row as its own name. AddMissingBuilding takes
                    // the two separately.
                    GenerateTerritoryGroup(scene, group, group);
                    Tell(TerritoryLocationMapUIRefresh());
                }),
        Command(
            "AddTerritoryLocationTo",
            [](ScriptCall& call, std::string scene, RowKey<LocationGroupTable> group, std::string location) {
                AddTerritoryLocationTo(scene, group, location);
                Tell(TerritoryLocationMapUIRefresh());
                // Tells the key of the group, where AddBuilding tells the shown name of the place.
                call.Tell({group});
            }),
        Command("AddTerritoryBuildEntityTo", AddBuilding),
        Command("AddMissingBuilding",
                [](RowKey<LocationGroupTable> row, std::string group, RowKey<BuildEntity> building) {
                    AddMissingBuilding(row, group, building);
                }),
        Command("SetTerritoryLocationGroupState", SetGroupState),
        Command("SetBuilTeamActive",
                [](RowKey<BuildTeamTable> team, bool active) {
                    System<BuildingSystem>().SetTeamBuildActive(team, active);
                }),
        Command("RepairHallvarBuildEntity", RepairBuilding),
        Command("AddTerritoryInteractionMatchEntity", AddInteraction),
        Command("RemoveTerritoryInteractionTable",
                [](InteractionKey key) { RemoveInteractionMatchTableKey(key); }),
        Command("RemoveAVGInteraction", [](InteractionKey key) { RemoveInteractionMatchTableKey(key); }),
        Command("ChangeTerritoryScaleLvExp", ChangeScaleExp),
        Command("SetTerritoryEntitySecondName",
                [](Location location, std::string name) {
                    // Without a place nothing happens, and the same holds for the description,
                    // investment and garrison below.
                    if (location) location->SecondName = Text(name);
                }),
        Command("SetTerritoryEntitySecondDesc",
                [](Location location, std::string desc) {
                    if (location) location->SecondDesc = Text(desc);
                }),
        Command("SetTerritoryInvestment",
                [](Location location, bool enabled) {
                    if (location) location->SetEnableInvestment(enabled);
                }),
        Command("SetTerritoryGarrison",
                [](Location location, bool enabled) {
                    if (location) location->SetEnableGarrison(enabled);
                }),
        Command("SetTerritoryDisplayState",
                [](std::string location, bool shown) { SetTerritoryLocationDisplyState(location, shown); }),
        Command("SetBuildEntityDisplayState",
                [](ScriptCall& call, RowKey<BuildEntity> building, bool shown) {
                    auto location = SetBuildEntityDisplyState(building, shown);
                    // Only appearing is told. Hiding a building passes without a message, and so
                    // does a building for which no place comes back.
                    if (location && shown) call.Tell({location->ShowName()});
                }),
    };
}

}  // namespace Vellmoor
