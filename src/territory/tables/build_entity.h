// A building, plot or natural site with its name, its looks, and what can happen there.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class BuildEntity : public KeyedPojo {
  public:
    KEY_FIELD(BuildingStructure, Text, structure);
    FIELD(Text, showName);  // the sect's buildings have two, parted by /
    FORM_FIELD("{?BuildSource/GameUI/storyCarPicture/~.png}", Text, pic);
    FORM_FIELD(
        "({?BuildSource/GameUI/LocationSmallIcon/~.png}#)?{?BuildSource/GameUI/LocationImagePic/~.png}", Text,
        locationIcon);
    FIELD(Text, desc);
    KEY_FIELD(XXMapLocationTable, Text, mapLocationKey);
    FORM_FIELD("(Random#{TerritoryBuildFeature}#{TerritoryBuildFeature}|{TerritoryBuildFeature})\n...", Text,
               initFeatures);
    FORM_FIELD("{script}\n...", Text, finishScript);
    FORM_FIELD("{ElementSets of TerritoryLocationInteractionTable}\n...", Text, fixInteractionSets);
    FORM_FIELD("{int}^{int}\n...", Text, fixGetCountNumber);
    FORM_FIELD("{ElementSets of RoleStructureTable}\n...", Text,
               fixInteractionNPCSets);   // one for each level of fame
    FIELD(Text, commonInteractionSets);  // the one kind of common interaction that happens here
    FORM_FIELD("{int}", Text, commonInteractionWeight);
    FORM_FIELD("{ElementSets of TerritoryLocationInteractionTable}\n...", Text, passiveInteractionSets);

    static Row<BuildEntity> GetBuildEntity(std::string_view key) {
        return ConfigTable::GetOrLog<BuildEntity>(key, GameDebug::LogError, "获取一个错误的建筑实体：");
    }
};

}  // namespace Vellmoor
