// The longest frame of what a player does with a large sect, in time of one core.
#include <ctime>
#include <iostream>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "engine/widgets/button.h"
#include "engine/widgets/toggle.h"
#include "game/records/game_runtime_data.h"
#include "role/members.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

// Prints how long the frames take when a player opens and turns the pages of a large sect's heroes
// and picks among them. Measure does one piece of work and times the frames after it, while Click
// and Turn act on controls directly, so that little else is timed. The steps build on each other:
// a window is made, closed and opened again, and later steps need the page that earlier ones left
// open. The times are printed and not checked.
class LargeAlbum : public PlayedScreens {
  protected:
    static constexpr char frame[] = "UIRoleDetailPanel", picker[] = "UISelectRoleToDoPopUpWin";

    static std::vector<Shared<RoleSP>> Sect(int count) {
        std::vector<Shared<RoleSP>> members;
        while (count-- > 0) {
            auto role = System<XiaKeSystem>().CreateRoleInstanceRandomCustom("采药人");
            AddXiaKeMember(role);
            XiaKeExtension::RestoreXiaKeXingXia(*role);
            members.push_back(role);
        }
        return members;
    }
    // Plays 30 frames of 1/60 s, half a second of the game, and does the work within the first, so
    // its cost counts as part of that frame. One frame of 30 ms and 29 of 1 ms give a longest of
    // 30 and a mean of 59 / 30, about 2 ms: the mean hides the jerk that the longest shows.
    template <class Work>
    void Measure(const char* what, Work work) {
        double longest = 0, sum = 0;
        for (int i = 0; i < 30; ++i) {
            // std::clock counts processor time and not the time on the wall, so waiting adds
            // nothing.
            std::clock_t start = std::clock();
            if (i == 0) work();
            Pass(1 / 60.f);
            double taken = 1000. * static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
            longest = std::max(longest, taken);
            sum += taken;
        }
        std::cout << what << ": longest frame " << longest << " ms, mean " << sum / 30 << " ms\n";
    }
    // Without the frames that a touch takes.
    static void Click(const std::string& window, std::string_view control) {
        // The work runs inside the first measured frame, and frames played in there would all be
        // added to that one.
        On(window, control).Get<engine::Button>()->clicked.Send();
    }
    void Turn(const std::string& toggle) { On(frame, toggle).Get<engine::Toggle>()->SetOn(true); }
};

TEST_F(LargeAlbum, StaysFluent) {
    GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;
    auto members = Sect(60);
    // The warehouse needs a weapon for the step that puts on a sword.
    System<ArticleSystem>().AddArticleWareHouse(GenerateNativeAriticle("竹剑"));
    for (int i = 0; i < 500; ++i) {
        auto report = MakeShared<XiaKeBehaviorReport>();
        report->InitBind();
        // The days run from 1 to 30 and begin again: i = 29 gives 1/3/30 and i = 30 gives 1/3/1.
        report->StartTime = report->EndTime = Text("1/3/" + std::to_string(i % 30 + 1));
        report->Desc = Text("在后山练了一下午剑，剑穗换过三回，蝉换过两茬。" + std::to_string(i));
        // Member 1 gets the reports because entry 1 of the album is the hero chosen below, while
        // the behaviour page is still open.
        members[1]->BehaviorReportList.push_back(report);
    }
    Measure("make the album", [&] { Ask(LookAtRoles{members}); });
    // Closed and opened again, the album shows what it costs once its window has been made.
    Windows().CloseUI(frame);
    Pass(1);
    Measure("open the album", [&] { Ask(LookAtRoles{members}); });
    for (const char* tab : {"ToggleTalent", "ToggleWuXue", "ToggleEquipment", "ToggleTeam", "ToggleBehavior"})
        Measure(tab, [&] { Turn(tab); });
    Measure("a hero with 500 reports", [&] { Click(frame, "roleSelectItemContent[1].selectButton"); });
    // Leaves the page of reports, so that the next hero is measured without them.
    Turn("ToggleAttribute");
    Pass(1);
    Measure("another hero", [&] { Click(frame, "roleSelectItemContent[2].selectButton"); });
    Turn("ToggleEquipment");
    Pass(1);
    // Opening the choice of weapons isn't measured, only the confirmation after it.
    Press("UIRoleEquipBackpackDetailPanel", "weaponBox.slotButton");
    Pass(1);
    Measure("put on a sword", [&] { Click("UISelectEquipmentToRolePopUpWin", "comfirmBtn"); });

    PickRoles pick{.selectRoles = members, .maxSelectCount = 3, .isSortable = true};
    Measure("make the picker", [&] { Ask(pick); });
    Press(picker, "closeBtn");
    Pass(1);
    Measure("open the picker", [&] { Ask(pick); });
    Measure("sort the picker", [&] { On(picker, "sortToggles[2]").Get<engine::Toggle>()->SetOn(true); });
}

}  // namespace
}  // namespace Vellmoor

int main(int argc, char** argv) {
    // Takes GoogleTest's own flags out of the arguments, so a filter can choose what is run.
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
