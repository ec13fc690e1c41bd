// The main menu and the choices of a new game.
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "online/accounts/local_save_data.h"
#include "ui/screens/played_screens.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Each test opens a window directly by its name, touches it and asks Heard what it told the game.
// Heard empties the list, so each check sees just what came since the one before.
class StartScreens : public PlayedScreens {
  protected:
    void Open(const std::string& window) {
        Windows().OpenUI(window);
        // Waits up to five seconds for the windows to stop moving, so touches meet them in place.
        // A failed ASSERT leaves Open, but the test that called it goes on.
        ASSERT_TRUE(Play([&] { return !Windows().CheackHasUIEnterOrEixtAnimationPlaying(); }, 5));
    }
    void Write(std::string_view input, std::string_view text) {
        On(names, input).Get<engine::TextInput>()->SetText(text);
    }
    std::vector<std::string> Names() {
        return {Shows(names, "hallvarNameInputA"), Shows(names, "hallvarNameInputB"),
                Shows(names, "userNameInputA"), Shows(names, "userNameInputB")};
    }

    static constexpr char menu[] = "UIMainMenuPanel", levels[] = "UINewGameLevelSelectPanel",
                          names[] = "UINewGameInfoSettingPanel";
};

TEST_F(StartScreens, AskBeforeANewGameTakesThePlaceOfOldOnes) {
    ListenTo<EnterNewGame, EnterContinueGame>();
    Open(menu);
    // The menu is open, so the IndexError comes from the search for the button, not from a missing
    // window.
    EXPECT_THROW(On(menu, "continueGameButtion"), IndexError) << "there is nothing to go on with";
    Press(menu, "newGameButton");
    EXPECT_THAT(Heard(), ElementsAre("EnterNewGame"));

    SaveGame(0);
    Open(menu);
    Press(menu, "newGameButton");
    // Answer gives an empty text when no tip comes within a second, so this also proves that the
    // question was asked. button2 declines, and nothing may be told.
    EXPECT_NE(Answer("button2"), "");
    EXPECT_THAT(Heard(), IsEmpty());
    Press(menu, "newGameButton");
    EXPECT_NE(Answer("button1"), "");
    EXPECT_THAT(Heard(), ElementsAre("EnterNewGame")) << "once, however often the menu has opened";
    Press(menu, "continueGameButtion");
    EXPECT_THAT(Heard(), ElementsAre("EnterContinueGame"));
}

TEST_F(StartScreens, OpenTheHardestLevelToThoseWhoHaveEarnedIt) {
    ListenTo<NewGameConfirmLevelSelect>();
    // The points of the config count too, so they are taken off below. With 30 granted, 69 saved
    // points make 99 and are refused, while 70 make 100 and suffice.
    int granted = GetCurrentGameScreenPlayConfig()->screenPoints;
    Open(levels);
    auto easiest = Shows(levels, "descText");
    // One step back from the first level wraps round to the hardest, which is level 2 further
    // down. From there, one step forward is the easiest again and another gives level 1.
    Press(levels, "preSelectBtn");
    EXPECT_NE(Shows(levels, "descText"), easiest);

    Saves().SaveStoryLineageScore("", 99 - granted);
    Press(levels, "nextButton");
    EXPECT_EQ(Shows("UICommonFeedbackPopuWin", "singlePopUpContent"), "传承点不足100，无法选择受苦模式");
    EXPECT_THAT(Heard(), IsEmpty());

    Saves().SaveStoryLineageScore("", 100 - granted);
    Press(levels, "nextButton");
    EXPECT_THAT(Heard(), ElementsAre("NewGameConfirmLevelSelect"));
    // On throws for a window that isn't open, so the popup must still be among the shown windows,
    // with its text gone.
    EXPECT_EQ(Shows("UICommonFeedbackPopuWin", "singlePopUpContent"), "") << "the refusal is over";
    EXPECT_EQ(LocalSaveData::NewGame().GameLevel, 2);

    Press(levels, "nextSelectBtn");
    EXPECT_EQ(Shows(levels, "descText"), easiest);
    Press(levels, "nextSelectBtn");
    Press(levels, "nextButton");
    EXPECT_EQ(LocalSaveData::NewGame().GameLevel, 1);
}

TEST_F(StartScreens, TakeOnlyWholeAndDecentNames) {
    ListenTo<NewGameSettingConfirm>();
    Open(names);
    EXPECT_THAT(Names(), ElementsAre("", "", "", ""));
    // Fills three of the four inputs one by one, and the confirmation is refused each time because
    // another is still empty.
    for (auto [input, text] :
         {std::pair("hallvarNameInputA", "赌"), {"hallvarNameInputB", "场"}, {"userNameInputA", "客"}}) {
        Write(input, text);
        Press(names, "confirmButton");
        EXPECT_EQ(Answer(), "信息不完整，请输入完整信息");
    }
    // The two halves are checked joined, the player's name before the sect's. A refusal clears
    // both halves of the bad name and keeps the other name.
    Write("userNameInputB", "服");
    Press(names, "confirmButton");
    EXPECT_EQ(Answer(), "角色名称中含有敏感词汇：客服");
    EXPECT_THAT(Names(), ElementsAre("赌", "场", "", ""));
    Write("userNameInputA", "沈");
    // A space counts as filled in, so the check goes on to the name of the sect.
    Write("userNameInputB", " ");
    Press(names, "confirmButton");
    EXPECT_EQ(Answer(), "门派名称中含有敏感词汇：赌场");
    EXPECT_THAT(Names(), ElementsAre("", "", "沈", " "));
    EXPECT_THAT(Heard(), IsEmpty());

    Write("hallvarNameInputA", "听雨");
    Write("hallvarNameInputB", "楼");
    Press(names, "confirmButton");
    EXPECT_THAT(Heard(), ElementsAre("NewGameSettingConfirm"));
    const auto& choices = LocalSaveData::NewGame();
    EXPECT_EQ(choices.NewGameUserHallvarNameFirst + choices.NewGameUserHallvarNameLast, "听雨楼");
    EXPECT_EQ(choices.NewGameUserNameFirst + choices.NewGameUserNameLast, "沈 ");

    ComeBackLater();
    // The windows are set up anew, as in the constructor of PlayedScreens, and the names must
    // still be there.
    Windows().Init(std::make_unique<KTUIProvider>());
    Open(names);
    EXPECT_THAT(Names(), ElementsAre("听雨", "楼", "沈", " "));
}

TEST_F(StartScreens, FindNamesForThoseWhoHaveNone) {
    ListenTo<NewGameSettingConfirm>();
    for (int sex : {-1, 0, 1}) {
        LocalSaveData::NewGame().NewGameSelectSex = sex;
        Open(names);
        Press(names, "hallvarNameRandomButton");
        Press(names, "userNameRandomButton");
        EXPECT_THAT(Names(), testing::Not(testing::Contains("")));
        Press(names, "confirmButton");
        EXPECT_EQ(Heard().size(), 1u);
    }
}

TEST_F(StartScreens, LetTheStorySlideInAndOut) {
    ListenTo<NewGameConfirmStorySelect, NewGameConfirmYSSelect>();
    for (auto [window, message] : {std::pair("UINewGameStorySelectPanel", "NewGameConfirmStorySelect"),
                                   {"UINewGameYSSelectPanel", "NewGameConfirmYSSelect"}}) {
        Windows().OpenUI(window);
        auto& part = *On(window, "descWinRect").Get<engine::Rect>();
        float hidden = part.Position().y;
        // At 1.1 seconds it still moves and at 1.3 it is done, so the slide has to end in between.
        Pass(1.1f);
        EXPECT_TRUE(Windows().GetUI(window)->EnterOrExitAnimatinPlaying());
        Pass(0.2f);
        EXPECT_FALSE(Windows().GetUI(window)->EnterOrExitAnimatinPlaying());
        EXPECT_LT(part.Position().y, hidden);
        Press(window, "nextButton");
        EXPECT_THAT(Heard(), ElementsAre(message));
        Windows().CloseUI(window);
        Pass(1.3f);
        // The closed window is hidden but still kept, so part can be read, and it has to be back
        // exactly where it started.
        EXPECT_TRUE(Windows().GetHideUI(window));
        EXPECT_EQ(part.Position().y, hidden);
    }
}

}  // namespace
}  // namespace Vellmoor
