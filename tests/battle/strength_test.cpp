// How strong somebody is with a weapon in his hand, and what his page says of it.
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "battle/battle_system.h"
#include "battle/growing_stronger.h"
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
    static int StrengthOf(const Shared<RoleSP>& hero) {
        BattleSystem battle;
        battle.ConfigBattle({.battleKey = "观前切磋", .ours = {hero}, .enemies = {hero}});
        return battle.StrengthOf(BattleSystem::Side::Ours);
    }
};

TEST_F(ArmedPeople, AreStrongerByAGoodSwordAndNotByAnySword) {
    auto hero = Make("秋白露");
    int bare = StrengthOf(hero);
    for (auto [weapon, edge] : {std::pair("竹剑", 0), std::pair("青锋剑", 1), std::pair("松纹剑", 2)}) {
        Wear(*hero, weapon);
        EXPECT_EQ(StrengthOf(hero), bare + edge) << weapon;
    }
    auto sweeper = Make("顾长亭");
    int withBroom = StrengthOf(sweeper);
    Wear(*sweeper, "松纹剑");
    EXPECT_EQ(StrengthOf(sweeper), withBroom) << "whatever he wears, he fights with his broom";
}

// What the page promises has to come true.
TEST_F(ArmedPeople, ReadWhatIsMissingToTheNextPoint) {
    auto hero = Make("秋白露");
    ForceSetXiaKeBaseAttribute(*hero, "外功", 6);
    ForceSetXiaKeBaseAttribute(*hero, "轻功", 5.5f);
    ForceSetXiaKeBaseAttribute(*hero, "内功", 1.2f);
    EXPECT_THAT(HowHeGetsStronger(*hero), HasSubstr("内功再长2.3，就到5"));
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
    battle.DrawSwords();
    EXPECT_TRUE(battle.AreSwordsDrawn());
    battle.Init();
    EXPECT_TRUE(battle.AreSwordsDrawn()) << "the next fight at home begins as always";
}

}  // namespace
}  // namespace Vellmoor
