// How strong somebody is with a weapon in his hand, and what his page says of it.
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "battle/battle_system.h"
#include "battle/growing_stronger.h"
#include "battle/setup/fighter_of_role.h"
#include "battle/setup/fighting_worth.h"
#include "battle/weapon_in_hand.h"
#include "role/people.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using testing::HasSubstr;

class ArmedPeople : public People {
  protected:
    static void Wear(RoleSP& role, const char* weapon) {
        auto article = GenerateNativeAriticle(weapon);
        AddArticle(role, article);
        SetCurrentEquipment(role, article);
    }
    static float WorthOf(const Shared<RoleSP>& hero) {
        return Vellmoor::WorthOf(SheetOf(hero, noWorldLevel));
    }
};

TEST_F(ArmedPeople, AreWorthMoreWithAGoodSwordAndLessWithAWound) {
    auto hero = Make("秋白露");
    float bare = WorthOf(hero);
    Wear(*hero, "松纹剑");
    float armed = WorthOf(hero);
    EXPECT_GT(armed, bare);
    ChangeHp(*hero, hero->Hp / 2, true);
    EXPECT_LT(WorthOf(hero), armed);
}

// His page and whoever asks before a fight tell the same, and a sword that makes only the hand surer counts.
TEST_F(ArmedPeople, AreWorthOnTheirPageWhatTheyAreWorthBeforeAFight) {
    auto hero = Make("秋白露");
    BattleSystem battle;
    int32_t last = 0;
    for (const char* weapon : {"竹剑", "松纹剑"}) {
        Wear(*hero, weapon);
        battle.Face({.field = "观前切磋", .ours = {hero}, .theirs = {Make("石敢")}});
        int32_t strength = battle.StrengthOf(BattleSide::Ours);
        EXPECT_THAT(HowHeGetsStronger(hero), HasSubstr(Format("战力{0}。", {strength})));
        EXPECT_GT(strength, last);
        last = strength;
    }
}

// An old man who is hardly ever hit was worth no more than a beginner, and won every time.
TEST_F(ArmedPeople, AreWorthMoreWhereTheyDodge) {
    auto hero = Make("秋白露");
    float before = WorthOf(hero);
    GainTrait(*hero, "眉上一道", RoleTraitPermission::Private);
    EXPECT_GT(WorthOf(hero), before);
}

// What the page promises has to come true.
TEST_F(ArmedPeople, ReadWhatIsMissingToTheNextPoint) {
    auto hero = Make("秋白露");
    ForceSetXiaKeBaseAttribute(*hero, "外功", 6);
    ForceSetXiaKeBaseAttribute(*hero, "轻功", 5.5f);
    ForceSetXiaKeBaseAttribute(*hero, "内功", 1.2f);
    EXPECT_THAT(HowHeGetsStronger(hero), HasSubstr("内功再长2.3，就到5"));
    ForceSetXiaKeBaseAttribute(*hero, "内功", 3.4f);
    EXPECT_EQ(GetXiaKeWuLi(*hero), 4);
    ForceSetXiaKeBaseAttribute(*hero, "内功", 3.5f);
    EXPECT_EQ(GetXiaKeWuLi(*hero), 5);
}

TEST_F(ArmedPeople, StandBeforeAStrangerWithoutDrawing) {
    auto hero = Make("秋白露");
    BattleSystem battle;
    battle.StandAgainst(hero, Make("石敢"));
    EXPECT_FALSE(battle.AreSwordsDrawn());
    battle.Init();
    EXPECT_TRUE(battle.AreSwordsDrawn()) << "the next fight at home begins as always";
}

}  // namespace
}  // namespace Vellmoor
