/*
 * Checks how detail windows take the place of the screen and give it back. The tests call
 * UIUtility, which sends requests; the fixture answers some by opening windows and writes music,
 * pauses and callbacks into one list of events. Changes happen in the middle of a fade, so a test
 * lets time pass before it asks what is shown. Reading the events empties the list, and each check
 * sees only what is new.
 */
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows.h"

namespace Vellmoor {

// Stands in for the game's record: here only its identity counts.
class RoleSP {};

namespace {

using testing::ElementsAre;

struct Camp : Diary {
    COMPONENT_FIELDS(Camp);
};

struct UIRoleDetailPanel : Diary {
    COMPONENT_FIELDS(UIRoleDetailPanel);
    // Notes the number of roles and the bag, so a test can tell from the diary what the request
    // brought along.
    void Bind(const LookAtRoles& asked) {
        Note("bound " + std::to_string(asked.roles.size()) + (asked.showBag ? " with bag" : ""));
    }
};

class DetailViewsTest : public Windows {
  protected:
    DetailViewsTest() {
        // Note only makes a function, and the second pair of brackets calls it at once.
        AnswerTo<PlayMusic>([this](auto& music) { Note(music.name)(); });
        Register<Camp>(R"(<Camp at="fill"/>)");
        Register<UIRoleDetailPanel>(R"(<UIRoleDetailPanel at="fill"/>)").Answers<LookAtRoles>();
        for (const char* page :
             {"UIRoleDetailBgPanel", "UIRoleAttributeDetailPanel", "UIRoleBehaviorDetailPanel",
              "UIRoleTalentDetailPanel", "UIRoleEquipBackpackDetailPanel", "UIRoleWuXuePanel",
              "UIRoleSoldierPanel", "UITerritoryBuildBackgroundPanel", "UITerritoryBuildInfoPanel",
              "UITerritoryBuildFeaturesPanel", "UITerritoryBuildConstructionPanel",
              "UITerritoryBuildConstructionTreePanel", "UITerritoryBuildReportPanel",
              "UITerritoryBuildInteractionPanel", "UITerritoryBuildWorkProjectPanel",
              "UITerritoryBuildToolBarPanel", "UIGameStoryLogPanel"}) {
            ProcessWide<WindowPaths>()[page] = "Assets/Camp.xml";  // only their names count here
        }
        AnswerTo<LookAtStoryLog>([](auto&) { Manager().OpenUI("UIGameStoryLogPanel"); });
        AnswerTo<LookAtBuild>([](auto&) { Manager().OpenUI("UITerritoryBuildToolBarPanel"); });
        Listen<XingXiaTimeProgressPause>(life.Life(), [this](auto&) { Note("pause")(); });
        Listen<XingXiaTimeProgressGo>(life.Life(), [this](auto&) { Note("go")(); });
        // Opened last, as the screen that every test starts from and must come back to.
        Manager().OpenUI<Camp>();
    }
    // Returns the noting as a function, which can be handed over as a callback and enters the
    // event when it is called.
    std::function<void()> Note(const std::string& event) {
        return [this, event] { events.push_back(event); };
    }
    std::vector<std::string> Events() { return std::exchange(events, {}); }
    std::string Shown() {
        std::string names;
        for (const auto& ui : Manager().uiLayerManager->ShownWindows()) names += ui->UIName() + " ";
        return names;
    }

    std::vector<std::string> events;

  private:
    struct Owner : Listener {};
    // Declared after the events and therefore destroyed before them, since the listeners write
    // into that list.
    Owner life;
};

TEST_F(DetailViewsTest, ARoleIsLookedAtInTheScreensPlace) {
    auto role = MakeShared<RoleSP>();
    UIUtility::OpenLookRoleDetail(role, Note("closed"), Note("seen again"), true);
    EXPECT_THAT(Events(), ElementsAre("pause"));
    // The screens change about half a second in: at 0.45 the camp is still there, at 0.55 the role
    // is.
    Pass(0.45f);
    EXPECT_EQ(Shown(), "Camp ");
    Pass(0.1f);
    EXPECT_EQ(Shown(), "UIRoleDetailBgPanel UIRoleDetailPanel ");
    EXPECT_EQ(Manager().GetUI<UIRoleDetailPanel>()->order.back(), "bound 1 with bag");
    EXPECT_TRUE(Manager().GetHideUI("UIRoleSoldierPanel"));  // waits for its tab
    Pass(1);

    UIUtility::CloseLookRoleDetail();
    Pass(0.55f);
    EXPECT_EQ(Shown(), "Camp ");
    // The first callback comes with the change of screens, the second only when the fade is over,
    // and the clock goes on after that.
    EXPECT_THAT(Events(), ElementsAre("closed"));
    Pass(0.6f);
    EXPECT_THAT(Events(), ElementsAre("seen again", "go"));
}

TEST_F(DetailViewsTest, ARequestDuringAnotherFadeIsNotLost) {
    UIUtility::OpenStoryLogDetail();
    // At 0.2 the first fade hasn't reached its change yet. The second request must wait its turn,
    // so that the story log lies beneath the role and is seen again when that closes.
    Pass(0.2f);
    UIUtility::OpenLookRoleDetail({MakeShared<RoleSP>(), MakeShared<RoleSP>()}, false);
    Pass(2);
    EXPECT_EQ(Shown(), "UIRoleDetailBgPanel UIRoleDetailPanel ");
    UIUtility::CloseLookRoleDetail();
    Pass(2);
    EXPECT_EQ(Shown(), "UIGameStoryLogPanel ");
    EXPECT_EQ(events.back(), "go");  // the clock runs again
    UIUtility::CloseLookStoryLogDetail();
    Pass(2);
    EXPECT_EQ(Shown(), "Camp ");
}

TEST_F(DetailViewsTest, LookingTwiceIsLeftByClosingOnce) {
    // The second opening must not put the role's own windows beneath themselves, or one closing
    // would lead back to them instead of the camp.
    for (int i = 0; i < 2; ++i) {
        UIUtility::OpenLookRoleDetail({MakeShared<RoleSP>()}, false);
        Pass(2);
    }
    UIUtility::CloseLookRoleDetail();
    Pass(2);
    EXPECT_EQ(Shown(), "Camp ");
}

TEST_F(DetailViewsTest, ABuildingIsSeenBehindItsPages) {
    UIUtility::OpenDoMainBuildDetail("HallvarScene");
    Pass(2);
    EXPECT_EQ(Shown(), "UITerritoryBuildBackgroundPanel UITerritoryBuildToolBarPanel ");
    UIUtility::CloseLookDoMainBuildDetail();
    Pass(2);
    EXPECT_EQ(Shown(), "Camp ");
    // The list is complete: a building changes the music both ways but, unlike a role, doesn't
    // pause the clock.
    EXPECT_THAT(Events(), ElementsAre("guanli_yuefang_BGM", "main_BGM"));
}

}  // namespace
}  // namespace Vellmoor
