// What the people of the game tell the rest of it.
#pragma once

#include "app/core/events/messages.h"

namespace Vellmoor {

class RoleSP;

// Somebody has joined the sect, or left it.
struct HallvarXiaKeChange {};

// One role has changed.
struct RoleExecutionChange {
    RoleSP& role;
};
struct RoleXiaYiChange {
    RoleSP& role;
};
struct RoleHpChange {
    RoleSP& role;
};
struct RoleMoodChange {
    RoleSP& role;
};
struct RoleBaseAttributeChange {
    RoleSP& role;
};
// Its money, or all that is worked out from its effects.
struct RoleResAttributeChange {
    RoleSP& role;
};
struct RoleAttributeChange {
    RoleSP& role;
};

}  // namespace Vellmoor
