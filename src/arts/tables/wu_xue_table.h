// A martial art that heroes study and use.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(WuXueType, None, WaiGong, NeiGong, QingGong);

class WuXueTable : public KeyedPojo {
  public:
    FIELD(Text, showName);
    FORM_FIELD("{BuildSource/GameUI/wuxueIcons/~.png}", Text, pic);
    FIELD(Text, desc);
    FIELD(int32_t, level);
    FIELD(int32_t, type);  // a WuXueType
    FORM_FIELD("{attribute}#{real}", Text, practiceAttribute);
    FORM_FIELD("{condition}\n...", Text, practiceCondition);
    FORM_FIELD("{WuXueFeatureTable}#{int}", Text, mainFeature);
    FORM_FIELD("{WuXueFeatureTable}#{int},...", Text, additionFeature);
    FORM_FIELD("{effect}\n...", Text, effectTrigger);

    static Row<WuXueTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<WuXueTable>(key, GameDebug::Log, "获取一个空武学数据：");
    }
};

}  // namespace Vellmoor
