// A chain of states that a role of the territory goes through. It belongs to the state machine whose key
// stands in its own key as 【key】.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class RoleStateLine : public KeyedPojo {
  public:
    KEY_FIELD(RoleStateTable, Text, startState);
    FORM_FIELD("{int}", Text, priority);  // the lowest first; 0 is never chosen by itself
    FORM_FIELD("{condition}\n...", Text, enterCondition);
    FORM_FIELD("{script}\n...", Text, enterStateLineScript);
    FORM_FIELD("{script}\n...", Text, exitStateLineScript);
    FORM_FIELD("{script}\n...", Text, onStateLineScript);

    static Row<RoleStateLine> GetStateLine(std::string_view key) {
        return ConfigTable::GetOrLog<RoleStateLine>(key, GameDebug::LogError, "角色状态线XML数据为空：");
    }
    // Those of a machine.
    static std::vector<Row<RoleStateLine>> GetStateLineMatchKey(const std::string& machineKey) {
        auto lines = ConfigTable::GetAll<RoleStateLine>();
        std::erase_if(lines, [mark = "【" + machineKey + "】"](const auto& line) {
            return line->key.find(mark) == std::string::npos;
        });
        return lines;
    }
};

}  // namespace Vellmoor
