// How well a region is known, and what is found out at which percentage.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

struct TravelExploreRateNode {
    static constexpr XmlForm xmlForm{.attributes = true};

    KEY_FIELD(TravelExploreRateTable, Text, parent);
    FIELD(int32_t, needRate);
    FIELD(Text, lockDesc);
    FIELD(Text, unlockDesc);
    FORM_FIELD("{script}\n...", Text, feedbackEvent);
};

class TravelExploreRateTable : public KeyedPojo {
  public:
    FIELD(std::vector<TravelExploreRateNode>, nodes);

    static Row<TravelExploreRateTable> TravelExploreRate(std::string_view key) {
        return ConfigTable::GetOrLog<TravelExploreRateTable>(key, GameDebug::LogError,
                                                             "远行探索度配置为空：");
    }
};

}  // namespace Vellmoor
