// What people practise, know and use.
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "role/memory/behavior_reports.h"
#include "role/people.h"
#include "role/records/xia_ke_behavior_report.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using ArtsOfPeople = People;

TEST_F(ArtsOfPeople, StayInTheirSlotWhilePractised) {
    auto hero = Make("顾长亭");
    auto practice = LearnWuXue(*hero, "鹤影剑法", 500);
    EXPECT_EQ(practice.exp, 500);
    // Total and gain are equal, so he had no practice in this art before. Practising must not take
    // it out of its slot.
    EXPECT_EQ(practice.gained, 500);
    EXPECT_EQ(GetWuXue(*hero, "鹤影剑法")->WuXueState.Get(), WuXueSPState::FirstPos);
}

TEST_F(ArtsOfPeople, AreLearntByPractice) {
    auto hero = Make("石敢");
    SetLearningWuXue(*hero, "乾金剑法");
    SetXiaKeBehaviorState(*hero, XiaKeBehaviorState::WuXue);
    // One short of the 80 that this art needs: it is already in his list, but as Practice, and
    // can't count as learnt.
    EXPECT_EQ(ChangeLearningWuXueExp(*hero, 79), 79);
    EXPECT_EQ(GetWuXue(*hero, "乾金剑法")->WuXueState.Get(), WuXueSPState::Practice);
    ChangeLearningWuXueExp(*hero, 1);
    EXPECT_EQ(GetWuXue(*hero, "乾金剑法")->WuXueState.Get(), WuXueSPState::Idle);
    // The last point ends the study in the same call: the art becomes Idle, and both the chosen
    // art and the behaviour are cleared.
    EXPECT_EQ(GetLearningWuXue(*hero), "");
    EXPECT_EQ(GetXiaKeBehaviorState(*hero), XiaKeBehaviorState::None);
    ASSERT_TRUE(GetCurrentBehaviorReport(*hero)) << "the player is told";
    EXPECT_EQ(GetCurrentBehaviorReport(*hero)->Desc.Get(),
              "练成了乾金剑法，外功有10了。人闲下来了。主修还是拦江枪，换不换，等掌门一句话。");

    // The throw has to come before anything is entered, which the next line checks.
    EXPECT_THROW(LearnWuXue(*hero, "失传的剑法", 1), Error);
    EXPECT_FALSE(HasWuXue(*hero, "失传的剑法")) << "what nobody knows can't be begun";

    SetEquipWuXueState(*hero, "乾金剑法", WuXueSPState::FirstPos);
    // The sword takes the slot of the spear and sends it back to Idle, while 归潮劲, being of another
    // type, keeps its own.
    EXPECT_EQ(GetWuXue(*hero, "拦江枪")->WuXueState.Get(), WuXueSPState::Idle) << "there is one place";
    EXPECT_EQ(GetWuXue(*hero, "归潮劲")->WuXueState.Get(), WuXueSPState::FirstPos) << "of each type";
}

TEST_F(ArtsOfPeople, GiveAHeroOfTheSectHisSecretTechniques) {
    auto hero = Make("顾长亭");
    EXPECT_EQ(hero->CurrenUseConfigAoYiKeys.Get(), "鹤唳长空#60*听松护体#40");
    // The configured text joins entries with * and puts a number after #. A technique is matched
    // by the whole name before the #, so a part of it doesn't count.
    EXPECT_TRUE(IsActiveUseAoYi(*hero, "鹤唳长空"));
    EXPECT_FALSE(IsActiveUseAoYi(*hero, "鹤唳")) << "a part of a name is none";

    SetRoleCtrlType(*hero, RoleControlType::Member);
    SetRoleDriveState(*hero, RoleDriveState::UserXiaKe);
    // As a member he no longer follows the configured list but his own. An entry he can't use is
    // passed over, and what he does master is used instead.
    hero->CurrenUseAoYiKeys = "早已忘记";
    auto inUse = GetCurrentUseAoYiKeys(*hero);
    // Stops here if the list is empty, because its first entry is taken at the end.
    ASSERT_FALSE(inUse.empty());
    EXPECT_FALSE(IsActiveUseAoYi(*hero, "早已忘记"));

    // Without its art a technique is gone, and comes back with it.
    for (auto art : {"鹤影剑法", "听松诀", "踏叶步"}) SetEquipWuXueState(*hero, art, WuXueSPState::Idle);
    EXPECT_EQ(GetCurrentUseAoYiCount(*hero), 0u);
    for (auto art : {"鹤影剑法", "听松诀", "踏叶步"}) SetEquipWuXueState(*hero, art, WuXueSPState::FirstPos);
    // Compares the whole list, so the techniques must return in the same order as before and not
    // merely in the same number.
    EXPECT_EQ(GetCurrentUseAoYiKeys(*hero), inUse);
    CancelUseAoYiKeys(*hero, inUse[0]);
    EXPECT_FALSE(IsActiveUseAoYi(*hero, inUse[0]));
}

}  // namespace
}  // namespace Vellmoor
