/*
 * Chooses between two purses by whether a journey is under way, asking anew at each call, so a sum
 * has to be checked and taken before that changes.
 */
#include "adventure/cards/purse.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "sect/hallvar_system.h"
#include "travel/travel_system.h"

namespace Vellmoor {

bool IsOnTheRoad() {
    return System<TravelSystem>().Now().IsUnderWay();
}

int32_t MoneyAtHand() {
    return IsOnTheRoad() ? System<TravelSystem>().CarryMoney()
                         : System<HallvarSystem>().GetHallvarMoney().liang;
}

void ChangeMoneyAtHand(Sign sign, int32_t liang) {
    if (IsOnTheRoad())
        System<TravelSystem>().ChangeCarryMoney(sign, liang);
    else
        System<HallvarSystem>().ChangeHallvarMoney(sign, liang);
}

}  // namespace Vellmoor
