#include "script/game_script_system.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

bool GameScriptSystem::ExcuteGameScript(std::string_view line, GameScriptExcuteMode mode) {
    NotBuilt("GameScriptSystem.ExcuteGameScript", {line, NameOf(mode)});
    return false;
}

bool GameScriptSystem::ExcuteGameScript(GameScriptExcuteContent& /*content*/, GameScriptExcuteMode mode) {
    NotBuilt("GameScriptSystem.ExcuteGameScript", {NameOf(mode)});
    return false;
}

bool GameScriptSystem::ExcuteScriptCollection(const std::vector<std::string>& lines,
                                              GameScriptExcuteMode mode) {
    NotBuilt("GameScriptSystem.ExcuteScriptCollection", {lines.size(), NameOf(mode)});
    return false;
}

Shared<GameScriptExcuteResult> GameScriptSystem::ExecuteGameScriptProgress(std::string_view line,
                                                                           GameScriptExcuteMode mode) {
    NotBuilt("GameScriptSystem.ExecuteGameScriptProgress", {line, NameOf(mode)});
    return nullptr;
}

Shared<GameScriptExcuteResult> GameScriptSystem::ExecuteGameScriptCollectionProgress(
    const std::vector<std::string>& lines, GameScriptExcuteMode mode) {
    NotBuilt("GameScriptSystem.ExecuteGameScriptCollectionProgress", {lines.size(), NameOf(mode)});
    return nullptr;
}

Shared<GameScriptExcuteResult> GameScriptSystem::CurrentExcuteResult() {
    NotBuilt("GameScriptSystem.CurrentExcuteResult");
    return nullptr;
}

void GameScriptSystem::SetExecuteNextGameScript(bool next) {
    NotBuilt("GameScriptSystem.ExecuteNextGameScript", {next});
}

ConditionList GameScriptSystem::CreateConditionList(std::string_view text, char /*rowSplit*/) {
    NotBuilt("GameScriptSystem.CreateConditionList", {text});
    return {};
}

bool GameScriptSystem::JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameScriptSystem.JudgeConditionList", {conditions.size()});
    return false;
}

bool GameScriptSystem::JudgeConditionList(const ConditionList& conditions,
                                          GameScriptExcuteContent& /*content*/) {
    NotBuilt("GameScriptSystem.JudgeConditionList", {conditions.size()});
    return false;
}

int GameScriptSystem::JudgeConditionListEnableCount(const ConditionList& conditions,
                                                    const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameScriptSystem.JudgeConditionListEnableCount", {conditions.size()});
    return 0;
}

int GameScriptSystem::JudgeConditionListEnableCount(const ConditionList& conditions,
                                                    GameScriptExcuteContent& /*content*/) {
    NotBuilt("GameScriptSystem.JudgeConditionListEnableCount", {conditions.size()});
    return 0;
}

bool GameScriptSystem::JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameScriptSystem.JudgeConditionListRow", {conditions.size()});
    return false;
}

bool GameScriptSystem::JudgeConditionListRow(const ConditionRow& conditions,
                                             GameScriptExcuteContent& /*content*/) {
    NotBuilt("GameScriptSystem.JudgeConditionListRow", {conditions.size()});
    return false;
}

bool GameScriptSystem::JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameScriptSystem.JudgeConditionExcute", {condition});
    return false;
}

bool GameScriptSystem::JudgeConditionExcute(std::string_view condition,
                                            GameScriptExcuteContent& /*content*/) {
    NotBuilt("GameScriptSystem.JudgeConditionExcute", {condition});
    return false;
}

}  // namespace Vellmoor
