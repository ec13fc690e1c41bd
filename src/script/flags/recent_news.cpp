/*
 * Keeps flags that fade after some days, for news of the whole sect and for the thoughts of one
 * role. Both go through KeepForSomeDays into a day countdown; news gets a prefix and stands in the
 * game's list, a thought keeps its plain key in the role's.
 */
#include "script/flags/recent_news.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "script/flags/game_record_system.h"

namespace Vellmoor {

namespace {

std::string FlagOf(std::string_view what) {
    return std::string("近事·").append(what);
}

void KeepForSomeDays(RecordFlagList flags, const std::string& what) {
    constexpr int days = 20;
    // Without this test a repeat would add a second countdown under the same key. The first one
    // keeps running, and its 20 days don't start again.
    if (!flags.HasGameFlagKey(what)) flags.AddGameFlagAfterDay(what, days);
}

}  // namespace

void BecomeNews(std::string_view what) {
    KeepForSomeDays(System<GameRecordSystem>().GameFlags(), FlagOf(what));
}

void BeNewsNoMore(std::string_view what) {
    auto flags = System<GameRecordSystem>().GameFlags();
    if (auto flag = flags.GetGameFlagKey(FlagOf(what))) flags.RemoveGameFlagKey(flag);
}

void StayOnMind(RoleSP& role, std::string_view what) {
    KeepForSomeDays(RecordFlagList(role.GameRecordFlagList, role.Name()), std::string(what));
}

void LeaveMind(RoleSP& role, std::string_view what) {
    RecordFlagList flags(role.GameRecordFlagList, role.Name());
    if (auto flag = flags.GetGameFlagKey(what)) flags.RemoveGameFlagKey(flag);
}

}  // namespace Vellmoor
