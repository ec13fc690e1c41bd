/*
 * Lets the campaigns go on first and the arms and arts after them; since steps counts on over all
 * visits, only a rise during this one is told.
 */
#include "round/developers/fighting_player.h"

#include "base/format.h"

namespace Vellmoor {

engine::RoutineOf<std::vector<std::string>> FightingPlayer::SpendXunAtHome() {
    int stepsBefore = campaigns_.steps;
    co_await campaigns_.GoOn();
    auto done = armsAndArts_.GoOn();
    if (campaigns_.steps > stepsBefore) done.push_back("攻略走了一步");
    co_return done;
}

std::string FightingPlayer::Sum() const {
    return Format("差遣{0}回，迎击{1}次，攻略走了{2}步，兵器秘籍{3}两。\n",
                  {road_.errands, road_.raids, campaigns_.steps, armsAndArts_.spent});
}

}  // namespace Vellmoor
