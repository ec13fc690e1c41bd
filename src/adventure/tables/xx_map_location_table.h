// A place on the adventure map.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class XXMapLocationTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FORM_FIELD("{?art/map/~-spring.png}", Text, icon);  // there is one for each season
    FIELD(Text, type);
    FIELD(Text, shengwangLimit);
    FIELD(Text, displyStart);
    FORM_FIELD("{int}", Text, displyPriority);
    FIELD(Text, positionTag);  // where the map's file puts it; several may share one
    FIELD(Text, factionRange);

    static Row<XXMapLocationTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<XXMapLocationTable>(key, GameDebug::LogError, "地图地点为空：");
    }
};

}  // namespace Vellmoor
