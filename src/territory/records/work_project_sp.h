// A standing job at a location, and the members who do it.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class WorkProjectTable;

class WorkerBox : public SaveablePojo<WorkerBox> {
  public:
    WorkerBox();

    SAVED(Text, WorkerKey);
    SAVED(int32_t, WorkTimes);    // days
    SAVED(int32_t, PointsGiven);  // execution points that he had when he came, and no longer after
    SAVED(Text, Report);          // the harvest: name, X and count, joined by #

    std::string GetReportString() const;  // one entry a line
    void AddReportString(std::string_view name, int count);
};

class WorkProjectSP : public SaveablePojo<WorkProjectSP> {
  public:
    WorkProjectSP();

    SAVED(Text, Key);
    SAVED(Text, LocationID);
    SAVED(int32_t, LocationRecord);  // the place's own id; 0 in old saves
    SAVED(int32_t, Level);
    SAVED(int32_t, Duration);  // ten-day periods that are left; -1: for ever
    SAVED(int32_t, Position);  // places for workers
    SAVED(int32_t, SkillTeacherLv);
    SAVED_LIST(WorkerBox, Workers);

    Shared<const WorkProjectTable> Table() const;
    Text Series() const;
    // Empty when there is none.
    Shared<WorkerBox> GetWorker(int index) const;
    Shared<WorkerBox> GetWorker(std::string_view workerKey) const;
    // How much a behaviour is at home in this work; 0 for any other.
    int GetBehavioeWeight(std::string_view behavior) const;
    // The attributes that matter.
    std::vector<std::string> GetAboutAttrName() const;
};

}  // namespace Vellmoor
