/*
 * Opens, closes, hides and destroys small windows through the window manager and checks what
 * becomes of them. The windows derive from a diary that notes which hooks ran, in which order and
 * how often, so a test can tell a window that was used again from a new one. The fixture registers
 * their layouts before each test. Time moves on when a test passes it, which lets a test stop in
 * the middle of an animation. Errors thrown by hooks and animations end up in a list that the
 * tests count.
 */
#include "ui/framework/windows.h"


namespace Vellmoor {
namespace {

using engine::Seconds;
using testing::ElementsAre;

struct Hall : Diary {
    COMPONENT_FIELDS(Hall);
};
struct Kitchen : Diary {
    COMPONENT_FIELDS(Kitchen);
};
// Takes its time to come and go.
struct Gate : Diary {
    COMPONENT_FIELDS(Gate);
    engine::Routine EnterAnim() override {
        co_await Seconds(0.3f);
        // Looked at after the wait, so a test can still jam the gate once OpenUI has returned and
        // the entrance is under way.
        if (isJammed) throw Error("jammed");
    }
    engine::Routine ExitAnim() override { co_await Seconds(0.3f); }
    bool isJammed = false;
};

class ZRUIManagerTest : public Windows {
  protected:
    ZRUIManagerTest() {
        Register<Hall>(R"(<Hall><Button name="leave" text="出门"/></Hall>)");
        Register<Kitchen>(R"(<Kitchen at="fill"/>)");
        Register<Gate>(R"(<Gate at="fill"/>)");
    }
};

TEST_F(ZRUIManagerTest, AClosedWindowIsUsedAgain) {
    // The hall is opened first and lies below, which makes the kitchen the last normal window and
    // so the one that CloseLastUI takes.
    Manager().OpenUI<Hall>();
    auto& kitchen = Manager().OpenUI<Kitchen>();
    Manager().CloseLastUI(ZRUIType::Normal);
    EXPECT_FALSE(Manager().GetUI<Kitchen>());
    EXPECT_TRUE(Manager().GetIsExitsHide(kitchen));

    // The same address shows that the hidden window came back. In the order below, OnCreate and
    // OnSpawn accordingly appear once and OnOpen twice.
    EXPECT_EQ(&Manager().OpenUI<Kitchen>(), &kitchen);
    EXPECT_THAT(kitchen.order, ElementsAre("OnCreate", "OnSpawn", "OnOpen", "OnClose", "OnOpen"));
}

TEST_F(ZRUIManagerTest, OpeningTwiceIsOpeningOnce) {
    int opened = 0;
    auto& hall = Manager().OpenUI<Hall>();
    Manager().OpenUI<Kitchen>();
    // Opening a window that is already open runs OnOpen again and calls back, but adds no second
    // window: the count stays at 2, and the hall moves from behind the kitchen to sibling index 1.
    Manager().OpenUI<Hall>([&](ZRUIBase&) { ++opened; });
    EXPECT_EQ(hall.count["OnOpen"], 2);
    EXPECT_EQ(opened, 1);
    EXPECT_EQ(Manager().GetNormalUICount(), 2);
    EXPECT_EQ(hall.GetNode().SiblingIndex(), 1u);  // in front of the kitchen

    Manager().CloseUI(&hall);
    EXPECT_FALSE(Manager().GetUI<Hall>());
    Manager().CloseLastUI(ZRUIType::Normal);
    EXPECT_EQ(Manager().GetNormalUICount(), 0);
}

TEST_F(ZRUIManagerTest, SaysWhyItCannotClose) {
    // Returns what the call complained of, or an empty string if it threw nothing. The comparison
    // then fails with a readable difference instead of an escaped exception.
    auto message = [](auto call) -> std::string {
        try {
            call();
        } catch (const Error& error) {
            return error.what();
        }
        return "";
    };
    auto& hall = Manager().OpenUI<Hall>();
    Manager().CloseUI(&hall);
    // Closing by pointer insists that the window is open and throws otherwise. Closing by type, at
    // the end of this test, accepts that there is none.
    EXPECT_EQ(message([&] { Manager().CloseUI(&hall); }),
              "UIManager: RemoveUI error dont find UI: ->Hall<-  Hall");
    EXPECT_EQ(message([] { Manager().CloseLastUI(ZRUIType::GameUI); }),
              "CloseLastUIWindow does not support GameUI");
    EXPECT_NO_THROW(Manager().CloseUI<Hall>());
}

TEST_F(ZRUIManagerTest, AWindowTakesItsTimeToComeAndGo) {
    std::vector<std::string> events;
    auto& gate = Manager().OpenUI<Gate>([&](ZRUIBase&) { events.push_back("came"); });
    EXPECT_TRUE(Manager().CheackHasUIEnterOrEixtAnimationPlaying());
    // The entrance takes 0.3 s, so after 0.4 s it is over and the callback has run.
    Pass(0.4f);
    EXPECT_THAT(events, ElementsAre("came"));

    // The callback comes after the animation but before the window is put away: its node is still
    // active and OnClose has not run yet.
    Manager().CloseUI(&gate, true, [&](ZRUIBase& ui) {
        events.push_back("left");
        EXPECT_TRUE(ui.GetNode().IsActive());
        EXPECT_EQ(gate.count["OnClose"], 0);
    });
    // At 0.2 of 0.3 s the gate is still moving, yet GetUI no longer finds it. A window counts as
    // closed from the moment it starts to leave.
    Pass(0.2f);
    EXPECT_TRUE(Manager().CheackHasUIEnterOrEixtAnimationPlaying());
    EXPECT_FALSE(Manager().GetUI<Gate>());
    Pass(0.2f);
    EXPECT_THAT(events, ElementsAre("came", "left"));
    EXPECT_FALSE(gate.GetNode().IsActive());
    EXPECT_FALSE(Manager().CheackHasUIEnterOrEixtAnimationPlaying());
}

TEST_F(ZRUIManagerTest, AnAnimationThatFailsOrIsCutShortHasEnded) {
    int came = 0;
    auto& gate = Manager().OpenUI<Gate>([&](ZRUIBase&) { ++came; });
    // Set while the entrance still waits, so the routine throws at its end. The manager must then
    // count the animation as over and call back all the same, or whoever waits for the window
    // would wait for good.
    gate.isJammed = true;
    Pass(0.4f);
    EXPECT_FALSE(Manager().CheackHasUIEnterOrEixtAnimationPlaying());
    EXPECT_EQ(came, 1);
    // Takes the error out while counting it, which leaves the list empty for the rest of the test.
    EXPECT_EQ(std::exchange(errors, {}).size(), 1u);

    Manager().CloseUI(&gate, false);
    Manager().OpenUI<Gate>([&](ZRUIBase&) { ++came; });
    // Closing cuts the entrance short and its callback runs at once, which takes the count from 1
    // to 2 without any time passing. The leaving then needs its own 0.3 s: it still plays after
    // 0.2 s and is over after 0.4 s.
    Manager().CloseUI(&gate);  // it has not come in yet
    EXPECT_EQ(came, 2);
    Pass(0.2f);
    EXPECT_TRUE(Manager().CheackHasUIEnterOrEixtAnimationPlaying());
    Pass(0.2f);
    EXPECT_EQ(gate.count["OnClose"], 2);
}

TEST_F(ZRUIManagerTest, AWindowThatIsWantedAgainWhileItLeavesComesBack) {
    std::vector<std::string> events;
    auto& gate = Manager().OpenUI<Gate>();
    Pass(0.4f);
    Manager().CloseUI(&gate, true, [&](ZRUIBase&) { events.push_back("left"); });
    Pass(0.1f);
    // The gate is still on its way out here. Asking for it in advance must not produce a second
    // one, as the next line shows by comparing addresses.
    Manager().PreCreateUI<Gate>();
    EXPECT_EQ(&Manager().OpenUI<Gate>(), &gate);
    // Coming back ends the leaving after 0.1 s, and its callback runs then instead of being lost.
    EXPECT_THAT(events, ElementsAre("left"));
    // Long enough for the interrupted exit to have finished. If it were still alive, it would
    // switch off the window that has just come back.
    Pass(1);
    EXPECT_TRUE(gate.GetNode().IsActive());
    EXPECT_EQ(gate.count["OnClose"], 1);

    auto& hall = Manager().OpenUI<Hall>();
    // The callback opens the very window that is being closed. Whatever CloseUI does after the
    // callback must not hide it again or leave it listed as hidden.
    Manager().CloseUI(&hall, true, [](ZRUIBase&) { Manager().OpenUI<Hall>(); });
    EXPECT_EQ(Manager().GetUI<Hall>().Get(), &hall);
    EXPECT_TRUE(hall.GetNode().IsActive());
    EXPECT_FALSE(Manager().GetHideUI("Hall"));
}

TEST_F(ZRUIManagerTest, NoWindowOutlivesAChangeOfStatus) {
    // Handles rather than references, because they turn empty when their object is destroyed and
    // can still be asked afterwards.
    engine::Handle<ZRUIBase> hall = &Manager().OpenUI<Hall>(), gate = &Manager().OpenUI<Gate>();
    // Together with the hall and the gate this covers a window that is open, one that is leaving
    // and one that was created but never opened.
    Manager().CreateUI<Kitchen>();
    Manager().CloseUI(gate);  // and is still on its way out
    Manager().DestroyAllUI();
    Pass(1);
    EXPECT_FALSE(hall);
    EXPECT_FALSE(gate);
    EXPECT_FALSE(Manager().GetHideUI("Kitchen"));
    // A count of 1 belongs to a new hall; a surviving one would have kept its diary.
    EXPECT_TRUE(Manager().OpenUI<Hall>().count["OnCreate"] == 1);
}

TEST_F(ZRUIManagerTest, ShowsOnlyWhatItHid) {
    auto& hall = Manager().OpenUI<Hall>();
    auto& kitchen = Manager().OpenUI<Kitchen>();
    auto& gate = Manager().OpenUI<Gate>();
    // One letter for each window in a fixed order, with a dash for a hidden one: H-G means that
    // the hall and the gate are seen and the kitchen is not.
    auto shown = [&] {
        std::string names;
        for (ZRUIBase* ui : std::initializer_list<ZRUIBase*>{&hall, &kitchen, &gate})
            names += ui->GetNode().IsActive() ? ui->UIName().substr(0, 1) : "-";
        return names;
    };
    // Hidden by a direct call, so none of the calls below that show the others may bring the
    // kitchen back.
    Manager().HideUI(kitchen);
    Manager().HideOtherUI("Gate");
    EXPECT_EQ(shown(), "--G");
    // Without a name no window is spared, so the gate goes too. The two calls are kept apart: the
    // nameless ShowOtherUI returns the gate, and the hall waits for the call that names the gate.
    Manager().HideOtherUI();
    EXPECT_EQ(shown(), "---");
    Manager().ShowOtherUI();
    EXPECT_EQ(shown(), "--G");
    Manager().ShowOtherUI("Gate");
    EXPECT_EQ(shown(), "H-G");  // the kitchen was hidden by somebody else
    EXPECT_EQ(hall.count["OnShow"], 1);

    Manager().HideOtherUIGroup("inner");
    EXPECT_EQ(shown(), "---");
    // Closing wipes the mark that the group left on the hall. Once reopened and hidden by hand, it
    // stays hidden when the group is shown, while the gate, which kept its mark, returns.
    Manager().CloseUI(&hall);
    Manager().OpenUI<Hall>();
    Manager().HideUI(hall);
    Manager().ShowOtherUIGroup("inner");
    EXPECT_EQ(shown(), "--G");  // the hall has forgotten the group
}

TEST_F(ZRUIManagerTest, AFailingHookStopsNothing) {
    struct Ruin : Diary {
        COMPONENT_FIELDS(Ruin);
        void OnOpen() override { throw Error("the roof fell in"); }
        void OnClose() override { throw Error("the door, too"); }
    };
    Register<Ruin>(R"(<Ruin at="fill"/>)");
    int opened = 0;
    // OnOpen throws, but the window still opens and calls back. The same holds for closing, and
    // each of the two hooks leaves one error in the list.
    auto& ruin = Manager().OpenUI<Ruin>([&](ZRUIBase&) { ++opened; });
    Manager().CloseUI(&ruin);
    EXPECT_EQ(opened, 1);
    EXPECT_TRUE(Manager().GetIsExitsHide(ruin));
    EXPECT_EQ(errors.size(), 2u);
}

}  // namespace
}  // namespace Vellmoor
