// The schools of the sect: a school that isn't the first, and an art that asks for another weapon.
#include "sect/learning/schools.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/martial_arts.h"
#include "engine/widgets/image.h"
#include "engine/widgets/toggle.h"
#include "script/effects/global_triggers.h"
#include "sect/hallvar_system.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

// Opens the window of the schools with halls that the test activates by trigger, and changes the
// art of one of them. The halls have to be active before the window opens, which OpenHalls sees
// to. The test then compares names, arts and weapon icons of both schools, to show that a change
// reaches the chosen school and leaves its neighbour alone.
class SchoolWindow : public PlayedScreens {
  protected:
    static constexpr char window[] = "UIGuanLiHallvarLiuPaiPanel";

    void OpenHalls(const std::vector<const char*>& halls) {
        for (const auto* hall : halls) AllTriggers().AllLocationBuildTriggerMachine().AddTrigger(hall);
        Windows().OpenUI(window);
        Pass(0.3f);
    }
    static auto WeaponOn(const std::string& tab) {
        return On(window, tab + ".WeaponIcon").Get<engine::Image>()->GetSprite();
    }
};

TEST_F(SchoolWindow, BeginsWithTheFirstSchoolThereIs) {
    // The sect has to own this art before the chooser can offer it as its first entry.
    System<HallvarSystem>().GainHallvarWuXue("中平枪");
    OpenHalls({"TRGT3WaiMenSoldierActive:2,乾金剑法,归潮劲,渡水身法",
               "TRGT3WaiMenSoldierActive:4,乾金剑法,归潮劲,渡水身法"});
    // The keys 2 and 4 are the first numbers in the two triggers, not positions among the tabs.
    auto first = GetHallvarLiuPaiTemplate(2), second = GetHallvarLiuPaiTemplate(4);
    EXPECT_EQ(Shows(window, "inputName"), first->Name);
    EXPECT_EQ(On(window, "liupaiSelectToggleRect").Children().size(), 2u + 1) << "with the original";

    engine::Player(GetEngine()).Click(*On(window, "liupaiSelectToggleRect[1]").Get<engine::Toggle>());
    Pass(0.2f);
    EXPECT_EQ(Shows(window, "inputName"), second->Name);
    // Both schools start with 乾金剑法, so this one sprite serves to compare both tabs after the
    // change.
    auto sword = WeaponOn("liupaiSelectToggleRect[1]");
    Press(window, "wuxueBoxs[0].slotButton");
    static constexpr char choice[] = "UIWuXueDetailSelectiPopUpWin";
    engine::Player(GetEngine()).Click(*On(choice, "artList[0].selectToggle").Get<engine::Toggle>());
    Pass(0.2f);
    Press(choice, "confirmBtn");
    EXPECT_EQ(second->WaiGongKey, "中平枪");
    EXPECT_EQ(first->WaiGongKey, "乾金剑法");
    EXPECT_NE(WeaponOn("liupaiSelectToggleRect[1]"), sword);
    // The first tab still shows the old sprite, so the new icon went to the chosen tab alone.
    EXPECT_EQ(WeaponOn("liupaiSelectToggleRect[0]"), sword);
}

}  // namespace
}  // namespace Vellmoor
