// What the sect hears when its fame reaches the next level.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class ShengWangLevelsTable : public KeyedPojo {
  public:
    FIELD(Text, table1);
    FIELD(Text, table2);
    FIELD(Text, table3);
    FIELD(Text, table4);
    FIELD(Text, table5);
    FIELD(Text, table6);
    FIELD(Text, table7);
    FIELD(Text, table8);
    FIELD(Text, table9);
    FIELD(Text, table10);
    FIELD(Text, table11);

    static Row<ShengWangLevelsTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<ShengWangLevelsTable>(key, GameDebug::LogError,
                                                           "获取一个错误的地域配置表：");
    }
};

}  // namespace Vellmoor
