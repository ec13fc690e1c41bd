// What a fight asks of whoever can show it. Where nobody answers, it runs unseen, at once.
#pragma once

#include <memory>

#include "battle/battle_report.h"
#include "battle/tables/battle_field_config_table.h"

namespace Vellmoor {

class BattleField;

// Everybody stands in his place, and nothing has begun. Whoever answers starts it, moves it on and replies
// when it is over; what he leaves undone is fought to its end unseen.
struct WatchBattle {
    using Answer = void;
    std::shared_ptr<BattleField> field;
    Row<BattleFieldConfigTable> row;
};

// All is settled. Nobody goes on before the player has seen it.
struct ShowBattleReport {
    using Answer = void;
    BattleReport report;
};

}  // namespace Vellmoor
