/*
 * Checks random draws by counting outcomes over many repetitions and comparing the counts with the
 * expected shares. The fixture clears process-wide state and seeds the shared generator with a
 * fixed number, so the statistical tolerances meet the same sequence on each run. A code change
 * that draws more or fewer numbers shifts that sequence, and a narrow tolerance may then need
 * another look.
 */
#include "util/common/draws.h"

#include <gtest/gtest.h>

#include "base/errors.h"
#include "base/process_wide.h"

namespace Vellmoor {
namespace {

class DrawsTest : public testing::Test {
  protected:
    DrawsTest() {
        // Drops whatever an earlier test left process-wide, such as the fake-draw flag. Clearing
        // comes before seeding so that the seed is the last thing set.
        ClearProcessWide();
        SharedRandom().Seed(20240229);
    }

    // The share of each result from `low` upwards, in percent of 100,000 draws. A result elsewhere fails the
    // test.
    template <class Draw>
    static std::vector<double> Shares(int low, int high, Draw draw) {
        constexpr int draws = 100'000;
        std::vector<double> shares(static_cast<size_t>(high - low + 1));
        // A draw below `low` turns into a huge index when cast to size_t, so at() throws for
        // results on either side of the range.
        for (int i = 0; i < draws; ++i) shares.at(static_cast<size_t>(draw() - low)) += 100.0 / draws;
        return shares;
    }
};

TEST_F(DrawsTest, WholeNumbersAreEvenlySpreadAboveZeroAndCutTowardItBelow) {
    for (double share : Shares(1, 4, [] { return Draws::GetRandomInt(1, 4); })) EXPECT_NEAR(share, 25, 1);

    // A real number from [-2, 3) is cut toward zero. Zero therefore collects everything between -1
    // and 1, two fifths of the range, while -2 needs a draw of exactly -2.
    auto around = Shares(-2, 2, [] { return Draws::GetRandomInt(-2, 2); });
    EXPECT_LT(around[0], 0.01);
    EXPECT_NEAR(around[1], 20, 1);
    EXPECT_NEAR(around[2], 40, 1);
    EXPECT_NEAR(around[3], 20, 1);
    EXPECT_NEAR(around[4], 20, 1);
}

TEST_F(DrawsTest, BoundsMayStandInAnyOrder) {
    for (int i = 0; i < 100; ++i) {
        EXPECT_EQ(Draws::GetRandomInt(5, 5), 5);
        // The second bound is raised by one before drawing: 5 and 4 leave only 5, while 5 and 3
        // span [4, 5), which is cut to 4.
        EXPECT_EQ(Draws::GetRandomInt(5, 4), 5);
        EXPECT_EQ(Draws::GetRandomInt(5, 3), 4);
        double real = Draws::GetRandom(2, -1);
        EXPECT_TRUE(real >= -1 && real < 2);
        // Raising INT32_MAX by one in 32 bits would wrap to a negative bound, which this would
        // catch.
        EXPECT_GE(Draws::GetRandomInt(INT32_MAX - 1, INT32_MAX), INT32_MAX - 1);
    }
}

TEST_F(DrawsTest, ChancesBelowZeroNeverPassAndAboveOneAlways) {
    for (int i = 0; i < 100; ++i) {
        EXPECT_FALSE(Draws::ProbabilityTest(0));
        EXPECT_FALSE(Draws::ProbabilityTest(-0.5));
        EXPECT_FALSE(Draws::ProbabilityTest(std::nan("")));
        EXPECT_TRUE(Draws::ProbabilityTest(1));
    }
    // The lambda's bool counts as 0 or 1, so index 1 holds the share of passes.
    EXPECT_NEAR(Shares(0, 1, [] { return Draws::ProbabilityTest(0.3); })[1], 30, 1);
}

TEST_F(DrawsTest, ElementsComeEvenlyAndEmptyListsGiveTheEmptyValue) {
    std::vector<int> list{0, 1, 2, 3, 4};
    for (double share : Shares(0, 4, [&] { return Draws::GetRandomElementInList(list); }))
        EXPECT_NEAR(share, 20, 1);
    EXPECT_EQ(Draws::GetRandomElement(std::vector<std::string>()), "");
    EXPECT_EQ(Draws::GetRandomElement(std::set<int>{7}), 7);
}

TEST_F(DrawsTest, SeveralElementsAreNeverTheSame) {
    std::vector<int> list{1, 2, 3};
    // Asking for more than the list holds gives no list, while a negative count gives an empty
    // one.
    EXPECT_EQ(Draws::GetRandomElementListInList(list, 4), std::nullopt);
    EXPECT_TRUE(Draws::GetRandomElementListInList(list, -1)->empty());
    EXPECT_EQ(Draws::GenerateRandomListNotRepeat(list, 3), list);
    std::map<std::vector<int>, int> orders;
    // Three elements have 3! = 6 orders, so 6000 draws should give about 1000 of each.
    for (int i = 0; i < 6000; ++i) ++orders[*Draws::GetRandomElementListInList(list, 3)];
    EXPECT_EQ(orders.size(), 6u);
    for (const auto& [order, count] : orders) EXPECT_NEAR(count, 1000, 150);
}

TEST_F(DrawsTest, DifferentNumbersEndWhereThereAreNoMore) {
    auto numbers = Draws::GetRandomArray(3, 1, 3);
    EXPECT_EQ(std::set<int>(numbers.begin(), numbers.end()), (std::set{1, 2, 3}));
    EXPECT_THROW(Draws::GetRandomArray(4, 1, 3), IndexError);
    EXPECT_THROW(Draws::GetRandomArray(1, 3, 1), IndexError);
}

TEST_F(DrawsTest, TheImbalancedDrawFavoursTheLowerHalf) {
    double low = 0;
    for (int i = 0; i < 10'000; ++i) {
        double drawn = Draws::GetImbalancedRandom(10, 0);
        ASSERT_TRUE(drawn >= 0 && drawn <= 10);
        low += drawn <= 5;
    }
    // An even draw would give 0.5 here; the expected share is 0.875.
    EXPECT_NEAR(low / 10'000, 0.75 + 0.125, 0.015);
    auto whole = Shares(0, 10, [] { return Draws::GetImbalancedRandomInt(0, 10); });
    EXPECT_GT(whole[0] + whole[1] + whole[2] + whole[3] + whole[4] + whole[5], 75);
}

TEST_F(DrawsTest, ShufflesOfOneMomentDiffer) {
    std::vector<int> first(20), second(20);
    for (int i = 0; i < 20; ++i) first[i] = second[i] = i;
    Draws::Shuffle(first);
    Draws::Shuffle(second);
    // Shuffles seeded from the time at each call would give two equal lists here.
    EXPECT_NE(first, second);
    EXPECT_TRUE(std::is_permutation(first.begin(), first.end(), second.begin()));
}

TEST_F(DrawsTest, AFakeDrawIsTheMiddle) {
    Draws::FakeRandomFlag() = true;
    EXPECT_EQ(Draws::GetRandom(0, 10), 5);
    // The raised upper bound shows here too: the middle of 0 and 10 is 5, whereas 4.5 would be cut
    // to 4.
    EXPECT_EQ(Draws::GetRandomInt(0, 9), 5);
    ClearProcessWide();
    EXPECT_FALSE(Draws::FakeRandomFlag());
}

}  // namespace
}  // namespace Vellmoor
