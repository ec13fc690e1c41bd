// Finds the places of the land around the sect, lets them grow, and knows where the player is at the moment.
// What can be done with a place lies in the folders beside this one.
#pragma once

#include <array>
#include <functional>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class BuildingPlanSP;
class RoleSP;
class TerritoryLocationGroupSP;
class TerritoryLocationInteractionSP;
class TerritoryLocationSP;
class TerritoryLocationSceneSP;
class WorkProjectSP;

class GameTerritorySystem : public ZRGameSystem {
  public:
    using Location = Shared<TerritoryLocationSP>;
    using Locations = std::vector<Location>;
    using Group = Shared<TerritoryLocationGroupSP>;
    using Groups = std::vector<Group>;

    static constexpr char HALLVAR_SCENE_KEY[] = "HallvarScene";
    static constexpr char HALLVAR_GROUP_KEY[] = "HallvarGroup";
    static constexpr char HOUSHAN_GROUP_KEY[] = "HouShanGroup";
    // The scale at which each column of an extension tree opens, from column 1 on.
    static constexpr std::array EXTENSION_LV_NUMBER{0.0f, 15.0f, 30.0f, 45.0f, 60.0f};

    void OnCreate() override;  // from then on all heroes feel what the sect's buildings do
    void Clear() override;

    // --- What the player is doing. None of it is saved. ---

    // The scene that he has entered; the sect's own until then, and after the empty text.
    std::string CurrentEnterScene() const;
    void SetCurrentEnterScene(std::string_view sceneKey) { currentEnterScene_ = sceneKey; }
    Shared<TerritoryLocationInteractionSP> CurrentInteraction;  // until its scene is over
    Location CurrentInteracationLocation() const { return interactionLocation_; }
    void SetCurrentInteracationLocation(const Location& location) { interactionLocation_ = location; }
    bool CanSaveInteraciton = false;  // it has cost something, so the game is saved when its scene is over
    Location CurrentContrlLocation;   // is being set up; scripts call it "[System]"

    // --- Queries: scene by scene, group by group, from left to right. Without a match they are empty. ---

    Locations GetTerritoryMapList() const;
    Locations GetTerritoryMapList(std::string_view sceneKey) const;
    const Groups& GetTerritoryLocationGroupList(std::string_view sceneKey) const;
    Groups GetTerritoryLocationGroupHallvarZhouBian() const;  // all around the sect but its own
    Locations GetHallvarLocationList() const;                 // the sect's buildings, ruins among them
    Locations GetFactionLocationList() const;                 // the seats of factions
    Locations GetLoactionListMatchParentKey(
        std::string_view parentKey) const;  // a seat and what belongs to it
    Locations GetTerritoryLocationMatchGeographic(std::string_view key) const;

    Shared<TerritoryLocationSceneSP> GetTerritoryLocationScene(std::string_view sceneKey) const;
    Group GetTerritoryLocationGroup(std::string_view sceneKey, std::string_view groupKey) const;
    Group GetTerritoryLocationGroup(std::string_view groupKey) const;
    // The first one of that building; "[System]" is the place that is being set up.
    Location GetTerritoryLocationMatchBuildEntityKey(std::string_view key) const;
    Location GetTerritoryLocationMatchLocationID(std::string_view locationID) const;
    Location GetTerritoryLocationForAction(std::string_view action) const;  // "BuildEntity:柳溪茶馆"
    // As scripts name it: "[$InteractionBuild]" is where something is being done.
    Location GetSctiptTargetLocation(std::string_view targetKey) const;
    bool HasTerritoryLocationBuildEntity(std::string_view key) const;
    bool HasFactionTerritoryLocation(std::string_view key) const;

    // Where a job or a plan belongs, and the place that somebody governs: by the place's own id, because two
    // places can have the same building. Old saves only have its name.
    Location LocationOf(const WorkProjectSP& project) const;
    Location LocationOf(const BuildingPlanSP& plan) const;
    Location GarrisonLocationOf(const RoleSP& role) const;

    // --- Growth ---

    // Needs go by the final level; only the levels that are won or lost are stored.
    void AddLocationScaleExp(TerritoryLocationSP& location, int exp);
    void ReduceLocationScaleExp(TerritoryLocationSP& location, int exp);
    static int ScaleAfter(TerritoryLocationSP& location, int exp);  // if it got so much more
    int GetJiangWuTangScaleLevel() const;                           // of the training hall; 0 without one
    void RefreshAllLocationTriggers();                              // of the sect's buildings

  private:
    Location LocationOf(int record, std::string_view locationID) const;
    Location FindLocation(const std::function<bool(TerritoryLocationSP&)>& isIt) const;
    Locations FindLocations(const std::function<bool(TerritoryLocationSP&)>& isOne) const;

    std::string currentEnterScene_;
    Location interactionLocation_;
};

}  // namespace Vellmoor
