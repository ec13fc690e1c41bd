// Cards that somebody meets on a journey, and all that the game has.
#include "adventure/cards/car_shop.h"
#include "adventure/cards/told_stories.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "battle/fight.h"
#include "sect/sect_requests.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

// Sends a traveller along a road, lets a story wait there and checks what its cards do to purse,
// supplies and position. The constructor writes the stories before a road names them;
// SetOutToMeetHim then lays six places and takes the two steps that lead to him. The left answer
// gives him something and the journey goes on, the right one leads home. As answers are left
// unless a test says otherwise, the gift is what happens by default. Two further tests need no
// such meeting: one buys from a shop, one plays through the game's own stories by chance.
class CardsOnTheRoad : public ToldStories {
  protected:
    CardsOnTheRoad() {
        AddStory("过客", {"StoryDesc:？\nStorySelect:1,给他\nStorySelect:0,回家",
                          "StoryResult:1,过客·给\nStoryResult:0,过客·回", "", "Ostrel"});
        AddStory("过客·给", {"StoryDesc:。\nStoryAutoSelect:", "", "ChangeSupply:-,2\nChangeCarryMoney:-,6"});
        AddStory("过客·回", {"StoryDesc:。\nStoryAutoSelect:", "", "", "End"});
    }
    void SetOutToMeetHim(int money) {
        auto road = Meadow(6, "有人的路");
        // The 2 is the terrain where he waits, which CurrentTerrainTID shows after two steps.
        road->fixXXStorys = "A&B#2#Grass:过客";
        SetOut(road, 20, money);
        GoOn();
        GoOn();
    }
};

TEST_F(CardsOnTheRoad, ArePaidFromThePurseAndLetHimGoOn) {
    SetOutToMeetHim(30);
    // His question and the card of the gift.
    EXPECT_THAT(cars, SizeIs(2));
    EXPECT_EQ(Travel().CurrentTerrainTID(), 2);
    EXPECT_EQ(Travel().SupplyCount(), 16) << "two steps, and two that he gave away";
    // 30 less the 6 of the gift.
    EXPECT_EQ(Travel().CarryMoney(), 24);
    GoOn();
    EXPECT_EQ(Travel().CurrentTerrainTID(), 3);
    EXPECT_THAT(cars, SizeIs(2)) << "nobody is met twice";
}

TEST_F(CardsOnTheRoad, ComeOnceWhereTheySaySo) {
    AddStory("一面之缘",
             {"StoryDesc:？\nStorySelect:1,好", "StoryResult:1,过客·给\nHappenMode:DoOne", "", "Ostrel"});
    auto road = Meadow(2, "见过的路");
    // The same story lies on two neighbouring places, and DoOne lets it happen on the first.
    road->fixXXStorys = "A&B#1#Grass:一面之缘\nA&B#2#Grass:一面之缘";
    SetOut(road, 20, 30);
    GoOn();
    EXPECT_THAT(cars, SizeIs(2));
    GoOn();
    // Still the question and its answer from the first place.
    EXPECT_THAT(cars, SizeIs(2));
    EXPECT_EQ(Travel().CurrentTerrainTID(), 2);
}

TEST_F(CardsOnTheRoad, MayLeadHome) {
    // Right is answer 0, whose story has the type End and closes the journey.
    answers = {Side::Right};
    SetOutToMeetHim(30);
    EXPECT_THAT(summaries, SizeIs(1));
    EXPECT_FALSE(Travel().Configed());
}

TEST_F(CardsOnTheRoad, AskNothingThatHeHasNot) {
    // The gift costs 6. With 5 the left answer is refused, and the fixture then takes the right
    // one.
    SetOutToMeetHim(5);
    EXPECT_EQ(refusals, 1);
    EXPECT_THAT(summaries, SizeIs(1)) << "he could only go home";
}

TEST_F(CardsOnTheRoad, SellToWhoeverLivesThem) {
    SetOut(Meadow(6), 20, 50);
    // What the shop sells goes to the current worker, who is searched for it below.
    System<XingXiaSystem>().currentWorker = worker;
    CarShop shop({GenerateNativeAriticle("麦粉")}, {}, {0, "None", ""});
    shop.goods[0].article->SetArticleCount(3);
    int32_t price = shop.goods[0].price;
    // Even something without worth costs 1.
    EXPECT_EQ(price, std::max(1, ArticleFacts::Worth(*shop.goods[0].article)));
    shop.Buy(shop.goods[0], 2, false);
    EXPECT_EQ(Travel().CarryMoney(), 50 - 2 * price);
    // Three lay there and two were bought.
    EXPECT_EQ(shop.goods[0].article->ArticleCount(), 1);
    EXPECT_TRUE(XiaKeExtension::HasArticleMatchSourceKey(*worker, "麦粉"));
    Travel().ChangeCarryMoney(Sign::Becomes, 0);
    // One is left but the purse is empty, so the ware stays in the shop.
    shop.Buy(shop.goods[0], 1, false);
    EXPECT_TRUE(shop.goods[0].article) << "nothing is given away";
}

// Whatever the thumb does, each story comes to its end.
TEST_F(CardsOnTheRoad, HoldNobodyWhoLeansThemByChance) {
    // A telling takes one path through a story; more rounds reach more of them.
    constexpr int rounds = 4;
    isPlayedByChance = true;
    AnswerTo<ShowShengWangUpgrade>([](const ShowShengWangUpgrade&) {});
    AnswerTo<Fight>([](const Fight&) { return BattleReport{.isWon = SharedRandom().Chance(0.5)}; });
    SetOut(Meadow(6), 100, 20);
    for (int round = 0; round < rounds; ++round) {
        for (const auto& story : ConfigTable::GetAll<StoryEventConstruction>()) {
            // The others are reached through their heads.
            if (!StoryEvents::IsHead(*story)) continue;
            // Drawn once for each telling, so several crossroads in one story take the same
            // branch.
            branch = static_cast<size_t>(SharedRandom().Integer(0, 1));
            EXPECT_NE(Tell(story->key.c_str()), StoryEnd::LeadsAway) << story->key;
            EXPECT_FALSE(cars.empty()) << story->key;
        }
    }
    EXPECT_THAT(Errors(), IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
