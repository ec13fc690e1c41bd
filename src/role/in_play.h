// What is known of a role only while the game runs: all that is worked out from its record, and what it got
// for one battle. It comes into being when somebody first asks, and goes with the role.
#pragma once

#include <string>
#include <vector>

#include "arts/tables/wu_xue_ao_yi_table.h"
#include "fighters/battle_atrribute.h"
#include "role/attributes/xia_ke_attribute.h"
#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

class RoleSP;

struct RoleInPlay {
    bool isWorkedOut = false;
    GameScriptTriggerMachine triggerMachine;
    XiaKeAttribute xiaKeAttr{triggerMachine};
    BattleAtrribute battleAttr;
    std::vector<std::string> temporaryTrigger;

    std::vector<Row<WuXueAoYiTable>> wuXueAoYis;  // the secret techniques that it can use
    enum class AoYisFrom { Unknown, Arts, Template } aoYisFrom = AoYisFrom::Unknown;

    std::vector<float> articleDrawProbs;  // what its defeat yields
};

// Without working anything out yet.
RoleInPlay& InPlay(RoleSP& role);
// For conditions, which look at the role and let go of it before they return.
Shared<RoleSP> Lent(RoleSP& role);

}  // namespace Vellmoor
