// What the player's hand does in a fight, and the enemy's: choosing, aiming, warning, and what comes of it.
#include "battle/fighters_on_field.h"
#include "battle/setup/fighter_of_role.h"
#include "battle/skills/enemy_battle_skill_excute.h"
#include "battle/skills/skill_targets.h"

namespace Vellmoor {
namespace {

using engine::Vector2;

// Each test puts fighters on a field with Add, starts the fight with Begin and lets time run with
// Pass or Step. Ours() is what the player's hand does, Theirs() what the enemy decides, and both
// belong to the field, so none of them outlives it. A test that loops puts a new field here and
// has to add its fighters again.
class Techniques : public FightersOnField {
  protected:
    // The name comes from the number of units already there, so no two made this way on one field
    // share it. In these tests teams 101 and 102 fight on our side and 301 on the enemy's. The
    // unit belongs to the field, and the reference is good only as long as that field is.
    BattleUnit& Add(int team, Vector2 place, std::vector<std::string> skills = {}, int32_t hp = 100'000) {
        auto sheet = Somebody("人" + std::to_string(field->GetBattleUnits().size()));
        sheet.skills = std::move(skills);
        sheet.fixMaxHp = hp;
        return field->Add(team, std::move(sheet), place);
    }
    // The first of them leads.
    void Begin(BattleField::Units ours, BattleField::Units theirs) {
        // Both groups have to be known before the player takes the lead and the fight starts.
        field->ConfigMainBattleUnitGroup(BattleSide::Ours, std::move(ours));
        field->ConfigMainBattleUnitGroup(BattleSide::Enemies, std::move(theirs));
        field->LetPlayerLead();
        field->BattleStart();
    }
    BattleSkillExcute& Ours() { return field->Excute(BattleSide::Ours); }
    EnemyBattleSkillExcute& Theirs() {
        // A cast to a reference throws if the enemy's side is ever run by another class, so a test
        // can't go on with the wrong one.
        return dynamic_cast<EnemyBattleSkillExcute&>(field->Excute(BattleSide::Enemies));
    }

    std::unique_ptr<BattleField> field = Field();
};

// Aiming goes along x. The one who is hit stands about 5.8 away and 31 degrees to the side. The
// one beside him is nearer, at 5, but 53 degrees off, so only the angle leaves him out. The last
// stands straight ahead at 6, so only the distance does.
TEST_F(Techniques, ReachWhoeverStandsInTheSector) {
    auto& leader = Add(101, {0, 0}, {"鹤唳长空"});
    auto &hit = Add(301, {5, 3}), &beside = Add(301, {3, 4}), &beyond = Add(301, {6, 0});
    auto targets = TargetsInArea(leader.Skills.at(0), leader, {5, 0});
    EXPECT_THAT(targets, testing::ElementsAre(&hit)) << beside.NameID() << beyond.NameID();
}

TEST_F(Techniques, ArePaidAsOneBeginsToAimWhileTimeRunsAtAFifth) {
    auto &leader = Add(101, {0, -5}, {"鹤唳长空"}), &enemy = Add(301, {0, 5});
    Begin({&leader}, {&enemy});
    auto& skill = leader.Skills.at(0);
    Pass(*field, 7);
    EXPECT_FALSE(Ours().CanUseSkill(skill));
    Pass(*field, 1.5f);
    // SelectSkill takes the price of 3 at once, before any place is chosen: 3.2 becomes 0.2. That
    // is also when the enemy's time falls to a fifth.
    EXPECT_NEAR(field->RageOf(BattleSide::Ours).NuQi(), 3.2f, 0.01f);
    Ours().SelectSkill(skill);
    EXPECT_NEAR(field->RageOf(BattleSide::Ours).NuQi(), 0.2f, 0.01f);
    EXPECT_FLOAT_EQ(enemy.TimeSpeedPercent(), 0.2f);

    auto& aim = Ours().Indicator();
    aim.OnHitPointDown(enemy.Place(), true);
    aim.OnHitPointConfirm(false);
    // Letting go gives everybody his full time back, while the technique itself still runs. The
    // blow and the end of it both come within the next 1.2 seconds.
    EXPECT_FLOAT_EQ(enemy.TimeSpeedPercent(), 1);
    EXPECT_TRUE(Ours().Skilling());
    int32_t before = enemy.CurrentHp();
    Pass(*field, 1.2f);
    EXPECT_FALSE(Ours().Skilling());
    EXPECT_LT(enemy.CurrentHp(), before);
    EXPECT_GT(skill.CurrentCD, 0);
}

TEST_F(Techniques, GoWhereTheyCanWhenTimeRunsOut) {
    auto &leader = Add(101, {0, -5}, {"一树梅开"}), &enemy = Add(301, {0, 5});
    Begin({&leader}, {&enemy});
    // The indicator is tried alone, without the side's executor; the callback only notes the place
    // that was chosen.
    BattleSkillAreaIndicator aim;
    Vector2 hit;
    auto open = [&] { aim.Open(leader, leader.Skills.at(0), [&](Vector2 place) { hit = place; }); };
    open();
    aim.OnHitPointDown(leader.Place() + Vector2{0, 4}, true);
    aim.RefreshHitPos(leader.Place() + Vector2{0, 40}, true);
    // Without force, a place out of reach is refused and the aiming stays open. With force, it
    // falls back on the last place that was within reach, here 4 ahead of him.
    aim.OnHitPointConfirm(false);
    EXPECT_TRUE(aim.IsOpen()) << "it can't be let go over a place beyond his reach";
    aim.OnHitPointConfirm(true);
    EXPECT_EQ(hit, (leader.Place() + Vector2{0, 4}));
    open();
    // This time no good place came before, and the one from the first aiming is forgotten. What is
    // left is the direction: the hit goes to the edge of his reach on the way to the place 40
    // ahead.
    aim.OnHitPointDown(leader.Place() + Vector2{0, 40}, true);
    aim.OnHitPointConfirm(true);
    EXPECT_EQ(hit, (leader.Place() + Vector2{0, leader.Skills[0].Indicator->OuterRadius}));
}

// While aiming, and in mid-technique: the next one leads, and has his hands free.
TEST_F(Techniques, OfWhoeverFallsDontHoldUpTheNextOne) {
    for (bool isAiming : {true, false}) {
        // The old field goes with all its units, so the references below are taken anew in each
        // round.
        field = Field();
        auto &first = Add(101, {0, -5}, {"鹤唳长空"}), &second = Add(102, {2, -5}, {"鹤唳长空"});
        auto& enemy = Add(301, {0, 5});
        Begin({&first, &second}, {&enemy});
        Pass(*field, 9);
        Ours().SelectSkill(first.Skills[0]);
        // In the second round the place is confirmed and a tenth of a second passes, so the first
        // man falls with the technique under way instead of over the aiming.
        if (!isAiming) {
            Ours().Indicator().OnHitPointConfirm(true);
            Pass(*field, 0.1f);
        }
        ASSERT_TRUE(Ours().Skilling());
        // Taking exactly what he has left brings him to zero, whatever he lost before.
        first.ChangeHp(-first.CurrentHp());
        Pass(*field, 2);
        EXPECT_EQ(field->GetMainBattleUnit(BattleSide::Ours), &second);
        EXPECT_FALSE(Ours().Skilling());
        EXPECT_FLOAT_EQ(enemy.TimeSpeedPercent(), 1);
        // The rage belongs to the side and was spent by the first man, so it has to gather again
        // before the second can select anything.
        Pass(*field, 8);
        Ours().SelectSkill(second.Skills[0]);
        EXPECT_TRUE(Ours().Skilling());
    }
}

TEST_F(Techniques, ThatLastGiveTheirRageBackWithTheirOwner) {
    auto &first = Add(101, {0, -5}, {"听松护体"}), &second = Add(102, {2, -5});
    auto& enemy = Add(301, {0, 5});
    Begin({&first, &second}, {&enemy});
    Ours().SelectSkill(first.Skills[0]);
    Pass(*field, 1.5f);
    EXPECT_TRUE(first.Skills[0].Activing);
    // A technique that lasts binds its 3 points of rage for as long as it is on, instead of just
    // spending them.
    EXPECT_EQ(field->RageOf(BattleSide::Ours).FixCostNuQi(), 3);
    // Its owner no longer leads when he falls, so the points must come back by his own fall and
    // not by a change of leader.
    field->ChangeMainBattleUnit(second);
    first.ChangeHp(-first.CurrentHp());
    Pass(*field, 1);
    EXPECT_EQ(field->RageOf(BattleSide::Ours).FixCostNuQi(), 0);
}

TEST_F(Techniques, OfTheEnemyAreToldASecondBeforeAndCanBePrevented) {
    auto &leader = Add(101, {0, -2}), &enemy = Add(301, {0, 2}, {"鹤唳长空"});
    Begin({&leader}, {&enemy});
    // The bound on the steps lets the test fail at the next line, instead of running on, if the
    // enemy never gets ready.
    for (int i = 0; i < 1000 && !Theirs().ReadiedSkill(); ++i) field->Step();
    ASSERT_TRUE(Theirs().ReadiedSkill());
    EXPECT_GE(field->Seconds(), 8) << "it isn't paid before";
    // At a fifth of his speed, 2 seconds on the field are 0.4 of his own, so the second of warning
    // isn't over yet.
    enemy.SetTimeSpeed(BattleUnit::SlowedBy::Aiming, 0.2f);
    Pass(*field, 2);
    EXPECT_TRUE(Theirs().ReadiedSkill()) << "its second is one of his own";

    // The injury is set by hand and taken up as the field goes on, so no blow has to land for it.
    // The technique is lost, and its cooldown starts all the same.
    enemy.PendingInjuries.set(static_cast<size_t>(ActionEnum::INJURE_BREAK));
    Pass(*field, 0.1f);
    EXPECT_FALSE(Theirs().ReadiedSkill());
    EXPECT_GT(enemy.Skills[0].CurrentCD, 0);
}

// Everybody else is slow until the leaper comes down again; he strikes as he lands.
TEST_F(Techniques, ThatLeapTakeAsLongAsTheWay) {
    // How far the leap goes, and then when things happen, in seconds from the confirmation. A
    // slowUntil of 0 says that nobody is slowed, as with the short leap.
    struct Leap {
        float far, slowUntil, strikesAt, endsAt;
    };
    for (auto leap : {Leap{10, 1.1f, 2, 2.5f}, Leap{3, 0, 1.12f, 1.4f}}) {
        field = Field();
        auto &leader = Add(101, {0, -5}, {"踏月摘星"}), &enemy = Add(301, {0, 5}),
             &another = Add(301, {5, 9});
        Begin({&leader}, {&enemy, &another});
        Pass(*field, 11);
        // The times in the table hold for this speed: a way of 10 at 5 a second takes 2 seconds,
        // which is when the long leap strikes. With another speed the test stops here.
        ASSERT_NEAR(leader.GetMoveSpeed(), 5, 0.01f);
        Vector2 goal{0, 7};
        // He is put as far below the goal as the leap is long: at y -3 for 10, and at y 4 for 3.
        // The enemy stands on the goal itself.
        leader.SetPosition(goal + Vector2{0, -leap.far});
        enemy.SetPosition(goal);
        Ours().SelectSkill(leader.Skills.at(0));
        Ours().Indicator().OnHitPointDown(goal, true);
        Ours().Indicator().OnHitPointConfirm(false);
        // This comes after the confirmation, which would set the speed of his time back to full.
        // As he is held still here, the slowing is read from the other enemy.
        enemy.SetTimeSpeed(BattleUnit::SlowedBy::Aiming, 0);  // he stands still
        float start = field->Seconds(), slowUntil = 0, strikesAt = 0, endsAt = 0;
        int32_t before = enemy.CurrentHp();
        for (int i = 0; i < 200 && endsAt == 0; ++i) {
            field->Step();
            float now = field->Seconds() - start;
            bool leaps = leader.CurrentAction == ActionEnum::Exercise_SKILL;
            // It is written over at each slow step of the leap, so the last such moment remains.
            if (leaps && another.TimeSpeedPercent() < 1) slowUntil = now;
            if (strikesAt == 0 && enemy.CurrentHp() < before) strikesAt = now;
            // In the first steps the leap may not have begun yet, and without the 0.2 seconds that
            // would count as its end.
            if (!leaps && now > 0.2f) endsAt = now;
        }
        // The times are read once a step, so they can be off by about that much.
        constexpr float aStepOrTwo = 0.09f;
        EXPECT_NEAR(slowUntil, leap.slowUntil, aStepOrTwo) << leap.far;
        EXPECT_NEAR(strikesAt, leap.strikesAt, aStepOrTwo) << leap.far;
        EXPECT_NEAR(endsAt, leap.endsAt, aStepOrTwo) << leap.far;
        EXPECT_EQ(leader.Height(), 0);
    }
}

// 顾长亭 as he stands in the court. With his aura on he has three points of rage after eleven seconds.
TEST_F(Techniques, OfTheOldManAreInterruptedByWhoeverAnswersInTime) {
    // Several seeds, so that it doesn't hang on the luck of one fight.
    for (uint64_t seed = 1; seed <= 12; ++seed) {
        field = Field(seed);
        field->KeepLog();
        auto& leader = Add(101, {0, -5}, {"鹤唳长空"});
        auto& old = field->Add(301, SheetOf(Make("顾长亭"), -1), {0, 5});
        Begin({&leader}, {&old});
        Pass(*field, 2);
        EXPECT_EQ(field->RageOf(BattleSide::Enemies).FixCostNuQi(), 3) << "his aura comes first";
        while (!Theirs().ReadiedSkill() && field->Seconds() < 60) field->Step();
        ASSERT_TRUE(Theirs().ReadiedSkill());
        EXPECT_GE(field->Seconds(), 11);
        // Half of his second goes by at full speed. The second of aiming that follows costs him
        // only 0.2 more, so at 0.7 he is still gathering.
        Pass(*field, 0.5f);
        Ours().SelectSkill(leader.Skills.at(0));
        Pass(*field, 1);
        ASSERT_TRUE(Theirs().ReadiedSkill()) << "he is slow while one aims";
        Ours().Indicator().OnHitPointDown(old.Place(), true);
        Ours().Indicator().OnHitPointConfirm(false);
        auto said = [&](std::string_view what) {
            return std::ranges::any_of(
                field->LogLines(), [&](const auto& line) { return line.find(what) != std::string::npos; });
        };
        // About 0.3 of his second are left when the place is confirmed. After 0.35 his technique
        // has either come out or been stopped, and the log tells which.
        Pass(*field, 0.35f);
        EXPECT_TRUE(said("没使出来")) << seed;
        EXPECT_EQ(old.States().GetBuff(gatheringState), nullptr) << "he can dodge again";
    }
}

// Also when nothing disturbs him: as soon as he strikes he isn't open any more.
TEST_F(Techniques, LeaveWhoeverGathersOpenForThatLong) {
    auto &leader = Add(101, {0, -2}), &enemy = Add(301, {0, 2}, {"鹤唳长空"});
    // This alone gives him a chance of 60 to dodge. While he gathers it reads 0, and afterwards
    // the same 60 are back.
    enemy.States().AddBuff("脚底抹油", 1000, "TRGT1battleEffectProbAdd:闪避概率,60");
    Begin({&leader}, {&enemy});
    while (!Theirs().ReadiedSkill() && field->Seconds() < 60) field->Step();
    ASSERT_TRUE(Theirs().ReadiedSkill());
    EXPECT_EQ(enemy.Attributes().GetShanBiProb(), 0);
    while (Theirs().ReadiedSkill()) field->Step();
    EXPECT_EQ(enemy.Attributes().GetShanBiProb(), 60);
}

TEST_F(Techniques, ThatRollTakeHimAwayFromHisFoe) {
    auto &leader = Add(101, {0, -5}, {"燕子抄水"}), &enemy = Add(301, {0, 5});
    Begin({&leader}, {&enemy});
    Pass(*field, 0.1f);
    // He may have moved in the first steps, so he is put back to make the way of the roll
    // measurable: from -5 to about -9, with the foe on the other side.
    leader.SetPosition({0, -5});
    leader.LookAt(enemy.Place());
    // The trigger is set by hand instead of through SelectSkill, so no aiming is needed.
    leader.SkillTrigger = {std::string(leader.Skills.at(0).SkillKey()), true, {}, {}};
    Pass(*field, 0.65f);
    EXPECT_NEAR(leader.Place().y, -9, 0.3f);
    EXPECT_GT(leader.Facing().y, 0) << "his face is still turned to him";
}

TEST_F(Techniques, ThatCantBeReadAreLoggedAndLeftOut) {
    // The name without a technique is dropped and doesn't leave a gap. The number after # is the
    // weight of the other one, here 30.
    auto& leader = Add(101, {0, 0}, {"无名之技", "鹤唳长空#30"});
    ASSERT_EQ(leader.Skills.size(), 1u);
    EXPECT_EQ(leader.Skills[0].SkillAIWeight, 30);
}

// Two who are alike, but for a point of 武力. With it one wins nine times in ten; whoever has the leader's
// techniques and uses them as soon as they are free makes that even.
class HandAgainstStrength : public FightersOnField {
  protected:
    // All three attributes get the same value, so two fencers differ in nothing but that.
    static Shared<RoleSP> Fencer(float strength) {
        auto role = Make("秋白露");
        for (const char* attribute : {"外功", "内功", "轻功"})
            XiaKeExtension::ForceSetXiaKeBaseAttribute(*role, attribute, strength);
        XiaKeExtension::ChangeHp(*role, Sign::Plus, 100, true);
        return role;
    }
    // With 100 fights the number won is already the percentage; another number of fights would
    // need a division. The seeds are the same for each call, so two sets of techniques are
    // compared over the same run of seeds.
    static int WonInPercent(const std::vector<std::string>& skills) {
        constexpr int fights = 100, strength = 8;
        auto weaker = Fencer(strength), stronger = Fencer(strength + 1);
        int won = 0;
        for (int seed = 1; seed <= fights; ++seed) {
            auto field = Field(static_cast<uint64_t>(seed));
            auto hand = SheetOf(weaker, -1), nobody = SheetOf(stronger, -1);
            hand.skills = skills;
            // Only the weaker man has techniques. LetPlayerLead isn't called and nobody selects
            // anything, so the field itself uses them for him.
            nobody.skills.clear();
            auto& ours = field->Add(101, std::move(hand), {0, -6});
            auto& enemy = field->Add(301, std::move(nobody), {0, 6});
            field->ConfigMainBattleUnitGroup(BattleSide::Ours, {&ours});
            field->ConfigMainBattleUnitGroup(BattleSide::Enemies, {&enemy});
            field->BattleStart();
            while (!field->IsOver()) field->Step();
            won += field->IsWon() ? 1 : 0;
        }
        return won;
    }
};

TEST_F(HandAgainstStrength, IsWorthAPoint) {
    // The same weaker man without techniques, to show that the point of strength does matter: he
    // may win 15 of 100 at most.
    EXPECT_LE(WonInPercent({}), 15);
    int byHand = WonInPercent({"鹤唳长空", "听松护体"});
    EXPECT_GE(byHand, 40);
    EXPECT_LE(byHand, 60);
}

}  // namespace
}  // namespace Vellmoor
