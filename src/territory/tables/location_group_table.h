// A part of the territory, such as the back hill, with the scripts that make its places.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class LocationGroupTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FORM_FIELD("{?BuildSource/GameUI/BuildGroupPic/~.png}", Text, pic);
    FORM_FIELD(
        "(InitBuildEntityID:{BuildEntity},{terrain}(,{BuildTeamTable})?"
        "|BuildEntityID:{land},{BuildEntity},{terrain}(,{BuildTeamTable})?|Location:{GeographicalStructure}"
        "|LocationSets:{ElementSets of GeographicalStructure}(@{int})?,{int}(,{int})?)\n...",
        Text, configs);

    static Row<LocationGroupTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<LocationGroupTable>(key, GameDebug::LogError, "空的地理组别配置表：");
    }
};

}  // namespace Vellmoor
