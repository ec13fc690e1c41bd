// A fight is a question with an answer. Opponents are made before it is asked, so that both sides can be seen
// and the player can still withdraw:
//     Fight fight{.field = "官道拦截", .level = fame, .ours = travellers};
//     fight.theirs = OpponentsOn(fight.field, fight.level);  // or whoever is met
//     auto report = co_await Ask(fight);
//     if (report && report->isWon) ...
// By then all that it brought and cost is settled. There is no answer where no such field exists. A side with
// nobody on it has lost.
#pragma once

#include "battle/battle_report.h"

namespace Vellmoor {

struct Fight {
    using Answer = BattleReport;
    using Team = BattleReport::Roles;

    std::string field;            // a BattleFieldConfigTable: where, and by which rules
    int32_t level = 1;            // of whoever the field brings
    Team ours = {}, theirs = {};  // who leads; their followers come with them
};

// Who leads those whom the field brings. Nobody where it waits for somebody who is met.
Fight::Team OpponentsOn(std::string_view field, int32_t level);

}  // namespace Vellmoor
