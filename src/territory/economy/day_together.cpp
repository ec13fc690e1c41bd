#include "territory/economy/day_together.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/texts/tag_translation.h"
#include "role/memory/last_times.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/relations/relations.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talks.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

// One thing of a day stays in mind, however many places they go to. Nobody does what another has done within
// a year: then there was nothing special.
std::string WhatStaysInMind(const Shared<RoleSP>& helper, std::string_view topic) {
    auto told = LastTimes::Read();
    auto dayWithHim = "同去·" + helper->Key;
    if (!told.HasRested(dayWithHim, 1, Today()) || !HasSomethingNewToSay(helper, topic)) return "";
    told.Remember(dayWithHim, Today());
    return VellmoorGameUtility::TranslationDescMatchLabel(NextTalk(helper, topic)->row->says, helper);
}

}  // namespace

std::string SpendDayTogether(const Shared<RoleSP>& helper, bool isInTown) {
    Occasion occasion(isInTown ? "和掌门一同去帮工" : "和掌门一同去采集");
    XiaKeExtension::ChangeRelationNumberWithZhangMen(*helper, 1);
    return WhatStaysInMind(helper, isInTown ? "同去帮工" : "同去采集");
}

}  // namespace Vellmoor
