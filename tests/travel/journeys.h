// A sect from which somebody can set out, on roads that a test lays itself. The windows answer at once.
#pragma once

#include "app/core/requests/request.h"
#include "life/living_sect.h"
#include "story/story_requests.h"
#include "travel/run/setting_out.h"
#include "travel/tables/travel_global_config.h"
#include "travel/travel_messages.h"
#include "travel/travel_requests.h"
#include "travel/travel_system.h"

namespace Vellmoor {

class Journeys : public LivingSect {
  protected:
    Journeys() {
        AnswerTo<ShowTravel>([](const ShowTravel&) {});
        AnswerTo<ShowTravelOver>([this](const ShowTravelOver& over) { endings.push_back(over.text); });
        AnswerTo<ShowTravelSummary>(
            [this](const ShowTravelSummary& summary) { summaries.push_back(summary); });
        AnswerTo<SaveGame>([](const SaveGame&) {});
        AnswerTo<LeaveTravel>([](const LeaveTravel&) {});
        hero = Make("秋白露");
        AddXiaKeMember(hero);
    }

    static TravelSystem& Travel() { return System<TravelSystem>(); }

    // Grass all the way, with nobody on it.
    static Shared<TravelConfig> Meadow(int length, const char* key = "草地") {
        auto road = MakeShared<TravelConfig>();
        road->key = key;
        road->tagetEvent = "City:";
        road->terrainWeightPart1 = road->terrainWeightPart2 = road->terrainWeightPart3 = "Ground^1";
        road->lengthPart1 = length;
        AddRow(road);
        return road;
    }
    void SetOut(const Shared<TravelConfig>& road, int supply, int money = 0) {
        Travel().ConfirmTravelWorker(hero);
        Travel().ConfigTravail(road);
        Travel().CustomTravelConfig(road, supply, money, true, false, false);
        Travel().StartTravel();
    }
    // To the next cell, and until all is done that begins there by itself.
    void GoOn() {
        Travel().TravelGoOn();
        Pass(10);
    }

    Shared<RoleSP> hero;
    std::vector<ShowTravelSummary> summaries;
    std::vector<std::string> endings;
};

}  // namespace Vellmoor
