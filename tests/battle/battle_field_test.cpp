// People who fight by themselves: what a blow does, and that a fight is one.
#include "arts/martial_arts.h"
#include "battle/fighters_on_field.h"

namespace Vellmoor {
namespace {

using engine::Vector2;
using testing::Contains;
using testing::HasSubstr;
using Soldiers = XiaKeBattleIdentity;

// Two heroes stand one unit apart, within their reach of 2, on a field that these tests never
// step, so life is lost only through the blows a test asks for.
class Blows : public FightersOnField {
  protected:
    Blows() {
        auto strong = Somebody("沈"), armoured = Somebody("石");
        strong.waigong = 5;
        strong.neigong = 7;
        armoured.neigong = 2;
        attacker = &field->Add(101, std::move(strong), {0, 0});
        target = &field->Add(301, std::move(armoured), {1, 0});
        target->ChangeHp(10000);
    }
    // Measures across both steps, the attack and the target's ExcuteReceivePlanResult, where the
    // planned blows come off its life. One such call settles both blows of a LIAN_JI.
    int32_t LostTo(BattlePlanBehavior behavior) {
        int32_t before = target->CurrentHp();
        field->SomeBodyAttack(*attacker, *target, behavior);
        target->Performer().ExcuteReceivePlanResult();
        return before - target->CurrentHp();
    }
    std::unique_ptr<BattleField> field = Field();
    BattleUnit *attacker, *target;
};

TEST_F(Blows, AreReckonedFromBothSidesNumbers) {
    EXPECT_EQ(LostTo(BattlePlanBehavior::NORMAL_ATTACK), 30) << "of 34";
    EXPECT_EQ(LostTo(BattlePlanBehavior::HUAN_ZHAN), 15);
    EXPECT_EQ(LostTo(BattlePlanBehavior::LIAN_JI), 60) << "30 twice";
}

TEST_F(Blows, GoThroughTheShieldFirst) {
    target->ChangeShield(20);
    // The shield takes 20 of the 30, and the other 10 come off his life.
    EXPECT_EQ(LostTo(BattlePlanBehavior::NORMAL_ATTACK), 10);
    EXPECT_EQ(target->Shield(), 0);
}

TEST_F(Blows, AreChangedByWhatLiesOnWhoeverIsHit) {
    const auto& key = GameStringKeyConfig::StringKey().BattleAttr_HitDamagePer;
    target->States().AddBuff("一", 5, "TRGT1roleBattleAttrAddPer:" + key + ",20");
    target->States().AddBuff("二", 5, "TRGT1roleBattleAttrAddPer:" + key + ",10");
    // The two buffs multiply instead of adding up: 100 * 1.2 * 1.1 = 132, not 130.
    EXPECT_EQ(target->States().ComputeHitDamagePerState(100, key), 132);
}

TEST_F(Blows, LeaveSomethingToSeeAsLongAsTheyAreFelt) {
    auto& states = target->States();
    // The effect is written as a name, a number and a place, joined by #; the place's middle
    // number comes back as y. The buff is given a length of 1, so two updates are enough to take
    // its effect away.
    states.AddBuff("护体", 1, "", "音波#-1#0,1.5,0");
    states.SysCBF_ZhongDu();
    auto seen = states.Effects();
    ASSERT_EQ(seen.size(), 2);
    EXPECT_EQ(seen.at("音波").y, 1.5f);
    EXPECT_TRUE(seen.contains("中毒"));
    for (int second = 0; second < 2; ++second) states.UpdateState();
    EXPECT_FALSE(states.Effects().contains("音波"));
    states.Clear();
    EXPECT_TRUE(states.Effects().empty());
}

// Whoever is much weaker doesn't stun by his opponent's strength to resist it.
TEST_F(Blows, OfTheWeakestBringNothingAbout) {
    auto titan = Somebody("巨");
    titan.wuli = 60;
    titan.effects.AddTrigger("TRGT1battleEffectProbAdd:抗击晕概率,100");
    auto& strongest = field->Add(302, std::move(titan), {2, 0});
    // One blow would show little where chance decides, so fifty are struck before their results
    // are carried out together.
    for (int i = 0; i < 50; ++i)
        field->SomeBodyAttack(*attacker, strongest, BattlePlanBehavior::NORMAL_ATTACK);
    strongest.Performer().ExcuteReceivePlanResult();
    EXPECT_FALSE(strongest.States().HasBSE(BattleStateKey::CBF_XUAN_YUN));
}

TEST_F(FightersOnField, SlowsWhoeverIsSlowed) {
    auto field = Field();
    auto& unit = field->Add(101, Somebody("沈"), {});
    float speed = unit.GetMoveSpeed(), blow = unit.GetAttackTimes();
    unit.States().SysCBF_JianSu();
    EXPECT_FLOAT_EQ(unit.GetMoveSpeed(), speed / 2);
    // GetAttackTimes grows as blows become slower: at three quarters of the speed each takes 4/3
    // as long.
    EXPECT_FLOAT_EQ(unit.GetAttackTimes(), blow / 0.75f);
}

TEST(BattleTimers, GoOnWhateverACallDoes) {
    BattleTimer timer;
    int calls = 0;
    // An exception must stop neither the other callbacks of the same update nor those of the next,
    // so two updates still count two calls.
    timer.CallBackOfIntervalTimer(1, [] { throw std::runtime_error("lost"); });
    timer.CallBackOfIntervalTimer(1, [&] { ++calls; });
    for (int i = 0; i < 2; ++i) timer.Update(1);
    EXPECT_EQ(calls, 2);
}

TEST(BattleTimers, LoseWhatIsLeftOverAndCallEachOnce) {
    BattleTimer timer;
    int calls = 0, renewed = 0;
    timer.CallBackOfIntervalTimer(1, [&] { ++calls; });
    std::function<void()> renew = [&] {
        // A delay of 0 asked for from within a callback waits for the next Update, so five updates
        // give five renewals. The limit of 100 keeps the test from running for ever should they be
        // called at once.
        if (++renewed < 100) timer.DelayCallBack(0, renew);
    };
    timer.DelayCallBack(0, renew);
    // The interval ends at the third update with 1.2 passed, and the 0.2 over is dropped. Counting
    // starts from 0 again, so the fifth update reaches only 0.8 and the sixth makes the second
    // call. Carried over, the 0.2 would bring it to 1 at the fifth already.
    for (int i = 0; i < 5; ++i) timer.Update(0.4f);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(renewed, 5);
    timer.Update(0.4f);
    EXPECT_EQ(calls, 2);
}

// --- Whole fights ---

class WholeFights : public FightersOnField {
  protected:
    // Three who lead, and three who follow each.
    static std::unique_ptr<BattleField> TwoSides(uint64_t seed) {
        auto field = Field(seed);
        field->KeepLog();
        for (int side : {OUR_TEAM_ID, ENRMY_TEAM_ID}) {
            // Two teams a side, each a hero and three soldiers with different weapons: eight
            // against eight.
            for (int team = side + 1; team <= side + 2; ++team) {
                field->Add(team, Somebody(side == OUR_TEAM_ID ? "沈" : "乌"), field->GetStart(team));
                for (auto weapon : {BattleWeaponType::Knif, BattleWeaponType::Spear, BattleWeaponType::Bow})
                    field->Add(team, Somebody("卒", Soldiers::Soldier, weapon), field->GetStart(team));
            }
        }
        field->BattleStart();
        return field;
    }
};

// With a real sword, its chances and all: how many of a hundred the first one wins.
class Duels : public FightersOnField {
  protected:
    // Gives whole percent, rounded down: 61 wins of 120 are 50. The seeds run from 0 to 119, so
    // each call with the same numbers sees the same fights.
    static int WonByFirst(float first, float second, int ourTeam = 101) {
        constexpr int fights = 120;
        int won = 0;
        for (uint64_t seed = 0; seed < fights; ++seed) {
            auto field = Field(seed);
            auto duellist = [&](int team, float number) {
                FighterSheet sheet{
                    .name = "剑客", .waigong = number, .neigong = number, .qinggong = number, .wuli = number};
                sheet.effects.AddTriggerLines(WuXueFeature("剑#1", true).GetAllEffectTriggers());
                field->Add(team, std::move(sheet), field->GetStart(team));
            };
            duellist(ourTeam, first);
            duellist(ourTeam == 101 ? 301 : 101, second);
            field->BattleStart();
            while (!field->IsOver()) field->Step();
            // IsWon speaks for the side of 101. If the first stands at 301, he has won when that
            // side hasn't, so the two are compared.
            won += field->IsWon() == (ourTeam == 101) ? 1 : 0;
        }
        return won * 100 / fights;
    }
};

TEST_F(Duels, AreOpenBetweenEqualsFromEitherEndAndMostlyWonByOnePoint) {
    // The share won in 120 even fights has a standard deviation of about 4.6 points, so 13 leaves
    // room for nearly three of them.
    for (int team : {101, 301}) EXPECT_NEAR(WonByFirst(5, 5, team), 50, 13) << team;
    int byOnePoint = WonByFirst(6, 5);
    EXPECT_GE(byOnePoint, 75);
    EXPECT_LE(byOnePoint, 97);
}

TEST_F(WholeFights, AreTheSameForTheSameSeed) {
    auto fight = [](uint64_t seed) {
        auto field = TwoSides(seed);
        while (!field->IsOver()) field->Step();
        return field->LogLines();
    };
    auto first = fight(7);
    // A different fight in between shows that nothing of it stays behind to change the next one
    // with seed 7.
    fight(8);
    EXPECT_EQ(fight(7), first);
    EXPECT_NE(fight(9), first);
    for (const char* told : {"盯上了", "倒下了"}) EXPECT_THAT(first, Contains(HasSubstr(told)));
}

TEST_F(WholeFights, KeepEverybodyBusyOnTheGroundAndApart) {
    constexpr float closest = 0.24f, longestRest = 5, aStep = 0.3f;
    for (uint64_t seed = 0; seed < 12; ++seed) {
        auto field = TwoSides(seed);
        struct Rest {
            ActionEnum action;
            Vector2 place;
            float seconds = 0;
        };
        std::map<const BattleUnit*, Rest> since;
        while (!field->IsOver()) {
            field->Step();
            for (const auto* unit : field->GetBattleUnits()) {
                if (unit->IsDead()) continue;
                auto place = unit->Place();
                auto& rest = since[unit];
                // The place is where the rest began, not that of the last step, so even slow
                // creeping ends it once it adds up to more than 0.3. A change of action ends it as
                // well.
                if (rest.action != unit->CurrentAction || unit->Distance(rest.place) > aStep)
                    rest = {unit->CurrentAction, place};
                rest.seconds += BattleField::stepSeconds;
                ASSERT_TRUE(std::abs(place.x) <= 8 && std::abs(place.y) <= 13)
                    << unit->NameID() << " of " << seed;
                // With the other side dead there is nobody left to fight, so standing about is
                // allowed.
                bool canRest = !field->IsAlive(OtherSide(unit->Side()));
                ASSERT_TRUE(canRest || rest.seconds < longestRest)
                    << unit->NameID() << " of " << seed << " " << NameOf(rest.action);
                for (const auto* other : field->GetBattleUnits()) {
                    if (other != unit && !other->IsDead())
                        ASSERT_GT(unit->Distance(*other), closest)
                            << unit->NameID() << other->NameID() << seed;
                }
            }
        }
        EXPECT_LT(field->Seconds(), 120) << seed;
    }
}

TEST_F(FightersOnField, StaysBesideTheFallenAndRunsFromAHero) {
    auto field = Field();
    auto& soldier = field->Add(301, Somebody("刀手", Soldiers::Soldier, BattleWeaponType::Knif), {0, 0});
    for (int i = 0; i < 3; ++i) {
        auto& fallen = field->Add(101, Somebody("徒", Soldiers::Soldier), {1, static_cast<float>(i) - 1});
        // All three had chosen him as their target and lie within about 1.4 units. Dead, they must
        // not count, whereas one living hero in the same place makes him want to run.
        fallen.ChangeTargetEnemy(&soldier);
        fallen.Agent().Set(StateKeyEnum::IS_DEAD, true);
    }
    soldier.ChangeHp(-100);
    EXPECT_FALSE(soldier.Performer().WantsToEscape());
    auto& hero = field->Add(102, Somebody("沈"), {1, 0});
    hero.ChangeTargetEnemy(&soldier);
    EXPECT_TRUE(soldier.Performer().WantsToEscape());
}

TEST_F(FightersOnField, RunsForTwoSecondsAndNotAgainForThree) {
    auto field = Field();
    auto sheet = Somebody("刀手", Soldiers::Soldier, BattleWeaponType::Knif);
    // Both get enough life to last forty seconds of fighting; otherwise the fight could end before
    // two runs are over.
    sheet.fixMaxHp = 100000;
    sheet.hpShare = 0.6f;
    auto& soldier = field->Add(301, std::move(sheet), {1, 0});
    auto tough = Somebody("沈");
    tough.fixMaxHp = 100000;
    field->Add(101, std::move(tough), {-1, 0});
    field->BattleStart();

    std::vector<float> changes{0};  // when he begins to run, and when he stands again
    bool runs = false;
    while (field->Seconds() < 40) {
        field->Step();
        if (std::exchange(runs, soldier.CurrentAction == ActionEnum::ESCAPE) != runs)
            changes.push_back(field->Seconds());
    }
    // The 0 in front makes odd entries the start of a run and even ones its end. Five entries thus
    // hold two whole runs, 1 to 2 and 3 to 4, and the rest between them.
    ASSERT_GE(changes.size(), 5u);
    // Whatever is still going on when the time is up isn't measured. A rest has only a lower
    // bound, as he may stand for longer.
    for (size_t i = 1; i + 1 < changes.size(); ++i) {
        float seconds = changes[i + 1] - changes[i];
        if (i % 2 == 1)
            EXPECT_NEAR(seconds, 2, 0.1f);
        else
            EXPECT_GE(seconds, 3 - 0.1f);
    }
}

TEST_F(FightersOnField, HitsWithEveryArrowWhoeverStandsStill) {
    for (float distance : {2.f, 7.f}) {
        auto field = Field();
        auto& archer = field->Add(101, Somebody("弓", Soldiers::Soldier, BattleWeaponType::Bow), {-4, 0});
        auto& target = field->Add(301, Somebody("靶"), {distance - 4, 0});
        target.ChangeHp(100000);
        int32_t one = 0, before = target.CurrentHp();
        for (int i = 0; i < 100; ++i) {
            // Only the launcher is stepped, not the field, so neither of them moves or acts while
            // the arrow flies.
            archer.AttackShoot(target.Place(), BattlePlanBehavior::NORMAL_ATTACK);
            while (!field->Launcher().Flying().empty()) field->Launcher().Step(BattleField::stepSeconds);
            target.Performer().ExcuteReceivePlanResult();
            if (one == 0) one = before - target.CurrentHp();
        }
        // one is what the first arrow that hit took, so a single miss would leave at most 99 times
        // that.
        EXPECT_EQ(before - target.CurrentHp(), 100 * one) << distance;
        EXPECT_GT(one, 0);
    }
}

TEST_F(FightersOnField, HasLostAtOnceWhereNobodyStands) {
    auto field = Field();
    field->Add(101, Somebody("沈"), {});
    field->BattleStart();
    EXPECT_TRUE(field->IsOver() && field->IsWon());
}

}  // namespace
}  // namespace Vellmoor
