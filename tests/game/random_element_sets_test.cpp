/*
 * Builds pools from lines of key^weight and checks how elements are drawn, popped and chosen by
 * age. Draws leave the pool as it is and follow the current weights, while PopupElement removes
 * what it returns. The shares are checked over 10,000 draws with a margin of 300, about six
 * standard deviations, so a chance failure is very unlikely.
 */
#include "game/random_element_sets.h"

#include <gmock/gmock.h>

#include "log/game_errors.h"

namespace Vellmoor {
namespace {

RandomElementSets Pool(std::string_view text) {
    return RandomElementSets::CreateRandomElementSetsForStr(text, "t");
}

// How many of 10,000 draws gave each key.
std::map<std::string, int> Draws(const RandomElementSets& pool, const std::set<std::string>& marked = {}) {
    std::map<std::string, int> count;
    for (int i = 0; i < 10000; ++i) {
        auto element = pool.GetRandomElement(marked);
        // Draws that gave nothing are counted under the empty key, so they show up in the size of
        // the map.
        ++count[element ? element->key : ""];
    }
    return count;
}

std::string PopAll(RandomElementSets& pool) {
    std::string keys;
    while (auto element = pool.PopupElement()) keys += element->key;
    return keys;
}

TEST(RandomPools, DrawByWeight) {
    auto drawn = Draws(Pool("a^3\nb^0\nc^2"));  // what comes after a weight of 0 is drawn, too
    EXPECT_EQ(drawn.size(), 2);
    EXPECT_NEAR(drawn["c"], 4000, 300);
}

TEST(RandomPools, ReadTheirWeights) {
    GameErrors errors;
    // Weights of a repeated key add up, 2 + 3 = 5. A missing or unreadable weight counts as 1, and
    // what follows a second ^ is ignored.
    auto pool = Pool("a^2\na^3\nb\nc^两\nd^4^9");
    EXPECT_THAT(errors.Take(), testing::ElementsAre(testing::HasSubstr("c^两")));
    EXPECT_EQ(pool.GetElement("a")->weight, 5);
    EXPECT_EQ(pool.GetElement("b")->weight, 1);
    EXPECT_EQ(pool.GetElement("c")->weight, 1);
    EXPECT_EQ(pool.GetElement("d")->weight, 4);
    EXPECT_EQ(pool.GetElementCount(), 4);
    EXPECT_THROW(Pool("a\na^0"), IndexError);
    EXPECT_EQ(Pool("").GetElementCount(), 0);
}

TEST(RandomPools, GivePrecedenceToNegativeWeights) {
    // Elements with negative weights are never drawn, but they are popped first, beginning with
    // the lowest.
    auto pool = Pool("z^4\ny^-2\nx^-5");
    EXPECT_EQ(Draws(pool).at("z"), 10000);
    EXPECT_EQ(PopAll(pool), "xyz");
    EXPECT_FALSE(pool.GetRandomElement());
}

TEST(RandomPools, LeaveOutMarkedKeys) {
    auto pool = Pool("a^3\nx^-5\nb^1\nc^2");
    // Without "a" the weights 1 and 2 remain, so "c" gets two thirds. "x" can't be drawn, which is
    // why marking the other three leaves nothing.
    auto drawn = Draws(pool, {"a"});
    EXPECT_EQ(drawn.size(), 2);
    EXPECT_NEAR(drawn["c"], 6667, 300);
    EXPECT_NEAR(Draws(pool)["a"], 5000, 300);  // as if nothing had been marked
    EXPECT_FALSE(pool.GetRandomElement({"a", "b", "c"}));
}

TEST(RandomPools, FollowChangedWeights) {
    auto pool = Pool("a^3\nb^3");
    // 3 - 10 would be negative, but the weight stops at 1, which gives "a" one draw in four.
    // Assigning the weight directly can still set it to 0.
    pool.GetElement("a")->ChangeWeight(-10, false);
    EXPECT_EQ(pool.GetElement("a")->weight, 1);
    EXPECT_NEAR(Draws(pool)["a"], 2500, 300);
    pool.GetElement("a")->weight = 0;
    EXPECT_EQ(Draws(pool).size(), 1);
}

TEST(RandomPools, PassOverWhatWouldBeTooMuch) {
    GameErrors errors;
    // "a" alone fills the range of an int, so "b" is passed over with an error until "a" has been
    // popped.
    auto pool = Pool("a^2147483647\nb^2147483647\nc^-2147483648");
    EXPECT_EQ(Draws(pool).at("a"), 10000);
    EXPECT_EQ(PopAll(pool), "cab");
    EXPECT_THAT(errors.Take(), testing::Each(testing::HasSubstr("b^2147483647")));
}

TEST(RandomPools, GiveWhatCameLongestAgo) {
    auto pool = Pool("a\nb^1000\nc\nd\ne^0");
    // "a" and "c" aren't in the map and count as 0, so they come first in either order, then "d"
    // and "b". The weight of 1000 gives no advantage, but a weight of 0 excludes "e".
    std::map<std::string, int> last = {{"b", 2}, {"d", 1}};
    std::string order;
    for (int day = 3; day <= 10; ++day) {
        auto drawn = pool.GetLongestAgo([&](const std::string& key) { return last[key]; })->key;
        last[drawn] = day;
        order += drawn;
    }
    EXPECT_THAT(order, testing::AnyOf("acdbacdb", "cadbcadb"));
    EXPECT_FALSE(Pool("e^0").GetLongestAgo([](const std::string&) { return 0; }));
}

TEST(RandomPools, TellTheirNumbers) {
    // The weights 3 and 2 cover the numbers 0 to 4: "a" has 0 to 2 and "c" has 3 and 4.
    EXPECT_THAT(Pool("a^3\nb^0\nc^2").ToString(),
                testing::AllOf(testing::HasSubstr("集合KEY:t,总元素：3，随机区间：0 - 4"),
                               testing::HasSubstr("元素Key:c  权重:2  占用区间3-4")));
}

}  // namespace
}  // namespace Vellmoor
