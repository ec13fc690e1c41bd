// What a scene costs comes out of the sect's chest. Where that is short of it, the leader pays with his own
// silver.
#pragma once

#include <cstdint>

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(Purse, Sect, Leader, Nobody);

Purse WhoPays(int32_t liang);

}  // namespace Vellmoor
