// What a role brings to the field: everything that counts there is copied, so that nothing of what happens to
// the fighter happens to the role.
#pragma once

#include "battle/units/fighter_sheet.h"

namespace Vellmoor {

// A young world makes its people weaker: `gameLv` for those who belong to it.
FighterSheet SheetOf(const Shared<RoleSP>& role, int gameLv);

}  // namespace Vellmoor
