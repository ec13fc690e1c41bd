// Tells a story from its first card to its last. Each answer leads to the next event: mostly another card,
// but also a contest, a duel, a scene or a journey. What the player has done until then is in no saved game,
// so whoever closes the game in the middle is back before the first card.
#pragma once

#include "adventure/cards/story_car.h"
#include "adventure/stories/live_story.h"
#include "app/core/systems/zr_game_system.h"
#include "engine/loop/routine_list.h"

namespace Vellmoor {

class StoryProgressSP;

class StoryRunner final : public ZRGameSystem {
  public:
    void OnCreate() override;
    void Clear() override;

    bool IsUnderWay() const { return line_.IsRunning(); }

  private:
    using Story = Row<StoryEventConstruction>;
    // What follows an event. Where that is empty, nothing does.
    struct Choice {
        std::string next = "";
        bool mayBranch = true;
        bool isOfContest = false;
        bool isLetBe = false;
    };
    using Answered = std::optional<Choice>;  // without one, all has been said already
    using Chosen = engine::RoutineOf<Answered>;

    engine::Routine Live(LiveStory asked, ReplyTo<LiveStory> reply);
    engine::Routine RunStory();
    Chosen LiveEvent(Story story);
    Answered SetUp(const Story& story);
    Answered BeginJourney(const Story& story);
    Chosen PlayScene(Story story);

    Chosen PlayCard(Story story);
    engine::Routine Show(Shared<StoryCar> car);
    static Answered TakeBranch(const StoryCar& car);
    Chosen ListenToAll(Story story);
    Chosen Compete(Story story);
    Chosen FightDuel(Shared<StoryCar> car);

    void ReceiveStorySelect(const Choice& choice);
    void GoOnTo(StoryProgressSP& progress, std::string key);
    static std::string NextOfContest(const std::string& won);
    Answered Break();

    engine::RoutineHandle line_;
    bool isOver_ = false;
    StoryEnd end_ = StoryEnd::GoesOn;
};

}  // namespace Vellmoor
