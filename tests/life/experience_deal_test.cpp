// What a newcomer may have lived through, by what it costs.
#include "life/experience_deal.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/added_rows.h"
#include "game/running_game.h"
#include "life/experiences.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::IsEmpty;
using testing::UnorderedElementsAre;

// The tests share one table of experiences: DealOf and Add rewrite it, while tests that create an
// ExperienceDeal by themselves without them need the rows of the real content.
class ExperienceDeals : public RunningGame {
  protected:
    // Only these can have happened to him.
    static ExperienceDeal DealOf(const std::vector<int>& costs, int points, int picks) {
        auto& tables = ConfigTable::Instance().Values();
        // Emptied first, so that the real rows cannot be offered next to the ones of the test.
        // With no costs at all the table stays empty.
        if (auto* rows = tables.Find(TypeNameOf<XiaKeExperienceSelectTable>())) *rows = {};
        // The key is the cost as text, so a test can read from the keys what was affordable. The
        // costs of a test have to differ, or two rows would share a key.
        for (int cost : costs) Add(std::to_string(cost), cost);
        ExperienceDeal deal(System<XiaKeSystem>().CreateRoleInstanceRandomCustom("落第书生"));
        deal.mostPoints = points;
        deal.mostPicks = picks;
        return deal;
    }
    // All rows weigh the same 10, so cost and history decide what is offered. A "1" for onlyOne
    // marks what can happen to one person in a whole game.
    static void Add(const std::string& key, int cost, const std::string& onlyOne = "0") {
        auto row = MakeShared<XiaKeExperienceSelectTable>();
        row->key = key;
        row->weight = "10";
        row->point = std::to_string(cost);
        row->onlyOne = onlyOne;
        AddRow(row);
    }
    static std::vector<std::string> Keys(const std::vector<ExperienceDeal::Experience>& offers) {
        std::vector<std::string> keys;
        for (const auto& offer : offers) keys.push_back(offer->key);
        return keys;
    }
};

TEST_F(ExperienceDeals, OfferWhatThePointsAllow) {
    // Twenty rounds with new people and new deals, so that the result does not hang on a single
    // role or draw.
    for (int i = 0; i < 20; ++i) {
        auto last = DealOf({3, 4, 6, 7, -2, 11}, 10, 1);
        // On the last pick 11 is too dear for 10 points, and -2, which would give points back, is
        // left out too.
        EXPECT_THAT(Keys(last.Offer()), UnorderedElementsAre("3", "4", "6", "7"));
        // Before the last pick, the first of the small ones has to give something back.
        EXPECT_THAT(DealOf({3, 4}, 10, 2).Offer(), IsEmpty());
        // With two picks to go it is the other way round: the row that gives 2 points back is the
        // one to be offered.
        EXPECT_THAT(Keys(DealOf({-2}, 10, 2).Offer()), UnorderedElementsAre("-2"));
    }
}

TEST_F(ExperienceDeals, OfferNothingTwiceAndEndWhenAllIsSpent) {
    auto deal = DealOf({-2, 6}, 10, 3);
    auto offers = deal.Offer();
    ASSERT_EQ(offers.size(), 2u);
    deal.Take(offers.front());
    // Both rows were in the first offer, so the one that was not taken is gone as well. Showing a
    // row is enough to use it up for this deal.
    EXPECT_THAT(deal.Offer(), IsEmpty());
    // An empty offer does not mean that the deal is spent: one of three picks is used and points
    // are left. A loop that waits for IsSpent has to stop at an empty offer by itself.
    EXPECT_FALSE(deal.IsSpent());
    EXPECT_EQ(deal.picks, 1);
    // Set by hand: 10 of 10 points are gone while two picks remain, so the points alone can end a
    // deal.
    deal.spentPoints = 10;
    EXPECT_TRUE(deal.IsSpent());
}

// What happens to one person in a whole game is gone once it was offered.
TEST_F(ExperienceDeals, OfferToOneOnly) {
    // Called with no costs to empty the table, so that the row added next is the single one that
    // can be offered.
    auto first = DealOf({}, 10, 1);
    Add("得遇异人", 3, "1");
    auto role = System<XiaKeSystem>().CreateRoleInstanceRandomCustom("落第书生");
    // The two deals share nothing but the role and the game, so the second can know of the first
    // one's offer only from what is kept outside the deals.
    ExperienceDeal deal(role), next(role);
    for (auto* one : {&deal, &next}) one->mostPoints = 10, one->mostPicks = 1;
    // Nothing is taken here: the offer alone uses the experience up.
    EXPECT_THAT(Keys(deal.Offer()), UnorderedElementsAre("得遇异人"));
    EXPECT_THAT(next.Offer(), IsEmpty());
}

TEST_F(ExperienceDeals, TellTheRoleWhatHeHasLivedThrough) {
    auto role = System<XiaKeSystem>().CreateRoleInstanceRandomCustom("落第书生");
    ExperienceDeal deal(role);
    // Read before Take, because a role made at random has no fixed value to compare with.
    float before = XiaKeExtension::GetXiaKeBaseAttributeNumber(*role, "智慧");
    // Take works without an Offer before it. The row comes from the real table, so its effect has
    // to be the 智慧+1 that SayBeforehandWhatTheyBring expects as text.
    deal.Take(XiaKeExperienceSelectTable::GetTable("寒窗"));
    EXPECT_EQ(role->ExperienceSelect(), "寒窗");
    EXPECT_FLOAT_EQ(XiaKeExtension::GetXiaKeBaseAttributeNumber(*role, "智慧"), before + 1);
}

// Nobody has lived what somebody else at the hearth tells, unless nothing else is left.
TEST_F(ExperienceDeals, TellOtherStoriesThanTheMembers) {
    auto deal = DealOf({1, 2, 3, 4, 5}, 10, 1);
    auto member = System<XiaKeSystem>().CreateRoleInstanceRandomCustom("采药人");
    AddXiaKeMember(member);
    XiaKeExtension::AddXiaKeExperienceSelect(*member, "2");
    EXPECT_THAT(Keys(deal.Offer()), UnorderedElementsAre("1", "3", "4", "5"));
    // The same deal again: the four others have been shown, and now the member's story is offered
    // rather than nothing.
    EXPECT_THAT(Keys(deal.Offer()), UnorderedElementsAre("2"));
}

TEST_F(ExperienceDeals, TellTheNextOneWhatThePlayerHasNotRead) {
    System<GameWorldSystem>().DayPass(1);
    // Sixteen stories, each within the 20 points. After four have been read twelve are left,
    // enough for four new ones.
    const std::vector pasts = {1, 2, 3, 4, 5, 6, 7, 8, 10, 11, 12, 13, 14, 15, 16, 17};
    auto read = Keys(DealOf(pasts, 20, 1).Offer());
    ASSERT_EQ(read.size(), 4u);
    // The second DealOf makes a new role and new rows with the same keys, so what was read must be
    // remembered by key and beyond one deal.
    for (const auto& past : Keys(DealOf(pasts, 20, 1).Offer()))
        EXPECT_EQ(std::ranges::count(read, past), 0) << past;
}

// Three are a choice: the fourth would be a story that he has read already.
TEST_F(ExperienceDeals, TellNothingAgainWhileThereIsAChoice) {
    System<GameWorldSystem>().DayPass(1);
    // Seven stories: the first offer shows four, so three unread ones remain for the next.
    const std::vector pasts = {1, 2, 3, 4, 5, 10, 11};
    // The first initializer is complete before the second begins, so read is surely the earlier
    // offer.
    auto read = Keys(DealOf(pasts, 20, 1).Offer()), next = Keys(DealOf(pasts, 20, 1).Offer());
    EXPECT_EQ(read.size(), 4u);
    EXPECT_EQ(next.size(), 3u);
    for (const auto& past : next) EXPECT_EQ(std::ranges::count(read, past), 0) << past;
}

TEST_F(ExperienceDeals, SayBeforehandWhatTheyBring) {
    // Several gains are told on lines of their own, in the order given here.
    const std::pair<const char*, const char*> cases[] = {{"寒窗", "智慧+1"},
                                                         {"打短工", "外功+0.5\n管理+0.5"},
                                                         {"得遇异人", "学会听松诀"},
                                                         {"大雪封山", "内功+1.5\n气血上限+20"}};
    for (const auto& [key, told] : cases)
        EXPECT_EQ(TellWhatItBrings(*XiaKeExperienceSelectTable::GetTable(key)), told);
    // Only the beginning is compared; whatever is told after the name of the trait is left open.
    EXPECT_THAT(TellWhatItBrings(*XiaKeExperienceSelectTable::GetTable("给棺材铺看夜")),
                testing::StartsWith("添了【浑身是胆】"));
}

// By the real content: nine rounds of ten leave the player at least three to choose from.
TEST_F(ExperienceDeals, LeaveAChoice) {
    int rounds = 0, wide = 0;
    for (const char* key : {"落第书生", "采药人", "卖艺姑娘", "山里少年", "打更人"}) {
        for (size_t i = 0; i < 20; ++i) {
            ExperienceDeal deal(System<XiaKeSystem>().CreateRoleInstanceRandomCustom(key));
            // The deal keeps its own limits here. IsSpent is asked before the round is counted, so
            // the offer made after the final Take does not enter the share.
            for (auto offers = deal.Offer(); !deal.IsSpent(); offers = deal.Offer()) {
                ++rounds;
                if (offers.size() >= 3) ++wide;
                // An empty offer has been counted as a round without a choice. It must end the
                // loop, since the next line would divide by zero.
                if (offers.empty()) break;
                // The number of the run varies the pick: run 7 with 4 offers takes index 3.
                deal.Take(offers[i % offers.size()]);
            }
        }
    }
    // Multiplied before dividing, as integers round down: 205 rounds ask for 184 wide ones, while
    // 205 / 10 * 9 would ask for 180.
    EXPECT_GE(wide, rounds * 9 / 10);
}

}  // namespace
}  // namespace Vellmoor
