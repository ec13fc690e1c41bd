// How full a hero is, and how little medicine still helps him. Each is a passing state of ten levels.
#pragma once

#include <cstdint>

#include "base/sign.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

// In percent.
int32_t GetSatiationValue(RoleSP& role);
int32_t GetDrugResistanceValue(RoleSP& role);

void ChangeSatiation(RoleSP& role, Sign sign, int32_t levels);
void ChangeDrugResistance(RoleSP& role, Sign sign, int32_t levels);

}  // namespace Vellmoor::XiaKeExtension
