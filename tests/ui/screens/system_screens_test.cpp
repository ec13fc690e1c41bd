// Saving, loading, the system menu, and the frame around a game: its start and its end.
#include "app/core/systems/zr_game_system_manager.h"
#include "engine/platform/sql.h"
#include "game/audio/audio_play_manager.h"
#include "game/game_over_mark.h"
#include "game/records/runtime_data.h"
#include "online/accounts/local_save_data.h"
#include "online/servers/player_server.h"
#include "persist/tables/bean_dict.h"
#include "persist/tables/config_table_basic.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "round/game_over.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/standing/lineage_missions.h"
#include "sect/tables/lineage_mission_table.h"
#include "ui/framework/popups/progress_panel.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/played_screens.h"
#include "ui/screens/system/ui_system_menu_win.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Works the windows for saving, loading and ending through their controls, as a player would. The
// day serves as the mark of a game: it is set before saving and changed afterwards, so the day on
// show tells which game is running.
class SystemScreens : public PlayedScreens {
  protected:
    static UISystemSaveOrLoadWin& Slots() { return Windows().OpenUI<UISystemSaveOrLoadWin>(); }
    // Hidden rows are left out, and the rest keep the order they have on the screen. Tests can
    // thus compare both which slots are offered and in what order.
    static std::vector<std::string> Titles(const std::string& list) {
        std::vector<std::string> titles;
        for (const auto& row : On(slots, list).Children()) {
            if (row->IsActive()) titles.push_back(ShownText(FindControl(*row, "Title")));
        }
        return titles;
    }
    // Goes on only when the cover over the screen is gone. Where a question comes first, as before
    // overwriting, the test has to press, answer and wait in separate steps.
    void PressAndWait(std::string_view button) {
        Press(slots, button);
        PassUntil([] { return !IsCovered(); });
    }
    static int Day() { return System<GameWorldSystem>().CurrentDay(); }
    // Year and month stay at 1 and 3, so day 5 is shown as 1年3月5日.
    static void SetDay(int day) { System<GameWorldSystem>().SetGameStartTime(1, 3, day); }
    // Runs the statement directly on the settings file, past the game, which lets a test spoil a
    // save or make saving fail.
    static void Store(const char* sql) { engine::OpenSqlFile(engine::DataFolder() + "/settings.db", sql); }

    static constexpr char slots[] = "UISystemSaveOrLoadWin", menu[] = "UISystemMenuWin",
                          over[] = "UIGameOverPanel";
};

TEST_F(SystemScreens, SaveIntoFourSlotsAndAskBeforeOneIsLost) {
    // Slot 0 is the automatic save. It is filled first to show that the view for saving leaves it
    // out and offers only the four others.
    SaveGame(0);
    Slots().DisplySaveView();
    EXPECT_THAT(Titles("uiSaveItemContent"), ElementsAre("档案1", "档案2", "档案3", "档案4"));
    EXPECT_EQ(Shows(slots, "uiSaveItemContent[1].Desc"), "未记录");

    SetDay(5);
    PressAndWait("uiSaveItemContent[1].SaveBtn");
    EXPECT_EQ(Shows(slots, "uiSaveItemContent[1].Desc"), "游戏内时间：1年3月5日 状态：管理");
    EXPECT_THAT(Titles("uiSaveItemContent"), ElementsAre("档案1", "档案2", "档案3", "档案4"));

    // The changed day tells the two games apart. After the refusal the slot must still say day 5,
    // and after the consent day 6.
    SetDay(6);
    Press(slots, "uiSaveItemContent[1].SaveBtn");
    EXPECT_EQ(Answer("button2"), "是否覆盖该档案？");
    // Leaves time for a save that should not happen, so that it would show in the slot.
    Pass(1);
    EXPECT_THAT(Shows(slots, "uiSaveItemContent[1].Desc"), HasSubstr("3月5日"));
    Press(slots, "uiSaveItemContent[1].SaveBtn");
    Answer("button1");
    PassUntil([] { return !IsCovered(); });
    EXPECT_THAT(Shows(slots, "uiSaveItemContent[1].Desc"), HasSubstr("3月6日"));
}

TEST_F(SystemScreens, LetThePlayerGoOnWhenASaveFails) {
    // While the trigger stands, every insert into the table fails with this message, so a full
    // disk can be played without filling one.
    Store("CREATE TRIGGER full BEFORE INSERT ON settings BEGIN SELECT RAISE(FAIL, 'disk full'); END");
    Slots().DisplySaveView();
    PressAndWait("uiSaveItemContent[0].SaveBtn");
    EXPECT_THAT(Answer(), HasSubstr("存档失败"));
    EXPECT_EQ(Shows(slots, "uiSaveItemContent[0].Desc"), "未记录");
    // With the trigger gone the same slot must take the game, which shows that the failure has
    // left nothing blocked.
    Store("DROP TRIGGER full");
    PressAndWait("uiSaveItemContent[0].SaveBtn");
    EXPECT_THAT(Shows(slots, "uiSaveItemContent[0].Desc"), HasSubstr("游戏内时间"));
}

TEST_F(SystemScreens, ListWhatCanBeLoaded) {
    Saves().SetLoadGameSaveCount(7);
    Slots().DisplyLoadView();
    // As long as there is no game to load, the title says 0, although the count was set to 7.
    EXPECT_EQ(Shows(slots, "loadTitleText"), "已读档次数：0");
    EXPECT_THAT(Titles("uiLoadItemContent"), IsEmpty());
    // Saved in the order 0, 3, 2 but listed as 2, 3 and the automatic one, so the list follows the
    // slots and not the time of saving.
    for (int id : {0, 3, 2}) SaveGame(id);
    Slots().DisplyLoadView();
    EXPECT_EQ(Shows(slots, "loadTitleText"), "已读档次数：7");
    EXPECT_THAT(Titles("uiLoadItemContent"), ElementsAre("档案2", "档案3", "自动存档"));
    // Ten loads are free: after 7 there are 3 left, and at 10 the other text takes over.
    EXPECT_THAT(Shows(slots, "freeLoadsText"), HasSubstr("再读3次"));
    Saves().SetLoadGameSaveCount(10);
    Slots().DisplyLoadView();
    EXPECT_THAT(Shows(slots, "freeLoadsText"), HasSubstr("少一点"));
}

TEST_F(SystemScreens, MarkTheNewestOfTheGames) {
    auto isMarked = [](int row) {
        auto shown = Shows(slots, "uiLoadItemContent[" + std::to_string(row) + "]");
        return shown.find("最近") != shown.npos;
    };
    // Row 0 of the list is slot 2, and row 1 is the automatic save, which comes last. Slot 0 is
    // saved second and so gets the mark, until slot 2 is saved once more. The pause sets the saves
    // apart in time.
    for (int id : {2, 0}) {
        SaveGame(id);
        Pass(2);
    }
    Slots().DisplyLoadView();
    EXPECT_FALSE(isMarked(0));
    EXPECT_TRUE(isMarked(1));
    SaveGame(2);
    Slots().DisplyLoadView();
    EXPECT_TRUE(isMarked(0));
    EXPECT_FALSE(isMarked(1));
}

TEST_F(SystemScreens, LoadAGameIntoThePartThatItWasSavedIn) {
    auto leader = System<XiaKeSystem>().CreateRoleInstanceRandomCustom("山里少年");
    leader->Key = GameRuntimeData::userKeyTag;
    AddXiaKeMember(leader);
    SetDay(9);
    // The state is stored with the game and decides which part of the program it is loaded into.
    GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;
    SaveGame(4);
    // The running game moves on to day 20, so that day 9 can only come from the save.
    SetDay(20);
    Slots().DisplyLoadView();
    Press(slots, "uiLoadItemContent[0].SaveBtn");
    ASSERT_TRUE(Play([] { return Status() == "GuanLiState"; }));
    EXPECT_EQ(Day(), 9);
    EXPECT_EQ(Saves().LoadGameSaveCount(), 1);
    EXPECT_FALSE(IsOpen(slots));
    EXPECT_TRUE(Play([] { return !IsCovered(); }, 2));
}

// Nothing is left of the slot but what was known of it, or it holds a game that no part of the program plays.
TEST_F(SystemScreens, KeepTheRunningGameWhenAnotherCannotBeLoaded) {
    // The second statement changes nothing, so in that round the save is whole and only its state
    // stands in the way of loading.
    for (auto [state, damage] :
         {std::pair(GameStatus::GuanLi, "UPDATE settings SET value = '' WHERE key = 'GameSave_1'"),
          {GameStatus::Travel, "SELECT 1"}}) {
        SetDay(9);
        GameRuntimeData::Instance()->LastRunGameState = state;
        SaveGame(1);
        // The damage comes after the save, which would otherwise write over it.
        Store(damage);
        SetDay(20);
        Slots().DisplyLoadView();
        // Either way the player gets a message, the cover lifts, the window stays, and day 20
        // shows that nothing of the other game was taken over.
        PressAndWait("uiLoadItemContent[0].SaveBtn");
        EXPECT_THAT(Answer(), HasSubstr("读档失败")) << NameOf(state);
        EXPECT_FALSE(IsCovered());
        EXPECT_EQ(Day(), 20);
        EXPECT_TRUE(IsOpen(slots));
    }
    // Only loads that succeed are counted, so two failed ones leave the count at 0.
    EXPECT_EQ(Saves().LoadGameSaveCount(), 0);
}

TEST_F(SystemScreens, LeadFromTheMenuToTheSlotsAndBack) {
    std::vector<std::string> order;
    auto& win = Windows().OpenUI<UISystemMenuWin>();
    // Notes whether the menu is still open at the moment of the call. The list is checked after
    // both windows were left, so a call on returning from the slots would show up as an extra
    // entry.
    win.AddCallback([&] { order.push_back(IsOpen(menu) ? "back, menu open" : "back, menu closed"); });
    // The same button is pressed after the menu has been opened anew, and there it must lead to
    // the slots again.
    win.saveBtn->SetInteractable(false);
    EXPECT_EQ(Shows(menu, "musicAdjust"), "1");
    // The slider writes to the settings at once, and the menu reads the value back when it is next
    // opened. A quarter is exact in a float, so plain equality will do.
    On(menu, "musicAdjust").Get<engine::Slider>()->SetValue(0.25f);
    EXPECT_EQ(engine::Settings().GetFloat(AudioPlayManager::VOLUME_SETTING), 0.25f);

    Press(menu, "loadBtn");
    EXPECT_TRUE(On(slots, "loadView").IsActive());
    Press(slots, "returnBtn");
    EXPECT_FALSE(IsOpen(slots));
    Press(menu, "returnBtn");
    EXPECT_THAT(order, ElementsAre("back, menu open"));

    UIUtility::OpenSysemMenuWin();
    EXPECT_EQ(Shows(menu, "musicAdjust"), "0.25");
    Press(menu, "saveBtn");
    EXPECT_TRUE(On(slots, "saveView").IsActive());
    Press(slots, "returnBtn");
    Press(menu, "returnBtn");
    EXPECT_EQ(order.size(), 1u) << "the callback was for one time";
}

TEST_F(SystemScreens, OfferACopyOnlyToWhoHasAServer) {
    UIUtility::OpenSysemMenuWin();
    // Shows that the menu itself is there, so the exception below can only mean the missing
    // button.
    EXPECT_THAT(Shows(menu, "saveBtn"), testing::Not(testing::IsEmpty()));
    EXPECT_THROW(On(menu, "backupBtn"), IndexError);
}

TEST_F(SystemScreens, TellWhenTheServerKeptNoCopy) {
    // The button for the copy is there only with a server set, so the address goes in before the
    // menu opens.
    engine::Settings().Set(PlayerServer::INDEXSERVER_ADDR, "far.away:9001");
    SaveGame(1);
    UIUtility::OpenSysemMenuWin();
    Press(menu, "backupBtn");
    // A refusal must leave the menu usable, so the same button is pressed again and this time the
    // question is accepted.
    EXPECT_EQ(Answer("button2"), "此操作将会覆盖云端备份的存档，是否确定覆盖？");
    Press(menu, "backupBtn");
    Answer("button1");
    PassUntil([] { return !IsCovered(); });
    Pass(0.1f);
    EXPECT_EQ(Shows("UICommonFeedbackPopuWin", "singlePopUpContent"), "云存档备份失败！");
    // Whatever becomes of the copy, the game saved on this machine is still there.
    EXPECT_TRUE(Saves().HasGameSaveSummary());
}

// One that every run reaches.
void AddGoalWorth(int score) {
    auto row = MakeShared<LineageMissionTable>();
    // The score is part of the key, so goals of different worth do not replace one another in the
    // table.
    row->key = "活到今日" + std::to_string(score);
    row->type = "Normal";
    row->score = std::to_string(score);
    // The row must be in the table before the run takes up the goal by its key.
    ConfigTable::Instance().Values().Find("Vellmoor.LineageMissionTable")->Add(row->key, row);
    AddLineageMission(row->key);
}

TEST_F(SystemScreens, CountWhatARunLeavesToTheNext) {
    struct Case {
        int level, score, record;
        std::string points, lines, stored;
    };
    // With 44 points against 40 the record falls, and the next run opens with 20 more than that,
    // 64. Ten against ten only equals the record and does not break it. A score below zero counts
    // as 0.
    for (const auto& [level, score, record, points, lines, stored] : {
             Case{1, 37, 40, "44", "你打破了40传承点数的记录！ 你的开局可用传承点数提高到了64！", "44"},
             Case{0, 50, 40, "50", "你打破了40传承点数的记录！ 你的开局可用传承点数提高到了70！", "50"},
             Case{2, 7, 10, "10", "很遗憾，你未能突破10传承点数的记录", "0"},
             Case{0, -5, 0, "0", "", "0"},
         }) {
        auto& run = *GameRuntimeData::Instance();
        run.SetGameWorldLevel(level);
        // Goals of the round before would add to the score, so the list is emptied and holds just
        // the one goal.
        run.LineageMissionList.clear();
        AddGoalWorth(score);
        // A record of 0 is written to the settings first, and the real one is then set only in
        // memory. What the settings say at the end thus tells whether the run itself has saved: in
        // the third case they still say 0, since no record was broken.
        Saves().SaveStoryLineageScore("", 0);
        EXPECT_EQ(ResultOf([](auto callback) { Saves().SaveUserDataLocal(callback); }), 0);
        Saves().SaveStoryLineageScore("", record);

        SetGameOverTag(true, "山门失守。", "");
        ReadyGameOver();
        EXPECT_EQ(Shows(over, "overDesc"), "山门失守。");
        Press(over, "enternLineageBtn");
        EXPECT_EQ(Shows(over, "numberText"), points);
        EXPECT_THAT(Shows(over, "lineageCarRect"), HasSubstr(lines));
        // The score may still be on its way to the settings, so they are read only when nothing is
        // at work any more.
        PassUntil([] { return !engine::IsAnythingBusy(); });
        EXPECT_THAT(engine::Settings().GetText("UserSave"),
                    testing::EndsWith("#storyLineageScore:" + stored));
        Windows().CloseUI(over);
    }
    EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(SystemScreens, OpenTheHardestLevelToWhoeverDidWellOnTheOneBelow) {
    constexpr char levels[] = "UINewGameLevelSelectPanel";
    constexpr int hard = 1, hardest = 2;
    // The two scores lie on either side of the bound: with 66 on the hard level the hardest stays
    // shut, and with 67 it opens.
    for (int score : {66, 67}) {
        auto& run = *GameRuntimeData::Instance();
        run.SetGameWorldLevel(hard);
        run.LineageMissionList.clear();
        AddGoalWorth(score);
        // Without this the result of the first round would still count in the second.
        Saves().SaveStoryLineageScore("", 0);
        SetGameOverTag(true, "", "");
        ReadyGameOver();
        Press(over, "enternLineageBtn");
        Windows().CloseUI(over);

        // One step back from level 0 leads round to the hardest if that is open. Otherwise the
        // choice ends at 0 again.
        LocalSaveData::NewGame().GameLevel = 0;
        Windows().OpenUI(levels);
        Press(levels, "preSelectBtn");
        Press(levels, "nextButton");
        EXPECT_EQ(LocalSaveData::NewGame().GameLevel, score == 67 ? hardest : 0) << score;
        Windows().CloseUI(levels);
    }
}

TEST_F(SystemScreens, EndAGameOnlyForThoseWhoWantToLeaveIt) {
    for (bool clears : {false, true}) {
        // Saved anew in each round, so there is always a game that could be lost. Going back keeps
        // it, while ending the run, after a question, removes it.
        SaveGame(2);
        SetGameOverTag(true, "", "");
        ReadyGameOver();
        EXPECT_THAT(Shows(over, "overDesc"), HasSubstr("你的掌门之旅就此结束"));
        if (clears) Press(over, "enternLineageBtn");
        Press(over, clears ? "overGameBtn" : "overReturnBtn");
        if (clears) Press("UISystemPopUpTipsPanel", "button1");
        // In the second round the main menu of the first is still open. It has to vanish before
        // the next line waits for it, or that wait would be met by the old one.
        ASSERT_TRUE(Play([] { return !IsOpen("UIMainMenuPanel"); }, 30)) << "the one of the first time";
        ASSERT_TRUE(Play([] { return IsOpen("UIMainMenuPanel"); }, 30));
        EXPECT_EQ(Saves().HasGameSaveSummary(), !clears);
        EXPECT_TRUE(Play([] { return !IsCovered(); }, 2));
    }
}

TEST_F(SystemScreens, TakeTheirTimeAtTheStart) {
    std::vector<std::string> events;
    Windows().OpenUI("UIStartAnimationPanel", [&](ZRUIBase& ui) {
        events.push_back("seen");
        Windows().CloseUI(&ui, true, [&](ZRUIBase&) { events.push_back("gone"); });
    });
    // The window counts as seen somewhere between 3.4 and 3.6 seconds. Only then is it closed, and
    // that too takes its time: by 6.2 seconds in all it must be gone.
    Pass(3.4f);
    EXPECT_THAT(events, IsEmpty());
    Pass(0.2f);
    EXPECT_THAT(events, ElementsAre("seen"));
    Pass(2.6f);
    EXPECT_THAT(events, ElementsAre("seen", "gone"));

    auto& loading = dynamic_cast<ProgressPanel&>(Windows().OpenUI("UIStartLoadingPanel"));
    EXPECT_EQ(Shows("UIStartLoadingPanel", "textTips"), "加载中...");
    loading.RefreshLoadingProgress(0.1f, "正在加载游戏...");
    // No time passes in these frames, yet the bar moves 0.01 in each, so five of them bring it to
    // 0.05 on its way to 0.1.
    for (int frame = 0; frame < 5; ++frame) GetEngine().Pass(0);
    EXPECT_NEAR(On("UIStartLoadingPanel", "loadingProgress").Get<engine::Slider>()->Value(), 0.05f, 0.001f);
    // A lower value must not pull the bar back, so it stays at 0.05.
    loading.RefreshLoadingProgress(0.02f, "");
    GetEngine().Pass(0);
    EXPECT_NEAR(On("UIStartLoadingPanel", "loadingProgress").Get<engine::Slider>()->Value(), 0.05f, 0.001f);
}

}  // namespace
}  // namespace Vellmoor
