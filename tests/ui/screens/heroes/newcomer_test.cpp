// Somebody new tells of a past that the player chooses.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "life/joining.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

// Lets a new hero tell his past choice by choice until the menu closes, then confirms and expects
// the request to end. The request stays open throughout and is done only after the confirmation.
class Newcomers : public PlayedScreens {
  protected:
    static constexpr char past[] = "UIXiaKeExperienceSelectWin";
};

TEST_F(Newcomers, JoinOnceTheirPastIsTold) {
    auto newcomer = System<XiaKeSystem>().CreateRoleInstanceRandomCustom("采药人");
    auto decided = Ask(SelectExperience{newcomer});
    Pass(0.5f);
    size_t picks = 0;
    auto canChoose = [] { return Windows().GetUI(past)->GetNode().Find("menuRect")->IsActive(); };
    // The upper edge of the menu on the screen, so that a menu which moves between two choices is
    // noticed.
    auto top = [] {
        const auto& choices = *engine::Rect::Of(On(past, "menuRect"));
        return choices.ToScreen({0, choices.Local().Top()}).y;
    };
    // The limit of 10 ends the loop if the menu never closes.
    for (float first = top(); canChoose() && picks < 10; ++picks) {
        EXPECT_EQ(top(), first) << "the next touch would meet another choice";
        Press(past, "menuRect[0].experienceBtn");
        // Until the next choices are ready, a second touch must not count as another pick.
        if (canChoose()) EXPECT_ANY_THROW(Press(past, "menuRect[0].experienceBtn")) << "touched twice";
        Pass(0.5f);
    }
    EXPECT_GE(picks, 1u);
    // The picks are kept in one text with # between them, so three picks split into three parts.
    EXPECT_EQ(Split(newcomer->ExperienceSelect(), "#").size(), picks);
    EXPECT_THAT(Shows(past, "numberText"), testing::HasSubstr("经历次数：" + std::to_string(picks)));
    EXPECT_FALSE(decided.IsDone());
    Press(past, "confirmBtn");
    Pass(1);
    ASSERT_TRUE(decided.IsDone());
    EXPECT_TRUE(decided.Result().value());
}

}  // namespace
}  // namespace Vellmoor
