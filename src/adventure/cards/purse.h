// Who pays for what a story takes: on the road the traveller's purse, elsewhere the sect's chest.
#pragma once

#include <cstdint>

#include "base/sign.h"

namespace Vellmoor {

bool IsOnTheRoad();
int32_t MoneyAtHand();
void ChangeMoneyAtHand(Sign sign, int32_t liang);

}  // namespace Vellmoor
