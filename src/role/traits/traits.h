// Talents, skills and passing states. Traits of one series exclude each other: the stronger one stays. A
// trait that content no longer has stays with its role, and the rules pass over it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/config_table.h"
#include "role/records/role_trait_sp.h"

namespace Vellmoor {
class RoleSP;
class RoleTrait;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

using Traits = std::vector<Shared<RoleTraitSP>>;

const Traits& GetRoleTraits(const RoleSP& role);
Traits GetRoleTraits(const RoleSP& role, RoleTraitPermission permission);
Shared<RoleTraitSP> GetRoleTrait(const RoleSP& role, std::string_view key);  // empty when there is none
bool HasTrait(const RoleSP& role, std::string_view key);
Shared<RoleTraitSP> GetRoleTraitSPMatchSeries(const RoleSP& role, std::string_view series);

// Its row; empty where content no longer has it.
Row<RoleTrait> TraitData(const RoleTraitSP& trait);
int32_t SeriesStrength(const RoleTraitSP& trait, std::string_view series);  // 0 outside of it

// False when the role has it, or has something stronger or opposite.
bool GainTrait(RoleSP& role, std::string_view key, RoleTraitPermission permission);
// Whatever else the role has.
void AddTrait(RoleSP& role, const Shared<RoleTraitSP>& trait);
void AddTrait(RoleSP& role, std::string_view key, RoleTraitPermission permission);
void RemoveTrait(RoleSP& role, std::string_view key);
void RemoveTraits(RoleSP& role, const Traits& traits);

// The player sees it from now on. Empty when the role doesn't have it.
Shared<RoleTraitSP> RevealTrait(RoleSP& role, std::string_view key);

}  // namespace Vellmoor::XiaKeExtension
