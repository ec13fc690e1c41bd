// Stories that are told without a window: the test answers each card as it comes.
#pragma once

#include <deque>

#include "adventure/cards/answering.h"
#include "adventure/cards/building_cars.h"
#include "adventure/cards/prices.h"
#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/live_story.h"
#include "adventure/stories/story_events.h"
#include "adventure/stories/story_marks.h"
#include "base/random.h"
#include "sect/hallvar_system.h"
#include "sect/standing/stability.h"
#include "story/competition_system.h"
#include "travel/journeys.h"

namespace Vellmoor {

// Takes the place of the card window: each card that is shown is kept and answered at once. Tell
// starts a story and lets time pass until it ends; meanwhile the handler of ShowStoryCar notes the
// prices, rolls the dice of a contest and asks NextAnswer for a side. A test sets worker, branch
// or isPlayedByChance beforehand and reads cars, asked and refusals afterwards. Each telling
// begins with new cards and answers, while branch and refusals last through the test.
class ToldStories : public Journeys {
  protected:
    using Side = StoryCar::Side;

    ToldStories() {
        AnswerTo<PutStoryCarsAway>([](const PutStoryCarsAway&) {});
        AnswerTo<ShowStoryCar>([this](const ShowStoryCar& shown) {
            cars.push_back(shown.car);
            asked.clear();
            // Read before the answer, which may spend money and bring the next card.
            for (const auto& price : PricesOf(*shown.car, Side::Left)) asked.push_back(price.text);
            // The dice have to lie before the answer takes the story on.
            if (shown.car->type == CarType::Competition) System<CompetitionSystem>().RollDicPoint();
            // A crossroads is answered by number and uses up none of the sides.
            if (!shown.car->branches.empty()) {
                AnswerBranch(*shown.car, branch);
            } else if (auto side = NextAnswer(); !Answer(*shown.car, side)) {
                // A side may be refused, for instance for lack of money. The other must then be
                // accepted, or the player could not leave the card.
                ++refusals;
                EXPECT_TRUE(Answer(*shown.car, side == Side::Left ? Side::Right : Side::Left))
                    << shown.car->story->key << " holds the player";
            }
        });
        // Tests may put nobody here to see a story without a worker.
        worker = hero;
    }

    Side NextAnswer() {
        // Chance goes before the given answers and leaves them untouched.
        if (isPlayedByChance) return SharedRandom().Chance(0.5) ? Side::Left : Side::Right;
        // Once the given answers are used up, left goes on to the end.
        if (answers.empty()) return Side::Left;
        auto side = answers.front();
        answers.pop_front();
        return side;
    }

    // The tests fill this by position, so the order of the fields matters. A story is a Child
    // unless it says otherwise.
    struct Lines {
        const char *scripts = "", *attributes = "", *feedback = "", *type = "Child";
    };
    static void AddStory(const char* key, const Lines& lines) {
        auto row = MakeShared<StoryEventConstruction>();
        row->key = key;
        row->bookName = "江湖过客-试写";
        row->storyType = lines.type;
        row->scripts = lines.scripts;
        row->attributes = lines.attributes;
        row->feedbackScripts = lines.feedback;
        AddRow(row);
    }
    StoryEnd Tell(const char* story, std::deque<Side> given = {}) {
        cars.clear();
        answers = std::move(given);
        auto end = Ask(LiveStory{StoryEvents::Make(story), worker});
        // Up to 200 steps of 0.1, which makes 20 seconds. A story that hangs fails here instead of
        // stopping the tests.
        for (int i = 0; i < 200 && !end.IsDone(); ++i) Pass(0.1f);
        EXPECT_TRUE(end.IsDone()) << story;
        // A told story must leave nothing in progress, or it would disturb the next one.
        EXPECT_TRUE(GameRuntimeData::Instance()->XXStoryProgressList.empty());
        // An end without a result counts as going on.
        return end.IsDone() ? end.Result().value_or(StoryEnd::GoesOn) : StoryEnd::GoesOn;
    }
    // What can be read on the cards of the last one.
    std::vector<std::string> Read() const {
        std::vector<std::string> texts;
        for (const auto& car : cars) texts.push_back(car->desc);
        return texts;
    }

    Shared<RoleSP> worker;
    std::vector<Shared<StoryCar>> cars;
    std::vector<std::string> asked;  // for the left answer of the last one
    std::deque<Side> answers;
    size_t branch = 0;
    // Summed over the tellings of a test.
    int refusals = 0;
    bool isPlayedByChance = false;
};

}  // namespace Vellmoor
