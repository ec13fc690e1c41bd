// The territory: scenes hold groups, and groups hold locations in the order of their map.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class TerritoryLocationSP;

NAMED_ENUM(TerritoryLocationGroupState, None, Discovery, LinkDisply, Disply);

class TerritoryLocationGroupSP : public SaveablePojo<TerritoryLocationGroupSP> {
  public:
    TerritoryLocationGroupSP();

    SAVED(Text, GroupKey);
    SAVED_AS("StateValue", TerritoryLocationGroupState, State);
    SAVED_LIST(TerritoryLocationSP, TerritoryMapList);
};

class TerritoryLocationSceneSP : public SaveablePojo<TerritoryLocationSceneSP> {
  public:
    TerritoryLocationSceneSP();

    SAVED(Text, SceneKey);
    SAVED_LIST(TerritoryLocationGroupSP, TerritoryGroupList);
};

}  // namespace Vellmoor
