// Long-term goals of a run, and what they are worth for later runs.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class LineageMissionSP;
enum class LineageMissionType : int32_t;

bool HasLineageMission(std::string_view key);
// The first one whose target counts that, such as GameAsset. Empty when there is none.
Shared<LineageMissionSP> GetMissionAbout(std::string_view attribute);
void AddLineageMission(std::string_view key);
void RemoveLineageMission(std::string_view key);

// Whether they are reached by now. One that was reached can be lost again.
void UpdateLineageMissionFinish();
// A goal that has been reached since the last time, or a part of one; empty when there is none. Of several
// steps on the way to one goal it is the last. Each comes once in a run, even if it is lost and reached
// again.
std::string TakeReachedGoal();
bool WasTold(const LineageMissionSP& mission);  // by that
int GetSumLineageScore();
int GetCurrentScreenLineageScore();  // the best of earlier runs

// Of one mission
LineageMissionType MissionType(const LineageMissionSP& mission);
bool IsFinish(const LineageMissionSP& mission);
int GetLineageScore(const LineageMissionSP& mission);
// Its steps: the last one that is done without a gap, or itself; and the one to do next.
const LineageMissionSP& GetCurrentFinishProgress(const LineageMissionSP& mission);
const LineageMissionSP& GetNextProgress(const LineageMissionSP& mission);
struct MissionProgress {
    int target = 0, current = 0;
};
MissionProgress GetMissionTargetAttribute(const LineageMissionSP& mission);

// How often a game may be loaded before it costs points.
int GetLoadGameLimitCout();

}  // namespace Vellmoor
