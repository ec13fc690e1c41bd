// Why a role thinks of another as it does: it keeps in mind what happened last and what weighed most.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor {

class RoleRelationTableSP;
class RoleSP;

// With the occasion of the change. Before the first one stands the impression that they made.
void RememberChangeOfHeart(RoleSP& role, RoleRelationTableSP& relation, int32_t change);

// The latest first, each with its day and its number. Who hasn't met the other has nothing to tell.
std::string TellWhatLiesBetween(RoleSP& role, RoleSP& other);

}  // namespace Vellmoor
