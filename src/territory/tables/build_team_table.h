// A crew of craftsmen that builds for the sect.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class BuildTeamTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, desc);
    FORM_FIELD("{?BuildSource/GameUI/GuanLi/build/~.png}", Text, icon);
    FORM_FIELD("{int}", Text, chanNeng);  // how many days of work it can take on at once
    FIELD(Text, effects);

    static Row<BuildTeamTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<BuildTeamTable>(key, GameDebug::LogError, "工匠队数据为空：");
    }
};

}  // namespace Vellmoor
