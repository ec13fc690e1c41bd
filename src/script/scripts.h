// What every domain asks of scripts: to run lines, to judge conditions, to remember, and to count on what
// waits for time to pass.
#pragma once

#include "base/shared.h"
#include "script/script_modes.h"

namespace Vellmoor {

class GameScriptExcuteContent;
class GameScriptExcuteResult;
class IGameMemoryData;
class RoleSP;
enum class DelayType : int32_t;
struct RecordBook;

// Lines; see GameScriptSystem.
bool ExcuteGameScript(std::string_view line, GameScriptExcuteMode mode = GameScriptExcuteMode::Normal);
bool ExcuteGameScript(GameScriptExcuteContent& content,
                      GameScriptExcuteMode mode = GameScriptExcuteMode::Normal);
bool ExcuteScriptCollection(const std::vector<std::string>& lines,
                            GameScriptExcuteMode mode = GameScriptExcuteMode::Normal);
Shared<GameScriptExcuteResult> ExecuteGameScriptProgress(
    std::string_view line, GameScriptExcuteMode mode = GameScriptExcuteMode::Normal);
Shared<GameScriptExcuteResult> ExecuteGameScriptCollectionProgress(
    const std::vector<std::string>& lines, GameScriptExcuteMode mode = GameScriptExcuteMode::Normal);
Shared<GameScriptExcuteResult> GetCurrentGameScriptExcuteResult();
void ExecuProgressNext();

// Conditions, for a role or for nobody.
bool JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& role = nullptr);
bool JudgeConditionList(const ConditionList& conditions, GameScriptExcuteContent& content);
int JudgeConditionListEnableCount(const ConditionList& conditions, const Shared<RoleSP>& role = nullptr);
int JudgeConditionListEnableCount(const ConditionList& conditions, GameScriptExcuteContent& content);
bool JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& role = nullptr);
bool JudgeConditionListRow(const ConditionRow& conditions, GameScriptExcuteContent& content);
bool JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& role = nullptr);
bool JudgeConditionExcute(std::string_view condition, GameScriptExcuteContent& content);

// Memory. Without a type the shortest-lived value of that key is meant; a missing one is a warning.
bool AddData(const Shared<IGameMemoryData>& data, GameMemorySaveType type);
bool HasData(std::string_view key, GameMemorySaveType type);
bool HasData(const IGameMemoryData& data, GameMemorySaveType type);
Shared<IGameMemoryData> GetData(std::string_view key, GameMemorySaveType type);
Shared<IGameMemoryData> GetData(std::string_view key);
void RemoveData(std::string_view key, GameMemorySaveType type);
void RemoveData(const IGameMemoryData& data, GameMemorySaveType type);
void RemoveData(std::string_view key);
void ClearData(GameMemorySaveType type);

// Counts down the scripts that wait for so many of these units, and runs those that are due.
void RunGameScriptDelayMachine(DelayType type, int pass);
// So many hours have passed.
void RunHourPassLogic(int number);
// Counts on the marks that waited for what the book tells.
void ReadRecordBookToCheackAllFlagFinish(const RecordBook& book);

}  // namespace Vellmoor
