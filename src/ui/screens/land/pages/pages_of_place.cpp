/*
 * Works out from the present state of a place which pages it offers, which of them have something
 * on them and which is shown first. LookModeOf sorts the place by structure and ownership,
 * IsPageOffered builds on that, and IsAnythingOn narrows the result further for PageToBeginWith.
 * Nothing is stored here, so a caller has to ask again once the place has changed.
 */
#include "ui/screens/land/pages/pages_of_place.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "places/houses.h"
#include "role/records/role_sp.h"
#include "script/flags/game_record_system.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

using enum LookAtBuild::Page;

namespace {

bool IsOurs(const TerritoryLocationSP& place) {
    auto mode = LookModeOf(place);
    return mode == LookMode::HallvarBuild || mode == LookMode::HallvarSpaceAndNatural;
}

// Nobody meets himself.
bool IsAnythingToDo(const TerritoryLocationSP& place) {
    auto leader = Leader();
    return IsForCollecting(place) ||
           std::ranges::any_of(place.InteractionTables, [&](const auto& interaction) {
               // Without a leader nobody is left out, and the check also keeps Key from being read
               // through null.
               bool isOneself = leader && interaction->InteractionRoleKey == leader->Key;
               return !isOneself && interaction->Table() && IsInteractionShown(*interaction);
           });
}

}  // namespace

LookMode LookModeOf(const TerritoryLocationSP& place) {
    auto structure = place.GetBuildingStructure();
    // A place without a structure is treated as Error, which falls to the default and gives
    // Circum.
    switch (structure ? structure->StructureType() : BuildingStructureType::Error) {
        case BuildingStructureType::Space:
        case BuildingStructureType::Natural:
            return place.PropertyType == TerritoryPropertyType::Hallvar ? LookMode::HallvarSpaceAndNatural
                                                                        : LookMode::SpaceAndNatural;
        case BuildingStructureType::Hallvar:
            // A ruin looks like open land but still counts as ours in IsOurs, so its Construction
            // and Report pages stay on offer.
            return IsRuin(place) ? LookMode::HallvarSpaceAndNatural : LookMode::HallvarBuild;
        default:
            return LookMode::Circum;
    }
}

bool IsPageOffered(LookAtBuild::Page page, TerritoryLocationSP& place) {
    switch (page) {
        case Features:
            return IsOurs(place) || !place.FeatureList.empty();
        case Construction:
        case Report:
            return IsOurs(place);
        case WorkProject:
            return System<WorkerProjectSystem>().LocationHasAnyWork(place);
        default:
            return true;
    }
}

bool IsAnythingOn(LookAtBuild::Page page, TerritoryLocationSP& place) {
    if (!IsPageOffered(page, place)) return false;
    if (page == Features) return !place.FeatureList.empty();
    if (page == Report) return !place.ReportList.empty();
    // Interaction is offered everywhere, so it needs this further test. Construction, WorkProject
    // and Info count as soon as they are offered.
    return page != Interaction || IsAnythingToDo(place);
}

LookAtBuild::Page PageToBeginWith(TerritoryLocationSP& place) {
    // The order is the priority. A house of ours with nothing to do and no work begins with
    // Construction; a place that is not ours begins with Info in the same case.
    for (auto page : {Interaction, WorkProject, Construction})
        if (IsAnythingOn(page, place)) return page;
    return Info;
}

bool IsForCollecting(const TerritoryLocationSP& place) {
    auto structure = place.GetBuildingStructure();
    return structure && !structure->resourceCollectConfig.empty() &&
           System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_SYSCAIJI_INTERACTION);
}

}  // namespace Vellmoor
