// How a role feels, and how righteous it is (侠义). Both go from -100 to 100, and effects move the ends.
#pragma once

#include <cstdint>

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

inline constexpr int32_t veryLow = -50;  // nobody jokes with him any more

int32_t GetMoodiMax(RoleSP& role);
int32_t GetMoodMin(RoleSP& role);
int32_t GetMoodFinal(RoleSP& role);
int32_t FitMoodRange(RoleSP& role);
int32_t ChangeMood(RoleSP& role, int32_t number, bool isSet);  // the new one

int32_t GetXiaYiMax(RoleSP& role);
int32_t GetXiaYiMin(RoleSP& role);
int32_t GetXiaYiFinal(RoleSP& role);
int32_t FitXiaYiRange(RoleSP& role);
int32_t ChangeXiaYi(RoleSP& role, int32_t xiayi, bool isSet);  // the new one, before it is fitted

}  // namespace Vellmoor::XiaKeExtension
