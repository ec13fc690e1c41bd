// One card of a story: a picture, a thought, and what can be answered. Lines of content fill it, piece by
// piece. It knows no window: whoever shows it hands the answer in, and so does a test.
//     AnswerTo<ShowStoryCar>([](const ShowStoryCar& shown) { Answer(*shown.car, StoryCar::Side::Left); });
#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "adventure/stories/xingxia_system.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "travel/tables/travel_explore_shop_table.h"

namespace Vellmoor {

class CarShop;

NAMED_ENUM(CarType, None, HeadStory, ChildStory, CompetitionReady, Competition, BranchStory, Dialogue,
           SelectMember, Shop, SingleCombat, TravelShop);

// What the left answer takes of whoever lives the story, and what it promises him.
struct CarDemand {
    enum class Kind { Execution, CdTime, CostMoney, EarnMoney } kind;
    int32_t base;
};

class StoryCar {
  public:
    static constexpr size_t mostBranches = 5, mostLines = 4;
    enum class Side { Left, Right };

    StoryCar(CarType type, Row<StoryEventConstruction> story) : type(type), story(std::move(story)) {}

    CarType type;
    Row<StoryEventConstruction> story;

    // --- What is seen ---

    std::string desc;
    int32_t level = 0;  // in stars; 0 for none
    std::vector<std::string> feedback, tips;
    bool showsWorker = false;

    // --- What can be answered ---

    // A card with one answer has it on both sides.
    struct Choice {
        std::string text;
        std::string result = "1";
    };
    std::array<Choice, 2> choices;
    Choice& On(Side side) { return choices[static_cast<size_t>(side)]; }
    const Choice& On(Side side) const { return choices[static_cast<size_t>(side)]; }
    bool HasOneAnswer() const { return choices[0].result == choices[1].result; }
    bool isAutoSelect = false;  // the story itself knows what follows
    std::vector<CarDemand> demands;

    struct Branch {
        std::string text, story;
    };
    std::vector<Branch> branches;

    // --- Cards of their own kind ---

    std::vector<XingXiaSystem::DialogueLine> dialogue;
    struct Contest {
        std::string title, ourNumber, ourName, targetNumber;
    };
    Contest contest;
    std::string battleField;
    std::vector<Shared<RoleSP>> opponents;
    std::shared_ptr<CarShop> shop;
    std::vector<TravelExploreShopItems> travelShop;

    // --- The answer ---

    std::optional<std::string> answer;  // the number of a result, or the story of a branch
    bool isLetBe = false;               // there was nothing that he could have answered
};

// It is over when the card has gone.
struct ShowStoryCar {
    using Answer = void;
    Shared<StoryCar> car;
};
// No other card follows for now: a fight, a scene, or the road itself.
struct PutStoryCarsAway {
    using Answer = void;
};

}  // namespace Vellmoor
