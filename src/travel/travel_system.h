// Journeys of a single hero: the door to all that has to do with the one under way. Behind it, each part has
// a room of its own: road/, elements/, run/, tasks/ and shop/. What the windows show of it lies in Now().
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/sign.h"
#include "base/verdict.h"
#include "sect/warehouse/article_stock.h"
#include "travel/journey.h"
#include "travel/run/travel_run.h"
#include "travel/shop/explore_shop.h"

namespace Vellmoor {

class RoleSP;
class TravelExploreRateTable;
class TravelTaskTable;
struct TravelExit;

class TravelSystem : public ZRGameSystem {
  public:
    void OnCreate() override;
    void Clear() override;  // a game is over
    void Update(float elapseSeconds, float realElapseSeconds) override;

    const Journey& Now() const { return now_; }
    TravelRunningState CurrentTravailState() const { return now_.party.State(); }
    void SetCurrentTravailState(TravelRunningState state);
    bool Configed() const { return now_.IsConfiged(); }      // where it leads is known
    bool DisplyReadUI() const { return now_.displyReadUI; }  // the player prepares himself before it begins

    // --- Where it leads ---

    using RoadRow = Row<TravelConfig>;
    void ConfigTravail(const RoadRow& road);
    void CustomTravelConfig(const RoadRow& road, int32_t supply, int32_t money, bool enableCd, bool personal,
                            bool displyReadyUI);
    Shared<RoleSP> TravelRole() const;
    void ConfirmTravelWorker(const Shared<RoleSP>& role);
    // Its script chooses the road. He gets the points back if it can't be walked.
    void ConfigGlobalTravel(const Row<TravelGlobalConfig>& travel, int32_t paidExecution = 0);
    // One that he has chosen himself, and not a story. Whoever can't pay for his supplies thinks better of
    // it.
    bool CanCallOff() const { return now_.offer != nullptr && !now_.IsUnderWay(); }
    void CallOff();
    Verdict PayForJourney(std::vector<TakenArticle>& packed);  // for what was chosen before the first step
    void StartTravel();
    // One that was saved. He stands where he was, or comes home where that road is gone.
    void TakeUpSavedJourney();
    void RunTravel();  // whichever of the two it is, unless he is on his way already
    // Else he would have all that has happened since the last menu, and meet it again.
    bool CanSave() const { return !now_.IsUnderWay() || now_.isAtMenu; }

    // --- Under way ---

    bool AcceptsInteraction() const { return run_.AcceptsInteraction(); }
    bool CanGoOn() const { return run_.CanGoOn(); }
    void TravelPause() { run_.Pause(); }
    void TravelGoOn() { run_.GoOn(); }
    // These are refused while something else goes on.
    bool TravelChangeRoad(bool spend) { return run_.ChangeRoad(spend); }
    bool TravelInteraction(size_t number) { return run_.Interact(number); }
    TravelMoveType TravelWalkOrRunning();
    void ChangeToExtraRoad(const RoadRow& road) { run_.ChangeToExtraRoad(road); }
    void BackToMainRoad() { run_.BackToMainRoad(); }
    void SetTravelBadOver(bool isOver, bool doubleCd);  // it ends badly, perhaps at once
    engine::Vector2 TravelSpaceCoords() const { return now_.spaceCoords; }
    void SetTravelSpaceCoords(engine::Vector2 place) { now_.spaceCoords = place; }
    int32_t CurrentTerrainTID() const { return now_.party.CurrentTerrainTID(); }
    // A trade on the way is over.
    void DoTravelInteractionAfterExcute() { run_.FinishTrade(); }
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
    int32_t SupplyCount() const { return now_.supplyCount; }
    void ChangeSupply(Sign sign, int32_t count) { run_.ChangeSupply(sign, count); }
    int32_t TimeSpend() const { return now_.timeSpend; }
    void ChangeTimeSpend(int32_t time) { run_.ChangeTimeSpend(time); }
    bool HasExploreRate() const;
    Row<TravelExploreRateTable> ExploreRateConfig() const;  // empty where nothing is explored
    int32_t ExploreRate() const;                            // in percent
    void AddExploreRate(std::string_view key, int32_t rate);
    void AddTravelPoint(int32_t points) { now_.AddTravelPoint(points); }
    void AddTravelTask(const Row<TravelTaskTable>& task);
    void CheckTravelTask();
    void TravelShopConfig(const std::vector<std::string>& keys);
    std::vector<TravelExploreShopItems> DrawShopCards(const std::vector<std::string>& keys);
    Verdict BuyTravelShopItem(const TravelExploreShopItems& item);

  private:
    void ClearTravail();
    void OnTravelExit(const TravelExit&);

    Journey now_;
    ElementDraw elements_{now_.drawn};
    ExploreShop shop_;
    TravelRun run_{now_, elements_};
};

// What ten days change for those who are on the road.
void TravelXunPassLogic(int number = 1);

}  // namespace Vellmoor
