/*
 * Forwards to TravelSystem, which decides whether the traveller's own money or the journey's purse
 * is read and changed.
 */
#include "travel/travel_customer.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "travel/travel_system.h"

namespace Vellmoor {

int TravelCustomer::Purse() const {
    return System<TravelSystem>().CarryMoney();
}

void TravelCustomer::ChangePurse(Sign sign, int amount) {
    System<TravelSystem>().ChangeCarryMoney(sign, amount);
}

}  // namespace Vellmoor
