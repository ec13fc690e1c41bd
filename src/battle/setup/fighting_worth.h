// What somebody is worth on a field, in one number: how long he stands, and how hard he strikes. Of all who
// stand on a side it adds up, so it tells before a fight who is ahead.
#pragma once

#include "battle/units/fighter_sheet.h"

namespace Vellmoor {

float WorthOf(FighterSheet sheet);

}  // namespace Vellmoor
