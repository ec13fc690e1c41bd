// How people become better at what they are good at.
#include "base/numbers.h"
#include "role/people.h"
#include "script/flags/game_record_system.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class Growing : public People {
  protected:
    Growing() {
        scholar = roles().CreateRoleInstanceCustom("书香出身", "[User]沈映雪", "沈", "映雪", 0, "");
        // Only what the template always gives; the rest is drawn.
        RemoveTraits(*scholar, Traits(GetRoleTraits(*scholar)));
        GainTrait(*scholar, "过目不忘", RoleTraitPermission::Public);
        SetRoleCtrlType(*scholar, RoleControlType::UserRole);
    }

    Shared<RoleSP> scholar;
};

TEST_F(Growing, TakesMoreFromALessonByTalent) {
    // The 300 given count as 360, 1.2 times as much, and the call returns what was really added.
    // Only 122 remain as experience afterwards, less than was gained, so at least one level was
    // passed on the way.
    EXPECT_FLOAT_EQ(ChangeXiaKeBaseAttributeExp(*scholar, "智慧", 300), 360);
    EXPECT_EQ(GetXiaKeBaseAttributeLv(*scholar, "智慧"), 8);
    EXPECT_FLOAT_EQ(GetXiaKeBaseAttributeExp(*scholar, "智慧"), 122);
    EXPECT_FLOAT_EQ(GetXiaKBaseAttributeFinalNumber(*scholar, "智慧"), 10.9f);
    EXPECT_EQ(GetXiaKeBaseAttributeSumExp(*scholar, "智慧"), 760);
}

TEST_F(Growing, IsSeenAtOnceWhereverItCounts) {
    int hp = BattleAttr(*scholar).GetMaxHp();
    // Two more points bring 50 more health, 25 for each, with no refresh between the change and
    // the reading.
    ForceSetXiaKeBaseAttribute(*scholar, "外功", GetXiaKeBaseAttributeNumber(*scholar, "外功") + 2);
    EXPECT_EQ(BattleAttr(*scholar).GetMaxHp(), hp + 50);
}

TEST_F(Growing, KeepsTheFractionAsExperience) {
    // 4.25 is stored as level 4 and a quarter of a level in experience. The Chinese name and
    // "qinggong" mean the same attribute.
    ForceSetXiaKeBaseAttribute(*scholar, "轻功", 4.25f);
    EXPECT_EQ(GetXiaKeBaseAttributeLv(*scholar, "qinggong"), 4);
    EXPECT_FLOAT_EQ(GetXiaKeBaseAttributeNumber(*scholar, "轻功", false), 4.25f);
    SetXiaKeBaseAttributeExp(*scholar, "轻功", 0);
    // Level 4 without experience counts as 2.4 here, which is 4 times 0.6.
    EXPECT_FLOAT_EQ(GetXiaKeBaseAttributeNumber(*scholar, "轻功", true, 0), 2.4f) << "in a young world";
    // However much is awarded, the level rises only from 4 to 5, and the surplus is dropped
    // instead of being kept as experience.
    EXPECT_GT(AwardXiaKeBaseAttributeExp(*scholar, "轻功", 1e6f), 0) << "one level at a time";
    EXPECT_EQ(GetXiaKeBaseAttributeLv(*scholar, "轻功"), 5);
    EXPECT_EQ(GetXiaKeBaseAttributeExp(*scholar, "轻功"), 0);
    ForceSetXiaKeBaseAttribute(*scholar, "轻功", -3);
    EXPECT_EQ(GetXiaKeBaseAttributeLv(*scholar, "轻功"), 0) << "nobody has to learn a debt off";
}

TEST_F(Growing, IsWorthMoreInAPost) {
    float before = GetXiaKBaseAttributeFinalNumber(*scholar, "智慧");
    SetXiaKeHallvarPost(*scholar, XiaKeHallvarPost::ShuWu);
    EXPECT_EQ(GetXiaKBaseAttributeFinalNumber(*scholar, "智慧"), before + 1);
    // The post is still held, but its bonus of one point counts only while this flag is set.
    System<GameRecordSystem>().SetSystemFlag("SYS_HALLVAR_POSITION_ACTIVE", false);
    EXPECT_EQ(GetXiaKBaseAttributeFinalNumber(*scholar, "智慧"), before);
}

TEST_F(Growing, IsTheSumThatOneWouldWriteDown) {
    GainTrait(*scholar, "鼻青脸肿", RoleTraitPermission::Public);  // one less
    // 1.12 less 1 is 0.12, which must appear as 0.1 and not with the long tail that float
    // arithmetic leaves.
    ForceSetXiaKeBaseAttribute(*scholar, "管理", 1.12f);
    EXPECT_EQ(ToText(GetXiaKBaseAttributeFinalNumber(*scholar, "管理")), "0.1");
}

TEST_F(Growing, KnowsNoOtherAttributes) {
    // Setting an unknown attribute does nothing: its level still reads as 1 and its number as 0.
    SetXiaKeBaseAttributeLv(*scholar, "厨艺", 9);
    EXPECT_EQ(GetXiaKeBaseAttributeLv(*scholar, "厨艺"), 1);
    EXPECT_EQ(GetXiaKeAttributeNumberForChinese(*scholar, "厨艺"), 0);
    // A leading F makes no difference to the number.
    EXPECT_EQ(GetXiaKeAttributeNumberForChinese(*scholar, "F智慧"),
              GetXiaKeAttributeNumberForChinese(*scholar, "智慧"));
}

}  // namespace
}  // namespace Vellmoor
