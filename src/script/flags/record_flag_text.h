// Flags as content writes them:
//     AnyOne*WhenIsOn*CountFinish#3*FlagKey:茶凉|DayPass
// for whom, whether it goes by itself, what it waits for, and its key with what it hears of.
#pragma once

#include "base/shared.h"
#include "script/records/game_record_flag_sp.h"

namespace Vellmoor {

// These raise a ScriptError for a text that is none.
Shared<GameRecordFlagSP> CreateRecordFlagForStr(std::string_view text);
std::vector<Shared<GameRecordFlagSP>> CreateRecordFlagListForStr(std::string_view text);  // one a line
std::vector<Shared<GameRecordTagRow>> CreateRecordTagListForStr(std::string_view text);

}  // namespace Vellmoor
