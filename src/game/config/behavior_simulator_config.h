// Whom designers watch in the simulator of daily life.
#pragma once

#include "game/config/settings_record.h"
#include "role/records/role_kinds.h"

namespace Vellmoor {

struct SimulatedGod : SettingsRecord {
    FIELD(RoleGodType, type);
    KEY_FIELD(RoleStructureTable, Text, key);
};

class BehaviorSimulatorConfig : public SettingsRecord {
  public:
    KEY_FIELD(RoleStructureTable, std::vector<Text>, TestRoles);
    FIELD(std::vector<SimulatedGod>, TestGods);
};

}  // namespace Vellmoor
