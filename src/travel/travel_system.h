// Journeys of a single role: the road, its supplies and what waits on it.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/enum_names.h"
#include "base/shared.h"
#include "base/sign.h"
#include "engine/geometry.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

NAMED_ENUM(TravelRunningState, None, Inited, Ready, GoOn, Pause, ChangeRoad, ChangeToExtraRoad, Action,
           AVGStory, AVGCompetition, Transaction, Battle, ArrayEnd, Over);

class RoleSP;
class TravelConfig;
class TravelGlobalConfig;
class TravelTaskTable;

class TravelSystem : public ZRGameSystem {
  public:
    TravelRunningState CurrentTravailState() const;
    bool Configed() const;      // where it leads is known
    bool DisplyReadUI() const;  // the player prepares himself before it begins

    void SetCurrentTravailState(TravelRunningState state);

    // --- Where it leads ---
    using Journey = Row<TravelConfig>;
    void ConfigTravail(const Journey& journey);
    void CustomTravelConfig(const Journey& journey, int32_t supply, int32_t money, bool enableCd,
                            bool personal, bool backToMain);
    Shared<RoleSP> TravelRole() const;
    void ConfirmTravelWorker(const Shared<RoleSP>& role);
    void ConfigGlobalTravel(const Row<TravelGlobalConfig>& travel);
    void ChangeToExtraRoad(const Journey& road);
    void BackToMainRoad();

    // --- Under way ---
    void TravelPause();
    void TravelGoOn();
    void SetTravelBadOver(bool isOver, bool doubleCd);  // it ends badly, perhaps at once
    engine::Vector2 TravelSpaceCoords() const;
    void SetTravelSpaceCoords(engine::Vector2 place);
    int32_t CurrentTerrainTID() const;
    // What was met on the way is over.
    void DoTravelInteractionAfterExcute();
    void DisplyTravelDialogue(std::string_view text);  // the traveller says it

    // --- The terrain that the party has reached ---
    // What can be done with the things on it.
    void SetElementInteractionState(std::string_view interactionKey, bool active);
    void DespawnElementObj(std::string_view elementKey);
    void DisableInteractionsWithoutElement();
    void RemoveBarrierStop();
    void SetTerrainForceStop(bool value);

    // --- What is used and earned ---
    int32_t CarryMoney() const;
    void ChangeCarryMoney(Sign sign, int32_t liang);
    int32_t SupplyCount() const;
    void ChangeSupply(Sign sign, int32_t count);
    int32_t TimeSpend() const;
    void ChangeTimeSpend(int32_t time);
    void AddExploreRate(std::string_view key, int32_t rate);
    void AddTravelPoint(int32_t points);
    void AddTravelTask(const Row<TravelTaskTable>& task);
    void CheckTravelTask();
    void TravelShopConfig(const std::vector<std::string>& keys);

    // A unit of supply costs more the more of them are carried for the distance, and the better known the
    // sect.
    static float ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv);
};

// What ten days change for those who are on the road.
void TravelXunPassLogic(int number = 1);

}  // namespace Vellmoor
