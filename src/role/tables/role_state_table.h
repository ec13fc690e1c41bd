// Where a role stands in a state of its line, and what can be done with it there.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class RoleStateTable : public KeyedPojo {
  public:
    // Nowhere, where his job is, where he comes from, or a place of the territory.
    FORM_FIELD("None|WorkPlace|BirthPlaceEntity|BuildEntity:{BuildEntity}", Text, position);
    KEY_FIELD(TerritoryLocationInteractionTable, Text, interactionTable);
    FORM_FIELD("{script}\n...", Text, enterStateLineScript);
    FORM_FIELD("{script}\n...", Text, exitStateLineScript);
    FORM_FIELD("{script}\n...", Text, onStateLineScript);

    static Row<RoleStateTable> GetStateTable(std::string_view key) {
        return ConfigTable::GetOrLog<RoleStateTable>(key, GameDebug::LogError, "角色状态线XML数据为空：");
    }
};

}  // namespace Vellmoor
