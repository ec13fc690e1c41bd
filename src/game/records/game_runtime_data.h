// The state of one run of the game: the sect, its calendar and every list that the systems work on.
#pragma once

#include "game/records/game_status.h"
#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ArticleInstanceSP;
class BuildingPlanSP;
class FactionSP;
class GameMemeoryArticleSp;
class GameMemeoryRoleSp;
class GameRecordFlagSP;
class GameScriptDelayMachine;
class GameStoryNoteSP;
class HallvarLiuPaiTemplateSP;
class HallvarStateSP;
class HallvarWuXueSP;
class LineageMissionSP;
class LocationExploreTreeSP;
class RoleSP;
class ScreenPlayTimeSP;
class StoryFutureRecordSP;
class StoryGroupTreeRecordSP;
class StoryProgressSP;
class StrategyTreeSP;
class TerritoryLocationSceneSP;
class TravelGlobalSP;
class WorkProjectSP;
class XXMapInteracionOverFeedbackRecordSP;
class XXMapInteractionSP;
class XXMapLocationSP;
class XXStoryDayLineSP;
class XXStoryEventSP;

// Nothing of its own yet; old saves hold one.
class GameRuntimePool : public SaveablePojo<GameRuntimePool> {
  public:
    GameRuntimePool();
    static Shared<GameRuntimePool> Instance();
};

class GameRuntimeData : public SaveablePojo<GameRuntimeData> {
  public:
    GameRuntimeData();
    // Of the current save root.
    static Shared<GameRuntimeData> Instance();

    // The save itself
    SAVED(int32_t, SaveID, -1);
    SAVED(Text, SaveTimes);
    SAVED(Text, GameTimes);
    SAVED(GameStatus, LastRunGameState);
    SAVED_CHILD(SaveableStringDictionary, KeyValues);  // also free keys of the systems
    SAVED_CHILD(GameRuntimePool, GameRuntimePoolData);
    SAVED_LIST(GameMemeoryRoleSp, MemoryRoles);  // what scripts remember for as long as the game
    SAVED_LIST(GameMemeoryArticleSp, MemoryArticle);

    // Calendar and world
    KEY_VALUE(Text, CurrentGameScreenPlayKey, "");  // the scenario
    SAVED_CHILD(ScreenPlayTimeSP, GameStartTime);
    SAVED_CHILD(ScreenPlayTimeSP, CurrentGameTime);
    KEY_VALUE(int32_t, NowGameRound, 0);
    KEY_VALUE(int32_t, PreGameRound, 0);
    KEY_VALUE(bool, EnableSummarizeGuanLi, false);
    KEY_VALUE(int32_t, GameWorldLevel, 0);
    KEY_VALUE(bool, IsJustHome, false);  // from the road, and hasn't read yet how they fared there

    // The sect
    KEY_VALUE(Text, HallvarNameA, "未知");
    KEY_VALUE(Text, HallvarNameB, "未知");
    KEY_VALUE(Text, HallvarMoney, "0.0");  // liang and wen
    KEY_VALUE(int32_t, HallvarShengWang, 0);
    KEY_VALUE(int32_t, AfterRewardShengWang, 0);
    KEY_VALUE(int32_t, HallvarShengWangLevel, 1);
    KEY_VALUE(int32_t, CurrentHallvarWenDing, 0);
    SAVED_LIST(HallvarStateSP, HallvarStateList);
    SAVED_LIST(HallvarWuXueSP, HallvarWuXueList);
    SAVED_LIST(HallvarLiuPaiTemplateSP, HallvarLiuPaiTemplateList);
    KEY_VALUE(int32_t, HallvarRenCaiPoint, 0);

    // Travel
    SAVED(int32_t, CurrentHorsePower);
    SAVED_LIST(TravelGlobalSP, UnlockedTravelInfo);
    SAVED_TEXTS(FinishedTravelTask);
    SAVED_CHILD_AS("TravelExplorePointInfo", SaveableStringDictionary, TravelExploreRateInfo);

    // Adventure: stories and the map
    SAVED_LIST(StoryProgressSP, XXStoryProgressList);
    SAVED_LIST(XXStoryDayLineSP, XXStoryDayLineList);
    SAVED_LIST(StoryFutureRecordSP, StoryFutureRecordList);
    SAVED_LIST(StoryGroupTreeRecordSP, StoryGroupTreeRecordList);
    SAVED_LIST(XXStoryEventSP, PrepareStoryEventList);
    SAVED_CHILD(SaveableStringDictionary, XXStoryHappenMark);
    SAVED(float, XingXiaDayProgress);
    SAVED_LIST(XXMapInteractionSP, XXMapInteractionList);
    SAVED_LIST(XXMapLocationSP, XXMapLocationList);
    SAVED_LIST(FactionSP, FactionList);
    SAVED_LIST(XXMapInteracionOverFeedbackRecordSP, XXMapInteracionOverFeedbackRecordList);

    // Roles
    SAVED_LIST(RoleSP, XiaKeMembers);  // the sect's
    SAVED_LIST(RoleSP, GodRoles);
    SAVED_LIST(RoleSP, NPCRoles);

    // Territory
    SAVED_LIST(TerritoryLocationSceneSP, TerritorySceneList);
    SAVED_LIST(BuildingPlanSP, CurrentBuildPlanList);
    SAVED_CHILD(SaveableStringDictionary, InteractionHappenMark);
    SAVED(Text, CurrentIndependentScene);
    SAVED_LIST(WorkProjectSP, WorkProjects);
    SAVED_LIST(ArticleInstanceSP, HallvarWareHouse);

    // Goals, notes and what scripts keep
    SAVED_LIST(GameStoryNoteSP, GameStoryNoteList);
    SAVED_LIST(LineageMissionSP, LineageMissionList);
    SAVED_LIST(LocationExploreTreeSP, LocationExploreTreeList);
    SAVED_LIST(StrategyTreeSP, StrategyTreeSPList);
    SAVED_LIST(GameRecordFlagSP, GameRecordFlagList);
    SAVED_LIST(GameScriptDelayMachine, GameScriptDelayMachineList);

    std::string SaveDesc() const;

    std::string HallvarName() { return HallvarNameA() + HallvarNameB(); }
    static constexpr char userKeyTag[] = "[User]";  // what the key of the player's own role begins with
    // Empty while there is none.
    Shared<RoleSP> UserRole() const;
    // How often something may still be done in a scene.
    int32_t LocationInteractionCount(std::string_view scene);
    void SetLocationInteractionCount(std::string_view scene, int32_t count);

    // How much of a region is explored, in percent.
    int32_t GetTravelExploreRate(std::string_view key);
    void AddTravelExploreRate(std::string_view key, int32_t value);
};

}  // namespace Vellmoor
