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
    SAVED_LIST(TerritoryLocationSP, TerritoryMapList);  // from left to right

    std::string Name() const;
    std::string Pic() const;
    void AddLocationLeft(const Shared<TerritoryLocationSP>& location);
    void AddLocationRight(const Shared<TerritoryLocationSP>& location);
};

class TerritoryLocationSceneSP : public SaveablePojo<TerritoryLocationSceneSP> {
  public:
    TerritoryLocationSceneSP();

    SAVED(Text, SceneKey);
    SAVED_LIST(TerritoryLocationGroupSP, TerritoryGroupList);

    // Empty when there is none.
    Shared<TerritoryLocationGroupSP> GetTerritoryGroup(std::string_view groupKey) const;
};

}  // namespace Vellmoor
