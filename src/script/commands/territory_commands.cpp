// What changes the land: what stands where, how it is shown, and what can be done there.
#include "app/core/systems/zr_game_system_manager.h"
#include "log/game_debug.h"
#include "script/commands/all_commands.h"
#include "territory/game_territory_system.h"
#include "territory/location_names.h"
#include "territory/records/territory_location_group_sp.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/geographical_structure.h"
#include "territory/tables/location_group_table.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "territory/territory_map.h"
#include "territory/territory_messages.h"

namespace Vellmoor {

namespace {

using Interaction = KeyOf<TerritoryLocationInteractionTable>;

GameTerritorySystem& Territory() {
    return System<GameTerritorySystem>();
}

void AddBuilding(ScriptCall& call, std::string scene, KeyOf<LocationGroupTable> group,
                 KeyOf<BuildEntity> building, KeyOf<GeographicalStructure> terrain) {
    AddTerritoryBuildEntityTo(scene, group, building, terrain);
    TerritoryMapChanged().Send();
    if (auto row = BuildEntity::GetBuildEntity(building)) call.Tell({row->showName});
}

void SetGroupState(KeyOf<LocationGroupTable> key, int32_t state) {
    auto group = Territory().GetTerritoryLocationGroup(key);
    if (!group) return GameDebug::LogError("设置地理组状态失败：地理组为空 - " + key);
    group->State = static_cast<TerritoryLocationGroupState>(state);
    TerritoryMapChanged().Send();
}

void RepairBuilding(KeyOf<BuildEntity> building, KeyOf<BuildTeamTable> team, int32_t extensions, int32_t level) {
    auto location = Territory().GetTerritoryLocationMatchBuildEntityKey(building);
    if (!location) return;
    location->CurrentBuildTeamKey = Text(team);
    location->MaxExtensionCount = extensions;
    location->CurrentExtensionCount = 0;
    location->CurrentScaleLv = level;
}

void AddInteraction(ScriptCall& call, Location location, Interaction key) {
    if (!location) return;
    bool isNew = !GetInteractionMatchTableKey(*location, key);
    if (isNew) Territory().AddTerritoryLocationInteraction(location, key);
    call.Tell({ShowName(*location), isNew ? TerritoryLocationInteractionTable::GetTable(key)->name : Text("")});
}

void ChangeScaleExp(Location location, Sign sign, int32_t exp) {
    if (!location) FailLine("没有这处地方");
    auto building = GameTerritorySystem::GetBuildingStructure(*location);
    if (!building || building->StructureType() == BuildingStructureType::None) return;
    if (sign == Sign::Plus) Territory().AddLocationScaleExp(location, exp);
    if (sign == Sign::Minus) Territory().ReduceLocationScaleExp(location, exp);
}

}  // namespace

std::vector<Command> TerritoryCommands() {
    return {
        Command("GenerateTerritoryLocationGroup",
                [](std::string scene, KeyOf<LocationGroupTable> group) {
                    GenerateTerritoryGroup(scene, group, group);
                    TerritoryMapChanged().Send();
                }),
        Command("AddTerritoryLocationTo",
                [](ScriptCall& call, std::string scene, KeyOf<LocationGroupTable> group, std::string location) {
                    AddTerritoryLocationTo(scene, group, location);
                    TerritoryMapChanged().Send();
                    call.Tell({group});
                }),
        Command("AddTerritoryBuildEntityTo", AddBuilding),
        Command("SetTerritoryLocationGroupState", SetGroupState),
        Command("SetBuilTeamActive",
                [](KeyOf<BuildTeamTable> team, bool active) { Territory().SetTeamBuildActive(team, active); }),
        Command("RepairHallvarBuildEntity", RepairBuilding),
        Command("AddTerritoryInteractionMatchEntity", AddInteraction),
        Command("RemoveTerritoryInteractionTable",
                [](Interaction key) { Territory().RemoveInteractionMatchTableKey(key); }),
        Command("RemoveAVGInteraction",
                [](Interaction key) { Territory().RemoveInteractionMatchTableKey(key); }),
        Command("ChangeTerritoryScaleLvExp", ChangeScaleExp),
        Command("SetTerritoryEntitySecondName",
                [](Location location, std::string name) {
                    if (location) location->SecondName = Text(name);
                }),
        Command("SetTerritoryEntitySecondDesc",
                [](Location location, std::string desc) {
                    if (location) location->SecondDesc = Text(desc);
                }),
        Command("SetTerritoryInvestment",
                [](Location location, bool enabled) {
                    if (location) location->EnableInvestment() = enabled;
                }),
        Command("SetTerritoryGarrison",
                [](Location location, bool enabled) {
                    if (location) location->EnableGarrison() = enabled;
                }),
        Command("SetTerritoryDisplayState",
                [](std::string location, bool shown) {
                    Territory().SetTerritoryLocationDisplyState(location, shown);
                }),
        Command("SetBuildEntityDisplayState",
                [](ScriptCall& call, KeyOf<BuildEntity> building, bool shown) {
                    auto location = Territory().SetBuildEntityDisplyState(building, shown);
                    if (location && shown) call.Tell({ShowName(*location)});
                }),
    };
}

}  // namespace Vellmoor
