// Lines that ask whether something may happen.
#include "base/not_built.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"

namespace Vellmoor {

ConditionRow GameScriptSystem::CreateConditionRow(std::string_view text, char split) {
    return Split(text, {&split, 1});
}

ConditionList GameScriptSystem::CreateConditionList(const std::vector<std::string>& rows) {
    ConditionList list;
    for (const auto& row : rows) list.push_back(CreateConditionRow(row, '|'));
    return list;
}

ConditionList GameScriptSystem::CreateConditionList(std::string_view text, char rowSplit) {
    return CreateConditionList(CreateConditionRow(text, rowSplit));
}

bool GameScriptSystem::JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& role) {
    return JudgeConditionList(conditions, GameScriptExcuteContent{.MainRole = role});
}

bool GameScriptSystem::JudgeConditionList(const ConditionList& conditions,
                                          const GameScriptExcuteContent& content) {
    return std::ranges::all_of(conditions,
                               [&](const auto& row) { return JudgeConditionListRow(row, content); });
}

int GameScriptSystem::JudgeConditionListEnableCount(const ConditionList& conditions,
                                                    const Shared<RoleSP>& role) {
    return JudgeConditionListEnableCount(conditions, GameScriptExcuteContent{.MainRole = role});
}

int GameScriptSystem::JudgeConditionListEnableCount(const ConditionList& conditions,
                                                    const GameScriptExcuteContent& content) {
    return static_cast<int>(std::ranges::count_if(
        conditions, [&](const auto& row) { return JudgeConditionListRow(row, content); }));
}

bool GameScriptSystem::JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& role) {
    return JudgeConditionListRow(conditions, GameScriptExcuteContent{.MainRole = role});
}

bool GameScriptSystem::JudgeConditionListRow(const ConditionRow& conditions,
                                             const GameScriptExcuteContent& content) {
    return std::ranges::any_of(
        conditions, [&](const auto& condition) { return JudgeConditionExcute(condition, content); });
}

bool GameScriptSystem::JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& role) {
    return JudgeConditionExcute(condition, GameScriptExcuteContent{.MainRole = role});
}

// What can't be judged doesn't hold, turned round or not.
bool GameScriptSystem::JudgeConditionExcute(std::string_view condition,
                                            const GameScriptExcuteContent& content) {
    try {
        auto asked = content;
        asked.gameScript = MakeShared<GameScript>(condition, GameScriptType::NormalCommand);
        return RunGameScriptMethod(asked, Mode::Normal).JudgeResult != asked.gameScript->HasReverseTag;
    } catch (const std::exception& error) {
        GameDebug::LogError("条件命令解释错误：" + std::string(condition) + "\n" + error.what());
        return false;
    }
}

}  // namespace Vellmoor
