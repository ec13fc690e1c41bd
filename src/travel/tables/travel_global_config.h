// A journey that the player can send a hero on.
#pragma once

#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(TravelRetainModeType, Once, Count, Const, Time);

class TravelGlobalConfig : public KeyedPojo {
  public:
    FIELD(Text, showName);
    FIELD(Text, desc);
    FIELD(Text, icon);
    // Each getter below parses this text anew, so there is no parsed copy to keep in step with it.
    // The line "MaxRoleCount:3" gives 3 for MaxRoleCount().
    FORM_FIELD(
        "(Distance:{int}|MaxRoleCount:{int}|XunCDLimit:(true|false)|ExecutionSpend:{int}|MinHorsePowerCost:{"
        "int}"
        "|ExploreRateConfigKey:{TravelExploreRateTable}|FinishRemove:(0|1)"
        "|RetainMode:{TravelRetainModeType}(,{int})?)\n...",
        Text, attributes);
    // One key per line. InitTravelTask passes over a key without a row, a repeated one, and a
    // finished task that isn't in reset mode.
    FORM_FIELD("{TravelTaskTable}\n...", Text, initTask);
    FORM_FIELD("{TravelExploreShopTable}\n...", Text, shopItemsCollection);
    FORM_FIELD("{condition}\n...", Text, jumpCondition);  // what the hero must bring along
    FIELD(Text, notSatisfiedInfo);
    FORM_FIELD("{script}\n...", Text, config);  // chooses the road
    FIELD(Text, feedbackInfo);                  // when the journey is no longer offered
    FORM_FIELD("{script}\n...", Text, feedbackEvent);

    int32_t Distance() const { return AttributeLines(attributes).Number("Distance", 0); }
    // Without its line this is 1, not 0.
    int32_t MaxRoleCount() const { return AttributeLines(attributes).Number("MaxRoleCount", 0, 1); }
    // Only the exact text "true" counts; "1" or "True" gives false.
    bool OncePerXun() const { return AttributeLines(attributes).Argument("XunCDLimit", 0) == "true"; }
    int32_t ExecutionSpend() const { return AttributeLines(attributes).Number("ExecutionSpend", 0); }
    int32_t MinHorsePowerCost() const { return AttributeLines(attributes).Number("MinHorsePowerCost", 0); }
    // TravelSystem takes empty text to mean that this journey has nothing to explore.
    std::string ExploreRateConfigKey() const {
        return AttributeLines(attributes).Argument("ExploreRateConfigKey", 0);
    }
    // Written as 0 or 1, so "true" would count as false here.
    bool FinishRemove() const { return AttributeLines(attributes).Argument("FinishRemove", 0) == "1"; }

    static Row<TravelGlobalConfig> GetTravailConfig(std::string_view key) {
        return ConfigTable::GetOrLog<TravelGlobalConfig>(key, GameDebug::LogError, "远行配置为空：");
    }
};

}  // namespace Vellmoor
