// The stories of the adventure: what is planned, what runs, and what each has gone through.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ScreenPlayTimeSP;

class XXStoryEventSP : public SaveablePojo<XXStoryEventSP> {
  public:
    XXStoryEventSP();

    SAVED(Text, Key);
    SAVED(int32_t, HappenDay);  // of the month
    SAVED(bool, Happened);
    SAVED(bool, Prepared);
    SAVED(Text, WorkerName);
    SAVED(int32_t, WaiteTimes);      // days that are left
    SAVED(int32_t, StarWaiteTimes);  // of so many
};

// One day of the month.
class XXStoryDayLineSP : public SaveablePojo<XXStoryDayLineSP> {
  public:
    XXStoryDayLineSP();

    SAVED(int32_t, Day);
    SAVED_LIST(XXStoryEventSP, StoryEventList);
};

// The events of one story so far; the last one is running.
class StoryProgressSP : public SaveablePojo<StoryProgressSP> {
  public:
    StoryProgressSP();

    SAVED_LIST(XXStoryEventSP, XXStoryList);
    SAVED_AS("Finished", bool, IsFinish);
    SAVED_AS("ExProgress", bool, IsExProgress);  // it branched off another story
    SAVED(Text, CurrentSelectResult);
    SAVED_AS("HappenExStory", bool, IsHappenExStory);  // another one branched off
};

class StoryFutureRecordSP : public SaveablePojo<StoryFutureRecordSP> {
  public:
    StoryFutureRecordSP();

    SAVED(Text, StoryKey);
    SAVED_CHILD(ScreenPlayTimeSP, HappenTimes);  // day -1: any day of that month
};

}  // namespace Vellmoor
