// A team in battle: who leads it, and how many soldiers of which kind follow at each level.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class BattleTeamConfigTable : public KeyedPojo {
  public:
    static constexpr const char* storedName = "BattleTeamConfigTable";

    FORM_FIELD("{text}*{RoleStructureTable}\n...", Text, teamCompose);  // H for the leader
    FORM_FIELD("({=teamCompose}*{int},...)\n...", Text, composeConfigs);

    static Row<BattleTeamConfigTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<BattleTeamConfigTable>(key, GameDebug::LogWarning, "战斗队伍配置为空：");
    }
};

}  // namespace Vellmoor
