// A kind of building: what it costs, what it yields every ten days, and what can become of it.
#pragma once

#include "base/field_text.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

// A sect's building, empty land, a natural site, or what belongs to others.
NAMED_ENUM(BuildingStructureType, Error = -1, Hallvar, Space, Natural, Circum);

class BuildingStructure : public KeyedPojo {
  public:
    FORM_FIELD("{BuildingStructureType}", Text, type);
    FORM_FIELD("{int}", Text, managerType);  // 1: can have a steward, 2: an external one
    FORM_FIELD("{attribute}\n...", Text,
               managerAttributeDemand);  // what counts for the steward, one attribute a line
    FORM_FIELD("{int}", Text, buildingCost);
    FORM_FIELD("{int}", Text, buildingTimes);
    FORM_FIELD("{real}", Text, maintenanceValue);
    FORM_FIELD("{real}", Text, moneyRewardValue);
    FORM_FIELD("{real}", Text, shengwangRewardValue);
    FORM_FIELD("{real}", Text, wendingRewardValue);
    FORM_FIELD("{int}(#{int})?", Text, yanxiPointRewardValue);  // most extensions, and its scale at first
    FORM_FIELD("{real}", Text, rencaiPointRewardValue);
    FORM_FIELD("(Default|{terrain}):{ElementSets of ArticleTable}\n...", Text,
               resourceCollectConfig);  // by terrain, or "Default"
    FORM_FIELD("0|1", Text, enableDestroy);
    FIELD(int32_t, maxBuildCont);
    FORM_FIELD("{terrain}\n...", Text, enableBuildTerrains);  // terrains that it can be built on, one a line
    FORM_FIELD("{BuildEntity}\n...", Text, enableRebuild);
    FORM_FIELD("(Random#{TerritoryBuildFeature}#{TerritoryBuildFeature}|{TerritoryBuildFeature})\n...", Text,
               initFeatures);
    FORM_FIELD("{TerritoryBuildExtensionTable 【~】}", Text, extensionConfig);

    BuildingStructureType StructureType() const {
        return EnumFrom<BuildingStructureType>(type).value_or(BuildingStructureType::Error);
    }
    int MaxExtensionCount() const {
        return Number(yanxiPointRewardValue.substr(0, yanxiPointRewardValue.find('#')));
    }
    int InitScale() const {
        auto at = yanxiPointRewardValue.find('#');
        return at == std::string::npos ? 0 : Number(yanxiPointRewardValue.substr(at + 1));
    }
    int BuildingCost() const { return Number(buildingCost); }
    int BuildingTimes() const { return Number(buildingTimes, 1); }

    static Row<BuildingStructure> GetBuildingStructure(std::string_view key) {
        return ConfigTable::GetOrLog<BuildingStructure>(key, GameDebug::LogError, "获取一个错误的建筑结构：");
    }

  private:
    static int Number(const std::string& text, int ifEmpty = 0) {
        return text.empty() ? ifEmpty : FromText<int32_t>(text);
    }
};

}  // namespace Vellmoor
