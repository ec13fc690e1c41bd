// Which talents somebody can have together, and what his skills come to.
#include "role/people.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using testing::ElementsAre;

// Uses a blank role where other suites take one from a template, so the list of traits begins
// empty and can be compared as a whole.
class TraitsOfPeople : public People {
  protected:
    TraitsOfPeople() {
        hero = MakeShared<RoleSP>();
        hero->InitBind();
        hero->Key = "甲";
    }
    void Gain(const std::vector<const char*>& keys) {
        for (const char* key : keys) GainTrait(*hero, key, RoleTraitPermission::Public);
    }
    // Keeps the order of the list, which shows both who was driven out and that newcomers go to
    // the end.
    std::vector<std::string> Keys() {
        std::vector<std::string> keys;
        for (const auto& trait : hero->RoleTraitList) keys.push_back(trait->Key);
        return keys;
    }

    Shared<RoleSP> hero;
};

TEST_F(TraitsOfPeople, GiveWayToStrongerOnesOfTheirSeries) {
    Gain({"丢三落四", "静如深潭"});
    EXPECT_TRUE(GainTrait(*hero, "过目不忘", RoleTraitPermission::Public));
    EXPECT_FALSE(GainTrait(*hero, "急性子", RoleTraitPermission::Public));
    EXPECT_FALSE(GainTrait(*hero, "过目不忘", RoleTraitPermission::Public));
    // The stronger 过目不忘 drove out 丢三落四 and stands at the end. 急性子 was refused beside 静如深潭, and so
    // was a second 过目不忘.
    EXPECT_THAT(Keys(), ElementsAre("静如深潭", "过目不忘"));
    EXPECT_EQ(XiaKeAttr(*hero).GetZhiHui(), 2);

    Gain({"Sys孟德之好", "Sys南子之好"});  // equals live side by side
    EXPECT_EQ(Keys().size(), 4u);
}

TEST_F(TraitsOfPeople, StayWhenContentForgetsThem) {
    // Built by hand, because this key has no row in the content; it stands for a trait from an
    // older save.
    auto lost = MakeShared<RoleTraitSP>();
    lost->InitBind();
    lost->Key = "改了名的天赋";
    hero->RoleTraitList.push_back(lost);
    Gain({"天生神力"});
    EXPECT_EQ(XiaKeAttr(*hero).GetWaiGong(), 2);
    EXPECT_THAT(Keys(), ElementsAre("改了名的天赋", "天生神力"));
    // The unknown trait stays in the list, is reported exactly once, and doesn't keep 天生神力 from
    // giving its 2.
    EXPECT_THAT(Errors(), ElementsAre("获取没有配置的特性：改了名的天赋"));
}

// --- Skills ---

TEST_F(TraitsOfPeople, SkillsRiseLevelByLevelAndKeepTheRest) {
    Gain({"制药L1"});
    // Returns what was credited. The way from L1 to L3 takes 470 of the 500, and the remaining 30
    // are kept on the new level.
    EXPECT_EQ(ChangeSkillExp(*hero, "制药", 500), 500);
    EXPECT_THAT(Keys(), ElementsAre("制药L3"));
    EXPECT_EQ(GetSkill(*hero, "制药L3")->Exp.Get(), 30);

    auto swordsman = Make("顾长亭");
    ChangeSkillExp(*swordsman, "剑术", 5000);
    ASSERT_TRUE(GetSkill(*swordsman, "剑术L5"));
    // L5 is the top: what is left over on arriving there is dropped, and more practice adds
    // nothing.
    EXPECT_EQ(GetSkill(*swordsman, "剑术L5")->Exp.Get(), 0);
    ChangeSkillExp(*swordsman, "剑术", 5000);  // there is nothing above it
    EXPECT_EQ(GetSkill(*swordsman, "剑术L5")->Exp.Get(), 0);
}

TEST_F(TraitsOfPeople, AStudyEndsWithTheLevelThatIsTaught) {
    // The rounds share one hero, so the order counts: what he learned in one round is there in the
    // next. The 60 of the first don't finish L2, the 150 of the second do.
    for (auto [taught, exp, isOver] :
         {std::tuple("锻造L2", 60, false), {"锻造L2", 150, true}, {"锻造L5", 3000, true}}) {
        SetLearningSkill(*hero, taught);
        SetXiaKeBehaviorState(*hero, XiaKeBehaviorState::TraitSkill);
        ChangeLearningSkillExp(*hero, exp);
        EXPECT_EQ(GetLearningSkill(*hero).empty(), isOver) << taught << " " << exp;
        // The end of a study clears the behaviour as well as the skill, so he isn't left studying
        // nothing.
        EXPECT_EQ(GetXiaKeBehaviorState(*hero) == XiaKeBehaviorState::None, isOver) << taught;
    }
    // By now he has L5 from the last round, and what somebody knows can't be studied again.
    EXPECT_FALSE(CanLearningSkill(*hero, "锻造L5"));
}

TEST_F(TraitsOfPeople, StudiesAreShorterForWhoeverIsStrongOrHasBegun) {
    auto daysWith = [&](float strength) {
        ForceSetXiaKeBaseAttribute(*hero, "外功", strength);
        return DaysToLearn(*hero, "锻造L2");
    };
    // The strength of 4 is set last on purpose: it stays on the hero, so the check after L1
    // compares like with like.
    int slow = daysWith(1), fast = daysWith(9), asWanted = daysWith(4);
    EXPECT_GT(slow, asWanted);
    EXPECT_GT(asWanted, fast);
    EXPECT_GT(fast, 1);
    Gain({"锻造L1"});
    EXPECT_LT(DaysToLearn(*hero, "锻造L2"), asWanted);
    Gain({"锻造L2"});
    EXPECT_EQ(DaysToLearn(*hero, "锻造L2"), 0);
}

// --- Food and medicine ---

TEST_F(TraitsOfPeople, FoodFillsAndACureLowers) {
    ChangeSatiation(*hero, Sign::Minus, 3);
    // Taking from an empty stomach stops at 0 and leaves no debt that later meals would have to
    // fill.
    EXPECT_EQ(GetSatiationValue(*hero), 0);
    ChangeSatiation(*hero, Sign::Plus, 3);
    EXPECT_EQ(GetSatiationValue(*hero), 60);
    // Held on to across the next meal, so the check below asks that this same trait is renewed and
    // not replaced by another.
    auto state = GetRoleTrait(*hero, "Sys饱食L3");
    int days = state->Duration;
    EXPECT_GT(days, 0) << "nobody is full for ever";
    state->Duration = 1;
    ChangeSatiation(*hero, Sign::Plus, 10);
    EXPECT_EQ(state->Duration, days);

    ChangeDrugResistance(*hero, Sign::Plus, 12);
    EXPECT_EQ(GetDrugResistanceValue(*hero), 75);
    ChangeDrugResistance(*hero, Sign::Minus, 10);
    // Twelve up and ten down end at 0 and not two steps above it, so what went beyond the highest
    // value isn't kept.
    EXPECT_EQ(GetDrugResistanceValue(*hero), 0);
}

}  // namespace
}  // namespace Vellmoor
