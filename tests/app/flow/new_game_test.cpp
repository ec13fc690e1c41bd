// A player founds a sect, stands in its hall, and comes back to it in the next session.
#include "app/core/events/game_global_msg.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/played_game.h"
#include "game/game_over_mark.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "online/accounts/local_save_data.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "round/developers/role_sheets.h"
#include "round/saved_rounds.h"
#include "story/game_avg_system.h"
#include "ui/framework/popups/ui_common_feedback_popu_win.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// The helpers build on each other: GoToTheMenu(), then FoundSect(), then SkipOpening(), each
// ending in the state the next one needs. An ASSERT inside them leaves just the helper; the test
// itself goes on.
class NewGame : public PlayedGame {
  protected:
    // After a defeat the menu opens without a login.
    void GoToTheMenu() {
        SetGameOverTag(true, "", "");
        GameLoadingState::LoadGameStatus(GameStatus::Main, true);
        ASSERT_TRUE(Play([] { return IsOpen("UIMainMenuPanel"); }));
        // The menu has used up the mark, so a later visit does not take it for another defeat.
        EXPECT_FALSE(isGameOver());
    }
    // What the window would do when its button is pressed.
    template <class Message>
    void Confirm(const std::string& next) {
        // Sends the message directly instead of pressing a button, then waits up to 10 seconds of
        // game time for the next window.
        Tell(Message());
        ASSERT_TRUE(Play([&] { return IsOpen(next); })) << next;
    }
    void FoundSect() {
        Confirm<EnterNewGame>("UINewGameLevelSelectPanel");
        EXPECT_FALSE(IsOpen("UIMainMenuPanel"));
        Confirm<NewGameConfirmLevelSelect>("UINewGamePointSelectPanel");
        // ClickOn() waits for animations to end but not for a window to open, so the window must
        // be there already. Confirm() has seen to that.
        ClickOn("UINewGamePointSelectPanel", "nextButton");
        ClickOn("UISystemPopUpTipsPanel", "button1");  // and leaves points unused
        ClickOn("UIHeadAvataEditorPanel", "randomBtn");
        ClickOn("UIHeadAvataEditorPanel", "confirmBtn");
        ASSERT_TRUE(Play([] { return IsOpen("UINewGameInfoSettingPanel"); }));
        auto& choices = LocalSaveData::NewGame();
        // Kept from the random choice, to be compared with the leader's portrait after loading.
        face = choices.NewGameSelectLiHuiData;
        // The names go straight into the choices, and must be there before the confirmation. The
        // parts are joined later: 听雨 and 楼 become 听雨楼.
        choices.NewGameUserNameFirst = "沈";
        choices.NewGameUserNameLast = "映雪";
        choices.NewGameUserHallvarNameFirst = "听雨";
        choices.NewGameUserHallvarNameLast = "楼";
        Confirm<NewGameSettingConfirm>(hall);
        // The menu bar can be open before the state has changed, so both are awaited.
        ASSERT_TRUE(Play([] { return Status() == "GuanLiState"; }));
    }
    // Who doesn't want to hear how it begins.
    void SkipOpening() {
        ASSERT_TRUE(Play([] { return IsOpen("UIAVGPanel"); }));
        Pass(1);
        System<GameAVGSystem>().Skip();
        ASSERT_TRUE(Play([] { return !IsOpen("UIAVGPanel"); }));
    }
    static std::vector<std::string> Hall() {
        return {TextOn("UIGuanLiHallvarTopBarPanel", "dayTimeText"),
                TextOn("UIGuanLiHallvarTopBarPanel", "hallvarName"),
                TextOn("UIGamLiHallvarPanel", "leaderName")};
    }

    // What passes over all windows at the moment.
    static std::string News() {
        // Gives the first line of the strip, or an empty text if there is none.
        auto strip = Windows().GetNode().GetBelow<UICommonFeedbackPopuWin>();
        auto lines = strip->GetWidgetList<UIFeedbackPopUpTextItem>();
        return lines.empty() ? "" : lines.front()->News();
    }

    std::string face;
    static constexpr char hall[] = "UIGuanLiHallvarMenuBarPanel";
};

TEST_F(NewGame, EndsInTheHallAndIsThereAgainTheNextDay) {
    GoToTheMenu();
    FoundSect();
    SkipOpening();
    EXPECT_THAT(Hall(), ElementsAre("1年3月1日", "听雨楼", "掌门 沈映雪"));
    // Taken as values before the restart, so they can be compared with the sheets of the loaded
    // game.
    auto members = MemberSheets();
    auto& saves = VellmoorGameSaveMgr::Instance();
    // ResultOf() gives what the callback receives; 0 means the save succeeded. The same slot 2 is
    // loaded below.
    EXPECT_EQ(ResultOf([&](auto callback) { saves.SaveGameDataLocal(2, callback); }), 0);
    ClickOn(hall, "systemButton");
    EXPECT_TRUE(IsOpen("UISystemMenuWin"));

    ComeBackLater();
    // The restart leaves the windows to be set up anew before anything can be loaded into them.
    Windows().Init(std::make_unique<KTUIProvider>());
    LoadGameSave(2);
    ASSERT_TRUE(Play([] { return Status() == "GuanLiState"; }));
    Pass(1);
    EXPECT_FALSE(IsOpen("UIAVGPanel")) << "it begins only once";
    EXPECT_THAT(Hall(), ElementsAre("1年3月1日", "听雨楼", "掌门 沈映雪"));
    // Must stop the test on a wrong number, since the first member is accessed below.
    ASSERT_EQ(System<XiaKeSystem>().GetXiaKeMembers().size(), 5u);
    EXPECT_EQ(MemberSheets(), members) << "nobody is better or worse for a night's sleep";
    // If both portraits were empty, the comparison after this would pass without meaning anything.
    EXPECT_NE(face, "");
    EXPECT_EQ(System<XiaKeSystem>().GetXiaKeMembers()[0]->LiHuiData.Get(), face);
}

TEST_F(NewGame, TellsNoNewsOfTheOneBeforeIt) {
    GoToTheMenu();
    FoundSect();
    SkipOpening();
    auto& saves = VellmoorGameSaveMgr::Instance();
    EXPECT_EQ(ResultOf([&](auto callback) { saves.SaveGameDataLocal(2, callback); }), 0);
    for (int i = 0; i < 20; ++i) UIUtility::DisplyPopUpText("旧闻" + std::to_string(i));
    // Waits until old news is at the front, so that the load comes while it is still being shown.
    EXPECT_TRUE(Play([] { return News().starts_with("旧闻"); })) << "after the first note of the sect";
    LoadGameSave(2);
    // Right after LoadGameSave() the state can still be the hall of the old game. Without waiting
    // for the loading state first, the next wait could end before anything was loaded.
    ASSERT_TRUE(Play([] { return Status() == "GameLoadingState"; }));
    ASSERT_TRUE(Play([] { return Status() == "GuanLiState"; }));
    // Gives leftover news a second in which it could still appear.
    Play(1);
    EXPECT_EQ(News(), "");
}

TEST_F(NewGame, TakesThePlaceOfOldSavesOnlyOnceItIsConfirmed) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    EXPECT_EQ(ResultOf([&](auto callback) { saves.SaveGameDataLocal(3, callback); }), 0);
    GoToTheMenu();
    // Opens the level selection and goes no further, so slot 3 and its summary must still be
    // there.
    Confirm<EnterNewGame>("UINewGameLevelSelectPanel");
    EXPECT_TRUE(saves.HasGameSaveSummary());
    EXPECT_FALSE(engine::Settings().GetText("GameSave_3").empty());

    // The new game is already under way, so this message must not open the window with the saves.
    Tell(EnterContinueGame());  // too late for that
    EXPECT_FALSE(IsOpen("UISystemSaveOrLoadWin"));
}

}  // namespace
}  // namespace Vellmoor
