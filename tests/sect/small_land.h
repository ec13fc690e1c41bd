// Places for tests that need one, without the rest of the land.
#pragma once

#include "game/records/game_runtime_data.h"
#include "sect/hallvar_system.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

// Puts a place into a group, the group into a scene and the scene into GameRuntimeData, then
// returns the place so that a test can go on filling it. Each call appends a scene of its own,
// with the same scene and group keys, and looks for no earlier one.
inline Shared<TerritoryLocationSP> AddPlace(const char* buildEntityKey, int scale) {
    auto place = MakeShared<TerritoryLocationSP>();
    place->SceneKey = HallvarSystem::mainScene;
    place->GroupKey = "小地";
    place->BuildEntityKey = buildEntityKey;
    place->CurrentScaleLv = scale;

    auto group = MakeShared<TerritoryLocationGroupSP>();
    group->GroupKey = "小地";
    group->TerritoryMapList.push_back(place);
    auto scene = MakeShared<TerritoryLocationSceneSP>();
    scene->SceneKey = HallvarSystem::mainScene;
    scene->TerritoryGroupList.push_back(group);
    GameRuntimeData::Instance()->TerritorySceneList.push_back(scene);
    return place;
}

}  // namespace Vellmoor
