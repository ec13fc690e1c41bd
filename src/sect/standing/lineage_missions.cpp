/*
 * Keeps the run's long-term goals in the saved runtime data, judges them against their table rows
 * and turns them into points. AddLineageMission puts a goal and its steps on the list, and
 * UpdateLineageMissionFinish writes the results that IsFinish and GetLineageScore later read
 * without judging again. TakeReachedGoal makes that update itself, then hands out one goal not
 * told before and leaves a mark in KeyValues against telling it twice. Scores are therefore only
 * as fresh as the last update.
 */
#include "sect/standing/lineage_missions.h"

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "script/conditions.h"
#include "sect/hallvar_system.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/sect_requests.h"
#include "sect/tables/lineage_mission_table.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Mission = Shared<LineageMissionSP>;

constexpr char loadedGames[] = "LoadGameCount";

SavedList<Mission>& Missions() {
    return GameRuntimeData::Instance()->LineageMissionList;
}

// A key without a row is logged and gives null, so callers check before they use the result.
Mission CreateLineageMission(std::string_view key) {
    if (!LineageMissionTable::GetTable(key)) {
        GameDebug::LogError(std::string("数据表为空，创建传承失败！：").append(key));
        return nullptr;
    }
    auto mission = MakeShared<LineageMissionSP>();
    mission->Key = key;
    // Neither "true" nor "false": not judged yet, which IsFinish takes as not finished.
    mission->Finished = "0";
    return mission;
}

// The mark hangs on the key and lies outside the mission, so it outlasts a rebuilt step list or a
// removed mission.
std::string MarkOfTold(const LineageMissionSP& mission) {
    return "LineageTold:" + mission.Key;
}

// Needs a row for the mission, which both callers have made sure of. A step without a row of its
// own is left out.
void AddSteps(LineageMissionSP& mission) {
    for (const auto& child : Lines(LineageMissionTable::GetTable(mission.Key)->childs)) {
        if (auto step = CreateLineageMission(child)) mission.ChildList.push_back(step);
    }
}

// Content may have put more steps on the way since the game began. What is reached is judged anew anyway.
void CatchUpWithContent(LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    if (!row || Lines(row->childs).size() == mission.ChildList.size()) return;
    // The old steps must go first, or AddSteps would append the full list behind them. The new
    // ones start unjudged, so the caller judges them right after.
    mission.ChildList.clear();
    AddSteps(mission);
}

bool HasSteps(LineageMissionType type) {
    return type == LineageMissionType::Progress || type == LineageMissionType::Collection;
}

int ScoreOf(const LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    return row ? ParseInt(row->score).value_or(0) : 0;
}

// Writes both outcomes, so a goal whose conditions no longer hold, or whose row is gone, is lost
// again.
void Judge(LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    bool isReached = row && ConditionsHold(row->conditions);
    mission.Finished = isReached ? "true" : "false";
}

// The row is there: MissionType gives System only when it has read that from one.
void JudgeSystemMission(LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    if (row->targetAttribute != loadedGames) return;
    // Loads within the limit earn nothing, those beyond it cost a point each. At xun 4 the limit
    // is 22: 20 loads give 0, 25 give -3.
    mission.SysScore =
        std::min(0, GetLoadGameLimitCout() - VellmoorGameSaveMgr::Instance().LoadGameSaveCount());
}

}  // namespace

bool HasLineageMission(std::string_view key) {
    return FindByKey(Missions(), key) != nullptr;
}

Shared<LineageMissionSP> GetMissionAbout(std::string_view attribute) {
    return FindFirst(Missions(), [&](const auto& mission) {
        auto row = LineageMissionTable::GetTable(mission.Key);
        // A prefix will do, because the name may be followed by a colon and more text.
        return row && row->targetAttribute.starts_with(attribute);
    });
}

// A key already on the list only brings a warning, and an unknown one adds nothing. The new
// mission and its steps stay unjudged until the next update.
void AddLineageMission(std::string_view key) {
    if (HasLineageMission(key))
        return GameDebug::LogWarning(std::string("已经存在相同的传承任务：").append(key));
    auto mission = CreateLineageMission(key);
    if (!mission) return;
    if (HasSteps(MissionType(*mission))) AddSteps(*mission);
    Missions().push_back(mission);
}

// The steps go with their mission, but the marks of what was told stay. A mission added again
// later does not announce the same goals anew.
void RemoveLineageMission(std::string_view key) {
    Missions().Remove(FindByKey(Missions(), key));
}

void UpdateLineageMissionFinish() {
    for (const auto& mission : Missions()) {
        auto type = MissionType(*mission);
        if (type == LineageMissionType::Normal) Judge(*mission);
        if (type == LineageMissionType::System) JudgeSystemMission(*mission);
        if (HasSteps(type)) {
            // Before the judging, so that steps rebuilt here get their result in the same pass.
            CatchUpWithContent(*mission);
            for (const auto& step : mission->ChildList) Judge(*step);
        }
    }
}

bool WasTold(const LineageMissionSP& mission) {
    return GameRuntimeData::Instance()->KeyValues->GetOrInit(MarkOfTold(mission), false);
}

std::string TakeReachedGoal() {
    UpdateLineageMissionFinish();
    // Asking also marks: a goal that this accepts will not be accepted again.
    auto take = [&](const Mission& goal) {
        if (!IsFinish(*goal) || WasTold(*goal)) return false;
        GameRuntimeData::Instance()->KeyValues->Set(MarkOfTold(*goal), true);
        return true;
    };
    for (const auto& mission : Missions()) {
        bool isWayToOneGoal = MissionType(*mission) == LineageMissionType::Progress;
        std::string reached;
        for (const auto& step : mission->ChildList) {
            if (!take(step)) continue;
            reached = step->Key;
            // On a way to one goal the loop goes on, so with steps 1 and 2 newly reached both are
            // marked and 2 is returned. Otherwise it stops at the first, and the next part waits
            // unmarked for the next call.
            if (!isWayToOneGoal) break;
        }
        if (reached.empty() && take(mission)) reached = mission->Key;
        if (!reached.empty()) return reached;
    }
    return "";
}

int GetSumLineageScore() {
    int sum = 0;
    for (const auto& mission : Missions()) sum += GetLineageScore(*mission);
    return sum;
}

int GetCurrentScreenLineageScore() {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    return scenario == nullptr ? 0
                               : VellmoorGameSaveMgr::Instance().GetStoryLineageScore(scenario->screenKey);
}

// A missing row or an unknown type counts as Normal, so whoever gets another type can rely on the
// row.
LineageMissionType MissionType(const LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    auto type = row ? EnumFrom<LineageMissionType>(row->type) : std::nullopt;
    return type.value_or(LineageMissionType::Normal);
}

bool IsFinish(const LineageMissionSP& mission) {
    return mission.Finished == "true";
}

int GetLineageScore(const LineageMissionSP& mission) {
    int sum = 0;
    switch (MissionType(mission)) {
        case LineageMissionType::Normal:
            return IsFinish(mission) ? ScoreOf(mission) : 0;
        case LineageMissionType::Progress:
            // The score of one step, not a sum. With steps worth 10, 20 and 30 and the first two
            // done it is 20; with the first and third done it is 10. Before any step is done, the
            // mission's own row counts.
            return ScoreOf(GetCurrentFinishProgress(mission));
        case LineageMissionType::Collection:
            for (const auto& part : mission.ChildList) sum += IsFinish(*part) ? ScoreOf(*part) : 0;
            return sum;
        case LineageMissionType::System:
            return mission.SysScore;
    }
    return 0;
}

// The result refers into the mission itself. Don't keep it across an update, which may rebuild the
// steps.
const LineageMissionSP& GetCurrentFinishProgress(const LineageMissionSP& mission) {
    const auto* reached = &mission;
    for (const auto& step : mission.ChildList) {
        if (!IsFinish(*step)) break;
        reached = step.Get();
    }
    return *reached;
}

const LineageMissionSP& GetNextProgress(const LineageMissionSP& mission) {
    auto next = FindFirst(mission.ChildList, [](const auto& step) { return !IsFinish(step); });
    if (next) return *next;
    // With all steps done the last one stays on show, and a mission without steps stands for
    // itself.
    return mission.ChildList.empty() ? mission : *mission.ChildList.Get().back();
}

MissionProgress GetMissionTargetAttribute(const LineageMissionSP& mission) {
    auto row = LineageMissionTable::GetTable(mission.Key);
    if (!row || row->targetAttribute.empty()) return {};
    int target = row->TargetNumber();
    auto counted = Split(row->targetAttribute, ":")[0];
    // Here the target is the limit that grows with the game, not the number in the row.
    if (counted == loadedGames)
        return {GetLoadGameLimitCout(), VellmoorGameSaveMgr::Instance().LoadGameSaveCount()};
    if (counted == "ShengWang") return {target, System<HallvarSystem>().GetShengWang()};
    if (counted == "GameAsset") return {target, AskNow(GetGameAsset()).value_or(0)};
    return {target, 0};
}

int GetLoadGameLimitCout() {
    return 3 * System<GameWorldSystem>().XunCounter() + 10;
}

}  // namespace Vellmoor
