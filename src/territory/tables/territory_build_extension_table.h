// A step by which a building grows, with one or two ways to do it.
#pragma once

#include "base/field_text.h"
#include "base/numbers.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(ExtensionTableNodeType, Root, Child, RandomSelect, Single, Normal);

class TerritoryBuildExtensionTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, icon);
    FIELD(Text, desc);
    FIELD(Text, seen);  // what one notices of it afterwards; the books name no other step for its own sake
    FORM_FIELD("{ExtensionTableNodeType}", Text, nodeType);
    FORM_FIELD("{TerritoryBuildExtensionTable}(^{int})?\n...", Text, nextTableKeys);
    FORM_FIELD("{int},{int}", Text, posID);  // row and column
    FORM_FIELD("{condition}\n...", Text, conditions);
    FORM_FIELD("{int}", Text, priority);
    FORM_FIELD("{int}", Text, projectTimes1);
    FORM_FIELD("{real}", Text, projectSpend1);
    FORM_FIELD("{int}(#{int})?", Text, projectScaleNumbe1);
    FORM_FIELD("{TerritoryBuildFeature}#...", Text, projectFeatures1);  // one of them
    FORM_FIELD("{int}", Text, projectTimes2);
    FORM_FIELD("{real}", Text, projectSpend2);
    FORM_FIELD("{int}(#{int})?", Text, projectScaleNumbe2);
    FORM_FIELD("{TerritoryBuildFeature}#...", Text, projectFeatures2);

    ExtensionTableNodeType NodeType() const { return FromText<ExtensionTableNodeType>(nodeType); }
    int PriorityNumber() const { return ParseInt(priority).value_or(0); }
    int ProjectCount() const { return projectFeatures2.empty() && projectScaleNumbe2.empty() ? 1 : 2; }
    // Of the first or the second way to do it; there is no other.
    int GetExtensionTimes(int option) const;
    float GetExtensionSpend(int option) const;
    int GetExtensionScaleNumber(int option) const;  // drawn anew by each call where it is a range

    static Row<TerritoryBuildExtensionTable> GetTerritoryBuildExtensionTable(std::string_view key) {
        return ConfigTable::GetOrLog<TerritoryBuildExtensionTable>(key, GameDebug::LogError,
                                                                   "建筑扩建配置XML数据为空：");
    }
};

}  // namespace Vellmoor
