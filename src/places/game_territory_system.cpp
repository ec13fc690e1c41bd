/*
 * Finds places in the territory records of the running game and raises or lowers their scale. The
 * records form a tree of scenes, groups and locations; lookups walk it anew, so there is no index
 * to maintain and the first match in the order of the map wins. The system also remembers the
 * current interaction, the controlled place and the entered scene until Clear, and two bracketed
 * keys stand for such current places. The scale methods calculate with FinalScaleLv, which
 * includes what features add, and store the change in CurrentScaleLv.
 */
#include "places/game_territory_system.h"

#include "app/core/requests/request.h"
#include "base/find.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/records/game_runtime_data.h"
#include "places/location_effects.h"
#include "role/records/role_sp.h"
#include "script/effects/global_triggers.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/building_structure.h"

namespace Vellmoor {

namespace {

using Location = GameTerritorySystem::Location;

const auto& Scenes() {
    return GameRuntimeData::Instance()->TerritorySceneList;
}

// Visits each place in the order of the map, until one visit returns true.
bool VisitUntil(const std::function<bool(const Location&)>& visit) {
    for (const auto& scene : Scenes()) {
        for (const auto& group : scene->TerritoryGroupList) {
            for (const auto& location : group->TerritoryMapList) {
                if (visit(location)) return true;
            }
        }
    }
    return false;
}

bool IsOfType(const TerritoryLocationSP& location, BuildingStructureType type) {
    auto structure = location.GetBuildingStructure();
    // A place without a building structure is of no type.
    return structure && structure->StructureType() == type;
}

}  // namespace

void GameTerritorySystem::OnCreate() {
    AnswerTo<TriggersOfLocations>([this](const TriggersOfLocations&) {
        TriggersOfLocations::Answer machines;
        // Built when the request comes, not at creation, so the answer covers the places that
        // exist by then.
        for (const auto& location : GetHallvarLocationList())
            machines.push_back(MakeShared<GameScriptTriggerMachine>(ExportTriggerMachine(*location)));
        return machines;
    });
}

void GameTerritorySystem::Clear() {
    CurrentInteraction = nullptr;
    CurrentContrlLocation = interactionLocation_ = nullptr;
    CanSaveInteraciton = false;
    currentEnterScene_.clear();
}

std::string GameTerritorySystem::CurrentEnterScene() const {
    // Empty means that no scene was entered since Clear, and counts as HALLVAR_SCENE_KEY.
    return currentEnterScene_.empty() ? HALLVAR_SCENE_KEY : currentEnterScene_;
}

Location GameTerritorySystem::FindLocation(const std::function<bool(TerritoryLocationSP&)>& isIt) const {
    Location found;
    VisitUntil([&](const Location& location) {
        if (isIt(*location)) found = location;
        // Ends the walk at the first match; without one, found stays null.
        return found != nullptr;
    });
    return found;
}

GameTerritorySystem::Locations GameTerritorySystem::FindLocations(
    const std::function<bool(TerritoryLocationSP&)>& isOne) const {
    Locations found;
    VisitUntil([&](const Location& location) {
        if (isOne(*location)) found.push_back(location);
        // Keeps the walk going, so that all matches are gathered.
        return false;
    });
    return found;
}

GameTerritorySystem::Locations GameTerritorySystem::GetTerritoryMapList() const {
    return FindLocations([](const auto&) { return true; });
}

GameTerritorySystem::Locations GameTerritorySystem::GetTerritoryMapList(std::string_view sceneKey) const {
    Locations locations;
    for (const auto& group : GetTerritoryLocationGroupList(sceneKey))
        locations.insert(locations.end(), group->TerritoryMapList.begin(), group->TerritoryMapList.end());
    return locations;
}

const GameTerritorySystem::Groups& GameTerritorySystem::GetTerritoryLocationGroupList(
    std::string_view sceneKey) const {
    // Gives an unknown scene an empty list that outlives the call. Otherwise the reference points
    // into the scene's record and lasts no longer than that list.
    static const Groups none;
    auto scene = GetTerritoryLocationScene(sceneKey);
    return scene ? scene->TerritoryGroupList.Get() : none;
}

GameTerritorySystem::Groups GameTerritorySystem::GetTerritoryLocationGroupHallvarZhouBian() const {
    Groups groups;
    for (const auto& group : GetTerritoryLocationGroupList(HALLVAR_SCENE_KEY)) {
        if (group->GroupKey != HALLVAR_GROUP_KEY) groups.push_back(group);
    }
    return groups;
}

GameTerritorySystem::Locations GameTerritorySystem::GetHallvarLocationList() const {
    Locations locations;
    for (const auto& scene : Scenes()) {
        auto group = scene->GetTerritoryGroup(HALLVAR_GROUP_KEY);
        if (!group) continue;
        std::ranges::copy_if(group->TerritoryMapList, std::back_inserter(locations),
                             [](const auto& location) {
                                 // Both must agree: PropertyType comes from the record, the other
                                 // type from its building structure. A place without a structure
                                 // is left out.
                                 return location->PropertyType == TerritoryPropertyType::Hallvar &&
                                        IsOfType(*location, BuildingStructureType::Hallvar);
                             });
    }
    return locations;
}

GameTerritorySystem::Locations GameTerritorySystem::GetFactionLocationList() const {
    return FindLocations([](const auto& location) {
        return location.PropertyType == TerritoryPropertyType::ZhouBian &&
               location.StructureType == TerritoryStructureType::FactionMain &&
               IsOfType(location, BuildingStructureType::Circum);
    });
}

GameTerritorySystem::Locations GameTerritorySystem::GetLoactionListMatchParentKey(
    std::string_view parentKey) const {
    return FindLocations([&](const auto& location) {
        // Gives the place with this key itself along with those directly below it. Places further
        // down, whose parent has another key, are not followed.
        return location.BuildEntityKey.Get() == parentKey || location.ParentLocationKey.Get() == parentKey;
    });
}

GameTerritorySystem::Locations GameTerritorySystem::GetTerritoryLocationMatchGeographic(
    std::string_view key) const {
    return FindLocations(
        [&](const auto& location) { return location.GeographicalStructureKey.Get() == key; });
}

Shared<TerritoryLocationSceneSP> GameTerritorySystem::GetTerritoryLocationScene(
    std::string_view sceneKey) const {
    return FindFirst(Scenes(), [sceneKey](const auto& scene) { return scene.SceneKey.Get() == sceneKey; });
}

GameTerritorySystem::Group GameTerritorySystem::GetTerritoryLocationGroup(std::string_view sceneKey,
                                                                          std::string_view groupKey) const {
    for (const auto& scene : Scenes()) {
        if (scene->SceneKey.Get() != sceneKey) continue;
        // A scene with the right key but without the group doesn't end the search; a later scene
        // with the same key may have it.
        if (auto group = scene->GetTerritoryGroup(groupKey)) return group;
    }
    return nullptr;
}

GameTerritorySystem::Group GameTerritorySystem::GetTerritoryLocationGroup(std::string_view groupKey) const {
    for (const auto& scene : Scenes()) {
        if (auto group = scene->GetTerritoryGroup(groupKey)) return group;
    }
    return nullptr;
}

Location GameTerritorySystem::GetTerritoryLocationMatchBuildEntityKey(std::string_view key) const {
    // With no controlled place the key is searched for like an ordinary one.
    if (key == "[System]" && CurrentContrlLocation) return CurrentContrlLocation;
    return FindLocation([&](const auto& location) { return location.BuildEntityKey.Get() == key; });
}

Location GameTerritorySystem::GetTerritoryLocationMatchLocationID(std::string_view locationID) const {
    return FindLocation([&](const auto& location) { return location.LocationID() == locationID; });
}

Location GameTerritorySystem::GetTerritoryLocationForAction(std::string_view action) const {
    auto pieces = Split(action, ":");
    bool isBuilding = pieces.size() > 1 && pieces[0] == "BuildEntity";
    // "BuildEntity:A" looks for A, and "BuildEntity:A:B" does so too, as further pieces are
    // ignored. Other actions give null.
    return isBuilding ? GetTerritoryLocationMatchBuildEntityKey(pieces[1]) : nullptr;
}

Location GameTerritorySystem::GetSctiptTargetLocation(std::string_view targetKey) const {
    // Without this an empty key would match the first place whose own BuildEntityKey is empty.
    if (targetKey.empty()) return nullptr;
    // With no interaction under way the key goes on to the ordinary search, which also resolves
    // "[System]".
    if (targetKey == "[$InteractionBuild]" && interactionLocation_) return interactionLocation_;
    return GetTerritoryLocationMatchBuildEntityKey(targetKey);
}

bool GameTerritorySystem::HasTerritoryLocationBuildEntity(std::string_view key) const {
    // Compares stored keys directly, so "[System]" doesn't stand for the controlled place here as
    // it does in GetTerritoryLocationMatchBuildEntityKey.
    return FindLocation([&](const auto& location) { return location.BuildEntityKey.Get() == key; }) !=
           nullptr;
}

bool GameTerritorySystem::HasFactionTerritoryLocation(std::string_view key) const {
    return FindLocation([&](const auto& location) {
               return location.BuildEntityKey.Get() == key &&
                      location.StructureType == TerritoryStructureType::FactionMain;
           }) != nullptr;
}

Location GameTerritorySystem::LocationOf(const WorkProjectSP& project) const {
    return LocationOf(project.LocationRecord, project.LocationID);
}

Location GameTerritorySystem::LocationOf(const BuildingPlanSP& plan) const {
    return LocationOf(plan.LocationRecord, plan.LocationID);
}

Location GameTerritorySystem::LocationOf(int record, std::string_view locationID) const {
    // Record number 0 means that there is none, and the text ID decides. With any other number the
    // text ID is ignored.
    if (record == 0) return GetTerritoryLocationMatchLocationID(locationID);
    return FindLocation([&](auto& location) { return location.Id() == record; });
}

Location GameTerritorySystem::GarrisonLocationOf(const RoleSP& role) const {
    // An empty key means no garrison, even if a record number is set.
    if (role.GarrisonLocation.Get().empty()) return nullptr;
    int record = role.GarrisonLocationRecord;
    if (record == 0) return GetTerritoryLocationMatchBuildEntityKey(role.GarrisonLocation);
    // The record isn't 0 here, so the empty ID is not looked at.
    return LocationOf(record, "");
}

namespace {

// The level reached, features included, and the experience left over towards the next one.
struct Growth {
    int scale, exp;
};
Growth GrowthBy(TerritoryLocationSP& location, int exp) {
    Growth growth{FinalScaleLv(location), location.ScaleUpgradeExp + exp};
    // Asks for the need of each level anew and pays it from the experience. If levels 2 and 3 need
    // 80 and 120, level 2 with 50 gains 100 like this: 150 - 80 = 70, level 3, and 70 is too
    // little for more. Meeting the need exactly raises the level. The needs must not stay at 0, or
    // the loop would not end.
    for (int need;
         growth.exp >= (need = GameConfigSystem::ComputeTerritoryLocationScaleLvUpgradeEXP(growth.scale));
         ++growth.scale)
        growth.exp -= need;
    return growth;
}

}  // namespace

int GameTerritorySystem::ScaleAfter(TerritoryLocationSP& location, int exp) {
    // Stores nothing. AddLocationScaleExp uses the same calculation, so the level foretold is the
    // one reached.
    return GrowthBy(location, exp).scale;
}

void GameTerritorySystem::AddLocationScaleExp(TerritoryLocationSP& location, int exp) {
    auto [scale, left] = GrowthBy(location, exp);
    // Only the difference is stored, since scale contains what features add: with a final level of
    // 5 and a stored 3, reaching 6 stores 4.
    location.CurrentScaleLv += scale - FinalScaleLv(location);
    location.ScaleUpgradeExp = left;
}

// Losing exactly what it has leaves the lower level one short of full.
void GameTerritorySystem::ReduceLocationScaleExp(TerritoryLocationSP& location, int exp) {
    int before = FinalScaleLv(location), level = before;
    // The sign of exp doesn't matter: 30 and -30 both take 30 away.
    int left = location.ScaleUpgradeExp - std::abs(exp);
    // With a final level of 5 and a stored 3, features give 2, so the level can't fall below 2 and
    // the stored part not below 0.
    int lowest = std::max(0, before - location.CurrentScaleLv);  // what its features add isn't lost
    while (left <= 0 && level > lowest) {
        --level;
        // One less than the need, because GrowthBy would raise the level again at the need itself.
        // If level 2 needs 100, level 3 with 20 that loses 50 has -30 left, falls to level 2 and
        // ends with 99 - 30 = 69.
        int top = GameConfigSystem::ComputeTerritoryLocationScaleLvUpgradeEXP(level) - 1;
        left += top;
    }
    location.CurrentScaleLv += level - before;
    // A debt that remains at the lowest level is dropped.
    location.ScaleUpgradeExp = std::max(0, left);
}

int GameTerritorySystem::GetJiangWuTangScaleLevel() const {
    auto hall = GetTerritoryLocationMatchBuildEntityKey("讲武堂");
    // 0 when the map has no such place.
    return hall ? FinalScaleLv(*hall) : 0;
}

void GameTerritorySystem::RefreshAllLocationTriggers() {
    // Covers the same places whose machines OnCreate gives out.
    for (const auto& location : GetHallvarLocationList()) RefreshTriggerMachine(*location);
}

}  // namespace Vellmoor
