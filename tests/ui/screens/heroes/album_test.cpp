// The pages of a hero, read and turned as a player does.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "engine/widgets/button.h"
#include "engine/widgets/toggle.h"
#include "fighters/battle_atrribute.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "sect/learning/schools.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using testing::AllOf;
using testing::HasSubstr;

// Opens the album for chosen heroes, turns its tabs and checks what the pages say and what touches
// change. Member makes a hero of the sect, Open asks for the album with him, and Turn touches a
// toggle and waits for the page to follow. The pages are windows of their own beside the frame, so
// a test turns the tab in the frame first and then reads the page by its own name.
class Album : public PlayedScreens {
  protected:
    static constexpr char frame[] = "UIRoleDetailPanel";

    static Shared<RoleSP> Member(const char* key) {
        auto role = System<XiaKeSystem>().CreateRoleInstanceFromXml(key);
        AddXiaKeMember(role);
        RestoreXiaKeXingXia(*role);
        return role;
    }
    // With showBag the album starts at the equipment tab with the bag in front instead of at the
    // attributes.
    void Open(const Shared<RoleSP>& role, bool showBag = false) {
        Ask(LookAtRoles{{role}, showBag});
        Pass(0.5f);
    }
    void Turn(const std::string& window, const std::string& toggle) {
        engine::Player(GetEngine()).Click(*On(window, toggle).Get<engine::Toggle>());
        Pass(0.5f);
    }
    static bool IsMarked(const std::string& tab) { return On(frame, tab).Get<engine::Toggle>()->IsOn(); }
    // The whole window as one text, for checks that don't depend on which control shows something.
    static std::string All(const std::string& window) {
        return DescribeControls(Windows().GetUI(window)->GetNode());
    }
};

TEST_F(Album, TellsWhoHeIs) {
    Open(Member("顾长亭"));
    for (const char* text : {"行动力：5/5", "武力：12", "气血：800/800", "护体：0"})
        EXPECT_THAT(All(frame), HasSubstr(text));
    const std::string page = "UIRoleAttributeDetailPanel", innerArts = "uiRoleAttributeItems[3].";
    EXPECT_EQ(Shows(page, innerArts + "NumberText"), "14+2");
    EXPECT_EQ(Shows(page, innerArts + "ZiZhiText"), "甲");

    Turn(frame, "AttributeViewToggles[1]");
    EXPECT_EQ(Shows(page, "battleAttributeItemContent[12].Name"), "命中概率");
    EXPECT_EQ(Shows(page, "battleAttributeItemContent[12].NumberText"), "+9%");
    // Entry 12 is the last one, so asking for the next has to fail.
    EXPECT_THROW(On(page, "battleAttributeItemContent[13]"), IndexError);

    Turn(frame, "ToggleTalent");
    // The 16 of 内功 is the 14+2 of the attribute page in one number.
    for (auto [name, number] :
         {std::pair("管理", "4"), {"智慧", "9"}, {"外功", "12"}, {"内功", "16"}, {"轻功", "10"}})
        EXPECT_EQ(Shows(frame, std::string(name) + ".AttributeNumberTexts"), number) << name;
    Turn(frame, "TraitViewToggles[1]");
    EXPECT_THAT(All("UIRoleTalentDetailPanel"), AllOf(HasSubstr("剑术·大成"), HasSubstr("0/1000")));
    Turn(frame, "TraitViewToggles[2]");
    EXPECT_THAT(All("UIRoleTalentDetailPanel"), testing::Not(HasSubstr("旧伤"))) << "he hides it";
}

TEST_F(Album, OpensAtTheBagWithItsTabsMarked) {
    Open(Member("石敢"), true);
    EXPECT_TRUE(IsMarked("ToggleEquipment"));
    EXPECT_TRUE(IsMarked("BackpackViewToggles[1]"));
    EXPECT_TRUE(On("UIRoleEquipBackpackDetailPanel", "backPackGo").IsActive());
    // Another tab has to open its own page and also close the one that the bag was on.
    Turn(frame, "ToggleAttribute");
    EXPECT_TRUE(IsMarked("ToggleAttribute"));
    EXPECT_TRUE(IsOpen("UIRoleAttributeDetailPanel"));
    EXPECT_FALSE(IsOpen("UIRoleEquipBackpackDetailPanel"));
}

// By number alone 石敢 would come first with 30 against 20. The bond 恋人 goes before the number.
TEST_F(Album, NamesFirstWhomHeLoves) {
    auto hero = Member("顾长亭"), known = Member("石敢"), loved = Member("秋白露");
    ChangeRelationNumber(*hero, known->Key, 30, true);
    ChangeRelationNumber(*hero, loved->Key, 20, true);
    ChangeRelationShip(*hero, loved->Key, "恋人");
    Open(hero);
    Turn(frame, "ToggleBehavior");
    Turn(frame, "BehaviorViewToggles[2]");
    auto page = All("UIRoleBehaviorDetailPanel");
    // If 秋白露 weren't on the page, find would give npos, the greatest value, and the check would
    // fail.
    EXPECT_LT(page.find("秋白露"), page.find("石敢"));
}

TEST_F(Album, ClosesWhereNobodyIsLeft) {
    // The list isn't empty: it holds one role that is null, and the album must close by itself
    // instead of showing him.
    Ask(LookAtRoles{{nullptr}});
    Pass(3);
    EXPECT_FALSE(IsOpen(frame));
}

TEST_F(Album, CountsTheMenOfAStranger) {
    // Made without Member, so he never joins the sect, and his control type is NPC. His followers
    // are there without any recruiting.
    auto stranger = System<XiaKeSystem>().CreateRoleInstanceFromXml("石敢");
    SetRoleCtrlType(*stranger, RoleControlType::NPC);
    Open(stranger);
    Turn(frame, "ToggleTeam");
    EXPECT_THAT(Shows("UIRoleSoldierPanel", "infoText"), HasSubstr("随从总数：2/2"));
}

TEST_F(Album, FillsTheRanksOfAMember) {
    auto hero = Member("石敢");
    // The one school to recruit from. It appears as entry 0 in the choice of schools below.
    GnerateHallvarLiuPaiTemplate("白虎堂", "m", 1)->WaiGongKey = Text("中平枪");
    Open(hero);
    Turn(frame, "ToggleTeam");
    const std::string page = "UIRoleSoldierPanel", first = "soldierRect[0].";
    Press(page, "recruitButton");
    Pass(0.5f);
    Press("UIRoleSoldierLiuPaiSelectPanel", "schoolContent[0].schoolButton");
    Pass(0.5f);
    EXPECT_EQ(Shows(page, first + "NameText"), "白虎堂x1");
    // A school can be recruited once. More men of the same school come through the AddBtn of its
    // group.
    EXPECT_FALSE(On(page, "recruitButton").Get<engine::Button>()->IsInteractable());
    EXPECT_THAT(Shows(page, "expText"), HasSubstr("各流派都有人跟着了")) << "there is only one";
    Press(page, first + "AddBtn");
    EXPECT_EQ(Shows(page, first + "NameText"), "白虎堂x2");
    EXPECT_FALSE(On(page, first + "AddBtn").Get<engine::Button>()->IsInteractable())
        << "he leads two at most";
    // At two men a touch on the button is answered with the reason for the refusal.
    Press(page, "recruitButton");
    EXPECT_EQ(Answer(), "带不了更多的人了。");
    // The first touch takes the group from 2 to 1, the second from 1 to none. The emptied group is
    // removed and not kept with 0 men, and the record agrees.
    Press(page, first + "ReduceBtn");
    Press(page, first + "ReduceBtn");
    EXPECT_TRUE(GetSoldierGroups(*hero).empty());
}

// Another main art sends the second ones away, and nothing of them counts any more.
TEST_F(Album, ChangesTheMainArt) {
    auto hero = Member("顾长亭");
    AddWuXue(*hero, "推云掌");
    AddWuXue(*hero, "归潮劲");
    // 推云掌 stands in second place here, so that the change of the main art has something to send
    // away.
    SetEquipWuXueState(*hero, "推云掌", WuXueSPState::SecondPos);
    // Measured before the change, to be compared with the 26 below.
    EXPECT_EQ(BattleAttr(*hero).GetShanBiProb(), 28);

    Open(hero);
    Turn(frame, "ToggleWuXue");
    const std::string chooser = "UIWuXueDetailSelectiPopUpWin";
    Press("UIRoleWuXuePanel", "外功.slotButton");
    Pass(0.5f);
    EXPECT_TRUE(On(chooser, "stance.fighter").Get<engine::Image>()->GetSprite()) << "how one strikes with it";
    Press(chooser, "closeBtn");
    Pass(0.5f);
    Press("UIRoleWuXuePanel", "内功.slotButton");
    Pass(0.5f);
    // On throws for a control that isn't to be seen, which is how the test states that something
    // is absent.
    EXPECT_THROW(On(chooser, "stance"), Error) << "nobody sees what flows within";
    EXPECT_THROW(On(chooser, "confirmBtn"), Error) << "it is in use already";
    // Entry 0 is the art in use, so entry 1 is the first that changes anything.
    Turn(chooser, "artContent[1].selectToggle");
    Press(chooser, "confirmBtn");
    Pass(0.5f);
    EXPECT_EQ(GetWuXue(*hero, WuXueType::NeiGong, WuXueSPState::FirstPos)->Key.Get(), "归潮劲");
    // He still knows 推云掌. It is idle, not forgotten, and must be equipped again to count.
    EXPECT_EQ(GetWuXue(*hero, "推云掌")->WuXueState.Get(), WuXueSPState::Idle);
    // Made anew from the hero, the value is 2 lower than the 28 at the start, so no share of the
    // idle art was left behind.
    EXPECT_EQ(BattleAttr(*hero).GetShanBiProb(), 26);

    Press("UIRoleWuXuePanel", "外功.slotButton");
    Pass(0.5f);
    Turn(chooser, "artContent[1].selectToggle");
    Press(chooser, "confirmBtn");
    Pass(1);
    // Changing the outer art costs him an 奥义, and the player is told so in a message.
    EXPECT_THAT(Shows("UICommonFeedbackPopuWin", "text"), HasSubstr("少了奥义："));
}

}  // namespace
}  // namespace Vellmoor
