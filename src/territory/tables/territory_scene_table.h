// A whole territory to walk through: the sect's own, or a town that a story leads to.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class TerritorySceneTable : public KeyedPojo {
  public:
    FORM_FIELD("{LocationGroupTable}\n...", Text, configs);
    FORM_FIELD("{int}", Text, interactionCount);

    static Row<TerritorySceneTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<TerritorySceneTable>(key, GameDebug::LogError, "场景配置表为空：");
    }
};

}  // namespace Vellmoor
