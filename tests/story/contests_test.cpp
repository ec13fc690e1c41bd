// Dice, and what heroes can do with them.
#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "game/running_game.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "round/new_game.h"
#include "story/com_competition_system.h"
#include "story/competition_system.h"
#include "story/contests/contest_chances.h"

namespace Vellmoor {
namespace {

TEST(Dice, BringMoreTheBetterTheyAre) {
    const struct {
        // An attribute of 0 brings no points at any throw, even with dice of level 3. With 100,
        // four levels move the range from 1–40 to 61–100.
        float attribute;
        int32_t lv, least, most;
    } cases[] = {{100, 0, 1, 40}, {100, 4, 61, 100}, {0, 3, 0, 0}, {12, 2, 4, 9}};
    for (const auto& [attribute, lv, least, most] : cases) {
        auto range = GetDicePointRangeForLv(attribute, lv);
        EXPECT_EQ(range.least, least) << attribute << " " << lv;
        EXPECT_EQ(range.most, most) << attribute << " " << lv;
    }
    // The target is two and a half times the attribute, rounded to a whole number with halves
    // going to the even one: 13 gives 32.5 and so 32, not 33.
    EXPECT_EQ(TargetCountOf(10), 25);
    EXPECT_EQ(TargetCountOf(1), 2) << "a half goes to the even number";
    EXPECT_EQ(TargetCountOf(13), 32);
}

// What the player reads is true: nothing is called certain or hopeless that isn't.
TEST(Dice, TellTheirOdds) {
    auto five = [](int32_t least, int32_t most) {
        std::array<DicePointRange, diceCount> dice;
        dice.fill({least, most});
        return dice;
    };
    // Reaching the target exactly is enough: five threes make 15 and win against 15, but never
    // against 16.
    EXPECT_EQ(ChanceOf(five(3, 3), 15), 1);
    EXPECT_EQ(ChanceOf(five(3, 3), 16), 0);
    // These odds are exact. Ten points need a two on all five dice, one throw in 32, and six
    // points fail only when all five show a one.
    EXPECT_FLOAT_EQ(ChanceOf(five(1, 2), 10), 1.f / 32);
    EXPECT_FLOAT_EQ(ChanceOf(five(1, 2), 6), 31.f / 32);
    // Plain rounding would turn 0.001 into 0 and 0.999 into 100. Those two figures are kept for
    // chances of exactly 0 and 1.
    const std::pair<float, int32_t> shown[] = {{0, 0}, {0.001f, 1}, {0.5f, 50}, {0.999f, 99}, {1, 100}};
    for (const auto& [chance, percent] : shown) EXPECT_EQ(InPercent(chance), percent) << chance;
}

TEST(Dice, AreGradedByTheTarget) {
    const struct {
        int32_t points, target;
        bool isWon;
        int32_t lv;
        // Progress is the points divided by twice the target, so 25 against 20 gives 25/40 =
        // 0.625. Level 1 is reached at one and a half times the target and level 2 at twice. A
        // target of 0 with no points must neither divide by zero nor count as won.
        float progress;
    } cases[] = {{0, 0, false, 0, 0},       {19, 20, false, 0, 0.475f}, {20, 20, true, 0, 0.5f},
                 {25, 20, true, 0, 0.625f}, {30, 20, true, 1, 0.75f},   {40, 20, true, 2, 1}};
    for (const auto& [points, target, isWon, lv, progress] : cases) {
        auto grade = GradeOf(points, target);
        EXPECT_EQ(grade.isWon, isWon) << points;
        EXPECT_EQ(grade.lv, lv) << points;
        EXPECT_NEAR(grade.progress, progress, 1e-4) << points;
    }
}

TEST(Dice, GetBetterWhereItHelps) {
    // The die to raise isn't simply the lowest, whatever the method is called: in the second row
    // it is the first die with level 3, though three others have 2. In the first row two dice
    // share level 1 and the later one is taken.
    const struct {
        std::array<int32_t, diceCount> lvs;
        size_t next;
    } cases[] = {{{2, 1, 3, 1, 2}, 3}, {{3, 2, 2, 4, 2}, 0}, {{5, 4, 2, 3, 5}, 2}};
    for (const auto& [lvs, next] : cases)
        EXPECT_EQ(ComCompetitionData{.diceLvs = lvs}.GetMinDiceIndex(), next);
    // The second pair of parentheses keeps the macro from taking the commas between the levels for
    // its own.
    EXPECT_FALSE((ComCompetitionData{.diceLvs = {5, 5, 5, 5, 5}}.CanDiceLvUp()));
}

class Contests : public RunningGame {
  protected:
    Contests() { ConfigNewGameData(); }

    static ComCompetitionSystem& Contest() { return System<ComCompetitionSystem>(); }
    // Without this, whatever traits a role was created with would remain beside the attributes
    // that the tests set by force.
    static void ForgetTraits(RoleSP& role) {
        for (const auto& trait : XiaKeExtension::Traits(XiaKeExtension::GetRoleTraits(role)))
            XiaKeExtension::RemoveTrait(role, trait->Key.Get());
    }
    // This changes the leader too, not just the new role. It has to run before the contest is set
    // up, which it does when called among the arguments of ConfigCompetition.
    static Shared<RoleSP> StrongLad() {
        auto role = System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年");
        ForgetTraits(*role);
        XiaKeExtension::ForceSetXiaKeBaseAttribute(*role, "外功", 12);
        // A strong leader finds heavier stones.
        XiaKeExtension::ForceSetXiaKeBaseAttribute(*Leader(), "外功", 0);
        return role;
    }
};

TEST_F(Contests, TellHowLikelyAHeroWins) {
    Contest().ConfigCompetition({"搬山石"}, {StrongLad()}, 3);
    const auto& round = *Contest().GetRound("搬山石");
    EXPECT_EQ(round.targetReslutData.attrSumNum, 13);
    EXPECT_EQ(round.targetWinCount, 32);
    const auto& lad = *round.ComCompetitionDataList[0];
    // The chance is estimated by random throws, hence the wide margins. upWinPro holds what better
    // dice add, the least and the most, not the chance that results: 0.60 and 0.40 together make
    // certainty.
    EXPECT_NEAR(lad.winPro, 0.60, 0.05);
    EXPECT_NEAR(lad.upWinPro.first, 0.18, 0.07);
    EXPECT_NEAR(lad.upWinPro.second, 0.40, 0.05) << "with the best dice he cannot fail";

    auto almostSure = lad;
    // Five sixes make 30, two short of the target, so he can still fail, though only with 6 throws
    // out of 16807. The chance is therefore held at 0.9.
    almostSure.diceRanges.fill({6, 12});
    ComputeChances(almostSure, 32);
    EXPECT_EQ(almostSure.winPro, 0.9f) << "nobody is told more, unless he cannot fail";
}

TEST_F(Contests, PromiseOfAnEffortOnlyWhatItBrings) {
    auto withDice = [](float attribute, int32_t lv) {
        ComCompetitionData player{.attrSumNum = attribute};
        for (size_t i = 0; i < diceCount; ++i) SetDiceLv(player, i, lv);
        return player;
    };
    // Five dice that bring two points at most can't reach 12. With no chance now and none to gain,
    // the contest is decided before anybody throws.
    auto weak = withDice(2, 2);
    ComputeChances(weak, 12);
    EXPECT_EQ(weak.winPro, 0);
    EXPECT_EQ(weak.upWinPro, (std::pair{0.f, 0.f})) << "even the best draw brings ten points at most";
    EXPECT_TRUE(weak.IsDecided());

    auto player = withDice(12, 2);
    ComputeChances(player, 32);
    auto [least, most] = player.upWinPro;
    EXPECT_GT(least, 0);
    Contest().ConfigCompetition({"搬山石"}, {StrongLad()}, 3);
    Contest().SelectCompetition("搬山石");
    // The promise above was computed against 32, so the contest that raises the dice must have the
    // same target, or the comparison would mean nothing.
    ASSERT_EQ(Contest().CurrentRound()->targetWinCount, 32);
    for (int attempt = 0; attempt < 200; ++attempt) {
        // Each attempt raises a fresh copy, as the draw is random and gains would otherwise pile
        // up. The margin of 1e-4 leaves room for rounding only, far less than the 0.05 allowed for
        // an estimate.
        auto raised = player;
        Contest().ComputeDiceLvUp(raised);
        EXPECT_GE(raised.winPro - player.winPro, least - 1e-4f);
        EXPECT_LE(raised.winPro - player.winPro, most + 1e-4f);
    }
}

// He has paid for it, so he sees it, however weak he is.
TEST_F(Contests, GiveEveryEffortBetterDice) {
    Contest().ConfigCompetition({"搬山石"}, {StrongLad()}, 3);
    Contest().SelectCompetition("搬山石");
    // Points are whole numbers, so for a weak hero neighbouring levels can come to the same range.
    // The effort must change the ranges even then, which is why 1, 2 and 3 are tried.
    for (float attribute : {1.f, 2.f, 3.f, 5.f, 12.f}) {
        ComCompetitionData player{.attrSumNum = attribute};
        for (size_t i = 0; i < diceCount; ++i) SetDiceLv(player, i, 2);
        for (int attempt = 0; attempt < 50; ++attempt) {
            auto raised = player;
            Contest().ComputeDiceLvUp(raised);
            EXPECT_NE(raised.diceRanges, player.diceRanges) << attribute;
        }
    }
}

// On the road everybody finds his match, but what he is good at is the better way, and a bold one pays for
// its risk.
TEST_F(Contests, OfTheRoadAskForWhatOneIsGoodAt) {
    const struct {
        const char *bold, *careful;
    } ways[] = {{"桥头的刀·迎上去", "落水的人·抛绳"}, {"镇上的擂台·抢中门", "翻了的镖车·抬车"}};
    auto chance = [](const char* way) { return Contest().ChanceToWin(way, Leader(), 0); };
    ForgetTraits(*Leader());
    for (float strength : {5.f, 9.f, 13.f, 20.f}) {
        for (const char* attribute : {"内功", "轻功", "智慧"})
            XiaKeExtension::ForceSetXiaKeBaseAttribute(*Leader(), attribute, strength);
        for (const auto& [bold, careful] : ways) {
            // This has to be set anew for each pair, because the end of the loop leaves it at six
            // tenths.
            XiaKeExtension::ForceSetXiaKeBaseAttribute(*Leader(), "外功", strength);
            EXPECT_GT(chance(careful), 0.55f) << careful << " " << strength;
            EXPECT_LT(chance(bold), chance(careful)) << bold << " " << strength;
            float wellSuited = chance(careful);
            // Only this attribute drops, from 20 to 12 for instance, while the other three stay.
            // The chance must follow it, so the contest may not adapt to it entirely.
            XiaKeExtension::ForceSetXiaKeBaseAttribute(*Leader(), "外功", strength * 0.6f);
            EXPECT_LT(chance(careful), wellSuited) << careful << " " << strength;
        }
    }
}

TEST_F(Contests, OfTheFirstDaysCanBeWonBySomebody) {
    auto people = System<XiaKeSystem>().GetXiaKeMembers();
    ASSERT_FALSE(people.empty());
    for (const char* round : {"搬山石", "与顾长亭对弈", "比试锻造"}) {
        float best = 0;
        // One capable member is enough for a contest, so the best chance counts and not the
        // average.
        for (const auto& one : people) best = std::max(best, Contest().ChanceToWin(round, one, 0));
        EXPECT_GT(best, 0.3f) << round;
    }
}

TEST_F(Contests, LeadToTheSceneOfTheirResult) {
    Contest().ConfigCompetition({"搬山石"}, {StrongLad()}, 0);
    Contest().SelectCompetition("搬山石");
    auto lad = Contest().GetRound("搬山石")->ComCompetitionDataList[0];
    // A range with one value takes luck out of the throw: five fours make 20, which is level 2 and
    // leads to the scene of full victory.
    for (size_t i = 0; i < diceCount; ++i) lad->diceRanges[i] = {4, 4};
    auto role = StrongLad();
    float exp = XiaKeExtension::GetXiaKeBaseAttributeSumExp(*role, "外功");
    Contest().RollDicData(*lad, *role);
    EXPECT_EQ(lad->pointCount, 20) << "twice the target";
    EXPECT_EQ(Contest().CurrentRound()->NextStoryKey(), "搬山石·全胜");
    EXPECT_GT(XiaKeExtension::GetXiaKeBaseAttributeSumExp(*role, "外功"), exp);
    // Giving up replaces the result already won, and the next scene becomes that of the defeat.
    Contest().GiveUp();
    EXPECT_EQ(Contest().CurrentRound()->NextStoryKey(), "搬山石·负");
}

TEST_F(Contests, NeedNoDiceWhereNothingIsAtStake) {
    const struct {
        float winPro, mostMore;
        bool isDecided;
    } cases[] = {{1, 0, true}, {0.99f, 0.01f, false}, {0, 0.1f, false}, {0, 0, true}};
    // Only a certain win, or no chance with nothing to gain, is settled without dice. At 0.99 with
    // a little to gain, and at 0 with 0.1 to gain, the player still has something to decide.
    Contest().ConfigCompetition({"搬山石"}, {System<XiaKeSystem>().GetXiaKeMembers()[0]}, 0);
    Contest().SelectCompetition("搬山石");
    for (const auto& [winPro, mostMore, isDecided] : cases) {
        auto player = *Contest().GetRound("搬山石")->ComCompetitionDataList[0];
        player.winPro = winPro;
        player.upWinPro = {0, mostMore};
        EXPECT_EQ(Contest().SettleWithoutDice(player), isDecided) << winPro << " " << mostMore;
        // Even a hopeless case gets points when it is settled, so a count above zero shows that it
        // was settled, not that it was won.
        EXPECT_EQ(player.pointCount > 0, isDecided);
    }
    auto tired = *Contest().GetRound("搬山石")->ComCompetitionDataList[0];
    tired.winPro = 0;
    tired.upWinPro = {0.1f, 0.2f};
    // This changes the role itself, found by its key, and not the copied player. It comes last so
    // that the cases above still find him with his strength.
    FindRole(tired.ownerKey)->Exection = 0;
    EXPECT_TRUE(Contest().SettleWithoutDice(tired)) << "better dice would help, but he has no power left";
}

TEST_F(Contests, AreOverAtOnceWhereOnlyTheResultMatters) {
    auto role = StrongLad();
    // The answer lists the attribute, the label, the target, the points and whether it was won.
    // The target follows the same rule as above: 99 gives 247.5, which goes to the even 248.
    EXPECT_THAT(System<CompetitionSystem>().QuickCompetition("外功", 0, "力气", role),
                testing::MatchesRegex("外功,力气,0,[0-9]+,1"));
    EXPECT_THAT(System<CompetitionSystem>().QuickCompetition("外功", 99, "", role),
                testing::MatchesRegex("外功,,248,[0-9]+,0"));
}

}  // namespace
}  // namespace Vellmoor
