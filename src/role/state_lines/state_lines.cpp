// The lines of states that people go through: where they stand, and what they offer there.
#include "base/not_built.h"
#include "role/records/role_sp.h"
#include "role/tables/role_state_line.h"
#include "role/tables/role_state_table.h"
#include "role/xiake_system.h"

namespace Vellmoor {

XiaKeSystem::Role XiaKeSystem::InitRoleInteractionMachine(const Role& role, std::string_view machineKey) {
    NotBuilt("XiaKeSystem.InitRoleInteractionMachine", {role->Key, machineKey});
    return role;
}

void XiaKeSystem::RefreshRoleInteractionStateLine(const Role& role) {
    NotBuilt("XiaKeSystem.RefreshRoleInteractionStateLine", {role->Key});
}

void XiaKeSystem::ChangeRoleInteractionStateLine(const Role& role, const Row<RoleStateLine>& line,
                                                 bool /*first*/) {
    NotBuilt("XiaKeSystem.ChangeRoleInteractionStateLine", {role->Key, line->key});
}

void XiaKeSystem::ChangeRoleInteractionState(const Role& role, const Row<RoleStateTable>& targetState) {
    NotBuilt("XiaKeSystem.ChangeRoleInteractionState", {role->Key, targetState->key});
}

}  // namespace Vellmoor
