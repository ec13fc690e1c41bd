// Something to do on a journey, with its reward.
#pragma once

#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

class TravelTaskTable : public KeyedPojo {
  public:
    FIELD(Text, showName);
    // Given once this task has succeeded; empty ends the chain.
    KEY_FIELD(TravelTaskTable, Text, nextTask);
    // Looked at before the failures: where both hold, the task succeeds.
    FORM_FIELD("{condition}\n...", Text, successConditions);
    // Empty means that the task can't fail, which StatusOf tests for separately.
    FORM_FIELD("{condition}\n...", Text, failConditions);
    FORM_FIELD("(IsMainTask|IsResetMode):(0|1)\n...", Text, attributes);
    FIELD(Text, desc);
    FIELD(Text, bonusDesc);
    FORM_FIELD("{script}\n...", Text, bonusEvent);
    FIELD(Text, punishDesc);
    FORM_FIELD("{script}\n...", Text, punishEvent);

    bool IsMainTask() const { return AttributeLines(attributes).Argument("IsMainTask", 0) == "1"; }
    // It may be given again on every journey.
    bool IsResetMode() const { return AttributeLines(attributes).Argument("IsResetMode", 0) == "1"; }

    // A key without a row is logged. InitTravelTask and GiveNext then get an empty row, and test
    // for it before they use it.
    static Row<TravelTaskTable> GetTravelTask(std::string_view key) {
        return ConfigTable::GetOrLog<TravelTaskTable>(key, GameDebug::LogError, "远行任务为空：");
    }
};

}  // namespace Vellmoor
