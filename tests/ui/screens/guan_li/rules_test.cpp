// What the leader decides about his people, by touches.
#include "app/core/systems/zr_game_system_manager.h"
#include "engine/widgets/toggle.h"
#include "game/added_rows.h"
#include "game/config/game_config_system.h"
#include "game/records/game_runtime_data.h"
#include "role/identity/identity.h"
#include "role/members.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

// Plays a small sect of a head and one member through the windows where its leader decides on
// wages, posts and dismissals. The constructor sets up both people and opens the roster, so each
// test begins with that window open and the member in its first row. The tests touch cells and
// buttons, then compare the role's record with what the windows show.
class Rules : public PlayedScreens {
  protected:
    static constexpr char roster[] = "UIGuanLiRegulatorRolePanel";

    Rules() {
        auto& settings = System<GameConfigSystem>();
        settings.SetCurrentGameScreenConfigKey(settings.GetAllGameScreenPlayConfig().front()->screenKey);
        auto head = Join("石敢");
        // With the user's key this role is the player's own. He doesn't take row 0 of the roster,
        // which Cell reads as the member's.
        head->Key = GameRuntimeData::userKeyTag;
        SetXiaKeHallvarPost(*head, XiaKeHallvarPost::ZhangMen);
        member_ = Join("顾长亭");
        Windows().OpenUI(roster);
        Pass(0.2f);
    }
    static Shared<RoleSP> Join(const char* roleTemplate) {
        auto role = System<XiaKeSystem>().CreateRoleInstanceFromXml(roleTemplate);
        AddXiaKeMember(role);
        return role;
    }
    // Column 2 holds the wage, 3 the dismissal and 5 the post, so Cell(2, "LabelBtn") gives
    // "rowItemContent[0].colPos[2].LabelBtn".
    static std::string Cell(int column, const char* face) {
        return "rowItemContent[0].colPos[" + std::to_string(column) + "]." + face;
    }

    Shared<RoleSP> member_;
};

TEST_F(Rules, LetAWageGrowOnlyByWhatWasDecided) {
    // A copy, so that the row of 一毛不拔 itself stays as it is. It needs its own key and has to be
    // added before GainTrait asks for that key.
    auto trait = MakeShared<RoleTrait>(*RoleTrait::GetTrait("一毛不拔"));
    trait->key = "漫天要价";
    trait->effectScripts = "TRGT1roleResAttrAddPer:俸禄,25";
    AddRow(trait);
    SetWage(*member_, {10, 0});
    GainTrait(*member_, "漫天要价", RoleTraitPermission::Public);
    static constexpr char salary[] = "UIGuanLiRegulatorSalaryCtrWin";
    // The roster was opened before the wage and the trait were set. 10 with 25% more is 12.5,
    // which the cell shows as 12两.
    Windows().GetUI(roster)->Refresh({});
    EXPECT_EQ(Shows(roster, Cell(2, "LabelBtn")), "12两");
    Press(roster, Cell(2, "LabelBtn"));
    auto confirm = On(salary, "confirmBtn").Get<engine::Button>();
    EXPECT_FALSE(confirm->IsInteractable()) << "nothing has changed yet";
    Press(salary, "addBtn");
    Press(salary, "addBtn");
    // Two touches raise the fixed wage from 10 to 12, hence +20%, and the trait makes 12 * 1.25 =
    // 15 of it.
    EXPECT_EQ(Shows(salary, "tipsText"), "调整后俸禄：15两0文（+20%）");
    Press(salary, "confirmBtn");
    // The record keeps the wage without the trait's share. If 15 were stored, the 25% would be
    // counted twice.
    EXPECT_EQ(member_->FixWage.Get(), "12.0");
    EXPECT_EQ(Shows(roster, Cell(2, "LabelBtn")), "15两");
}

TEST_F(Rules, GiveAPostToOneMemberOnlyAndLetHimGo) {
    static constexpr char orders[] = "UIGuanLiRegulatorRoleCtrWin";
    // Reads the window anew at each call, so the same lambda serves before and after the post is
    // given.
    auto offered = [] { return DescribeControls(Windows().GetUI(orders)->GetNode()); };
    Press(roster, Cell(5, "LabelBtn"));
    EXPECT_THAT(offered(), testing::HasSubstr("管柴米"));
    EXPECT_FALSE(On(orders, "ctrItemContent[-1].Button").Get<engine::Button>()->IsInteractable())
        << "he has none";
    Press(orders, "ctrItemContent[0].Button");
    EXPECT_EQ(GetXiaKeHallvarPost(*member_), XiaKeHallvarPost::ShuWu);
    EXPECT_EQ(Shows(roster, Cell(5, "LabelBtn")), "庶务执事");
    Press(roster, Cell(5, "LabelBtn"));
    EXPECT_THAT(offered(), testing::Not(testing::HasSubstr("管柴米"))) << "it is taken";
    Press(orders, "closeBtn");

    Press(roster, Cell(3, "IconBtn"));
    Press(orders, "ctrItemContent[1].Button");
    // The steps below touch this panel, so the test stops here if it doesn't open within the
    // limit.
    ASSERT_TRUE(Play([] { return IsOpen("UIAVGPanel"); }, 5)) << "nobody goes without a word";
    Pass(3);
    Press("UIAVGPanel", "skipBtn");
    Pass(1);
    Press("UIAVGPanel", "itemTemplate[0]");
    Pass(3);
    // The talk may have ended by itself after the choice, and then there is nothing left to skip.
    if (IsOpen("UIAVGPanel")) Press("UIAVGPanel", "skipBtn");
    // Two people joined in the constructor, so one is left.
    EXPECT_TRUE(Play([] { return System<XiaKeSystem>().GetXiaKeMembers().size() == 1; }, 5));
    EXPECT_TRUE(IsOpen(roster));
}

TEST_F(Rules, SeatWhomThePlayerTouchesWhereASeatIsEmpty) {
    static constexpr char album[] = "UIGuanLiXiaKesPanel", picker[] = "UISelectRoleToDoPopUpWin";
    Windows().OpenUI(album);
    Pass(0.5f);
    // Seat 1 is empty and stands for ShuWu, so touching it opens the picker instead of a hero's
    // page.
    Press(album, "teamContent[1].lookDetailButton");
    ASSERT_TRUE(Play([] { return IsOpen(picker); }, 1));
    Pass(0.5f);
    engine::Player(GetEngine()).Click(*On(picker, "roleList[0].selectToggle").Get<engine::Toggle>());
    Press(picker, "confirmBtn");
    Pass(0.5f);
    EXPECT_EQ(GetXiaKeHallvarPost(*member_), XiaKeHallvarPost::ShuWu);
    EXPECT_THAT(Shows(album, "teamContent[1]"), testing::HasSubstr(member_->Name()));
}

}  // namespace
}  // namespace Vellmoor
