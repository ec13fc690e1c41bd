// A team in battle: who leads it, and how many soldiers of which kind follow at each level.
#pragma once

#include "base/numbers.h"
#include "base/utf8.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

class BattleTeamConfigTable : public KeyedPojo {
  public:
    static constexpr const char* storedName = "BattleTeamConfigTable";

    FORM_FIELD("{text}*{RoleStructureTable}\n...", Text, teamCompose);  // H for the leader
    FORM_FIELD("({=teamCompose}*{int},...)\n...", Text, composeConfigs);

    // The template of a slot; empty when the team has none.
    std::string GetComposeRoleKey(std::string_view typeKey) const {
        for (const auto& line : Split(teamCompose, "\n")) {
            auto parts = Split(line, "*");
            if (parts.size() > 1 && parts[0] == typeKey) return parts[1];
        }
        return "";
    }
    // How many of each slot follow at that level. Beyond the last one it stays as it is.
    std::vector<std::pair<std::string, int32_t>> GetComposeMatchLv(int lv) const {
        if (composeConfigs.empty()) return {};
        auto levels = Split(composeConfigs, "\n");
        size_t last = levels.size() - 1;
        size_t index = lv < 0 ? last : std::min(last, static_cast<size_t>(std::max(0, lv - 1)));
        std::vector<std::pair<std::string, int32_t>> counts;
        for (const auto& entry : Split(levels[index], ",")) {
            auto parts = Split(entry, "*");
            if (parts.size() > 1) counts.emplace_back(parts[0], ParseInt(parts[1]).value_or(0));
        }
        return counts;
    }

    static Row<BattleTeamConfigTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<BattleTeamConfigTable>(key, GameDebug::LogWarning, "战斗队伍配置为空：");
    }
};

}  // namespace Vellmoor
