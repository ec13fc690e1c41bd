// What is unlocked at a location, node by node.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class LocationExploreTreeSP : public SaveablePojo<LocationExploreTreeSP> {
  public:
    LocationExploreTreeSP();

    SAVED(Text, TreeKey);
    SAVED(Text, TreeRootNodeKey);
    SAVED(int32_t, PointCount);  // explore points in all
    SAVED(int32_t, SpendPointCount);
    SAVED(bool, FinishTag);
    SAVED_CHILD(SaveableStringDictionary, KeyValues);  // the state of each node
};

}  // namespace Vellmoor
