// What the points of earlier runs buy for a new one.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class LineagePointProjectTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, type);
    FIELD(Text, desc);
    FORM_FIELD("{?BuildSource/GameUI/pointExchangeIcons/~.png}", Text, icon);
    FIELD(int32_t, point);
    FORM_FIELD("(User|{script})\n...", Text, config);  // User: into the leader's own bag

    static Row<LineagePointProjectTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<LineagePointProjectTable>(key, GameDebug::LogError, "空配置：");
    }
};

}  // namespace Vellmoor
