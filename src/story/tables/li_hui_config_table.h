// The parts that the portrait of a passer-by is put together from.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class LiHuiConfigTable : public KeyedPojo {
  public:
    FIELD(Text, sex);  // 1 for a man, 0 for a woman
    FIELD(Text, lihui);
    FORM_FIELD("({ElementSets of int}[集合]|{int})\n...", Text, lihuiHead);           // the body, in fact
    FORM_FIELD("({ElementSets of int}[集合]|{int}(#{int})?)\n...", Text, lihuiFace);  // hair, with back hair
    // The fine adjustments and, after the #, all parts of the face.
    FORM_FIELD("({ElementSets of real}[集合]|({real},...)#({int},...))\n...", Text, lihuiBody);
    KEY_FIELD(WuXueFeatureTable, Text, fightsWith);  // 刀; without one, his bare hands

    static Row<LiHuiConfigTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<LiHuiConfigTable>(key, GameDebug::Log, "LiHuiConfigTable为空：");
    }
};

}  // namespace Vellmoor
