// Shops get new goods, and the player may ask for others again.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class TransactionTableSP;

void RestockShops(const std::vector<Shared<TransactionTableSP>>& shops);

}  // namespace Vellmoor
