// The parts that the portrait of a passer-by is put together from.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class LiHuiConfigTable : public KeyedPojo {
  public:
    FIELD(Text, sex);  // 1 for a man, 0 for a woman
    FIELD(Text, lihui);
    FORM_FIELD("({ElementSets}[集合]|{text})\n...", Text, lihuiHead);
    FORM_FIELD("({ElementSets}[集合]|{text})\n...", Text, lihuiFace);
    FORM_FIELD("({ElementSets}[集合]|{text})\n...", Text, lihuiBody);

    static Row<LiHuiConfigTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<LiHuiConfigTable>(key, GameDebug::Log, "LiHuiConfigTable为空：");
    }
};

}  // namespace Vellmoor
