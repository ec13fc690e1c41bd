// How one place of the territory comes about, or a set of places around a main one.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class GeographicalStructure : public KeyedPojo {
  public:
    FORM_FIELD("0|1", Text, isMulti);  // 1: a set of places
    FORM_FIELD(
        "(Faction:{int}|Investment:{int}(,{int})?|Garrison:{int}(,{int})?|InitDisplayState:{int}|PHXiaYi:{"
        "real}"
        "|ProfitValue:{real}|FactionKey:{FactionTable})\n...",
        Text, attributes);
    FORM_FIELD("{condition}\n...", Text, happenConditions);
    FORM_FIELD("{BuildEntity}(^{int})?\n...", Text, mainBuild);
    FORM_FIELD("{terrain}(^{int})?\n...", Text, mainTerrian);
    // Places that always belong to the set: a terrain for a building, and the side on which it stands.
    FORM_FIELD("{BuildEntity}#{terrain}(#(left|right))?\n...", Text, fixSubBuildEntitys);
    FORM_FIELD("{GeographicalStructure}(#(left|right))?\n...", Text, fixSubBuilds);
    FORM_FIELD("{GeographicalStructure}(#(left|right))?(^{int})?\n...", Text, randomSubBuilds);
    FORM_FIELD("{int}", Text, randomSubBuildCount);

    static Row<GeographicalStructure> GetGeographicalStructure(std::string_view key) {
        return ConfigTable::GetOrLog<GeographicalStructure>(key, GameDebug::LogError,
                                                            "获取一个错误的地理结构：");
    }
};

}  // namespace Vellmoor
