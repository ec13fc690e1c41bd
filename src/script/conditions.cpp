/*
 * Judges conditions as an "and" of "or"s: every row of a list must hold, and a row holds when one
 * of its alternatives does. Text is first split into rows and alternatives, then each alternative
 * goes down to JudgeConditionExcute, which runs it as a script command. The overloads that take a
 * role only wrap it in a context as MainRole. A list stops at the first row that fails and a row
 * at the first alternative that holds, so later commands may not run.
 */
#include "script/conditions.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "script/game_script_system.h"

namespace Vellmoor {

ConditionRow CreateConditionRow(std::string_view text, char split) {
    return Split(text, {&split, 1});
}

ConditionList CreateConditionList(const std::vector<std::string>& rows) {
    ConditionList list;
    for (const auto& row : rows) list.push_back(CreateConditionRow(row, '|'));
    return list;
}

ConditionList CreateConditionList(std::string_view text, char rowSplit) {
    return CreateConditionList(CreateConditionRow(text, rowSplit));
}

bool ConditionsHold(std::string_view lines, const Shared<RoleSP>& role) {
    return lines.empty() || JudgeConditionList(CreateConditionList(lines, '\n'), role);
}

bool JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& role) {
    return JudgeConditionList(conditions, GameScriptExcuteContent{.MainRole = role});
}

bool JudgeConditionList(const ConditionList& conditions, const GameScriptExcuteContent& content) {
    return std::ranges::all_of(conditions,
                               [&](const auto& row) { return JudgeConditionListRow(row, content); });
}

int JudgeConditionListEnableCount(const ConditionList& conditions, const Shared<RoleSP>& role) {
    return JudgeConditionListEnableCount(conditions, GameScriptExcuteContent{.MainRole = role});
}

int JudgeConditionListEnableCount(const ConditionList& conditions, const GameScriptExcuteContent& content) {
    return static_cast<int>(std::ranges::count_if(
        conditions, [&](const auto& row) { return JudgeConditionListRow(row, content); }));
}

bool JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& role) {
    return JudgeConditionListRow(conditions, GameScriptExcuteContent{.MainRole = role});
}

// A row without alternatives does not hold, whereas a list without rows does.
bool JudgeConditionListRow(const ConditionRow& conditions, const GameScriptExcuteContent& content) {
    return std::ranges::any_of(
        conditions, [&](const auto& condition) { return JudgeConditionExcute(condition, content); });
}

bool JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& role) {
    return JudgeConditionExcute(condition, GameScriptExcuteContent{.MainRole = role});
}

bool JudgeConditionExcute(std::string_view condition, const GameScriptExcuteContent& content) {
    try {
        // The script is put into a copy, so the caller's context keeps its own.
        auto asked = content;
        asked.gameScript = MakeShared<GameScript>(condition, GameScriptType::NormalCommand);
        auto& scripts = System<GameScriptSystem>();
        const auto* command = scripts.Commands().Find(asked.gameScript->ScriptName);
        // A name that isn't in the table passes here and is left to RunGameScriptMethod.
        if (command != nullptr && !command->IsCondition())
            RaiseScriptError("不是条件：" + std::string(condition));
        auto result = scripts.RunGameScriptMethod(asked, GameScriptExcuteMode::Normal);
        // The reverse tag flips the answer: a true result with the tag gives false. An error skips
        // this step, so a reversed condition that fails to run is false as well.
        return result.JudgeResult != asked.gameScript->HasReverseTag;
    } catch (const std::exception& error) {
        GameDebug::LogError("条件命令解释错误：" + std::string(condition) + "\n" + error.what());
        return false;
    }
}

}  // namespace Vellmoor
