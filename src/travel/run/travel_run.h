// What happens on the way, from the first step to the last: costs, what waits on a cell, what is done there,
// and how it all comes out. It needs no window; whoever shows a journey hears of it by travel_messages.h.
#pragma once

#include <string>

#include "base/sign.h"
#include "engine/loop/routine.h"
#include "travel/elements/element_draw.h"
#include "travel/journey.h"

namespace Vellmoor {

class TravelTerrainElementInteraction;

class TravelRun {
  public:
    TravelRun(Journey& journey, ElementDraw& elements) : now_(journey), elements_(elements) {}
    ~TravelRun() { Stop(); }
    TravelRun(const TravelRun&) = delete;

    // The road is laid, and he stands before it. Where none can be laid, he gets back what he has paid.
    void Start();
    void StandAtMenu();  // of the cell where he is
    void Walk(float seconds);
    void Stop();  // the journey is forgotten

    // --- The player's choices. They are refused while something else goes on. ---

    bool AcceptsInteraction() const;
    bool CanGoOn() const;  // nothing bars the way
    void GoOn();
    void Pause();
    bool ChangeRoad(bool spend);
    bool Interact(size_t number);  // of what can be done on the cell

    // --- For lines of script, in the middle of what happens ---

    void FinishInteraction();
    void ChangeToExtraRoad(const Row<TravelConfig>& road);
    void BackToMainRoad();
    void ChangeSupply(Sign sign, int32_t count);
    void ChangeTimeSpend(int32_t time);
    void FinishTrade() { tradeOver_.Finish(); }

    // For its first reason alone.
    void End(bool isDeadOfStarving);

  private:
    using Cell = Road::Cell;
    using Interaction = Row<TravelTerrainElementInteraction>;

    void BeginRoad();

    engine::Routine VisitCell(Cell cell);
    void TravelGoahead(const Cell& cell);
    void TellCell(const TravelTerrainData& cell);
    engine::Routine TellStory(Cell cell);
    void RunElementFeedback(const TravelTerrainData& cell);
    void ReachEnd();
    void RunTerrainElement(const Cell& cell);
    void BeginForcedBattle(const Cell& cell);

    engine::Routine DoInteraction(Cell cell, size_t number);
    void Pay(const TravelTerrainElementInteraction& row);
    engine::Routine DoAfterAction(Interaction row);
    engine::RoutineOf<bool> TryIt(Interaction row);
    engine::Routine Trade(Interaction row);
    engine::RoutineOf<bool> Compete(std::string terms);
    engine::RoutineOf<bool> Fight(std::string field);
    void ShowOutcome(const TravelTerrainElementInteraction& row, bool isWon);
    void ExecuInteractionFeedback(std::string_view lines);
    bool EndsHere();

    Journey& now_;
    ElementDraw& elements_;
    engine::RoutineHandle doing_, ending_;
    engine::Completion tradeOver_;
};

}  // namespace Vellmoor
