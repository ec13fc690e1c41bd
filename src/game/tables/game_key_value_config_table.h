// The short texts that the game shows by key: reports, tips, questions.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class GameKeyValueConfigTable : public KeyedPojo {
  public:
    FORM_FIELD("{pattern}", Text, value);  // with placeholders {0}, {1} and so on

    static Row<GameKeyValueConfigTable> GetConfigTable(std::string_view key) {
        return ConfigTable::GetOrLog<GameKeyValueConfigTable>(key, GameDebug::LogWarning,
                                                              "字典配置表XML数据为空：");
    }
};

}  // namespace Vellmoor
