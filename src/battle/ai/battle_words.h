// The words in which a fighter thinks: what he can do, what he may want, and what he knows.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(ActionEnum, IDLE, ATTACK_IDLE, ALERT, MOVE, ATTACK, INJURE_BREAK, DEAD, ESCAPE, REVENGE,
           INJURE_REPEL, LOOK_AT, Exercise_SKILL, INJURE_XUANYUN);
NAMED_ENUM(GoalEnum, ATTACK, ALERT, ESCAPE, ATTACK_IDLE, INJURE, DEAD, REVENGE, Exercise_SKILL);
// NEAR_TARGET: his enemy is within reach. CAN_ATTACK: he has rested after the last blow. IS_REVENGE: he has
// to choose his enemy anew. IS_OVER: he is dead, and nothing more comes.
NAMED_ENUM(StateKeyEnum, ENTER_BATTLE_FIELD, FIND_ENEMY, IDLE, IS_ESCAPE, IS_REVENGE, CAN_ESCAPE, CAN_MOVE,
           NEAR_TARGET, CAN_ATTACK, IS_INJURE, IS_DEAD, IS_OVER, Exercise_SKILL);

struct BattleWords {
    using Action = ActionEnum;
    using Goal = GoalEnum;
    using Key = StateKeyEnum;
};

}  // namespace Vellmoor
