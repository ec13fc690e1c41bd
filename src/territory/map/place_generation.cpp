/*
 * Builds new places out of the rows of GeographicalStructure and returns them in a list from left
 * to right. GenerateTerritoryLocationList first draws a main building, then puts fixed buildings,
 * fixed sets and random sets around it if the structure is multi, and at last sets type, parent
 * and visibility for the whole list. Sets does the same for a nested structure, without that last
 * step. CreateTerritoryLocation makes the single place, with its features but without their jobs.
 */
#include "territory/map/place_generation.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "places/place_being_set_up.h"
#include "script/conditions.h"
#include "territory/map/location_features.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/geographical_structure.h"

namespace Vellmoor {

namespace {

using Places = PlaceGeneration::Places;

bool CanHappen(const GeographicalStructure& structure) {
    const auto& conditions = structure.happenConditions;
    return ConditionsHold(conditions);
}

TerritoryTerrainType DrawTerrain(const GeographicalStructure& structure) {
    auto drawn =
        RandomElementSets::CreateRandomElementSetsForStr(structure.mainTerrian, "default").PopupElement();
    return VellmoorGameUtility::TerritoryTerrainChineseToType(drawn ? drawn->key : "");
}

// One after the other, so several come to stand on the left the other way round.
void Put(const Places& added, std::string_view side, Places& places) {
    for (const auto& place : added) places.insert(side == "left" ? places.begin() : places.end(), place);
}

std::string_view SideOf(const std::vector<std::string>& parts, size_t index) {
    // The side counts only as the last part. For index 2, "a#b#left" gives "left" and "a#b" gives
    // "right". The view points into parts, which must outlive it.
    return parts.size() == index + 1 ? std::string_view(parts[index]) : "right";
}

// Whom the places of a set belong to, and whether they can be seen.
void SetBelonging(const Places& places, const TerritoryLocationSP& main,
                  const GeographicalStructure& structure) {
    for (const auto& place : places) {
        place->SetEnableDisply(structure.InitDisplayState());
        if (!structure.IsFaction()) {
            place->StructureType = TerritoryStructureType::Single;
        } else if (place.Get() == &main) {
            // The main place is known by its address, so a second place made from the same entity
            // still becomes a child.
            place->StructureType = TerritoryStructureType::FactionMain;
        } else {
            place->StructureType = TerritoryStructureType::FactionChild;
            place->ParentLocationKey = main.BuildEntityKey.Get();
        }
    }
}

}  // namespace

PlaceGeneration::Place PlaceGeneration::CreateTerritoryLocation(TerritoryTerrainType terrain,
                                                                std::string_view entityKey) const {
    // An unknown entity yields an empty place. Main then gives up, while a fixed building around
    // it is just left out.
    if (!ConfigTable::Has<BuildEntity>(entityKey)) {
        GameDebug::LogError(std::string("创建地域点多实例失败：").append(entityKey));
        return nullptr;
    }
    auto place = MakeShared<TerritoryLocationSP>();
    place->BuildEntityKey = Text(entityKey);
    place->TerrainType = terrain;
    place->PropertyType = property_;
    place->SceneKey = Text(sceneKey_);
    place->GroupKey = Text(groupKey_);
    place->HappenLv = 1;
    place->ParentLocationKey = "";
    place->CurrentExtensionCount = 0;
    if (auto structure = place->GetBuildingStructure()) {
        place->MaxExtensionCount = structure->MaxExtensionCount();
        place->CurrentScaleLv = structure->InitScale();
    }

    // This object lives until the function returns, so it spans the feature scripts that the next
    // calls run.
    PlaceBeingSetUp scriptsSpeakOf(place);
    // False leaves the jobs out, since the place isn't on the map yet; InitNewLocationWorkConfig
    // can add them from the feature list later.
    InitTerritoryLocationFeature(*place, false);
    InitTerritoryLocationExtensionTableRecord(*place, false);
    RefreshTriggerMachine(*place);
    return place;
}

Places PlaceGeneration::GenerateTerritoryLocationList(std::string_view structureKey) const {
    auto structure = GeographicalStructure::GetGeographicalStructure(structureKey);
    if (!structure || !CanHappen(*structure)) {
        GameDebug::Log(std::string("生成地理结构失败：").append(structureKey));
        return {};
    }
    auto main = Main(*structure);
    if (!main) {
        GameDebug::LogError("主体建筑为空：" + sceneKey_ + ":" + groupKey_ + ":" + structure->key);
        return {};
    }
    auto places = structure->IsMulti() ? WithSurroundings(main, *structure) : Places{main};
    // This covers places from nested sets too, so the outer structure's display state replaces the
    // one that Main gave them.
    SetBelonging(places, *main, *structure);
    return places;
}

// A faction has one seat on the whole map.
PlaceGeneration::Place PlaceGeneration::Main(const GeographicalStructure& structure) const {
    auto& land = System<GameTerritorySystem>();
    auto buildings = RandomElementSets::CreateRandomElementSetsForStr(structure.mainBuild, "default");
    while (auto drawn = buildings.PopupElement()) {
        if (drawn->key.empty()) continue;
        // A seat that is already taken is passed over and the next building is drawn; when the
        // pool runs out, there is no main place.
        if (structure.IsFaction() && land.HasFactionTerritoryLocation(drawn->key)) continue;
        auto main = CreateTerritoryLocation(DrawTerrain(structure), drawn->key);
        // A building that can't be created ends the search, even if others are left in the pool.
        if (!main) return nullptr;
        if (structure.CanInvestment()) main->SetEnableInvestment(structure.InvestmentStarState());
        if (structure.CanGarrison()) main->SetEnableGarrison(structure.GarrisonStarState());
        main->SetEnableDisply(structure.InitDisplayState());
        return main;
    }
    return nullptr;
}

Places PlaceGeneration::WithSurroundings(const Place& main, const GeographicalStructure& structure) const {
    Places places{main};
    for (const auto& line : Lines(structure.fixSubBuildEntitys)) {
        auto parts = Split(line, "#");
        if (parts.size() < 2) throw FormatError("not a building and its terrain: " + line);
        auto terrain = VellmoorGameUtility::TerritoryTerrainChineseToType(parts[1]);
        // A line is the entity, its terrain and perhaps a side, so the side is the third part
        // here; for the sets below it is the second.
        if (auto place = CreateTerritoryLocation(terrain, parts[0])) Put({place}, SideOf(parts, 2), places);
    }
    for (const auto& line : Lines(structure.fixSubBuilds)) {
        auto parts = Split(line, "#");
        Put(Sets(parts[0]), SideOf(parts, 1), places);
    }
    // Random sets come last and so stand outside the fixed ones on their side.
    AddRandom(structure, places);
    return places;
}

void PlaceGeneration::AddRandom(const GeographicalStructure& structure, Places& places) const {
    if (structure.randomSubBuilds.empty()) return;
    int wanted = FromText<int32_t>(structure.randomSubBuildCount);
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(structure.randomSubBuilds, "default");
    while (wanted > 0) {
        auto drawn = pool.PopupElement();
        if (!drawn) return;
        auto parts = Split(drawn->key, "#");
        auto added = Sets(parts[0]);
        // A set that comes out empty doesn't count. With two wanted and three in the pool, a
        // failure of the second still lets the third be drawn. If the pool runs dry first, there
        // are fewer than wanted.
        if (added.empty()) continue;
        Put(added, SideOf(parts, 1), places);
        --wanted;
    }
}

// WithSurroundings calls this again for sets within sets. A branch ends where a structure isn't
// multi, names no further sets or gets no main place. A failure here gives an empty list without a
// log entry of its own.
Places PlaceGeneration::Sets(std::string_view structureKey) const {
    auto structure = GeographicalStructure::GetGeographicalStructure(structureKey);
    auto main = structure && CanHappen(*structure) ? Main(*structure) : nullptr;
    if (!main) return {};
    return structure->IsMulti() ? WithSurroundings(main, *structure) : Places{main};
}

}  // namespace Vellmoor
