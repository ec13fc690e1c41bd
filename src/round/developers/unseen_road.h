// Somebody's ten days on the adventure map that nobody sees. He meets whoever waits there, sends his people
// on errands, and defends what is raided.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class RoleSP;
class XXMapInteractionSP;
struct Raid;

class UnseenRoad {
  public:
    engine::Routine SpendDay();

    int errands = 0;  // on which somebody was sent
    int raids = 0;    // that he has met

  private:
    using Roles = std::vector<Shared<RoleSP>>;

    engine::Routine MeetWhoeverWaits();
    std::optional<Roles> SendOnErrand(const XXMapInteractionSP& interaction);
    std::optional<Roles> Defend(const Raid& raid);
};

}  // namespace Vellmoor
