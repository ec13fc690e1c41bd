/*
 * Draws a random order in which the others come into question as one role's company. Each weight
 * has a base part, an extra for a shared workplace, and a part that grows with the strength of the
 * tie. Without a current scenario the list goes back in the order it came.
 */
#include "life/company.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/random.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

float Likeliness(const GameScreenPlayConfig& scenario, const RoleSP& role, const RoleSP& other) {
    auto tie = XiaKeExtension::GetRelationTable(role, other.Key);
    // Dislike binds as much as liking: -40 weighs the same as 40, and no tie weighs 0.
    float feeling = tie ? std::abs(static_cast<float>(tie->RelationNumber)) : 0;
    bool isAtWork = System<WorkerProjectSystem>().WorkInOnePlace(role, other);
    return scenario.companyOfAnybody + (isAtWork ? scenario.companyAtWork : 0) +
           feeling * scenario.companyPerTie;
}

}  // namespace

std::vector<Shared<RoleSP>> InOrderOfMeeting(const RoleSP& role, const std::vector<Shared<RoleSP>>& others) {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr) return others;
    // Drawing one after the other by weight gives the same order as sorting by these waits.
    std::multimap<double, Shared<RoleSP>> waits;
    for (const auto& other : others) {
        // A draw of 0.5 gives a wait of 0.69 at weight 1 and 0.17 at weight 4, so the heavier tend
        // to come first.
        double wait = -std::log(1 - SharedRandom().Next()) / Likeliness(*scenario, role, *other);
        waits.emplace(wait, other);
    }
    std::vector<Shared<RoleSP>> ordered;
    for (const auto& [wait, other] : waits) ordered.push_back(other);
    return ordered;
}

}  // namespace Vellmoor
