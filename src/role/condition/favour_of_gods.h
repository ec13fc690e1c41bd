// Luck, constitution and fate in love: what the gods think of a role, with what effects add.
#pragma once

#include <cstdint>

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

int32_t GetLuckNumber(RoleSP& role);
int32_t GetTiZhiNumber(RoleSP& role);
int32_t GetYinYuanNumber(RoleSP& role);
int32_t GetLuckRangeIndex(RoleSP& role);  // 0 for the unhappiest, 4 for the happiest

}  // namespace Vellmoor::XiaKeExtension
