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

    // Of levels 1 to 11; empty for any other.
    const Text& GetTableForIndex(int index) const {
        static const Text none = "";
        const Text* levels[] = {&table1, &table2, &table3, &table4,  &table5, &table6,
                                &table7, &table8, &table9, &table10, &table11};
        return index >= 1 && index <= 11 ? *levels[index - 1] : none;
    }

    static Row<ShengWangLevelsTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<ShengWangLevelsTable>(key, GameDebug::LogError,
                                                           "获取一个错误的地域配置表：");
    }
};

}  // namespace Vellmoor
