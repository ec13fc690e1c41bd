/*
 * These tests drive the game's pop-ups through UIUtility or the window manager and then look at
 * the real windows: tips with buttons, passing news, floating tips, loading, backgrounds and text
 * input. Callbacks leave their names in a shared list of events, so that both the order and the
 * absence of a call can be checked. Time moves only through Pass, which lets the tests look
 * between the steps of a queue or an animation. Several tests keep a reference to a window across
 * its closing, because the same window is used again at the next opening.
 */
#include "engine/loop/clock.h"
#include "engine/widgets/canvas.h"
#include "ui/framework/popups/ui_common_background_panel.h"
#include "ui/framework/popups/ui_common_feedback_popu_win.h"
#include "ui/framework/popups/ui_flotage_tips_win.h"
#include "ui/framework/popups/ui_game_state_loading_panel.h"
#include "ui/framework/popups/ui_system_pop_up_tips_panel.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/popups/ui_waiting_loading_panel.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows.h"
#include "util/container/container.h"

namespace Vellmoor {
namespace {

using engine::Handle;
using engine::Rect;
using engine::Vector2;
using testing::ElementsAre;

class PopUpsTest : public Windows {
  protected:
    // The name is copied into the callback, which may run much later. It also holds the fixture,
    // whose list it writes to.
    std::function<void()> Note(const std::string& event) {
        return [this, event] { events.push_back(event); };
    }
    // The tip is looked up anew at each call, so the result is empty once the tip has closed.
    // Answer dereferences it and therefore needs an open tip.
    static Handle<UISystemPopUpTipsPanel> Tip() { return Manager().GetUI<UISystemPopUpTipsPanel>(); }
    void Answer(std::string_view button) { ClickOn(*Tip(), button); }

    std::vector<std::string> events;
};

TEST_F(PopUpsTest, ATipRunsItsCallbackAndCloses) {
    UIUtility::OpenSystemPopUpPanel2TwoSelect("此去黑风寨，山高路远，恐有埋伏。\n当真要独自前往？", "前往",
                                              "再议", Note("go"), Note("wait"));
    EXPECT_EQ(TextOn(*Tip(), "button1") + TextOn(*Tip(), "button2"), "前往再议");
    Answer("button2");
    EXPECT_FALSE(Tip());
    EXPECT_THAT(events, ElementsAre("wait"));
    UIUtility::OpenSystemPopUpPanelTips("银两不足，掌柜的摇了摇头。");
    // With one caption there is only one button. Answering it adds no event, which also shows that
    // the callbacks of the earlier tip are gone.
    EXPECT_FALSE(Tip()->GetNode().Find("button2")->IsActive());
    Answer("button1");
    EXPECT_THAT(events, ElementsAre("wait"));
}

TEST_F(PopUpsTest, ATipThatIsAskedForWhileAnotherIsOpenWaitsForItsTurn) {
    UIUtility::OpenSystemPopUpPanelTips("一", [&] {
        Note("first")();
        // This is asked for from within the first answer, when the second tip is already waiting,
        // so it has to line up behind that one.
        UIUtility::OpenSystemPopUpPanelTips("三", Note("third"));
    });
    UIUtility::OpenSystemPopUpPanelTips("二", Note("second"));
    for (const char* text : {"一", "二", "三"}) {
        // No time passes between an answer and this check: the next tip must open during the click
        // itself.
        ASSERT_TRUE(Tip()) << text;
        EXPECT_EQ(TextOn(*Tip(), "textInfo"), text);
        Answer("button1");
    }
    EXPECT_THAT(events, ElementsAre("first", "second", "third"));
    Pass(0.1f);
    EXPECT_FALSE(Tip());
}

TEST_F(PopUpsTest, WhatSomethingHasBroughtPassesBeforeItsCost) {
    UIUtility::DisplyCost("交互点数 - 1");
    UIUtility::DisplyPopUpText("获得生铁×1\n声望 +2");
    UIUtility::DisplyPopUpText("心情+1");
    Pass(0.5f);
    auto news = Manager().GetNode().GetBelow<UICommonFeedbackPopuWin>();
    // The cost was reported first but is told last. The line break inside one message and the
    // borders between messages all become the same wide space.
    EXPECT_EQ(TextOn(*news, "text"), "获得生铁×1　声望 +2　心情+1　交互点数 - 1");
}

TEST_F(PopUpsTest, WhatSomethingHasCostIsNoPriceOfTheNextThing) {
    // The long sentence keeps the news busy, so the cost is still waiting when the loading panel
    // opens. It must not turn up later beside the new skill, as if that had been its price.
    UIUtility::DisplyPopUpText("大家听完了一堂课，谁也没有睡着，连打更的都跑来站着听。");
    UIUtility::DisplyCost("交互点数 - 2");
    Pass(1);
    auto& scene = Manager().OpenUI<UIGameStateLoadingPanel>();
    Pass(1);
    Manager().CloseUI(&scene, false);
    UIUtility::DisplyPopUpText("门派得到推云掌");
    auto news = Manager().GetNode().GetBelow<UICommonFeedbackPopuWin>();
    std::string told;
    // Sixty steps of half a second collect whatever is shown in 30 seconds, so a late cost would
    // be found too.
    for (int i = 0; i < 60; ++i) {
        Pass(0.5f);
        for (const auto& line : news->GetWidgetList<UIFeedbackPopUpTextItem>()) told += line->News();
    }
    EXPECT_THAT(told, testing::HasSubstr("推云掌"));
    EXPECT_THAT(told, testing::Not(testing::HasSubstr("交互点数")));
}

TEST_F(PopUpsTest, WhatHasHappenedIsToldHoweverLateButNotEachNumber) {
    for (int i = 0; i < 12; ++i) {
        // The names run from "a" to "l". The first is told, but the last, which carries a number
        // and waits behind eleven others, is dropped.
        std::string name(1, static_cast<char>('a' + i));
        UIUtility::DisplyPopUpText(name + "在院子里练了一上午的剑，心情+1");
    }
    UIUtility::DisplyPopUpText("花费人情18，买下跌打酒×1。");
    UIUtility::DisplyPopUpText("一场雨，脚印没了。");
    auto news = Manager().GetNode().GetBelow<UICommonFeedbackPopuWin>();
    std::set<std::string> told;
    for (int i = 0; i < 120; ++i) {
        Pass(0.5f);
        for (const auto& line : news->GetWidgetList<UIFeedbackPopUpTextItem>()) told.insert(line->News());
    }
    // This came last of all and is still told: it has no number in it, unlike the purchase just
    // before it, which is left out.
    EXPECT_TRUE(told.contains("一场雨，脚印没了。"));
    EXPECT_TRUE(told.contains("a在院子里练了一上午的剑，心情+1"));
    EXPECT_FALSE(told.contains("l在院子里练了一上午的剑，心情+1"));
    EXPECT_FALSE(told.contains("花费人情18，买下跌打酒×1。"));
}

TEST_F(PopUpsTest, APopUpAppearsSoftlyAlsoWhileTheGameStandsStill) {
    // With the time scale at 0 the game's time stands still, so the fade has to run on real time.
    // It starts at 0, is under way after 0.1 seconds and is complete after 0.2.
    engine::TheClock().SetTimeScale(0);
    UIUtility::OpenSystemPopUpPanelTips("银两不足");
    EXPECT_EQ(Tip()->PanelCanvas().Alpha(), 0);
    Pass(0.1f);
    EXPECT_GT(Tip()->PanelCanvas().Alpha(), 0.3f);
    EXPECT_LT(Tip()->PanelCanvas().Alpha(), 1);
    Pass(0.1f);
    EXPECT_EQ(Tip()->PanelCanvas().Alpha(), 1);
    UIUtility::OpenSystemPopUpPanelTips("又一桩事");
    Answer("button1");
    Pass(0);
    // The second tip has had no time to fade in, yet its button must already take the click.
    Answer("button1");  // for those in a hurry
    EXPECT_FALSE(Tip());
}

TEST_F(PopUpsTest, TipsWaitForTheCoverAndEndWithTheirScreens) {
    UIUtility::OpenSystemPopUpPanelTips("旧事");
    // This one waits behind the open tip and has to vanish with it, without its callback being
    // run.
    UIUtility::OpenSystemPopUpPanelTips("更旧的事", Note("nobody is left to hear this"));
    UIUtility::DisplyFlotageTipsWin("铁布衫", "少林外家硬功。", {540, 960});
    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, 0);
    Manager().CloseAllUI(false);
    // Asked for under the cover, after the old screens were closed, this tip outlives DestroyAllUI
    // and opens only when the cover has gone.
    UIUtility::OpenSystemPopUpPanelTips("新事");
    Manager().DestroyAllUI();
    // The window itself is still among those shown; only its body is switched off.
    EXPECT_FALSE(Manager().uiLayerManager->ShownWindows().back()->GetNode().Find("winRect")->IsActive());
    Manager().CloseOcclusion(0);
    Pass(0.1f);
    ASSERT_TRUE(Tip());
    EXPECT_EQ(TextOn(*Tip(), "textInfo"), "新事");
    Answer("button1");
    Pass(0.1f);
    EXPECT_FALSE(Tip());
    EXPECT_TRUE(events.empty());
}

TEST_F(PopUpsTest, ATipOfManyWordsCanBeReadAndAnswered) {
    std::string text;
    for (int i = 0; i < 60; ++i) text += "江湖夜雨十年灯，黑风寨的人马又越过了北岭。";
    UIUtility::OpenSystemPopUpPanel2TwoSelect(text, "派出大弟子前去打探消息", "再议", {}, Note("wait"));
    auto& area = *Tip()->GetNode().Find("infoArea")->Get<engine::ScrollArea>();
    // A positive Longest means that the text is higher than its area, so there is something to
    // scroll.
    EXPECT_GT(area.Longest().y, 0);
    player.Drag(area, {0, 600});
    EXPECT_GT(area.Scrolled().y, 0);
    Answer("button2");  // it lies on the screen
    EXPECT_THAT(events, ElementsAre("wait"));

    UIUtility::OpenSystemPopUpPanelTips("好。");
    // The area belongs to the window of the first tip, which is used again. A short text must
    // leave nothing to scroll and must not keep the old position.
    EXPECT_EQ(area.Longest().y, 0);
    EXPECT_EQ(area.Scrolled().y, 0);
}

TEST_F(PopUpsTest, WhatACallbackShowsInTheSamePopUpStays) {
    auto& tip = Manager().OpenUI<UISystemPopUpTipsPanel>();
    // The callback fills the pop-up that is just being answered. The click must not close it
    // afterwards, or the second question would be lost.
    tip.InitPopupUp("甲", "好", "", [&] { tip.InitPopupUp("乙", "好", "", Note("second"), {}); }, {});
    Answer("button1");
    EXPECT_EQ(TextOn(*Tip(), "textInfo"), "乙");
    Answer("button1");
    EXPECT_THAT(events, ElementsAre("second"));
}

TEST_F(PopUpsTest, OnlyAnEmptyCaptionHidesItsButton) {
    auto& tip = Manager().OpenUI<UISystemPopUpTipsPanel>();
    // An empty string hides a button, whereas nullptr leaves it shown.
    tip.InitPopupUp("甲", "", nullptr, {}, {});
    EXPECT_FALSE(tip.GetNode().Find("button1")->IsActive());
    EXPECT_TRUE(tip.GetNode().Find("button2")->IsActive());
    Manager().CloseUI(&tip);

    UIUtility::OpenSystemPopUpPanel2TwoSelect("乙", "", "", Note("out"));
    // UIUtility behaves differently from the window here: asked with an empty first caption, it
    // puts in a default, so the tip can still be answered.
    EXPECT_EQ(TextOn(tip, "button1"), "确定");
    Answer("button1");
    EXPECT_THAT(events, ElementsAre("out"));
}

TEST_F(PopUpsTest, TheStartHasAPopUpOfItsOwn) {
    // This call opens a window class of its own, so the usual tip must stay closed.
    UIUtility::OpenSystemPopUpPanelTipsFormRes("无法连接服务器，请检查网络。");
    EXPECT_TRUE(Manager().GetUI<UISystemPopUpTipsPanelLocalRes>());
    EXPECT_FALSE(Tip());
}

TEST_F(PopUpsTest, NewsPassAsManyAtOnceAsFit) {
    // The color tags don't count towards the width of a line; only the visible words decide what
    // fits.
    const std::string fame = "<color=#3F8A40>声望 +15</color>";  // nobody sees how long that is
    UIUtility::DisplyPopUpText("获得 青锋剑 一柄\n" + fame + "\n门派稳定 +2");
    UIUtility::DisplyPopUpText(fame);
    auto& window = *Manager().uiLayerManager->ShownWindows().front();
    std::vector<std::string> told;
    for (int i = 0; i < 300; ++i) {
        Pass(0.1f);
        auto lines = window.GetWidgetList<UIFeedbackPopUpTextItem>();
        // News share one line at a time: what doesn't fit beside the rest waits for the next line.
        ASSERT_LE(lines.size(), 1u);
        if (lines.empty()) continue;
        EXPECT_EQ(player.WhatCovers(*lines[0]), "nothing that can be touched");
        // A line stays for many steps of 0.1 seconds, so its text is noted only when it differs
        // from the last one.
        if (told.empty() || told.back() != lines[0]->text->GetText())
            told.push_back(lines[0]->text->GetText());
    }
    // The same fame was reported twice, once inside a longer message, and is told once with "×2".
    // The rest no longer fits and follows by itself.
    EXPECT_THAT(told, ElementsAre("获得 青锋剑 一柄　" + fame + " ×2", "门派稳定 +2"));
    EXPECT_TRUE(window.GetWidgetList<UIFeedbackPopUpTextItem>().empty());
}

TEST_F(PopUpsTest, NewsWaitWhileTheGameLoadsAndComeTogether) {
    UIUtility::DisplyPopUpText("声望 +15");
    Pass(0.1f);
    auto& window = *Manager().uiLayerManager->ShownWindows().front();
    auto lines = [&] { return window.GetWidgetList<UIFeedbackPopUpTextItem>(); };
    ASSERT_EQ(lines().size(), 1u);
    auto& loading = Manager().OpenUI<UIGameStateLoadingPanel>();
    UIUtility::DisplyPopUpText("门派稳定 +2");
    for (int i = 0; i < 50; ++i) {
        Pass(0.1f);
        // The line that was already visible must disappear as well, and nothing may come during
        // five seconds of loading.
        ASSERT_TRUE(lines().empty());
    }
    Manager().CloseUI(&loading, false);
    for (int i = 0; i < 50 && lines().empty(); ++i) Pass(0.1f);
    ASSERT_EQ(lines().size(), 1u);
    // The interrupted news is told again from the start, joined with what came during the loading,
    // in the order of the reports.
    EXPECT_EQ(lines()[0]->text->GetText(), "声望 +15　门派稳定 +2");
}

TEST_F(PopUpsTest, NewsStayUntilTheyAreRead) {
    auto secondsOf = [this](const char* news) {
        UIUtility::DisplyPopUpText(news);
        auto& window = *Manager().uiLayerManager->ShownWindows().front();
        auto isThere = [&] { return !window.GetWidgetList<UIFeedbackPopUpTextItem>().empty(); };
        while (!isThere()) Pass(0.1f);
        int frames = 0;
        // Each step is 0.1 seconds, so the count of steps measures how long the line stayed.
        for (; isThere(); ++frames) Pass(0.1f);
        return frames;
    };
    int shortOne = secondsOf("声望 +15");
    EXPECT_GT(shortOne, 10);
    // The long sentence must stay more than one and a half times as long. The division is done in
    // whole numbers: 25 steps would give a limit of 37.
    EXPECT_GT(secondsOf("李慕白在后山瀑布之下苦修三月，终于领悟了流云剑法第七重的精要"), 3 * shortOne / 2);
}

TEST_F(PopUpsTest, TheFloatingTipStaysOnTheScreen) {
    // Each point lies one pixel inside a corner of the 1080 by 1920 screen, where a tip beside the
    // finger would stick out on two sides.
    for (Vector2 corner : {Vector2{1, 1}, Vector2{1079, 1}, Vector2{1, 1919}, Vector2{1079, 1919}}) {
        UIUtility::DisplyFlotageTipsWin("铁布衫", "少林外家硬功。运劲之时刀枪难入，然罩门一破，全功尽废。",
                                        corner);
        auto& body = *Manager().uiLayerManager->ShownWindows().back()->GetNode().Find("winRect")->Get<Rect>();
        // Local y grows upwards and screen y downwards, so the upper left corner is made from Top
        // and the lower right one from y.
        Vector2 upperLeft = body.ToScreen({body.Local().x, body.Local().Top()});
        Vector2 lowerRight = body.ToScreen({body.Local().Right(), body.Local().y});
        EXPECT_GE(upperLeft.x, 0);
        EXPECT_GE(upperLeft.y, 0);
        EXPECT_LE(lowerRight.x, 1080);
        EXPECT_LE(lowerRight.y, 1920);
    }
    UIUtility::DisplyFlotageTipsWin("铁布衫", "少林外家硬功。运劲之时刀枪难入，然罩门一破，全功尽废。",
                                    {200, 960});
    // 960 is half the screen's height, so no edge is near and the tip keeps its plain distance of
    // 50.
    EXPECT_EQ(Manager().uiLayerManager->ShownWindows().back()->GetNode().Find("winRect")->LocalPosition().y,
              50);
    Pass(0);
}

TEST_F(PopUpsTest, NoTipFloatsOverTheLoading) {
    UIUtility::DisplyFlotageTipsWin("铁布衫", "少林外家硬功。", {540, 960});
    auto tip = Manager().uiLayerManager->ShownWindows().back()->GetNode().Find("winRect");
    EXPECT_TRUE(tip->IsActive());
    Manager().OpenUI<UIGameStateLoadingPanel>();
    // No frame has passed since the panel was opened: the tip goes at once, not at the next
    // update.
    EXPECT_FALSE(tip->IsActive());
}

TEST_F(PopUpsTest, LoadingComesToItsTargetStepByStep) {
    auto& loading = Manager().OpenUI<UIGameStateLoadingPanel>();
    EXPECT_EQ(TextOn(loading, "textTips"), "加载中...");
    loading.RefreshLoadingProgress(0.5f, "正在整理江湖传闻...");
    int frames = 0;
    for (; !loading.AnimationFinish() && frames < 100; ++frames) Pass(0);
    // The bar moves by frames, not by time, since Pass(0) adds none: 0.5 in 25 frames makes 0.02 a
    // frame.
    EXPECT_EQ(frames, 25);
    loading.RefreshLoadingProgress(0.2f, "正在整理江湖传闻...");
    Pass(0);
    // A target below the present value doesn't pull the bar back. It stays at 0.5 and counts as
    // finished.
    EXPECT_TRUE(loading.AnimationFinish());
    EXPECT_FLOAT_EQ(loading.GetNode().Find("loadingProgress")->Get<engine::Slider>()->Value(), 0.5f);
}

TEST_F(PopUpsTest, ShowsOneBackgroundOrNone) {
    auto& background = Manager().OpenUI<UICommonBackgroundPanel>();
    // One mark for each child, in order: "x" for an active one and "-" for the others, so "-x-"
    // means that only the second is shown.
    auto shown = [&] {
        std::string marks;
        for (const auto& child : background.GetNode().Children()) marks += child->IsActive() ? "x" : "-";
        return marks;
    };
    EXPECT_EQ(shown(), "x--");
    background.SetBg(-1);
    EXPECT_EQ(shown(), "---");
    background.SetBg(1);
    EXPECT_EQ(shown(), "-x-");
    Pass(0);
}

TEST_F(PopUpsTest, TakesOnlyATextThatMayBeWritten) {
    // This answers in place of the game's own check: nullopt means that nothing was found,
    // otherwise the reply is the format up to its "{" followed by the word found.
    AnswerTo<FindSensitiveText>([](const FindSensitiveText& asked) -> std::optional<std::string> {
        if (asked.text.find("魔教") == std::string::npos) return std::nullopt;
        return asked.tipsFormat.substr(0, asked.tipsFormat.find('{')) + "魔教";
    });
    auto& window = Manager().OpenUI<UITextInputPopUpWin>();
    auto confirm = window.GetNode().Find("confirmBtn")->Get<engine::Button>();
    window.Bind("请输入捏脸预设名称", "青衫客", [&](const std::string& text) { events.push_back(text); }, {});
    EXPECT_TRUE(confirm->IsInteractable());

    auto type = [&](std::string_view text) {
        player.Click(*window.GetNode().Find("inputField")->Get<engine::TextInput>());
        // Ten presses are enough to empty the field, as no text here has more than four
        // characters.
        for (int i = 0; i < 10; ++i) player.PressKey("Backspace");
        player.Type(text);
        return std::pair(TextOn(window, "tipsText"), confirm->IsInteractable());
    };
    EXPECT_EQ(type(""), std::pair(std::string("请输入有效字符！"), false));
    EXPECT_EQ(type("魔教中人"), std::pair(std::string("名称中含有敏感词汇：魔教"), false));
    EXPECT_EQ(type("白衣剑客"), std::pair(std::string(), true));
    player.Click(*confirm);
    EXPECT_THAT(events, ElementsAre("白衣剑客"));
    EXPECT_FALSE(Manager().GetUI<UITextInputPopUpWin>());

    Manager().OpenUI<UITextInputPopUpWin>().Bind("请输入门派名称", "", {}, Note("cancelled"));
    // The reopened window is the same object, so the old handle still works. The button that was
    // enabled for the last name must be disabled again for an empty one.
    EXPECT_FALSE(confirm->IsInteractable());
    player.Click(*window.GetNode().Find("cancelBtn")->Get<engine::Button>());
    EXPECT_EQ(events.back(), "cancelled");
}

TEST_F(PopUpsTest, TheWaitingIconTurns) {
    auto icon = Manager().OpenUI<UIWaitingLoadingPanel>().GetNode().Find("iconRect");
    Pass(0.5f);
    // Sixty degrees in half a second are 120 a second; the tolerance leaves room for the steps of
    // the frames.
    EXPECT_NEAR(icon->LocalRotation().Angles().z, 60, 5);
}

}  // namespace
}  // namespace Vellmoor
