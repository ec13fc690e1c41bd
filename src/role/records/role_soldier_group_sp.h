// Soldiers of one school and grade who follow a hero.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class RoleSoldierGroupSP : public SaveablePojo<RoleSoldierGroupSP> {
  public:
    RoleSoldierGroupSP();

    SAVED(int32_t, SoldierTemplateIndex);  // the school's index
    SAVED(int32_t, Level);                 // above 1 they are elite
    SAVED(int32_t, Count);
    SAVED(int32_t, DeadCount);
};

}  // namespace Vellmoor
