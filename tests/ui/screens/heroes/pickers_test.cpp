// The player chooses people, arts and techniques, for whoever asks.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "arts/tables/wu_xue_ao_yi_table.h"
#include "engine/widgets/toggle.h"
#include "role/condition/mood.h"
#include "role/members.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "sect/warehouse/article_use.h"
#include "story/scenes/scene_windows.h"
#include "ui/screens/heroes/arts/ui_wu_xue_ao_yi_select_panel.h"
#include "ui/screens/heroes/pickers/ui_select_role_to_do_pop_up_win.h"
#include "ui/screens/played_screens.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Opens the selection windows, clicks controls found by window and name, and compares the text
// shown, the answer and the game records afterwards. People come from Hero or Some; a window is
// opened either directly with Bind and a callback, or through Ask, whose handle tells when the
// request is done and what came of it. Pass lets time run between a click and the next look. An
// index in roleContent means the card now at that position, so sorting and filtering change who
// stands behind it.
class Pickers : public PlayedScreens {
  protected:
    using Roles = std::vector<Shared<RoleSP>>;
    static constexpr char picker[] = "UISelectRoleToDoPopUpWin", techniques[] = "UIWuXueAoYiSelectPanel";

    static Shared<RoleSP> Hero(const char* key) {
        return System<XiaKeSystem>().CreateRoleInstanceFromXml(key);
    }
    // Each call makes three new records, so a test that compares people keeps the returned vector.
    // The tests also rely on this order when they address somebody by index.
    static Roles Some() { return {Hero("顾长亭"), Hero("石敢"), Hero("秋白露")}; }
    // The click goes through the engine's player and does not set the toggle directly; the short
    // wait lets the window react before the next check.
    void Tick(const std::string& window, const std::string& control) {
        engine::Player(GetEngine()).Click(*On(window, control).Get<engine::Toggle>());
        Pass(0.1f);
    }
    static bool CanBeTicked(const std::string& card) {
        return On(picker, card + ".multiSelectToggle").Get<engine::Toggle>()->IsInteractable();
    }
    // Flattens the whole window into text, so a test can look for a name without knowing which
    // control shows it.
    static std::string All(const std::string& window) {
        return DescribeControls(Windows().GetUI(window)->GetNode());
    }
};

TEST_F(Pickers, LeaveAloneWhatTheAnswerFillsAnew) {
    auto people = Some();
    std::vector<Roles> handedOver;
    auto& window = Windows().OpenUI<UISelectRoleToDoPopUpWin>();
    window.Bind(PickRoles{.selectRoles = {people[0], people[1]}}, [&](const Roles& chosen) {
        handedOver.push_back(chosen);
        // The window is bound again while its first answer is still being delivered. Whatever the
        // window does after the callback must therefore neither close it nor wipe the new list.
        window.Bind(PickRoles{.selectRoles = {people[2]}}, [](const Roles&) {});
    });
    Pass(0.1f);
    Tick(picker, "roleContent[0].multiSelectToggle");
    Press(picker, "confirmBtn");
    Pass(1);
    // Exactly one call with exactly one person: the second binding has a callback of its own and
    // adds nothing here.
    EXPECT_THAT(handedOver, ElementsAre(ElementsAre(people[0])));
    ASSERT_TRUE(IsOpen(picker));
    // Card 0 was ticked for the old list, and the tick must not pass to the new person on the same
    // card.
    EXPECT_THAT(window.Chosen(), IsEmpty());
    EXPECT_THAT(All(picker), HasSubstr("秋白露"));
    EXPECT_THAT(All(picker), testing::Not(HasSubstr("石敢")));
}

TEST_F(Pickers, KeepToTheLimitAlsoAfterSorting) {
    Windows().OpenUI<UISelectRoleToDoPopUpWin>().Bind(
        PickRoles{.selectRoles = Some(), .maxSelectCount = 1, .isSortable = true}, [](const Roles&) {});
    Pass(0.1f);
    EXPECT_THAT(Shows(picker, "roleContent[0].nameText"), "顾长亭") << "the strongest first";
    Tick(picker, "roleContent[0].multiSelectToggle");
    // One of one is chosen, so the other cards lock. The ticked card has to stay usable, or the
    // choice could not be taken back.
    EXPECT_FALSE(CanBeTicked("roleContent[1]"));
    Tick(picker, "sortToggles[3]");  // by management
    for (int i = 0; i < 3; ++i) {
        auto card = "roleContent[" + std::to_string(i) + "]";
        // The lock belongs to the person, not to the position. If sorting moves 顾长亭 to card 2,
        // then card 2 alone may be ticked, and cards 0 and 1 are locked.
        EXPECT_EQ(CanBeTicked(card), Shows(picker, card + ".nameText") == "顾长亭") << card;
    }
}

TEST_F(Pickers, ListEverybodyUnderHisDuty) {
    auto people = Some();
    // A garrison place makes the first a steward and the working state makes the second busy; the
    // third is left as he was made and counts as idle.
    people[0]->GarrisonLocation = "客舍";
    people[1]->BehaviorStateValue = XiaKeBehaviorState::Working;
    Windows().OpenUI<UISelectRoleToDoPopUpWin>().Bind(PickRoles{.selectRoles = people}, [](const Roles&) {});
    constexpr int busy = 1, stewards = 2, idle = 3;
    for (auto [filter, member] : {std::pair(stewards, 0), {busy, 1}, {idle, 2}}) {
        Tick(picker, "filtrateToggles[" + std::to_string(filter) + "]");
        EXPECT_EQ(Shows(picker, "roleContent[0].nameText"), people[static_cast<size_t>(member)]->Name());
        // Looking up a second card throws where there is none, which proves that the filter left
        // one person only.
        EXPECT_THROW(On(picker, "roleContent[1]"), IndexError) << filter;
    }
}

TEST_F(Pickers, SayWhoHadBetterRest) {
    auto people = Some();
    // Illness and low mood go to two different people, while the third line looked for comes from
    // the custom script. All of them have to appear together in one window.
    ASSERT_TRUE(XiaKeExtension::GainTrait(*people[0], "风寒", RoleTraitPermission::Public));
    XiaKeExtension::ChangeMood(*people[1], -70, true);
    Windows().OpenUI<UISelectRoleToDoPopUpWin>().Bind(
        PickRoles{.selectRoles = people, .infoType = PickRolesInfo::Custom, .infoScript = "A外功"},
        [](const Roles&) {});
    Pass(0.1f);
    for (const char* trouble : {"风寒", "心情-70", "外功"}) EXPECT_THAT(All(picker), HasSubstr(trouble));
}

TEST_F(Pickers, TellWhatTrainingWouldBring) {
    auto asked = Ask(PickRoles{
        .selectRoles = {Hero("石敢")}, .infoType = PickRolesInfo::XiuLianWuXue, .infoScript = "鹤影剑法"});
    Pass(0.1f);
    // Selecting him here only brings up the forecast. It is no answer, so closing the window
    // afterwards still yields an empty result.
    Tick(picker, "roleContent[0].selectToggle");
    for (const char* line : {"外功8：10", "鹤影剑法：0/420", "预期每日武学经验收益：12"})
        EXPECT_THAT(All(picker), HasSubstr(line));
    // The line 外功8：10 sets his 10 against the 8 asked for, so the remark about slower progress
    // must be missing.
    EXPECT_THAT(All(picker), testing::Not(HasSubstr("慢些"))) << "he is strong enough";
    Press(picker, "closeBtn");
    Pass(1);
    ASSERT_TRUE(asked.IsDone());
    EXPECT_FALSE(asked.Result()) << "nobody was chosen";
}

TEST_F(Pickers, SendToATeacherAndCallBack) {
    const std::string school = "UISelectRoleToLearningSkillPopUpWin";
    auto teacher = Hero("陆九音");
    Roles members = Some();
    // The request names only the skill and the teacher, so the people to choose from have to be
    // members already.
    for (const auto& role : members) AddXiaKeMember(role);
    auto closed = Ask(LearnSkillFrom{"裁缝L2", teacher});
    Pass(0.1f);
    EXPECT_EQ(Shows(school, "titleText"), "这里最高可以学习裁缝·小成");
    Tick(school, "roleContent[1].multiSelectToggle");
    EXPECT_THAT(Shows(school, "infoText"), AllOf(HasSubstr("已选人数：1"), HasSubstr("花费金额：50")));
    auto& sect = System<HallvarSystem>();
    // One short of the fee of 50: the confirmation is refused with a message, and nobody starts to
    // learn.
    sect.ChangeHallvarMoney(Sign::Becomes, 49);
    Press(school, "confirmBtn");
    EXPECT_EQ(Answer(), "学费要50两，匣子里没有这么多。");
    EXPECT_EQ(members[1]->LearningSkill(), "");
    sect.ChangeHallvarMoney(Sign::Becomes, 60);
    // The tick outlives the refusal, so the same button works once there is money: 60 - 50 leaves
    // 10.
    Press(school, "confirmBtn");
    EXPECT_EQ(members[1]->LearningSkill(), "裁缝L2");
    EXPECT_EQ(sect.GetHallvarMoney().liang, 10);

    // Somebody who learns something else by now studies here no more.
    Tick(school, "learningToggle");
    EXPECT_THAT(All(school), HasSubstr("石敢"));
    members[1]->SetLearningSkill("制药L1");
    Tick(school, "selectingToggle");
    EXPECT_THAT(Shows(school, "infoText"), HasSubstr("修炼中人数：0"));
    // The same craft at another level still counts as studying here, so he is back on the learning
    // list and can be called off below.
    members[1]->SetLearningSkill("裁缝L1");

    Tick(school, "learningToggle");
    Tick(school, "roleContent[0].multiSelectToggle");
    Press(school, "cancelBtn");
    EXPECT_EQ(members[1]->LearningSkill(), "");
    Press(school, "closeBtn");
    Pass(1);
    ASSERT_TRUE(closed.IsDone()) << "the scene goes on";
    EXPECT_TRUE(closed.Result()->sent.empty() && closed.Result()->calledBack.empty())
        << "he has not been away";
}

TEST_F(Pickers, PayTheTeacherOnlyForWhoeverHasStayed) {
    const std::string school = "UISelectRoleToLearningSkillPopUpWin";
    auto teacher = Hero("陆九音"), student = Hero("石敢");
    AddXiaKeMember(student);
    auto& sect = System<HallvarSystem>();
    // One full round: send him, close the window, let the days pass, open it again and call him
    // back. The purse is set to 60 each time, so both rounds start alike.
    auto sendAndCallBackAfter = [&](int days) {
        sect.ChangeHallvarMoney(Sign::Becomes, 60);
        Ask(LearnSkillFrom{"裁缝L2", teacher});
        Pass(0.1f);
        Tick(school, "roleContent[0].multiSelectToggle");
        Press(school, "confirmBtn");
        Press(school, "closeBtn");
        Pass(1);
        if (days > 0) System<GameWorldSystem>().DayPass(days);
        // This is a second request, so whether the fee can be returned must be known beyond the
        // window in which he was sent.
        auto closed = Ask(LearnSkillFrom{"裁缝L2", teacher});
        Pass(0.1f);
        Tick(school, "learningToggle");
        Tick(school, "roleContent[0].multiSelectToggle");
        // Read before cancelBtn is pressed, while he is still ticked and the text speaks of him.
        auto whatBecomesOfFee = Shows(school, "endsText");
        Press(school, "cancelBtn");
        Press(school, "closeBtn");
        Pass(1);
        EXPECT_EQ(student->LearningSkill(), "");
        EXPECT_EQ(closed.Result()->calledBack.size(), days > 0 ? 1 : 0) << "what they say about it";
        return whatBecomesOfFee;
    };

    EXPECT_EQ(sendAndCallBackAfter(0), "今天刚来，召回便退还学费50两。");
    // 60 - 50 + 50: the fee came back in full.
    EXPECT_EQ(sect.GetHallvarMoney().liang, 60);
    EXPECT_TRUE(ConditionsHold("!CDTHasRoleFlag:师从·陆九音", student)) << "he was never her pupil";

    EXPECT_EQ(sendAndCallBackAfter(1), "已经学了几天，召回不退学费。");
    // The fee is gone, so at most 60 - 50 = 10 is left. Only an upper bound is checked, because
    // the day that passed may have changed the purse as well.
    EXPECT_LE(sect.GetHallvarMoney().liang, 10);
    EXPECT_TRUE(ConditionsHold("CDTHasRoleFlag:师从·陆九音", student));
}

TEST_F(Pickers, AskAgainWhoShallReadAManual) {
    const std::string menu = "UIWuXueMiJiUseMenuPopUpWin";
    auto members = Some();
    for (const auto& role : members) AddXiaKeMember(role);
    auto asked = Ask(SelectWuXueMiJiReader{GenerateNativeAriticle("秘籍·推云掌")});
    Pass(0.5f);
    Press(menu, "useToXiaKeBtn");
    Pass(0.5f);
    // Closing the picker leads back to the menu and does not end the request, so the same button
    // must work a second time.
    Press(picker, "closeBtn");
    Pass(1);
    ASSERT_TRUE(IsOpen(menu)) << "nobody was chosen, and nothing decided";
    Press(menu, "useToXiaKeBtn");
    Pass(0.5f);
    Tick(picker, "roleContent[1].multiSelectToggle");
    Press(picker, "confirmBtn");
    Pass(1);
    ASSERT_TRUE(asked.IsDone());
    EXPECT_EQ(asked.Result().value(), members[1]);
    EXPECT_FALSE(IsOpen(menu));
}

// Whatever comes later takes the place of what went last.
TEST_F(Pickers, HandTechniquesOverInTheirPlaces) {
    // The rows are made by hand and given straight to the panel, with names equal to their keys so
    // that the result is easy to read.
    std::vector<Row<WuXueAoYiTable>> rows;
    for (const char* key : {"a", "b", "c", "d", "e"}) {
        auto row = MakeShared<WuXueAoYiTable>();
        row->key = row->name = key;
        rows.push_back(row);
    }
    std::string chosen;
    Windows().OpenUI<UIWuXueAoYiSelectPanel>().Bind(rows, {"a", "b", "c"},
                                                    [&](const std::string& keys) { chosen = keys; });
    Pass(0.1f);
    // Clicking a and b takes them out and leaves two gaps before c. Then d fills the gap of b,
    // which was emptied last, and e that of a: a b c, - b c, - - c, - d c, e d c.
    for (int i : {0, 1, 3, 4}) Tick(techniques, "aoYiContent[" + std::to_string(i) + "].Toggle");
    EXPECT_EQ(Shows(techniques, "titleText"), "已选择奥义：3/5");
    Press(techniques, "confirmBtn");
    EXPECT_EQ(chosen, "e#d#c");
}

}  // namespace
}  // namespace Vellmoor
