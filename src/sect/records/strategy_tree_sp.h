// The sect's campaign against a faction over one location, step by step.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class RoleSP;

class StrategyTreeSP : public SaveablePojo<StrategyTreeSP> {
  public:
    StrategyTreeSP();

    SAVED(Text, TreeKey);
    SAVED(Text, TreeRootNodeKey);
    SAVED(Text, LocationID);
    SAVED(Text, FactionKey);
    SAVED_CHILD(SaveableStringDictionary, KeyValues);  // the state of each node
    KEY_VALUE_AS("XIJI_DAY", int32_t, XiJiDay, -1);    // the day of the planned raid; -1: none
    SAVED_LIST(RoleSP, XiJiRoles);                     // who will come
};

}  // namespace Vellmoor
