// Contests by dice, which any part of the game can call for.
#pragma once

#include <string>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

class ComCompetitionSystem : public ZRGameSystem {
  public:
    // A round for each key of the table, for all of the roles.
    void ConfigCompetition(const std::vector<std::string>& keys, const std::vector<Shared<RoleSP>>& roles,
                           int32_t lv);
};

}  // namespace Vellmoor
