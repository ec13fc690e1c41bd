// Where the records learn the classes of their children, so that their headers need none of them.
#include "articles/records/article_instance_sp.h"
#include "role/records/role_sp.h"
#include "script/records/game_memeory_data.h"
#include "script/records/game_record_flag_sp.h"
#include "script/records/game_script_delay_machine.h"

namespace Vellmoor {

// These constructors are defaulted here and not in the class bodies, so they are compiled where
// the included role and article classes are complete. A new record follows the same pattern:
// constructor here, child's header above.
GameMemeoryIntData::GameMemeoryIntData() = default;
GameMemeoryFloatData::GameMemeoryFloatData() = default;
GameMemeoryDoubleData::GameMemeoryDoubleData() = default;
GameMemeoryStringData::GameMemeoryStringData() = default;
GameMemeoryRoleSp::GameMemeoryRoleSp() = default;
GameMemeoryRoleSpList::GameMemeoryRoleSpList() = default;
GameMemeoryArticleSp::GameMemeoryArticleSp() = default;
GameMemeoryArticleSpList::GameMemeoryArticleSpList() = default;
GameRecordTag::GameRecordTag() = default;
GameRecordTagRow::GameRecordTagRow() = default;
GameRecordFlagSP::GameRecordFlagSP() = default;
GameScriptDelayMachine::GameScriptDelayMachine() = default;

// System flags go by their "SystemKey" tag, flags of any other type by "FlagKey".
std::string GameRecordFlagSP::GetKey() const {
    return GetRecordTag(FlagType == RecordFlagType::System ? "SystemKey" : "FlagKey");
}

// Rows are searched in order and the first match wins, so a later tag with the same key is never
// seen.
std::string GameRecordFlagSP::GetRecordTag(std::string_view tagKey) const {
    for (const auto& row : RecordTagList) {
        for (const auto& tag : row->TagRow) {
            if (tag->TagKey.Get() == tagKey) return tag->TagValues.Get();
        }
    }
    // A missing tag and a tag with an empty value look the same to the caller.
    return "";
}

}  // namespace Vellmoor
