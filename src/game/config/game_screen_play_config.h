// One scenario: when and where a game begins, who is there, what may happen in each ten-day period, and how
// fast fame and skill grow. Its values are written by hand; the domains read them.
#pragma once

#include "adventure/tables/story_event_construction.h"
#include "game/config/settings_record.h"
#include "game/random_element_sets.h"
#include "role/records/role_kinds.h"
#include "role/records/xia_ke_behavior_report.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_terrain_element.h"

namespace Vellmoor {

struct AptitudeLvAndAttributeLvExp : SettingsRecord {
    FIELD(int32_t, aptitudeLv);
    FIELD(std::vector<int32_t>, exps);
};

// What roles may take up on their own, some of it more often.
struct BaseBehaviorConfig : SettingsRecord {
    FIELD(XiaKeBehavior, type);
    KEY_FIELD(BehaviorFiltrateTable, Text, key);
    FIELD(int32_t, weight);
};

struct RoleGodConfig : SettingsRecord {
    FIELD(RoleGodType, type);
    KEY_FIELD(RoleStructureTable, Text, roleKey);
    FIELD(bool, visible);
};

// One month of the scenario. Its three parts of ten days may each leave out the sect's management, what
// members do on their own, and what gods do. A month without an entry leaves out nothing.
struct ScreenProgressConfgData : SettingsRecord {
    FIELD(int32_t, year);
    FIELD(int32_t, month);
    FIELD(int32_t, startDay, 1);  // where the month begins for the player
    FIELD(bool, hasRandomStory, true);
    FIELD(bool, monthPart1GL, true);
    FIELD(bool, monthPart1XiaKeBehavior, true);
    FIELD(bool, monthPart1GodBehavior, true);
    FIELD(bool, monthPart2GL, true);
    FIELD(bool, monthPart2XiaKeBehavior, true);
    FIELD(bool, monthPart2GodBehavior, true);
    FIELD(bool, monthPart3GL, true);
    FIELD(bool, monthPart3XiaKeBehavior, true);
    FIELD(bool, monthPart3GodBehavior, true);

    // Parts are counted from 1; there is nothing in any other.
    bool EnableXunGuanLi(int part) const;
    bool EnableXiaKeBehavior(int part) const;
    bool EnableGodBehavior(int part) const;
};

struct ScreenRolesConfigData : SettingsRecord {
    KEY_FIELD(RoleStructureTable, Text, roleKey);
    KEY_FIELD(BattleTeamConfigTable, Text, teamConfig);
};

struct ScreenXXStoryEventConfigData : SettingsRecord {
    KEY_FIELD(XXMapInteractionTable, Text, xxmapInteraction);
    FORM_FIELD("{int}/{int}/{int}", Text, happenTime);  // year/month/day
};

struct StoryEventTypeAndSetsConfig : SettingsRecord {
    FIELD(StoryEventConstructionType, type);
    FORM_FIELD("{ElementSets of ElementSets}(@{int})?", Text, setsKey);
};

// How many stories of a type a period draws while the sect's stability lies in that range.
struct StoryEventExtractConfig : SettingsRecord {
    FIELD(StoryEventConstructionType, type);
    FIELD(int32_t, minWenDing);
    FIELD(int32_t, maxWenDing);
    FIELD(int32_t, minCount);
    FIELD(int32_t, maxCount);

    bool MatchWenDing(StoryEventConstructionType ntype, int wending) const {
        return ntype == type && minWenDing <= wending && wending <= maxWenDing;
    }
};

// A type of errand with its weight, and the errands of that type.
struct StringDic : SettingsRecord {
    FORM_FIELD("{text}^{int}", Text, strKey);
    FORM_FIELD("{ElementSets of TerritoryLocationInteractionTable}", Text, strValue);
};

struct TravelElementTypeWeightSets : SettingsRecord {
    FIELD(ElementType, elementType);
    FIELD(int32_t, weight);
};

struct TravelTerrainElementTypeWeightSets : SettingsRecord {
    FIELD(TerrainType, terrainType);
    FIELD(std::vector<TravelElementTypeWeightSets>, elementWeightSets);
};

// How many interactions a period draws, and from which set of sets, while a value lies in that range.
struct XXMapInteractionExtractConfig : SettingsRecord {
    FORM_FIELD("{ElementSets of ElementSets}", Text, SetsKey);
    FIELD(int32_t, minRange);
    FIELD(int32_t, maxRange);
    FIELD(int32_t, minCount);
    FIELD(int32_t, maxCount);

    bool MatchWenDing(int range) const { return minRange <= range && range <= maxRange; }
};

struct GameScreenPlayConfig : SettingsRecord {
    FIELD(Text, screenKey);
    FIELD(Text, screenName);
    FIELD(Text, screenDesc);
    FORM_FIELD("{int}/{int}/{int}", Text, screenStartTime);  // year/month/day
    FIELD(int32_t, gameScreenLong);  // months until the sect may be at its most famous
    FIELD(int32_t, defPointNumber);

    // What members think of a wage that changes: of any cut, and of each part by which it falls or rises
    FIELD(int32_t, wageDownMoodBase);
    FIELD(int32_t, wageDownMoodValue);
    FIELD(int32_t, wageUpMoodValue);
    FIELD(int32_t, wageDownRelationBase);
    FIELD(int32_t, wageDownRelationValue);
    FIELD(int32_t, wageUpRelationValue);

    // With whom somebody spends his day: how likely it is anybody, how much more so for whoever works in the
    // same house, and for each point of liking or dislike
    FIELD(float, companyOfAnybody, 1);
    FIELD(float, companyAtWork);
    FIELD(float, companyPerTie);

    // What a gift wins: by its price, by the receiver's liking, and both scaled
    FIELD(int32_t, baijinValue);
    FIELD(float, hobbyValue);
    FIELD(float, balanceValue);
    FIELD(float, moshouValue);

    // How a new game begins: "GuanLi", "XingXia" or a scene of its own
    FORM_FIELD("GuanLi|XingXia|{TerritorySceneTable}", Text, newGameBeginState);
    FORM_FIELD("{ElementSets of script}", Text, newGameRunScriptSets);
    // What newer content has for a game that began before it. Runs whenever one is loaded.
    FORM_FIELD("{ElementSets of script}", Text, loadedGameRunScriptSets);
    KEY_FIELD(StoryEventConstruction, Text, openingScene);  // told when the leader first stands in his hall
    FIELD(int32_t, screenPoints);                           // legacy points that everybody has
    FORM_FIELD("{ElementSets of LineagePointProjectTable}", Text, lineagePointProject_ZhangMen);
    FORM_FIELD("{ElementSets of LineagePointProjectTable}", Text, lineagePointProject_Trait);
    FORM_FIELD("{ElementSets of LineagePointProjectTable}", Text, lineagePointProject_WuXue);
    FORM_FIELD("{ElementSets of LineagePointProjectTable}", Text, lineagePointProject_XiaKe);
    FORM_FIELD("{ElementSets of LineagePointProjectTable}", Text, lineagePointProject_Article);
    FORM_FIELD("{ElementSets of LineagePointProjectTable}", Text, lineagePointProject_Event);

    // The world: the adventure map and its places, the land around the sect, the factions
    FORM_FIELD("{?BuildSource/ScriptObject/XXMap/~.xml}", Text, xxMapConfig);
    KEY_FIELD(XXMapLocationTable, std::vector<Text>, xxMapLocationConfig);
    KEY_FIELD(LocationGroupTable, Text, territoryConfig_Hallvar);
    KEY_FIELD(LocationGroupTable, Text, territoryConfig_HouShan);
    KEY_FIELD(LocationGroupTable, std::vector<Text>, territoryConfig_ZhouBian);
    KEY_FIELD(FactionTable, std::vector<Text>, screenFactionConfig);
    KEY_FIELD(ShengWangLevelsTable, Text, shengwangLvsFeedback);

    // What is drawn for each period: errands in the territory, interactions and stories on the map
    FIELD(std::vector<StringDic>, territoryConfigNormalInteractionSets);
    FIELD(int32_t, xxInteractionExtractionCountLimit);
    FIELD(int32_t, xxInteractionRoleExtractionCountLimit);
    FIELD(std::vector<XXMapInteractionExtractConfig>,
          XunXXMapInteractionNormalExtractConfig);                                        // by fame level
    FIELD(std::vector<XXMapInteractionExtractConfig>, XunXXMapInteractionExtractConfig);  // by stability
    FIELD(int32_t, xxStoryEventExtractionCount);
    KEY_FIELD(ElementSets, Text, nessnecessityXXStoryEventSets);  // as soon as their conditions hold
    FIELD(std::vector<StoryEventTypeAndSetsConfig>, xxStoryEventExtractionSets);
    FIELD(std::vector<StoryEventExtractConfig>, XunStoryEventExtractConfigs);

    // The people
    FORM_FIELD("{ElementSets of BehaviorEventTable}", Text, CommonBehaviorSets);
    FIELD(std::vector<BaseBehaviorConfig>, XiaKeBaseBehaviorConfig);
    FIELD(std::vector<BaseBehaviorConfig>, GodBaseBehaviorConfig);
    FIELD(std::vector<RoleGodConfig>, gameGodRoles);
    FIELD(std::vector<ScreenRolesConfigData>, gameScreenRoles);

    // The calendar
    FIELD(std::vector<ScreenXXStoryEventConfigData>, gameScreenXXStoryEvent);
    FIELD(std::vector<ScreenProgressConfgData>, screenProgressConfgDatas);

    FIELD(std::vector<TravelTerrainElementTypeWeightSets>, travelTerrainElementTypeWeightSets);

    // Growth by fame level, and of attributes by aptitude
    FIELD(std::vector<float>, shengwangLevelUpgradeTimes);
    FIELD(std::vector<int32_t>, shengwangLevelUpgradeValues);
    FIELD(std::vector<int32_t>, shengwangLevelCountValues);  // the fame that each level wants
    FIELD(std::vector<int32_t>, shengwangLevelEveryExectionRewardExp);
    FIELD(std::vector<int32_t>, shengwangLevelEveryExectionRewardMoney);
    FIELD(std::vector<AptitudeLvAndAttributeLvExp>, attributeLevelUpgreatExp);

    // Null, or the empty text, where the scenario has no such entry.
    const ScreenProgressConfgData* GetMatchScreenProgress(int year, int month) const;
    const std::vector<TravelElementTypeWeightSets>* GetElementTypeWeightSetsMatchType(
        TerrainType terrain) const;
    std::string GetMatchStoryTypeXXStorySets(StoryEventConstructionType type) const;
    std::string GetGodKey(RoleGodType type) const;

    // What one may meet on such a terrain; without an entry, the usual things.
    RandomElementSets GetTravelTerrainElementTypeWeightSets(TerrainType terrain) const;
};

}  // namespace Vellmoor
