// What the adventure map shows and offers.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ScreenPlayTimeSP;

NAMED_ENUM(XXMapInteractionState, Idle, Running, LoseEfficacy);

// An event at a place, a role under way, or something that happens by itself.
class XXMapInteractionSP : public SaveablePojo<XXMapInteractionSP> {
  public:
    XXMapInteractionSP();

    SAVED(Text, Key);
    SAVED(int32_t, MovePathIndex);  // the next point of a role's way
    SAVED(bool, Extraction);        // a candidate of a random draw
    SAVED(Text, TargetType);        // "Role" or "Team"
    SAVED(Text, TargetValue);       // role keys, one in each line
    SAVED_AS("StateValue", XXMapInteractionState, InteractionState);
    SAVED(int32_t, RemainingTime, -1);  // days
    SAVED(Text, StartLocation);
    SAVED(Text, EndLocation);
    SAVED_CHILD(ScreenPlayTimeSP, HappenTimes);  // the day on which it starts
};

class XXMapLocationSP : public SaveablePojo<XXMapLocationSP> {
  public:
    XXMapLocationSP();

    SAVED(Text, Key);
    SAVED(Text, Disply);
    SAVED(int32_t, FactionRange);
};

// Tells what became of an interaction that ran out of time.
class XXMapInteracionOverFeedbackRecordSP : public SaveablePojo<XXMapInteracionOverFeedbackRecordSP> {
  public:
    XXMapInteracionOverFeedbackRecordSP();

    SAVED(Text, Key);
    SAVED(Text, Title);
    SAVED(Text, Desc);
};

}  // namespace Vellmoor
