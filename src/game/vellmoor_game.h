// The game itself. It fetches the game systems, lets them run each frame, and is the one object through which
// screens, scripts and systems reach what another domain does:
//     VellmoorGame::Instance()->ExcuteGameScript("GainMoney:30");
//     VellmoorGame::Instance()->hallvarSystem->GetShengWangLv();
// Each domain declares what it offers the others in a facade of its own, in its own folder. All state of a
// game lies in the save tree.
#pragma once

#include "app/core/application/zr_base_game.h"
#include "game/config/config_facade.h"
#include "game/rounds/round_facade.h"
#include "game/time/time_facade.h"
#include "role/role_facade.h"
#include "script/script_facade.h"
#include "sect/sect_facade.h"
#include "territory/territory_facade.h"
#include "travel/travel_facade.h"

namespace Vellmoor {

namespace engine {
class Sprite;
}

class ArticleSystem;
class BattleSystem;
class ComCompetitionSystem;
class CompetitionSystem;
class GameAVGSystem;
class GameConfigSystem;
class GameMemorySystem;
class GameRecordSystem;
class GameScriptSystem;
class GameStoryGroupSystem;
class GameTerritorySystem;
class GameWorldSystem;
class HallvarSystem;
class TravelSystem;
class WorkerProjectSystem;
class XiaKeBehaviorSystem;
class XiaKeSystem;
class XingXiaGoSystem;
class XingXiaSystem;

class VellmoorGame final : public ZRBaseGame,
                           public ConfigFacade,
                           public TimeFacade,
                           public RoundFacade,
                           public ScriptFacade,
                           public RoleFacade,
                           public SectFacade,
                           public TerritoryFacade,
                           public TravelFacade {
  public:
    static VellmoorGame* Instance();  // null when the program runs another game, or none

    // There from the launch on, for as long as the program.
    GameMemorySystem* gameMemeroySystem = nullptr;
    GameScriptSystem* gameScriptSystem = nullptr;
    GameConfigSystem* gameConfigSystem = nullptr;
    GameRecordSystem* gameRecordSystem = nullptr;
    GameWorldSystem* gameWordlSystem = nullptr;
    HallvarSystem* hallvarSystem = nullptr;
    XiaKeSystem* xiakeSystem = nullptr;
    XiaKeBehaviorSystem* xiakeBehaviorSystem = nullptr;
    XingXiaSystem* xingxiaSystem = nullptr;
    XingXiaGoSystem* xingxiaGoSystem = nullptr;
    TravelSystem* travailSystem = nullptr;
    CompetitionSystem* competitionSystem = nullptr;
    BattleSystem* battleSystem = nullptr;
    GameStoryGroupSystem* gameStoryGroupSystem = nullptr;
    GameAVGSystem* gameAVGSystem = nullptr;
    GameTerritorySystem* gameTerritorySystem = nullptr;
    ArticleSystem* articleSystem = nullptr;
    WorkerProjectSystem* workProjectSystem = nullptr;
    ComCompetitionSystem* comCompetitionSystem = nullptr;

    void OpenSysemMenuWin();
    // For a story's card; empty where there is no such picture.
    static std::shared_ptr<const engine::Sprite> GetStoryCarPicture(const std::string& name);

    // All systems: when a game is loaded, and when it is left.
    void OnGameSystemInit();
    void GameSystemClear();

    void OnApplicationAwake() override;
    void OnLauchAfterFramework() override;
    void Update() override;
    void OnApplicationQuit() override;
    void OnApplicationPause(bool pauseStatus) override;
};

}  // namespace Vellmoor
