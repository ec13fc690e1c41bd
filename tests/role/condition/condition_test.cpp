// How people are, and what they can still do.
#include "role/people.h"
#include "role/records/role_soldier_group_sp.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class Condition : public People {
  protected:
    Shared<RoleSP> hero = Make("顾长亭");
};

TEST_F(Condition, OfHealthStaysWithinTheBody) {
    // 30 is a percentage here: 30% of 800 is 240, which is returned, and 560 remain.
    EXPECT_EQ(ChangeHp(*hero, Sign::Minus, 30, true), 240);
    EXPECT_EQ(hero->Hp.Get(), 560);
    // Here 9999 is a plain amount, and it stops at the maximum.
    ChangeHp(*hero, Sign::Plus, 9999, false);
    EXPECT_EQ(hero->Hp.Get(), 800);
    ChangeFixMaxHp(*hero, Sign::Plus, 50);
    EXPECT_EQ(BattleAttr(*hero).GetMaxHp(), 850);
    EXPECT_EQ(ExportTriggerMachine(*hero).HasTrigget("TRGT1roleBaseAttrAdd"), true);
    EXPECT_EQ(BattleAttr(*hero).GetMaxHp(), 850) << "an export changes nothing";
}

TEST_F(Condition, LeavesPointsForWhatIsNotTakenYet) {
    EXPECT_EQ(GetXiaKeMaxExecution(*hero), 5);
    SetXiaKeOccupyExection(*hero, "差事", 2);
    SetXiaKeOccupyExection(*hero, "远行", 1);
    // 5 less 2 less 1 leaves 2, and the current points fall along with the maximum.
    EXPECT_EQ(GetXiaKeMaxExecution(*hero), 2);
    EXPECT_EQ(hero->Exection.Get(), 2);
    SetXiaKeOccupyExection(*hero, "差事", 0);
    EXPECT_EQ(GetXiaKeMaxExecution(*hero), 4);
    SetXiaKeOccupyExection(*hero, "远行", 20);
    // 5 less 20 would be below zero, but one point is always left.
    EXPECT_EQ(GetXiaKeMaxExecution(*hero), 1);
}

TEST_F(Condition, OfMindHasEndsThatTalentsMove) {
    EXPECT_EQ(ChangeMood(*hero, 150, true), 100);
    GainTrait(*hero, "侠骨", RoleTraitPermission::Public);
    ChangeXiaYi(*hero, 500, true);
    // The talent raises the upper end from 100 to 120. Once it is lost, the value itself is cut
    // back to 100.
    EXPECT_EQ(GetXiaYiFinal(*hero), 120);
    RemoveTrait(*hero, "侠骨");
    EXPECT_EQ(hero->XiaYiValue.Get(), 100);
}

TEST_F(Condition, OfSoldiersIsCountedGroupByGroup) {
    AddSoldierGroup(*hero, 2, 1, 5);
    // The same key twice makes two groups, of 5 and 4, and "2#1" finds the first.
    AddSoldierGroup(*hero, 2, 1, 4);
    auto group = GetSoldierGroup(*hero, "2#1");
    // Only 5 of the 9 can die in the first group, so the 4 of the second remain. Taking 3 away
    // leaves the first with 2, all dead until they are restored.
    ChangeDeadCount(*group, 9);
    EXPECT_EQ(GetSoliderGroupLiveCount(*hero), 4);
    ChangeCount(*group, -3);
    EXPECT_EQ(LiveCount(*group), 0) << "no more can be dead than there were";
    RemoveSoldierGroup(*hero, "2#1");
    EXPECT_EQ(GetSoldierGroup(*hero, "2#1"), group) << "the last one goes";
    RestoreSoldierGroup(*hero);
    EXPECT_EQ(GetSoliderGroupLiveCount(*hero), 2);
}

}  // namespace
}  // namespace Vellmoor
