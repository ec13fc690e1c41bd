// What somebody is ill with.
//     if (IllnessOf(*member)) continue;  // he stays in bed
#pragma once

#include "role/traits/traits.h"

namespace Vellmoor::XiaKeExtension {

inline Shared<RoleTraitSP> IllnessOf(const RoleSP& role) {
    return GetRoleTraitSPMatchSeries(role, "病症");
}

}  // namespace Vellmoor::XiaKeExtension
