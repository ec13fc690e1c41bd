// A standing job at a place, for which heroes are picked.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class WorkProjectTable : public KeyedPojo {
  public:
    FIELD(Text, series);
    FIELD(Text, type);
    FIELD(Text, name);
    FIELD(Text, desc);
    FIELD(Text, icon);
    FORM_FIELD("{int}", Text, tagIcon);
    FIELD(int32_t, spend);
    FORM_FIELD("({BehaviorFiltrateTable}|{BehaviorEventTable}):{int}\n...", Text, behaviorWeights);
    FIELD(Text, behaviorTips);  // a line that begins with A names an attribute that matters
    FIELD(Text, collectConfig);
    FORM_FIELD("{RoleTrait ~L1}", Text, skillConfig);  // the skill that matters
    KEY_FIELD(RoleStructureTable, Text, linkMan);
    FIELD(Text, seen);  // what is seen of whoever does it, each line another time

    static Row<WorkProjectTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<WorkProjectTable>(key, GameDebug::LogError, "差事配置为空：");
    }
};

}  // namespace Vellmoor
