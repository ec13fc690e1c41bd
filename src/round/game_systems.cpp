/*
 * Brings the game's systems into being by asking for each of them once, in one fixed order.
 * AddGameSystems() only holds the list; the template above it walks through the types.
 */
#include "round/game_systems.h"

#include "adventure/cards/story_runner.h"
#include "adventure/map/map_clock.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "battle/battle_system.h"
#include "game/config/game_config_system.h"
#include "life/xiake_behavior_system.h"
#include "places/game_territory_system.h"
#include "role/xiake_system.h"
#include "round/safe_keeping_system.h"
#include "script/flags/game_record_system.h"
#include "script/game_script_system.h"
#include "script/memory/game_memory_system.h"
#include "sect/hallvar_system.h"
#include "story/com_competition_system.h"
#include "story/competition_system.h"
#include "story/game_avg_system.h"
#include "story/game_story_group_system.h"
#include "territory/building/building_system.h"
#include "travel/travel_system.h"
#include "work/worker_project_system.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// The fold over the comma operator runs strictly from left to right, so Add<A, B, C>() asks for A,
// then B, then C. The results are dropped, as asking is all that is needed.
template <class... Systems>
void Add() {
    (System<Systems>(), ...);
}

}  // namespace

// They are set up, updated and cleared in this order.
void AddGameSystems() {
    // A new system goes where its turn should come, not simply at the end: what it relies on
    // belongs before it in the list.
    Add<GameMemorySystem, GameScriptSystem, GameConfigSystem, GameRecordSystem, GameWorldSystem,
        HallvarSystem, XiaKeSystem, XiaKeBehaviorSystem, XingXiaSystem, XingXiaGoSystem, MapClock,
        TravelSystem, StoryRunner, CompetitionSystem, BattleSystem, GameStoryGroupSystem, GameAVGSystem,
        GameTerritorySystem, BuildingSystem, ArticleSystem, WorkerProjectSystem, ComCompetitionSystem,
        SafeKeepingSystem>();
}

}  // namespace Vellmoor
