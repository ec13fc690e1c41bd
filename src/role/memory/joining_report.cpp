#include "role/memory/joining_report.h"

#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "game/texts/tag_translation.h"
#include "role/memory/great_days.h"
#include "role/records/role_sp.h"
#include "role/tables/simple_behavior_event_table.h"

namespace Vellmoor {

namespace {

constexpr size_t waysToJoin = 6;

// Who has a story has a line of his own. The others take turns, so that two who come together differ.
Row<SimpleBehaviorEventTable> LineFor(const RoleSP& role) {
    if (auto own = ConfigTable::Get<SimpleBehaviorEventTable>("入门·" + role.XmlRoleKey.Get())) return own;
    size_t turn = GameRuntimeData::Instance()->XiaKeMembers.size() % waysToJoin;
    return ConfigTable::Get<SimpleBehaviorEventTable>("入门·" + std::to_string(turn));
}

}  // namespace

void RememberJoining(const Shared<RoleSP>& role) {
    auto today = GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(0);
    bool isFounder = today == GameRuntimeData::Instance()->GameStartTime->DaysBefore(0);
    auto line = LineFor(*role);
    if (isFounder || !line) return;
    RememberGreatDay(*role, VellmoorGameUtility::TranslationDescMatchLabel(line->desc, role));
    RememberAsLeader("收下·", role->Name());
}

}  // namespace Vellmoor
