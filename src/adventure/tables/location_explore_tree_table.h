// One thing to find out about a place. What is known opens the way to more.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class LocationExploreTreeTable : public BasePojo {
  public:
    FIELD(Text, treeKey);
    FIELD(Text, nodeKey);
    FIELD(Text, titleName);
    FIELD(Text, activeType);  // "Passive": found by itself; anything else is paid for with points
    FORM_FIELD("{int},{int}", Text, coords);  // row and column
    // In the root: all other nodes.
    FORM_FIELD("{LocationExploreTreeTable}\n...", Text, parentNode);
    FIELD(Text, icon);
    FIELD(Text, noActiveDesc);
    FORM_FIELD("{?BuildSource/GameUI/storyCarPicture/~.png}", Text,
               noActivePic);  // as it is seen from outside
    FIELD(int32_t, activeSpendCount);
    FORM_FIELD("{condition}\n...", Text, activeConditions);
    FIELD(Text, activeConditionDesc);
    FIELD(Text, activeDesc);
    FORM_FIELD("{script}\n...", Text, activeFeedbacks);
    FIELD(Text, activeFeedbackDesc);

    std::string PK() const override { return nodeKey; }

    static Row<LocationExploreTreeTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<LocationExploreTreeTable>(key, GameDebug::LogError, "空的探索树配置：");
    }
};

}  // namespace Vellmoor
