// One plot of land and the building that stands on it.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class BuildEntity;
class BuildingStructure;
class GameScriptTriggerMachine;
class GeographicalStructure;
class ReportMessageSP;
class TerritoryLocationInteractionSP;
class TheaterSP;
class TransactionTableSP;

NAMED_ENUM(TerritoryTerrainType, Plain, Wood, Hill, Ridge, Gorge, Marsh, WaterArea);
NAMED_ENUM(TerritoryPropertyType, Hallvar, HouShan, ZhouBian);
NAMED_ENUM(TerritoryStructureType, Single, FactionMain, FactionChild);

// A peculiarity of a location; its row says what it brings.
class TerritoryBuildFeatureSP : public SaveablePojo<TerritoryBuildFeatureSP> {
  public:
    TerritoryBuildFeatureSP();
    SAVED(Text, FeatureKey);
};

class TerritoryLocationSP : public SaveablePojo<TerritoryLocationSP> {
  public:
    TerritoryLocationSP();

    // The land
    SAVED(Text, GeographicalStructureKey, "");
    SAVED_AS("LocationTerrainTypeValue", TerritoryTerrainType, TerrainType);
    SAVED_AS("TerritoryPropertyTypeValue", TerritoryPropertyType, PropertyType);  // whose land it is
    SAVED_AS("TerritoryStructureTypeValue", TerritoryStructureType, StructureType);
    SAVED(Text, SceneKey);
    SAVED(Text, GroupKey);
    SAVED(Text, ParentLocationKey);  // the main location of its faction, or "Hallvar"

    // The building
    SAVED(Text, BuildEntityKey);
    SAVED(int32_t, HappenLv);
    SAVED(int32_t, MaxExtensionCount);
    SAVED(int32_t, CurrentExtensionCount);
    SAVED(int32_t, CurrentScaleLv);
    SAVED(int32_t, ScaleUpgradeExp);
    SAVED(Text, CurrentBuildTeamKey);  // who built it
    SAVED(Text, SecondName, "");       // replaces the build entity's, unless it is empty or "None"
    SAVED(Text, SecondDesc, "");
    SAVED_LIST(TerritoryBuildFeatureSP, FeatureList);

    // What happens there
    SAVED_LIST(TerritoryLocationInteractionSP, InteractionTables);
    SAVED_LIST(TheaterSP, TheaterList);
    SAVED_LIST(TransactionTableSP, TransactionTableList);
    SAVED_LIST(ReportMessageSP, ReportList);

    SAVED_CHILD(SaveableStringDictionary, KeyValues);  // also the finished and the possible extensions
    KEY_VALUE(bool, EnableDisply, true);               // it is on its scene's map
    KEY_VALUE(bool, EnableGarrison, false);            // it may have a governor
    KEY_VALUE(Text, GarrisonRole, "");
    KEY_VALUE(bool, EnableInvestment, false);
    KEY_VALUE(int32_t, InvestmentCapital, 0);
    KEY_VALUE(int32_t, CurrentXunCollectCount, 0);

    // --- What follows from it ---

    // Scene, group and building, joined by #. Two places with the same building in one group share it; Id()
    // is the place's own.
    std::string LocationID() const;
    std::string ShowName() const;
    std::string Desc() const;
    // Empty, with a line in the log, where no table has them.
    Shared<const BuildEntity> GetBuildEntity() const;
    Shared<const BuildingStructure> GetBuildingStructure() const;
    Shared<const GeographicalStructure> GetGeographicalStructure() const;

    // Empty when there is none.
    Shared<TerritoryBuildFeatureSP> GetFeature(std::string_view key) const;
    Shared<TerritoryLocationInteractionSP> GetInteractionMatchTableKey(std::string_view tableKey) const;
    Shared<TheaterSP> GetTheater(std::string_view key) const;
    Shared<TransactionTableSP> GetTransaction(std::string_view key) const;
    bool HasFeature(std::string_view key) const { return GetFeature(key) != nullptr; }
    Shared<TheaterSP> CreateTheater(std::string_view key);
    void RemoveTransaction(std::string_view key);

    // --- The building's extension tree: which nodes are in it, and which of them are built ---

    void AddExtensionTableRecord(std::string_view extensionKey, std::string_view nodeType);
    std::vector<std::string> GetExtensionTableRecord();
    // The first record of a node stays.
    void AddExtensionFinishRecord(std::string_view extensionKey, int scaleNumber, std::string_view features);
    bool HasExtensionFinishRecord(std::string_view extensionKey);
    std::string GetExtensionFinishRecordProject(std::string_view extensionKey);  // "Number:3/Features:..."
    void ClearExtensionRecords();  // of both kinds: another building grows another tree

    // Not saved: the effects of its features, made when they are first asked for (location_effects.h).
    Shared<GameScriptTriggerMachine> triggerMachine;
};

}  // namespace Vellmoor
