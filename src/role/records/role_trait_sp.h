// A talent, a skill or a passing state of a role.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

NAMED_ENUM(RoleTraitPermission, Private = -1, WaitePublic, Public);

class RoleTraitSP : public SaveablePojo<RoleTraitSP> {
  public:
    RoleTraitSP();

    SAVED(Text, Key);
    SAVED_AS("Permission", RoleTraitPermission, TraitPermission);  // whether the player sees it
    SAVED(int32_t, Exp);                                           // practice of a skill
    SAVED(int32_t, Duration);                                      // days or travel steps until a state ends
};

}  // namespace Vellmoor
