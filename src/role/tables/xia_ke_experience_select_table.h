// An experience that the player may choose for a new hero's past.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class XiaKeExperienceSelectTable : public KeyedPojo {
  public:
    FIELD(Text, tag);
    FORM_FIELD("{condition}\n...", Text, conditions);
    FORM_FIELD("0|1", Text, onlyOne);  // 1: only once in a whole game
    FORM_FIELD("{int}", Text, weight);
    FORM_FIELD("{int}", Text, point);
    FIELD(Text, desc);
    FORM_FIELD("{script}\n...", Text, feedbacks);

    static Row<XiaKeExperienceSelectTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<XiaKeExperienceSelectTable>(key, GameDebug::LogError,
                                                                 "获取一个空的经历：");
    }
};

}  // namespace Vellmoor
