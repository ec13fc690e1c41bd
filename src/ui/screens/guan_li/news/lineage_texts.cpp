/*
 * Turns lineage missions into the texts their list shows: a title, a detail and the sum of points.
 * A mission's type decides which table row is read: a Progress mission speaks through its next
 * step, a Collection through its children, and others through their own row. A missing row gives
 * an empty text, not an error.
 */
#include "ui/screens/guan_li/news/lineage_texts.h"

#include "base/format.h"
#include "base/numbers.h"
#include "game/game_over_mark.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/standing/lineage_missions.h"
#include "sect/tables/lineage_mission_table.h"
#include "world/text_now.h"

namespace Vellmoor {

namespace {

// Where nothing is counted, the name is enough.
std::string WithProgress(const LineageMissionTable& row, const LineageMissionSP& mission) {
    // The pair comes target first but is printed the other way round: target 10 and current 3 read
    // as （3/10）.
    if (row.targetAttribute.empty()) return std::string(row.name);
    auto [target, current] = GetMissionTargetAttribute(mission);
    return Format("{0}（{1}/{2}）", {row.name, current, target});
}

// A life that is over leads to nothing more.
std::string WhatLeadsTo(const LineageMissionTable& row) {
    if (isGameOver()) return "";
    auto next = TextNow(row.nextNow, "");
    return next.empty() ? "" : "\n<size=28><color=#6F665C>" + next + "</color></size>";
}

std::string GetMissionDesc(const LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    if (!row) return "";
    // Only Normal missions carry a score and a 0/1 or 1/1 mark; what comes next is added only
    // while they are unfinished.
    if (MissionType(mission) != LineageMissionType::Normal) return row->desc;
    if (IsFinish(mission)) return Format("{0}（{1}）：1/1", {row->desc, row->score});
    return Format("{0}（{1}）：0/1", {row->desc, row->score}) + WhatLeadsTo(*row);
}

}  // namespace

std::string GetMissionTitleName(const LineageMissionSP& mission) {
    if (MissionType(mission) == LineageMissionType::Progress) {
        const auto& next = GetNextProgress(mission);
        auto row = LineageMissionTable::GetTable(next.Key);
        return row ? WithProgress(*row, next) : "";
    }
    auto row = LineageMissionTable::GetTable(mission.Key);
    if (!row) return "";
    return WithProgress(*row, mission);
}

std::string GetMissionDetail(const LineageMissionSP& mission) {
    switch (MissionType(mission)) {
        case LineageMissionType::Collection: {
            std::string lines;
            for (const auto& child : mission.ChildList)
                lines += (lines.empty() ? "" : "\n") + GetMissionDesc(*child);
            return lines;
        }
        case LineageMissionType::Progress: {
            auto row = LineageMissionTable::GetTable(GetNextProgress(mission).Key);
            return row ? row->desc + WhatLeadsTo(*row) : "";
        }
        default:
            return GetMissionDesc(mission);
    }
}

// The product is cut, not rounded: a score of 7 shows 8 at level 1 (8.4) and 10 at level 2 (10.5).
// Other levels show the score as it is.
std::string SumOfLineage(int score, int worldLevel) {
    auto times = [score](float factor) { return TruncateToInt(static_cast<float>(score) * factor); };
    if (worldLevel == 1) return Format("总传承点数：{0}(困难模式+20%)", {times(1.2f)});
    if (worldLevel == 2) return Format("总传承点数：{0}(受苦模式+50%)", {times(1.5f)});
    return Format("总传承点数：{0}", {score});
}

}  // namespace Vellmoor
