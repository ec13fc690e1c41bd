// Where the travellers are: on which row and cell of their road, and how far between two of them. The land
// turns below them, ten degrees for each cell, so the way is an angle, too. It moves by seconds alone:
//     party.OnGoOn();
//     if (party.Walk(0.1f)) Arrive();
#pragma once

#include "base/fields.h"
#include "travel/run/travel_running_state.h"

namespace Vellmoor {

NAMED_ENUM(TravelMoveType, Walk, Running);

class Party {
  public:
    using MoveType = TravelMoveType;
    struct Place {
        static constexpr XmlForm xmlForm{.attributes = true};

        FIELD(Text, groundID, "A");
        FIELD(int32_t, cell);
        FIELD(float, angle);  // since the road's beginning
    };
    static constexpr float degreesOfCell = 10;

    TravelRunningState State() const { return state_; }
    TravelRunningState PreState() const { return preState_; }
    void ChangeState(TravelRunningState state);

    const Text& CurrentGroundID() const { return place_.groundID; }
    int32_t CurrentTerrainTID() const { return place_.cell; }
    float Angle() const { return place_.angle; }
    MoveType GetMoveType() const { return moveType_; }
    void ChangeMoveType(MoveType type) { moveType_ = type; }

    void OnGoOn() { ChangeState(TravelRunningState::GoOn); }
    void OnPause() { ChangeState(TravelRunningState::Pause); }
    void OnChangeRoad();
    // He does something on the road. When he is done, it goes on as before.
    void OnAction();

    // True when the next cell is reached: where he stops, or on the other row.
    bool Walk(float seconds);
    // He comes from the other row, and hasn't left that cell since.
    bool HasJustChangedRoad() const { return hasChangedRoad_; }

    const Place& GetPlace() const { return place_; }
    void StandAt(const Place& place);

  private:
    bool FinishWaiting(float seconds);

    FIELD_AS("State", TravelRunningState, state_);
    FIELD_AS("MoveType", TravelMoveType, moveType_);
    FIELD_AS("Place", Place, place_);
    TravelRunningState preState_ = TravelRunningState::None;
    float secondsLeft_ = 0;
    bool hasChangedRoad_ = false;
};

}  // namespace Vellmoor
