/*
 * Works out how much the sect's money falls short of the wages and plays the scene about it.
 * SpeakOfWages takes the least loyal paid member as listener, picks the story of missing or of
 * settled wages, and waits until it is over.
 */
#include "story/wage_day.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "story/game_avg_system.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

// The least loyal of those who live by their wage. Nothing is owed yet to who has just come.
Shared<RoleSP> WhoWavers() {
    auto leader = Leader();
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(members, [&](const auto& member) {
        return member == leader || XiaKeExtension::GetWage(*member).liang < 1;
    });
    // Pairs compare by their first part, and false sorts before true: a member of 40 days with a
    // relation of 60 is chosen before one of 3 days with 5.
    auto patience = [&](const auto& member) {
        bool isNew = Today() - member->JoinedOn < 10;
        return std::pair(isNew, XiaKeExtension::GetRelationNumberWithSb(*member, leader->Key));
    };
    auto least = std::ranges::min_element(members, {}, patience);
    return least == members.end() ? nullptr : *least;
}

}  // namespace

int32_t MissingWages() {
    // A debt counts as an empty purse: for wages of 100, a purse of 30 leaves 70 missing, and one
    // of -50 leaves 100.
    int32_t purse = std::max(0, System<HallvarSystem>().GetHallvarMoney().liang);
    return std::max(0, XiaKeExtension::GetWagesOfMembers() - purse);
}

engine::Routine SpeakOfWages() {
    bool areMissing = MissingWages() > 0;
    bool wereMissing = System<GameRecordSystem>().GameFlags().HasGameFlagKey("欠俸·回数");
    auto listener = WhoWavers();
    if (!listener || (!areMissing && !wereMissing)) co_return;
    System<GameAVGSystem>().RunAVGStory(areMissing ? "山门·欠俸" : "山门·补齐", listener);
    co_await engine::Until([] { return System<GameAVGSystem>().IsAllOver(); });
}

}  // namespace Vellmoor
