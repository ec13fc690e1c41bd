// What came of a fight: for whoever asked for it, for the card that shows it, and for people who speak of it
// afterwards.
#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

struct BattleReport {
    using Roles = std::vector<Shared<RoleSP>>;

    bool isWon = false;
    float seconds = 0;   // that it lasted
    Roles ours, theirs;  // who led, also those who fell
    Roles fallen;        // of all these

    // 100, and what the winners have left of their health on top; after a defeat it is taken off.
    int32_t strengthInPercent = 100;
    // Of 外功, 内功 and 轻功, in which the leader of the winners was furthest ahead of the other.
    std::string decidedBy;

    // --- What a victory brought ---

    int32_t experience = 0, money = 0, fame = 0;
    std::vector<std::pair<std::string, int32_t>> experienceOfEach;  // by their names
    struct Growth {
        struct Step {
            std::string attribute;
            int32_t before = 0, after = 0;
        };
        std::string name;
        std::vector<Step> steps;  // all five attributes, also those that stayed
    };
    std::vector<Growth> growth;
    std::vector<Shared<ArticleInstanceSP>> loot;

    // --- What it cost ---

    std::vector<std::string> losses;                            // 沈映雪气血扣为1
    std::vector<std::pair<std::string, int32_t>> lostSoldiers;  // how many of each kind died for good
};

}  // namespace Vellmoor
