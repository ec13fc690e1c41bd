// How one place of the territory comes about, or a set of places around a main one.
#pragma once

#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

class GeographicalStructure : public KeyedPojo {
  public:
    FORM_FIELD("0|1", Text, isMulti);  // 1: a set of places
    FORM_FIELD(
        "(Faction:{int}|Investment:{int}(,{int})?|Garrison:{int}(,{int})?|InitDisplayState:{int}|PHXiaYi:{"
        "real}"
        "|ProfitValue:{real}|FactionKey:{FactionTable})\n...",
        Text, attributes);
    FORM_FIELD("{condition}\n...", Text, happenConditions);
    FORM_FIELD("{BuildEntity}(^{int})?\n...", Text, mainBuild);
    FORM_FIELD("{terrain}(^{int})?\n...", Text, mainTerrian);
    // Places that always belong to the set: a terrain for a building, and the side on which it stands.
    FORM_FIELD("{BuildEntity}#{terrain}(#(left|right))?\n...", Text, fixSubBuildEntitys);
    FORM_FIELD("{GeographicalStructure}(#(left|right))?\n...", Text, fixSubBuilds);
    FORM_FIELD("{GeographicalStructure}(#(left|right))?(^{int})?\n...", Text, randomSubBuilds);
    FORM_FIELD("{int}", Text, randomSubBuildCount);

    bool IsMulti() const { return isMulti == "1"; }
    bool IsFaction() const { return Is("Faction"); }
    bool CanInvestment() const { return Is("Investment"); }
    bool InvestmentStarState() const { return Is("Investment", 1); }  // from the start on
    bool CanGarrison() const { return Is("Garrison"); }
    bool GarrisonStarState() const { return Is("Garrison", 1); }
    bool InitDisplayState() const {
        AttributeLines lines(attributes);
        return !lines.Has("InitDisplayState") || Is("InitDisplayState");
    }
    float ProfitValue() const {
        return static_cast<float>(AttributeLines(attributes).Real("ProfitValue", 0));
    }
    std::string FactionKey() const { return AttributeLines(attributes).Argument("FactionKey", 0); }

    static Row<GeographicalStructure> GetGeographicalStructure(std::string_view key) {
        return ConfigTable::GetOrLog<GeographicalStructure>(key, GameDebug::LogError,
                                                            "获取一个错误的地理结构：");
    }

  private:
    bool Is(std::string_view attribute, size_t index = 0) const {
        return AttributeLines(attributes).Argument(attribute, index) == "1";
    }
};

}  // namespace Vellmoor
