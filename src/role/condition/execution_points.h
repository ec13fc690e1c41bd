// What a role can still do in this period, in execution points, and whether it takes part at all.
#pragma once

#include <cstdint>
#include <string_view>

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

int32_t GetXiaKeExecution(const RoleSP& role);
int32_t GetXiaKeMaxExecution(RoleSP& role);  // 1 to 10
void ChangeXiaKeExecution(RoleSP& role, int32_t execution, bool isSet);
void FitXiaKeExecution(RoleSP& role);  // no more than the most

// Points that a work or a journey holds for itself. 0 gives them back.
int32_t GetXiaKeOccupyExection(RoleSP& role, std::string_view target);
void SetXiaKeOccupyExection(RoleSP& role, std::string_view target, int32_t number);

// How they come back
int32_t GetXiaKeExecutionRestoreCount(RoleSP& role);
void SetXiaKeExecutionRestoreCount(RoleSP& role, int32_t count);
int32_t GetXiaKeExecutionRestoreNummber(RoleSP& role);
void SetXiaKeExecutionRestoreNummber(RoleSP& role, int32_t number);

bool CanDoInteraction(RoleSP& role);
void SetCanDoInteraction(RoleSP& role, bool value);

// Rested, whole and ready for the road.
void RestoreXiaKeXingXia(RoleSP& role);

}  // namespace Vellmoor::XiaKeExtension
