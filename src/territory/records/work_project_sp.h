// A standing job at a location, and the members who do it.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class WorkerBox : public SaveablePojo<WorkerBox> {
  public:
    WorkerBox();

    SAVED(Text, WorkerKey);
    SAVED(int32_t, WorkTimes);  // days
    SAVED(Text, Report);        // the harvest: name, X and count, joined by #
};

class WorkProjectSP : public SaveablePojo<WorkProjectSP> {
  public:
    WorkProjectSP();

    SAVED(Text, Key);
    SAVED(Text, LocationID);
    SAVED(int32_t, Level);
    SAVED(int32_t, Duration);  // ten-day periods that are left; -1: for ever
    SAVED(int32_t, Position);  // places for workers
    SAVED(int32_t, SkillTeacherLv);
    SAVED_LIST(WorkerBox, Workers);
};

}  // namespace Vellmoor
