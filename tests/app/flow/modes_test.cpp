// What each part of the game prepares on the way there, by where the player comes from.
#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/map/loading_xing_xia_go_procedure.h"
#include "app/flow/played_game.h"
#include "game/config/game_setting.h"
#include "game/records/runtime_data.h"
#include "game/settings/common_setting.h"
#include "online/accounts/local_save_data.h"
#include "places/game_territory_system.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "territory/records/territory_location_sp.h"
#include "world/calendar.h"

namespace Vellmoor {
namespace {

// Each test sets up some state, lets GoTo() load a part of the game as if the player came from
// another, and then looks at what the loading has changed.
class Modes : public PlayedGame {
  protected:
    Modes() {
        Windows().Init(std::make_unique<KTUIProvider>());
        GameSetting::Setting().GAME_AUTO_SAVE = false;
    }
    // These flags are static and outlive the test, so they are cleared even if it fails halfway.
    ~Modes() override { CommonSetting::GM_STORY_STEST_MODE = CommonSetting::GM_STORY_GTEST_MODE = false; }

    // The last state is written before the loading starts, since what gets prepared depends on it.
    // Play() checks its condition before any time passes, so the loading state must already be
    // current when LoadGameStatus() returns; otherwise the wait would end at once.
    void GoTo(GameStatus target, GameStatus lastRun) {
        LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = "游侠出身";  // each new game uses it up
        RuntimeData::Instance()->LastRunGameState() = lastRun;
        GameLoadingState::LoadGameStatus(target, true);
        EXPECT_TRUE(Play([] { return Status() != "GameLoadingState"; }));
    }
};

TEST_F(Modes, BeginANewGameWhereverThereIsNone) {
    struct Case {
        GameStatus target, lastRun;
        const char* status;
        bool isNew;
    };
    // Where the player comes from decides, not where he goes: None starts a new game for both
    // targets, any other state here does not.
    for (const auto& [target, lastRun, status, isNew] : {
             Case{GameStatus::GuanLi, GameStatus::None, "GuanLiState", true},
             {GameStatus::GuanLi, GameStatus::XingXia, "GuanLiState", false},
             {GameStatus::GuanLi, GameStatus::GuanLi, "GuanLiState", false},
             {GameStatus::XingXia, GameStatus::None, "XingXiaGoState", true},
             {GameStatus::XingXia, GameStatus::GuanLi, "XingXiaGoState", false},
         }) {
        // Without this the year of the first case would remain, and GuanLi after XingXia would
        // look like a new game.
        RuntimeData::Instance()->GameRuntimeData->Clear();
        GoTo(target, lastRun);
        EXPECT_EQ(Status(), status);
        EXPECT_EQ(GameYear() > 0, isNew) << NameOf(target) << " after " << NameOf(lastRun);
    }
}

TEST_F(Modes, SettleTenDaysOnce) {
    GoTo(GameStatus::GuanLi, GameStatus::None);
    // The first GoTo() founds a game, so that there is a place to take; at(0) throws if the list
    // is empty. The pointer is used across both later loads.
    auto place = System<GameTerritorySystem>().GetTerritoryMapList().at(0);
    place->SetCurrentXunCollectCount(1);
    GoTo(GameStatus::GuanLi, GameStatus::GuanLi);  // a game that was saved at home
    EXPECT_EQ(place->CurrentXunCollectCount(), 1);
    GoTo(GameStatus::GuanLi, GameStatus::XingXia);
    EXPECT_EQ(place->CurrentXunCollectCount(), 0);
}

TEST_F(Modes, TryOutAGroupOfStoriesOnce) {
    CommonSetting::GM_STORY_GTEST_MODE = true;
    // The load itself must use up the flag, so that the next one does not try the stories again.
    GoTo(GameStatus::GuanLi, GameStatus::IndependentScene);
    EXPECT_FALSE(CommonSetting::GM_STORY_GTEST_MODE);
}

TEST_F(Modes, TellHowTheSectFaresAfterAnAdventureUntilItIsRead) {
    int told = 0;
    // Declared after the counter, so it goes before the counter that the listener writes to.
    auto life = std::make_shared<char>();
    Listen<AutoDisplyHallvarStateWin>(life, [&](auto&) { ++told; });
    System<HallvarSystem>().SetAfterRewardShengWang(12);
    GoTo(GameStatus::GuanLi, GameStatus::XingXia);
    // The 12 are used up by the homecoming, and the next load from home tells nothing.
    EXPECT_EQ(System<HallvarSystem>().GetAfterRewardShengWang(), 0);
    EXPECT_EQ(told, 1);
    GoTo(GameStatus::GuanLi, GameStatus::GuanLi);
    EXPECT_EQ(told, 1);
    // The flag alone is enough to tell it again, though the last state is home and no amount is
    // waiting.
    GameRuntimeData::Instance()->SetIsJustHome(true);  // as it was saved on the way there
    GoTo(GameStatus::GuanLi, GameStatus::GuanLi);
    EXPECT_EQ(told, 2);
}

TEST_F(Modes, KeepThePlayerInAnIndependentScene) {
    GameRuntimeData::Instance()->CurrentIndependentScene = "鹤鸣观";
    GoTo(GameStatus::IndependentScene, GameStatus::GuanLi);
    EXPECT_EQ(System<GameTerritorySystem>().CurrentEnterScene(), "鹤鸣观");
    // Leaving the scene has to reset the name, or the player would still count as being in 鹤鸣观.
    GoTo(GameStatus::Travel, GameStatus::IndependentScene);
    EXPECT_EQ(System<GameTerritorySystem>().CurrentEnterScene(), "HallvarScene");
}

}  // namespace
}  // namespace Vellmoor
