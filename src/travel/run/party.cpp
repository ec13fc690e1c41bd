/*
 * Moves the travellers along by elapsed seconds, as a small state machine. In GoOn the angle
 * grows; in ChangeRoad and Action a timer runs down instead. ChangeState remembers the state
 * before, and by that FinishWaiting chooses whether the party goes on or pauses.
 */
#include "travel/run/party.h"

#include "travel/road/travel_terrain_data.h"

namespace Vellmoor {

namespace {

constexpr float walkSpeed = 4.5f, runningSpeed = 9;  // degrees a second
constexpr float secondsToChangeRoad = 2.4f, secondsOfAction = 2.7f, secondsOfHastyAction = 0.8f;

}  // namespace

void Party::ChangeState(TravelRunningState state) {
    preState_ = state_;
    state_ = state;
}

void Party::OnChangeRoad() {
    ChangeState(TravelRunningState::ChangeRoad);
    secondsLeft_ = secondsToChangeRoad;
}

void Party::OnAction() {
    ChangeState(TravelRunningState::Action);
    secondsLeft_ = moveType_ == MoveType::Running ? secondsOfHastyAction : secondsOfAction;
}

void Party::StandAt(const Place& place) {
    place_ = place;
    hasChangedRoad_ = false;
}

bool Party::Walk(float seconds) {
    if (state_ == TravelRunningState::ChangeRoad || state_ == TravelRunningState::Action)
        return FinishWaiting(seconds);
    if (state_ != TravelRunningState::GoOn) return false;
    // From cell 2 the next edge is at 30 degrees: running half a second from 27 gives 31.5, which
    // is cut to 30, and he is on cell 3.
    float next = static_cast<float>(place_.cell + 1) * degreesOfCell;
    place_.angle += seconds * (moveType_ == MoveType::Running ? runningSpeed : walkSpeed);
    if (place_.angle < next) return false;
    place_.angle = next;
    ++place_.cell;
    hasChangedRoad_ = false;
    return true;
}

bool Party::FinishWaiting(float seconds) {
    secondsLeft_ -= seconds;
    if (secondsLeft_ > 0) return false;
    bool changesRoad = state_ == TravelRunningState::ChangeRoad;
    // A wait that began in Ready ends in Pause, too.
    preState_ == TravelRunningState::GoOn ? OnGoOn() : OnPause();
    if (!changesRoad) return false;
    // Cell and angle stay; just the row changes.
    place_.groundID = place_.groundID == GroundID::A ? GroundID::B : GroundID::A;
    hasChangedRoad_ = true;
    return true;
}

}  // namespace Vellmoor
