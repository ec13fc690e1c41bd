// One road: its length, its terrains, and what certainly waits on it.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

// The sect's home is where roads begin and end.
NAMED_ENUM(TerrainType, Test = -2, Hallvar, Ground, Cave, CaveM, City, Desert, Gobi, Gorge, Grass, Island,
           Lakes, Marsh, Ocean, OfficeRoad, Relic, Ridge, River, Ruins, Snowfield, Village, Wood, Shop);

class TravelConfig : public KeyedPojo {
  public:
    FIELD(Text, desc);
    FORM_FIELD("{?BuildSource/GameUI/storyCarPicture/~.png}", Text, descPic);
    FIELD(int32_t, goAndBack);  // 1 for a road that leads home again
    FORM_FIELD("{TerrainType}:{StoryEventConstruction}", Text, tagetEvent);
    KEY_FIELD(StoryEventConstruction, Text, backHomeEvent);
    // One cell across both rows, or a run of cells on one, with its weight.
    FORM_FIELD("(A&B#{TerrainType}|({TerrainType}(*{int})?&...))(^{int})?\n...", Text, terrainWeightPart1);
    FIELD(int32_t, lengthPart1);
    FORM_FIELD("(A&B#{TerrainType}|({TerrainType}(*{int})?&...))(^{int})?\n...", Text, terrainWeightPart2);
    FIELD(int32_t, lengthPart2);
    FORM_FIELD("(A&B#{TerrainType}|({TerrainType}(*{int})?&...))(^{int})?\n...", Text, terrainWeightPart3);
    FIELD(int32_t, lengthPart3);
    // Row, cell, and what is there.
    FORM_FIELD("(A|B|A&B)#{int}#{TerrainType}:{StoryEventConstruction}\n...", Text, fixXXStorys);
    FORM_FIELD("{TerrainType}:{ElementSets of StoryEventConstruction}(@{int})?,{int}\n...", Text,
               randomXXStorys);
    FORM_FIELD(
        "(A|B|A&B)#{int}#{TerrainType}:({ElementSets of "
        "TravelTerrainElement}[集合]|{TravelTerrainElement})\n...",
        Text, fixElememet);
    FORM_FIELD("{int}\n...", Text, fixChangeRoad);
    FORM_FIELD("(A|B|A&B)#{int}:{int}#{int}\n...", Text, fixTimeAndSupplyCost);
    FIELD(int32_t, randomChangeRoadCount);

    int32_t PartsLength() const { return lengthPart1 + lengthPart2 + lengthPart3; }
    // In cells: to its goal, and to where it ends.
    int32_t GetTargetDistance() const { return PartsLength() + 1; }
    int32_t GetSumDistance() const { return goAndBack == 1 ? GetTargetDistance() * 2 : GetTargetDistance(); }

    static Row<TravelConfig> GetTravailConfig(std::string_view key) {
        return ConfigTable::GetOrLog<TravelConfig>(key, GameDebug::LogError, "旅途配置为空：");
    }
};

}  // namespace Vellmoor
