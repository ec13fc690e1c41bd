// What just happened, and to whom: marks that wait for it are counted on.
#pragma once

#include <map>
#include <string>

#include "script/records/game_record_flag_sp.h"

namespace Vellmoor {

NAMED_ENUM(RecordTagKey, BattleLose, BattleWin, BiPinLose, BiPinWin, DayPass, MonthPass, UseItem);

struct RecordBook {
    RecordFlagTargetType targetType = RecordFlagTargetType::AnyOne;
    std::string targetOwnerKey;
    std::map<std::string, std::string> recordDic;  // by the name of the tag

    void AddRecord(RecordTagKey tag, std::string value = "") { recordDic[NameOf(tag)] = std::move(value); }
    bool MatchTag(const std::string& key, std::string_view value) const {
        auto found = recordDic.find(key);
        return found != recordDic.end() && found->second == value;
    }
};

}  // namespace Vellmoor
