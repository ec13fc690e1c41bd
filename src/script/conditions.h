// Lines that ask whether something may happen:
//     if (ConditionsHold(row->conditions, role)) ...
#pragma once

#include "role/records/role_sp.h"
#include "script/game_script_excute_content.h"
#include "script/script_modes.h"

namespace Vellmoor {

// All lines of a row, for a role, who may be empty. Where nothing is asked, they hold.
bool ConditionsHold(std::string_view lines, const Shared<RoleSP>& role = nullptr);

// As tables write them. `|` parts the alternatives of a row, of which one is enough.
ConditionRow CreateConditionRow(std::string_view text, char split);
ConditionList CreateConditionList(const std::vector<std::string>& rows);
ConditionList CreateConditionList(std::string_view text, char rowSplit);

// For a role, who may be empty, or with all that a context holds. What can't be judged doesn't hold.
bool JudgeConditionList(const ConditionList& conditions, const Shared<RoleSP>& role = nullptr);
bool JudgeConditionList(const ConditionList& conditions, const GameScriptExcuteContent& content);
bool JudgeConditionListRow(const ConditionRow& conditions, const Shared<RoleSP>& role = nullptr);
bool JudgeConditionListRow(const ConditionRow& conditions, const GameScriptExcuteContent& content);
// How many rows hold.
int JudgeConditionListEnableCount(const ConditionList& conditions, const Shared<RoleSP>& role = nullptr);
int JudgeConditionListEnableCount(const ConditionList& conditions, const GameScriptExcuteContent& content);
bool JudgeConditionExcute(std::string_view condition, const Shared<RoleSP>& role = nullptr);
bool JudgeConditionExcute(std::string_view condition, const GameScriptExcuteContent& content);

}  // namespace Vellmoor
