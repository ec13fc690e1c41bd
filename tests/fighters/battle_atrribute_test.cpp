// What a fighter is worth by his base attributes and the effects on him.
#include "fighters/battle_atrribute.h"

#include "game/running_game.h"
#include "role/records/role_kinds.h"

namespace Vellmoor {
namespace {

class Fighter : public RunningGame {
  protected:
    // The fighter goes on reading `own` after this call: triggers that a test adds to it later
    // change his values without another Init.
    Fighter() { fighter.Init(own, XiaKeBattleIdentity::Hero); }

    GameScriptTriggerMachine own;
    BattleAtrribute fighter;
};

TEST_F(Fighter, HasABodyEvenWithoutAnyTraining) {
    for (auto [identity, hp, force] :
         {std::tuple(XiaKeBattleIdentity::Hero, 500, 20), {XiaKeBattleIdentity::Soldier, 250, 10}}) {
        fighter.Init(own, identity);
        // Keeping what isn't 0 lets one comparison check all 34 keys: four have a value, and the
        // other 30 must be 0.
        std::map<std::string, int> present;
        for (const auto& key : BattleAtrribute::BattleAttributeKeys()) {
            if (int number = fighter.GetAttributeMatchKey(key); number != 0) present[key] = number;
        }
        EXPECT_EQ(present, (std::map<std::string, int>{
                               {"外劲", force}, {"移动速度", 20}, {"暴击伤害", 200}, {"攻击距离", 1}}));
        EXPECT_EQ(fighter.GetMaxHp(), hp);
    }
    EXPECT_EQ(BattleAtrribute::BattleAttributeKeys().size(), 34u);
    EXPECT_EQ(fighter.GetAttributeMatchKey("没有这样的"), BattleAtrribute::noAttribute);
}

TEST_F(Fighter, IsTheBetterForTrainingAndEffects) {
    // The force is the body's 20 plus 12.9, cut to 32. The HP fit 25 for each point of the uncut
    // 12.9: 500 + 322.5, cut to 822.
    fighter.RefreshAttribute(12.9f, 12.34f, 0, 0, 0, 0, 0);
    EXPECT_EQ(fighter.GetWaiJin(), 32);
    EXPECT_EQ(fighter.GetMaxHp(), 822);
    EXPECT_FLOAT_EQ(fighter.GetNeiGong(), 12.3f);

    fighter.RefreshAttribute(10, 0, 0, 0, 0, 0, 0);
    // The percentage raises the trained part and not the body: 500 + 250 x 1.5 = 875. With the 350
    // below, the factor is 1 + 0.5 - 3.5 = -2, so 500 - 500 leaves 0, and the HP stop at 1.
    own.AddTrigger("TRGT1roleDerivedAttrAddPer:气血上限,50");
    EXPECT_EQ(fighter.GetMaxHp(), 875);
    own.AddTrigger("TRGT1roleDerivedAttrDecrPer:气血上限,350");
    EXPECT_EQ(fighter.GetMaxHp(), 1);
    // The 2.7 isn't added to the 1 of a fighter without effects, which would make 3.7. By its key
    // the distance comes as an int, cut to 2.
    own.AddTrigger("TRGT1roleBattleAttrAdd:攻击距离,2.7");
    EXPECT_FLOAT_EQ(fighter.GetAttackDistance(), 2.7f);
    EXPECT_EQ(fighter.GetAttributeMatchKey("攻击距离"), 2);
}

TEST_F(Fighter, SuffersFromHisOwnEffectsAndFromThoseOfTheBattle) {
    using Effects = BattleAtrribute::Effects;
    own.AddTrigger("TRGT1roleBattleAttrAddPer:所受伤害,10");
    fighter.TriggerMachineTem().AddTrigger("TRGT1roleBattleAttrAddPer:所受伤害,25");
    EXPECT_FLOAT_EQ(fighter.GetHitDamagePer(Effects::All), 0.35f);
    EXPECT_FLOAT_EQ(fighter.GetHitDamagePer(Effects::Own), 0.1f);
    EXPECT_FLOAT_EQ(fighter.GetHitDamagePer(Effects::BattleStates), 0.25f);
    // A second Init empties the fighter's temporary machine but not `own`, so 0.1 of the 0.35
    // stays.
    fighter.Init(own, XiaKeBattleIdentity::Hero);
    EXPECT_FLOAT_EQ(fighter.GetHitDamagePer(Effects::All), 0.1f) << "the battle is over";
}

TEST_F(Fighter, ProfitsFromAnAdvantage) {
    EXPECT_EQ(BattleAtrribute::GetBaoJiProb_ShenShou(25), 50);
    EXPECT_EQ(BattleAtrribute::GetShanBiProb_ShenFa(25), 33);
}

TEST_F(Fighter, IsNobodyWithoutAMachine) {
    EXPECT_THROW(BattleAtrribute().GetMaxHp(), EmptyReferenceError);
    EXPECT_THAT(Errors(), testing::ElementsAre("_triggerMachine为空"));
}

}  // namespace
}  // namespace Vellmoor
