// Runs the lines in which designers write what happens: "[$New]=CreateRole:酒客,3". Conditions are such
// lines, too.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "script/script_modes.h"

namespace Vellmoor {

class GameScriptExcuteContent;
class GameScriptExcuteResult;
class RoleSP;

class GameScriptSystem : public ZRGameSystem {
  public:
    // False, with the reason in the log, when the line can't be read or fails.
    bool ExcuteGameScript(std::string_view line, GameScriptExcuteMode mode);
    bool ExcuteGameScript(GameScriptExcuteContent& content, GameScriptExcuteMode mode);
    // In their order; the first failure ends it.
    bool ExcuteScriptCollection(const std::vector<std::string>& lines, GameScriptExcuteMode mode);

    // The same, but a line that has to wait is waited for. They give the result so far.
    Shared<GameScriptExcuteResult> ExecuteGameScriptProgress(std::string_view line,
                                                             GameScriptExcuteMode mode);
    Shared<GameScriptExcuteResult> ExecuteGameScriptCollectionProgress(const std::vector<std::string>& lines,
                                                                       GameScriptExcuteMode mode);
    Shared<GameScriptExcuteResult> CurrentExcuteResult();
    // True lets the line that waits go on.
    void SetExecuteNextGameScript(bool next);

    static ConditionList CreateConditionList(std::string_view text, char rowSplit);

    // The role may be empty.
    bool JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& role);
    bool JudgeConditionList(const ConditionList& conditions, GameScriptExcuteContent& content);
    int JudgeConditionListEnableCount(const ConditionList& conditions, const Shared<RoleSP>& role);
    int JudgeConditionListEnableCount(const ConditionList& conditions, GameScriptExcuteContent& content);
    bool JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& role);
    bool JudgeConditionListRow(const ConditionRow& conditions, GameScriptExcuteContent& content);
    bool JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& role);
    bool JudgeConditionExcute(std::string_view condition, GameScriptExcuteContent& content);
};

}  // namespace Vellmoor
