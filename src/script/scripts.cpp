/*
 * Free functions through which the rest of the game reaches scripts, without including the systems
 * behind them. Running and judging are forwarded to GameScriptSystem, storing and finding to
 * GameMemorySystem, both fetched at the moment of the call. Data calls without a type go through
 * FindTypeOf and then the typed overload. RunHourPassLogic is the entry for passing hours and
 * hands them to RunGameScriptDelayMachine.
 */
#include "script/scripts.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/not_built.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/game_memory_system.h"
#include "script/game_script_system.h"
#include "script/record_book.h"
#include "script/records/game_memeory_data.h"
#include "script/records/game_script_delay_machine.h"

namespace Vellmoor {

namespace {

// Fetching the system on demand means that it has to be available when a function is called, not
// when the program loads.
GameScriptSystem& Scripts() {
    return ZRGameSystemManager::GetGameSystem<GameScriptSystem>();
}
GameMemorySystem& Memory() {
    return ZRGameSystemManager::GetGameSystem<GameMemorySystem>();
}

// Where the key is found first, from the shortest-lived values on.
std::optional<GameMemorySaveType> FindTypeOf(std::string_view key) {
    // Shortest-lived first; changing this order changes which value the untyped GetData and
    // RemoveData act on.
    for (auto type : {GameMemorySaveType::Local, GameMemorySaveType::Story, GameMemorySaveType::Save}) {
        if (Memory().HasData(key, type)) return type;
    }
    return std::nullopt;
}

}  // namespace

bool ExcuteGameScript(std::string_view line, GameScriptExcuteMode mode) {
    return Scripts().ExcuteGameScript(line, mode);
}
// Takes a context that the caller has built and may read again after the run, since it is passed
// by reference.
bool ExcuteGameScript(GameScriptExcuteContent& content, GameScriptExcuteMode mode) {
    return Scripts().ExcuteGameScript(content, mode);
}
bool ExcuteScriptCollection(const std::vector<std::string>& lines, GameScriptExcuteMode mode) {
    return Scripts().ExcuteScriptCollection(lines, mode);
}
// Returns while the line may still be at work. The result is the one that was current just after
// the start.
Shared<GameScriptExcuteResult> ExecuteGameScriptProgress(std::string_view line, GameScriptExcuteMode mode) {
    return Scripts().ExecuteGameScriptProgress(line, mode);
}
// The lines run one after another in a routine, and the first one that fails ends the run, so
// later lines may never be executed.
Shared<GameScriptExcuteResult> ExecuteGameScriptCollectionProgress(const std::vector<std::string>& lines,
                                                                   GameScriptExcuteMode mode) {
    return Scripts().ExecuteGameScriptCollectionProgress(lines, mode);
}
Shared<GameScriptExcuteResult> GetCurrentGameScriptExcuteResult() {
    return Scripts().CurrentExcuteResult();
}
// Only ever sets the signal to true; nothing in these functions takes it back.
void ExecuProgressNext() {
    Scripts().SetExecuteNextGameScript(true);
}

// A null role is the default and stands for nobody. The overload with a content serves callers
// that already have a script context.
bool JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionList(conditions, role);
}
bool JudgeConditionList(const ConditionList& conditions, GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionList(conditions, content);
}
int JudgeConditionListEnableCount(const ConditionList& conditions, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionListEnableCount(conditions, role);
}
int JudgeConditionListEnableCount(const ConditionList& conditions, GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionListEnableCount(conditions, content);
}
bool JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionListRow(conditions, role);
}
bool JudgeConditionListRow(const ConditionRow& conditions, GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionListRow(conditions, content);
}
bool JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionExcute(condition, role);
}
bool JudgeConditionExcute(std::string_view condition, GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionExcute(condition, content);
}

bool AddData(const Shared<IGameMemoryData>& data, GameMemorySaveType type) {
    return Memory().AddData(data, type);
}
bool HasData(std::string_view key, GameMemorySaveType type) {
    return Memory().HasData(key, type);
}
// Compares keys alone, never the stored value.
bool HasData(const IGameMemoryData& data, GameMemorySaveType type) {
    return HasData(data.Key, type);
}
Shared<IGameMemoryData> GetData(std::string_view key, GameMemorySaveType type) {
    return Memory().GetData(key, type);
}
// Touches the named lifetime only; the same key under another type is left to its own call.
void RemoveData(std::string_view key, GameMemorySaveType type) {
    Memory().RemoveData(key, type);
}
void RemoveData(const IGameMemoryData& data, GameMemorySaveType type) {
    RemoveData(data.Key, type);
}
void ClearData(GameMemorySaveType type) {
    Memory().ClearData(type);
}

// The type found by FindTypeOf is passed on, so the search and the read agree on one lifetime.
// With "k" in Local and Save, the Local record comes back.
Shared<IGameMemoryData> GetData(std::string_view key) {
    if (auto type = FindTypeOf(key)) return GetData(key, *type);
    GameDebug::LogWarning("获取一个空数据：" + std::string(key));
    // Null is the answer for an unknown key, beside the warning in the log.
    return nullptr;
}

// A longer-lived value with the same key survives and becomes visible again: after the Local "k"
// is gone, GetData finds the Story one.
void RemoveData(std::string_view key) {
    if (auto type = FindTypeOf(key)) return RemoveData(key, *type);
    GameDebug::LogWarning("移除一个空数据：" + std::string(key));
}

void RunGameScriptDelayMachine(DelayType type, int pass) {
    NotBuilt("VellmoorGame.RunGameScriptDelayMachine", {NameOf(type), pass});
}

// The number is passed on unchanged as hours, so 3 means three units of DelayType::Hour in a
// single call, not three calls. The two log lines frame whatever is logged in between.
void RunHourPassLogic(int number) {
    GameDebug::Log("==========================执行全局时辰更逻辑Start==========================");
    RunGameScriptDelayMachine(DelayType::Hour, number);
    GameDebug::Log("==========================执行全局时辰更逻辑End============================");
}

void ReadRecordBookToCheackAllFlagFinish(const RecordBook& book) {
    std::string records;
    for (const auto& [tag, value] : book.recordDic) records += tag + ":" + value;
    NotBuilt("VellmoorGame.ReadRecordBookToCheackAllFlagFinish", {NameOf(book.targetType), records});
}

}  // namespace Vellmoor
