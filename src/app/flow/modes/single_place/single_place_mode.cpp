/*
 * Registers the status for a single scene and keeps the territory system informed while it lasts:
 * entry hands over the scene's name, exit takes it back. Without a name, entry logs an error and
 * leaves the territory system as it was.
 */
#include "app/flow/modes/single_place/single_place_mode.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/single_place/loading_independent_scene_procedure.h"
#include "app/loading/modes.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"

namespace Vellmoor {

void AddSinglePlaceMode() {
    AddMode<IndependentSceneState, LoadingIndependentSceneProcedure>(GameStatus::IndependentScene);
}

void IndependentSceneState::OnEnterStatus() {
    const auto& scene = GameRuntimeData::Instance()->CurrentIndependentScene.Get();
    if (scene.empty()) return GameDebug::LogError("当前没有独立的场景可以进入");
    System<GameTerritorySystem>().SetCurrentEnterScene(scene);
    GameDebug::Log("进入独立场景状态：" + scene);
}

void IndependentSceneState::OnExitStatus() {
    ZRBaseApplicationStatus::OnExitStatus();
    // The name is read afresh from the run's record, so the log shows the scene it holds now,
    // which needn't be the one entered.
    GameDebug::Log("离开独立场景状态：" + GameRuntimeData::Instance()->CurrentIndependentScene);
    System<GameTerritorySystem>().SetCurrentEnterScene("");
}

}  // namespace Vellmoor
