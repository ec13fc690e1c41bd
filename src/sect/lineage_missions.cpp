// What the goals of a run are worth for the next ones.
#include "sect/lineage_missions.h"

#include "base/field_text.h"
#include "base/not_built.h"
#include "game/records/game_runtime_data.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/tables/lineage_mission_table.h"

namespace Vellmoor {

namespace {

// Finished is text, and just the exact "true" counts; an empty field is a mission still open.
bool IsFinish(const LineageMissionSP& mission) {
    return mission.Finished == "true";
}

// A key without a row, or a row without a score, is worth 0, so callers can add the result
// unchecked.
int ScoreOf(const LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    return row && !row->score.empty() ? FromText<int32_t>(row->score) : 0;
}

// The last of the steps that are done without a gap from the first on, or the mission itself.
const LineageMissionSP& GetCurrentFinishProgress(const LineageMissionSP& mission) {
    // Starting at the mission gives an answer even when the first step is open. With steps done,
    // done, open, done the second is returned, since the fourth lies behind a gap.
    const auto* reached = &mission;
    for (const auto& step : mission.ChildList) {
        if (!IsFinish(*step)) break;
        reached = step.Get();
    }
    return *reached;
}

int GetLineageScore(const LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    if (!row) return 0;
    int sum = 0;
    // A type that can't be read counts as Normal, so such a mission pays only when it is finished.
    switch (EnumFrom<LineageMissionType>(row->type).value_or(LineageMissionType::Normal)) {
        case LineageMissionType::Normal:
            return IsFinish(mission) ? ScoreOf(mission) : 0;
        case LineageMissionType::Progress:
            // Only the step reached pays, not the sum of those before it: steps worth 10, 20 and
            // 30 with two done give 20.
            return ScoreOf(GetCurrentFinishProgress(mission));
        case LineageMissionType::Collection:
            // Here each finished part pays for itself, in whatever order they were done: parts
            // worth 10, 20 and 30 with the first and last done give 40.
            for (const auto& part : mission.ChildList) sum += IsFinish(*part) ? ScoreOf(*part) : 0;
            return sum;
        case LineageMissionType::System:
            // The number comes from the record and not from the table, and Finished plays no part
            // in it.
            return mission.SysScore;
    }
    return 0;
}

}  // namespace

void UpdateLineageMissionFinish() {
    NotBuilt("VellmoorGame.UpdateLineageMissionFinish");
}

int GetSumLineageScore() {
    int sum = 0;
    for (const auto& mission : GameRuntimeData::Instance()->LineageMissionList)
        sum += GetLineageScore(*mission);
    return sum;
}

}  // namespace Vellmoor
