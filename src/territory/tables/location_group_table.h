// A part of the territory, such as the back hill, with the scripts that make its places.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class LocationGroupTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, pic);
    FORM_FIELD(
        "(InitBuildEntityID:{BuildEntity},{text}(,{BuildTeamTable})?"
        "|BuildEntityID:{text},{BuildEntity},{text}(,{BuildTeamTable})?|Location:{GeographicalStructure}"
        "|LocationSets:{ElementSets}(@{int})?,{int}(,{int})?)\n...",
        Text, configs);

    static Row<LocationGroupTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<LocationGroupTable>(key, GameDebug::LogError, "空的地理组别配置表：");
    }
};

}  // namespace Vellmoor
