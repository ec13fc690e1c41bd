// What an adventure of stories plans ahead, and what the player lays aside.
#include "adventure/cards/month_of_stories.h"

#include "adventure/cards/told_stories.h"
#include "adventure/stories/prepared_stories.h"
#include "game/records/screen_play_time_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::IsEmpty;
using testing::Le;

// Plans a month of stories and checks on which days they fall, then lays one story aside and
// counts its days down. Planned stories end up in two lists of the run, the day lines and the
// future records, so the first test gathers both by story key before it compares. It fixes date
// and calm first, as the plan is made from how things stand. The second test goes through
// PreparedStories, where a story waits until its count has run out.
TEST_F(ToldStories, ArePlannedForTheMonth) {
    System<GameWorldSystem>().SetCurrentGameTime(1, 4, 1);
    // Adds the difference, which may be negative, so calm is 10 wherever it began.
    Run("ChangeWenDingNumber:+," + std::to_string(10 - GetHallvarWenDing()));
    ASSERT_EQ(GetHallvarWenDing(), 10);
    auto run = GameRuntimeData::Instance();
    // What was recorded before would otherwise be counted as planned.
    run->StoryFutureRecordList.clear();
    PlanStoriesAhead();
    std::map<std::string, std::vector<int>> days;
    for (const auto& line : run->XXStoryDayLineList)
        for (const auto& event : line->StoryEventList) days[event->Key.Get()].push_back(line->Day);
    for (const auto& record : run->StoryFutureRecordList)
        days[record->StoryKey.Get()].push_back(record->HappenTimes->Day);
    // One matcher also means one day: the story comes exactly once, and neither on the 1st nor on
    // the 30th.
    EXPECT_THAT(days["无字碑"], ElementsAre(AllOf(Ge(2), Le(29))));
    EXPECT_THAT(days["旧米账"], ElementsAre(AllOf(Ge(2), Le(29))));
    EXPECT_NE(days["无字碑"], days["旧米账"]);
    EXPECT_THAT(days["乌啸川下山"], ElementsAre(AllOf(Ge(2), Le(11))));
    EXPECT_THAT(days["骰子摊"], ElementsAre(2));  // has its date
    EXPECT_THAT(days["木鱼"], ElementsAre(5));    // and so does the duel of these ten days
    // May come or stay away. Asking with [] makes an entry either way, so it is one of the six
    // counted below.
    EXPECT_LE(days["井绳"].size(), 1u);
    EXPECT_EQ(days.size(), 6u) << "nothing else";
    Errors();
}

TEST_F(ToldStories, CanBeLaidAsideForSomeDays) {
    AddStory("等等看", {"StoryDesc:？\nStorySelect:1,去\nStorySelect:0,改日",
                        "StoryResult:1,散了吧\nWaiteTimes:2", "", "NeiWu"});
    AddStory("散了吧", {"StoryDesc:。\nStoryAutoSelect:"});
    // Right is 改日, which has no result of its own and lays the story aside.
    Tell("等等看", {Side::Right});
    ASSERT_TRUE(PreparedStories::Find("等等看"));
    EXPECT_EQ(PreparedStories::Find("等等看")->WaiteTimes, 2);
    PreparedStories::CountDown();
    PreparedStories::CountDown();
    EXPECT_TRUE(PreparedStories::Find("等等看"));
    // A wait of 2 outlasts two counts; the third removes the story.
    PreparedStories::CountDown();
    EXPECT_THAT(PreparedStories::All(), IsEmpty());
    PreparedStories::Add("等等看", Sign::Minus, 5, 0);
    // Five less than nothing still leaves a wait of 1.
    EXPECT_EQ(PreparedStories::All()[0]->WaiteTimes, 1);
}

}  // namespace
}  // namespace Vellmoor
