// What people own and earn.
#include "game/added_rows.h"
#include "role/condition/mood.h"
#include "role/people.h"
#include "role/purse/wage_change.h"
#include "role/tables/role_trait.h"
#include "script/conditions.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class Purses : public People {
  protected:
    // Applies one change to a bare role and returns the purse as text, so that the exact spelling
    // of the parts is compared too.
    std::string After(const char* money, const std::function<void(RoleSP&)>& change) {
        auto role = MakeShared<RoleSP>();
        role->InitBind();
        role->PersonalMoney = money;
        change(*role);
        return role->PersonalMoney.Get();
    }
};

TEST_F(Purses, HoldLiangAndWenThatMayBothBeOwed) {
    struct Case {
        const char* before;
        std::function<void(RoleSP&)> change;
        const char* after;
    };
    // The text is liang, a dot, then wen, and each part carries its own sign. Taking 1.90 from
    // 3.80 gives 3-1=2 and 80-90=-10, hence 2.-10, without borrowing. A minus in front of -3.50
    // holds for both parts, and -0.50 keeps its debt in the wen. Adding 190 wen to -1.0 gives
    // -100+190=90 wen, hence 0.90. Without a sign argument, the amount is added.
    for (const auto& [before, change, after] : std::vector<Case>{
             {"3.80", [](RoleSP& role) { ChangeXiaKeResAttribute(role, "私银", Sign::Plus, 1); }, "4.80"},
             {"3.80", [](RoleSP& role) { ChangeXiaKeResAttribute(role, "私银", Sign::Becomes, 1); }, "1.0"},
             {"3.80", [](RoleSP& role) { ChangePersonalMoney(role, Sign::Plus, "0.50"); }, "4.30"},
             {"3.80", [](RoleSP& role) { ChangePersonalMoney(role, Sign::Minus, "1.90"); }, "2.-10"},
             {"0.0", [](RoleSP& role) { ChangePersonalMoney(role, Sign::Becomes, "-3.50"); }, "-3.-50"},
             {"0.0", [](RoleSP& role) { ChangePersonalMoney(role, Sign::Becomes, "-0.50"); }, "0.-50"},
             {"5.20", [](RoleSP& role) { ChangePersonalMoneyWen(role, Sign::Minus, 50); }, "5.0"},
             {"-1.0", [](RoleSP& role) { ChangePersonalMoneyWen(role, Sign::Plus, 190); }, "0.90"},
             {"5.0", [](RoleSP& role) { ChangePersonalMoney(role, "-2"); }, "3.0"},
         })
        EXPECT_EQ(After(before, change), after) << before;
}

TEST_F(Purses, GetAWageToWhichTraitsAddEachTimeAnew) {
    auto hero = Make("顾长亭");
    SetWage(*hero, {10, 50});
    GainTrait(*hero, "一毛不拔", RoleTraitPermission::Public);  // bargains for a tenth more
    // The trait adds a tenth when the wage is read: 1050 wen and 105 more make 1155, or 11.55.
    EXPECT_EQ(GetWage(*hero), (Money{11, 55}));
    ChangeWage(*hero, 2, false);
    // The change goes onto the agreed 10.50 and not onto the 11.55 that is paid, so the tenth
    // doesn't creep into the stored wage.
    EXPECT_EQ(hero->FixWage.Get(), "12.50");
    ChangeWage(*hero, 20, true);
    // With true the amount replaces the agreed wage: 20 and a tenth make 22.
    EXPECT_EQ(GetWage(*hero), (Money{22, 0}));
}

TEST_F(Purses, HoldWhatWasAgreedWhenTheLeaderPaysMore) {
    auto hero = Make("顾长亭");
    SetWage(*hero, {10, 0});
    // Copies the row before changing it, so that 一毛不拔 itself stays as the content has it. The copy
    // needs a key of its own to be found by.
    auto trait = MakeShared<RoleTrait>(*RoleTrait::GetTrait("一毛不拔"));
    trait->key = "漫天要价";
    trait->effectScripts = "TRGT1roleResAttrAddPer:俸禄,25";
    AddRow(trait);
    GainTrait(*hero, "漫天要价", RoleTraitPermission::Public);
    // A quarter on top of 10 makes 12.50.
    ASSERT_EQ(GetWage(*hero), (Money{12, 50}));

    auto same = PreviewWageChange(*hero, 0);
    EXPECT_EQ(same.wage, (Money{12, 50}));
    EXPECT_EQ(same.mood, 0);
    ChangeWageBySteps(*hero, 0);
    // Leaving the wage as it is must not store the 12.50 that is paid; otherwise the quarter would
    // be added a second time at the next reading.
    EXPECT_EQ(hero->FixWage.Get(), "10.0");

    // Steps count on the agreed wage: 10 and two steps make 12, and a quarter more makes 15.
    EXPECT_EQ(PreviewWageChange(*hero, 2).wage, (Money{15, 0}));
    EXPECT_GT(PreviewWageChange(*hero, 2).mood, 0);
    EXPECT_LT(PreviewWageChange(*hero, -2).mood, 0);
    // Both moods are below zero, so less than means worse: a cut of five steps hurts more than
    // three cuts of one step would.
    EXPECT_LT(PreviewWageChange(*hero, -5).mood, 3 * PreviewWageChange(*hero, -1).mood);
    // Both values are taken before the change, because a preview starts from the wage as it stands
    // at that moment.
    int32_t mood = GetMoodFinal(*hero), change = PreviewWageChange(*hero, 2).mood;
    ChangeWageBySteps(*hero, 2);
    EXPECT_EQ(hero->FixWage.Get(), "12.0");
    EXPECT_EQ(GetWage(*hero), (Money{15, 0}));
    EXPECT_EQ(GetMoodFinal(*hero), mood + change);
    // The raise leaves a flag on the role, and the cut below takes it away again.
    EXPECT_TRUE(JudgeConditionExcute("CDTHasRoleFlag:涨了俸禄", hero));
    ChangeWageBySteps(*hero, -1);
    EXPECT_FALSE(JudgeConditionExcute("CDTHasRoleFlag:涨了俸禄", hero)) << "nobody gives thanks for a cut";
}

}  // namespace
}  // namespace Vellmoor
