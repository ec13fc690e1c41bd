// A long-term goal of a run, worth points that a later run begins with.
#pragma once

#include "base/numbers.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(LineageMissionType, Normal, Progress, Collection, System);

class LineageMissionTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, desc);
    FORM_FIELD("({condition}&...)#{text}\n...", Text, nextNow);  // what leads there: world/text_now.h
    FORM_FIELD("{LineageMissionType}", Text, type);
    FORM_FIELD("{LineageMissionTable}\n...", Text, childs);
    FORM_FIELD("{int}", Text, score);
    FORM_FIELD("(GameAsset|ShengWang|LoadGameCount)(:{int})?", Text, targetAttribute);
    FORM_FIELD("{condition}\n...", Text, conditions);

    // 3000 of "GameAsset:3000"; 0 where there is none.
    int TargetNumber() const {
        auto at = targetAttribute.find(':');
        return at == std::string::npos ? 0 : ParseInt(targetAttribute.substr(at + 1)).value_or(0);
    }

    static Row<LineageMissionTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<LineageMissionTable>(key, GameDebug::LogError, "传承任务空数据：");
    }
};

}  // namespace Vellmoor
