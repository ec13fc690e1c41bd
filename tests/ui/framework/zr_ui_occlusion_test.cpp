/*
 * Checks the cover that the window manager lays over the screen and the one behind a pop-up: when
 * their callbacks run, how fades that overlap settle, and which touches they catch. The tests hand
 * in callbacks that note an event, let time pass in steps shorter or longer than the fade, and
 * compare the notes in order. Taking the notes out between steps shows which step caused which
 * callback.
 */
#include "engine/loop/clock.h"
#include "ui/framework/windows.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class OcclusionTest : public Windows {
  protected:
    std::function<void()> Note(const std::string& event) {
        // The text is captured by value because the callback may run long after the caller's
        // string is gone.
        return [this, event] { events.push_back(event); };
    }
    bool IsCovered() const { return Manager().uiOcclusionManager->IsOpen(); }
    std::vector<std::string> events;
};

TEST_F(OcclusionTest, CallsBackWhenTheCoverIsFullyUpAndWhenItIsGone) {
    // With a duration of 0 the callback runs within the call itself, so no time has to pass before
    // the check.
    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, 0, Note("up"));
    EXPECT_THAT(events, ElementsAre("up"));
    Manager().CloseOcclusion(0, Note("gone"));
    EXPECT_THAT(events, ElementsAre("up", "gone"));

    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, 0.5f, Note("faded up"));
    // A fade of 0.5 s has not reported after exactly 0.5 s. It does so within the next 0.05 s.
    Pass(0.5f);
    EXPECT_EQ(events.size(), 2u);
    Pass(0.05f);
    EXPECT_THAT(events, ElementsAre("up", "gone", "faded up"));
}

TEST_F(OcclusionTest, FadesWhileTheGameStandsStill) {
    // Nothing moves in the game at a time scale of 0, so a fade bound to game time would never end
    // and its callback would never come.
    engine::TheClock().SetTimeScale(0);
    Manager().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0.2f, Note("up"));
    Pass(0.25f);
    EXPECT_THAT(events, ElementsAre("up"));
    EXPECT_FALSE(Manager().uiOcclusionManager->IsFading());
}

TEST_F(OcclusionTest, EveryCallbackRunsOnceWhateverTheOrder) {
    // There is no cover to take away, so the callback runs at once despite the half second asked
    // for.
    Manager().CloseOcclusion(0.5f, Note("nothing was there"));
    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, 0.5f, Note("up"));
    // The second call asks for 0.1 s, but after 0.2 s neither callback has come: both are still
    // waiting when the closing below overtakes them.
    Manager().OpenOcclusion(ZRUIOcclusionMode::Transparency, 0.1f, Note("up, too"));
    Pass(0.2f);
    EXPECT_THAT(std::exchange(events, {}), ElementsAre("nothing was there"));

    Manager().CloseOcclusion(0.5f, Note("gone"));
    EXPECT_THAT(std::exchange(events, {}), ElementsAre("up", "up, too"));  // overtaken
    Pass(0.2f);
    // Overtakes the closing 0.2 s into its 0.5 s, so the callback for gone runs now rather than
    // being dropped.
    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, 0.5f, Note("up again"));
    EXPECT_THAT(std::exchange(events, {}), ElementsAre("gone"));
    // The closing would have ended 0.3 s from here. Nothing may happen at that moment, since the
    // new fade needs 0.5 s and is reported in the step after this one.
    Pass(0.4f);
    EXPECT_TRUE(events.empty());  // the older fades change nothing any more
    Pass(0.2f);
    // The cover is already fully up, so the callback runs at once although a duration is given.
    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, 0.5f, Note("still up"));
    EXPECT_THAT(events, ElementsAre("up again", "still up"));
    EXPECT_TRUE(IsCovered());
}

TEST_F(OcclusionTest, ACallbackMayTurnTheCoverRound) {
    // The fade up ends within the first 0.3 s and its callback starts the closing. From then on
    // the cover counts as not open, although gone is noted later, when the fade down is over.
    Manager().OpenOcclusion(ZRUIOcclusionMode::Black, 0.2f, [this] {
        Note("up")();
        Manager().CloseOcclusion(0.2f, Note("gone"));
    });
    Pass(0.3f);
    EXPECT_TRUE(!IsCovered());
    Pass(0.3f);
    EXPECT_THAT(events, ElementsAre("up", "gone"));
}

TEST_F(OcclusionTest, CatchesEveryTouchWhileItIsThereAlsoUnseen) {
    struct Door : Diary {
        COMPONENT_FIELDS(Door);
    };
    Register<Door>(R"(<Door at="fill"><Button name="open"/></Door>)");
    auto button = Manager().OpenUI<Door>().GetNode().Find("open")->Get<engine::Button>();
    // An empty answer means that a touch reaches the button; otherwise it is the path of the node
    // that catches it. The transparent cover must catch touches just as a visible one would.
    EXPECT_EQ(player.WhatCovers(*button), "");
    Manager().OpenOcclusion(ZRUIOcclusionMode::Transparency, 0);
    EXPECT_EQ(player.WhatCovers(*button), "UIRoot/canvasGroup/Bg");
    Manager().CloseOcclusion(0);
    EXPECT_EQ(player.WhatCovers(*button), "");
}

TEST_F(OcclusionTest, TheCoverBehindAPopUpTakesOneTouch) {
    // Opened with its interaction off, so the first click does nothing. Once it is switched on,
    // two clicks still give a single note, so a hasty double touch can't call back twice.
    Manager().OpenPopUpOcclusion(Note("touched"), false);
    auto cover = Manager().GetNode().Find("popUpOcclusionBtn")->Get<engine::Button>();
    player.Click(*cover);
    EXPECT_TRUE(events.empty());
    Manager().ActiveOpenPopUpWinOcclusionInteraction(true);
    player.Click(*cover);
    player.Click(*cover);
    EXPECT_THAT(events, ElementsAre("touched"));
    Manager().ClosePopUpWinOcclusion();
    EXPECT_FALSE(cover->GetNode().IsActive());
}

}  // namespace
}  // namespace Vellmoor
