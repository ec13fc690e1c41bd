// Plays as somebody who lives for fights: he arms and teaches his people, follows the campaigns, and on the
// road he lets nothing pass that he can win. For all else he is a sensible player.
#pragma once

#include <string>
#include <vector>

#include "engine/loop/routine.h"
#include "round/developers/arms_and_arts.h"
#include "round/developers/unseen_campaigns.h"
#include "round/developers/unseen_road.h"

namespace Vellmoor {

class FightingPlayer {
  public:
    // Before anybody is given work. Gives what was done.
    engine::RoutineOf<std::vector<std::string>> SpendXunAtHome();
    engine::Routine SpendDayOnTheRoad() { return road_.SpendDay(); }

    std::string Sum() const;

  private:
    ArmsAndArts armsAndArts_;
    UnseenCampaigns campaigns_;
    UnseenRoad road_;
};

}  // namespace Vellmoor
