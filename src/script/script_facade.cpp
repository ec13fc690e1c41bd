/*
 * Passes calls on to two game systems: script lines and conditions go to GameScriptSystem,
 * remembered data to GameMemorySystem. Nothing is kept here, so the systems hold all the state.
 * The memory calls come with a lifetime type or without one; without it, FindTypeOf picks the type
 * first and the typed overload does the work.
 */
#include "script/script_facade.h"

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

// The system is looked up on each call instead of being stored, so no reference here can outlast
// it.
GameScriptSystem& Scripts() {
    return ZRGameSystemManager::GetGameSystem<GameScriptSystem>();
}
GameMemorySystem& Memory() {
    return ZRGameSystemManager::GetGameSystem<GameMemorySystem>();
}

// Where the key is found first, from the shortest-lived values on.
std::optional<GameMemorySaveType> FindTypeOf(std::string_view key) {
    // The order of this list is the rule of precedence: a Local value hides a Story or Save value
    // with the same key.
    for (auto type : {GameMemorySaveType::Local, GameMemorySaveType::Story, GameMemorySaveType::Save}) {
        if (Memory().HasData(key, type)) return type;
    }
    // An empty result lets the callers tell a missing key from one that was found, and log it.
    return std::nullopt;
}

}  // namespace

bool ScriptFacade::ExcuteGameScript(std::string_view line, GameScriptExcuteMode mode) {
    return Scripts().ExcuteGameScript(line, mode);
}
// The content is the caller's own object, passed by reference, so what the system changes in it is
// seen by the caller afterwards.
bool ScriptFacade::ExcuteGameScript(GameScriptExcuteContent& content, GameScriptExcuteMode mode) {
    return Scripts().ExcuteGameScript(content, mode);
}
bool ScriptFacade::ExcuteScriptCollection(const std::vector<std::string>& lines, GameScriptExcuteMode mode) {
    return Scripts().ExcuteScriptCollection(lines, mode);
}
// Starts the line as a routine and returns at once, without waiting for its end. A failing line
// shows up in the log, not as a return value here.
Shared<GameScriptExcuteResult> ScriptFacade::ExecuteGameScriptProgress(std::string_view line,
                                                                       GameScriptExcuteMode mode) {
    return Scripts().ExecuteGameScriptProgress(line, mode);
}
Shared<GameScriptExcuteResult> ScriptFacade::ExecuteGameScriptCollectionProgress(
    const std::vector<std::string>& lines, GameScriptExcuteMode mode) {
    return Scripts().ExecuteGameScriptCollectionProgress(lines, mode);
}
// Asks the system anew, so it gives whatever result is current at the time of the call.
Shared<GameScriptExcuteResult> ScriptFacade::GetCurrentGameScriptExcuteResult() {
    return Scripts().CurrentExcuteResult();
}
void ScriptFacade::ExecuProgressNext() {
    Scripts().SetExecuteNextGameScript(true);
}

// The judging functions come in pairs: the second argument decides whether a condition is judged
// for a role or with a whole script context. Both overloads of a pair must stay in step.
bool ScriptFacade::JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionList(conditions, role);
}
bool ScriptFacade::JudgeConditionList(const ConditionList& conditions, GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionList(conditions, content);
}
int ScriptFacade::JudgeConditionListEnableCount(const ConditionList& conditions, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionListEnableCount(conditions, role);
}
int ScriptFacade::JudgeConditionListEnableCount(const ConditionList& conditions,
                                                GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionListEnableCount(conditions, content);
}
bool ScriptFacade::JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionListRow(conditions, role);
}
bool ScriptFacade::JudgeConditionListRow(const ConditionRow& conditions, GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionListRow(conditions, content);
}
bool ScriptFacade::JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& role) {
    return Scripts().JudgeConditionExcute(condition, role);
}
bool ScriptFacade::JudgeConditionExcute(std::string_view condition, GameScriptExcuteContent& content) {
    return Scripts().JudgeConditionExcute(condition, content);
}

// Storing needs an explicit lifetime, unlike reading and removing, which can search for one.
bool ScriptFacade::AddData(const Shared<IGameMemoryData>& data, GameMemorySaveType type) {
    return Memory().AddData(data, type);
}
bool ScriptFacade::HasData(std::string_view key, GameMemorySaveType type) {
    return Memory().HasData(key, type);
}
// Only the key of the data is used. A stored record with the same key counts as present even if
// its contents differ.
bool ScriptFacade::HasData(const IGameMemoryData& data, GameMemorySaveType type) {
    return HasData(data.Key, type);
}
Shared<IGameMemoryData> ScriptFacade::GetData(std::string_view key, GameMemorySaveType type) {
    return Memory().GetData(key, type);
}
void ScriptFacade::RemoveData(std::string_view key, GameMemorySaveType type) {
    Memory().RemoveData(key, type);
}
// Removes by key as well, so the stored record need not be the object that is passed in.
void ScriptFacade::RemoveData(const IGameMemoryData& data, GameMemorySaveType type) {
    RemoveData(data.Key, type);
}
void ScriptFacade::ClearData(GameMemorySaveType type) {
    Memory().ClearData(type);
}

// Searches Local, then Story, then Save. With "k" in both Story and Save, the Story record is
// returned.
Shared<IGameMemoryData> ScriptFacade::GetData(std::string_view key) {
    if (auto type = FindTypeOf(key)) return GetData(key, *type);
    GameDebug::LogWarning("获取一个空数据：" + std::string(key));
    // Callers must be ready for null; a missing key is only logged.
    return nullptr;
}

// Removes from one lifetime only. If "k" is in Local and Save, the first call takes the Local one,
// and a later GetData finds the one in Save.
void ScriptFacade::RemoveData(std::string_view key) {
    if (auto type = FindTypeOf(key)) return RemoveData(key, *type);
    GameDebug::LogWarning("移除一个空数据：" + std::string(key));
}

void ScriptFacade::RunGameScriptDelayMachine(DelayType type, int pass) {
    NotBuilt("VellmoorGame.RunGameScriptDelayMachine", {NameOf(type), pass});
}

void ScriptFacade::ReadRecordBookToCheackAllFlagFinish(const RecordBook& book) {
    std::string records;
    for (const auto& [tag, value] : book.recordDic) records += tag + ":" + value;
    NotBuilt("VellmoorGame.ReadRecordBookToCheackAllFlagFinish", {NameOf(book.targetType), records});
}

}  // namespace Vellmoor
