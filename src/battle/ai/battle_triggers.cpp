/*
 * Reads a fighter's flags, health and hostility and answers whether the state with which a trigger
 * was built is due. A flag already set mostly keeps its trigger silent, so the same news isn't
 * told twice. BattleStartTrigger and EscapeTrigger also remember something from call to call.
 */
#include "battle/ai/battle_triggers.h"

#include "battle/field/battle_field.h"

namespace Vellmoor {

using enum StateKeyEnum;

bool BattleStartTrigger::IsTrigger() {
    // The state of the field is asked first, so a call before the start doesn't use up the single
    // answer.
    return unit_.Field().CurentState() == BattleFieldState::Start && !std::exchange(started_, true);
}

bool DeadTrigger::IsTrigger() {
    return !unit_.Is(IS_DEAD) && unit_.CurrentHp() <= 0;
}

bool HostilityEnemyTrigger::IsTrigger() {
    constexpr float clearly = 1.2f;
    bool isFree = unit_.Is(ENTER_BATTLE_FIELD) && !unit_.Is(IS_DEAD) && !unit_.Is(IS_INJURE) &&
                  !unit_.Is(IS_REVENGE) && !unit_.Is(Exercise_SKILL);
    if (!isFree || unit_.CurrentAction == ActionEnum::ALERT || unit_.CurrentAction == ActionEnum::ESCAPE)
        return false;
    auto* target = unit_.CurrentTarget();
    if (target == nullptr) return false;
    int32_t hostility = unit_.Hostility().GetHostility(*target);
    if (hostility < 1) return true;
    auto* worst = unit_.Field().FindMaxHostilityEnemy(unit_);
    // With 100 against his target another needs at least 121, so near equals don't make him waver.
    return worst != nullptr && static_cast<float>(hostility) * clearly <
                                   static_cast<float>(unit_.Hostility().GetHostility(*worst));
}

bool EscapeTrigger::IsTrigger() {
    constexpr float restoreTime = 3;
    bool isFree = unit_.Is(ENTER_BATTLE_FIELD) && !unit_.Is(IS_DEAD) && !unit_.Is(IS_INJURE) &&
                  !unit_.Is(Exercise_SKILL) && unit_.CurrentAction != ActionEnum::ESCAPE;
    if (!isFree) return false;
    if (unit_.Is(CAN_ESCAPE)) return unit_.InjuriesTag && unit_.Performer().WantsToEscape();
    // Counts one step per call and stands still while he isn't free. The flag set after three
    // seconds is first used at the next call.
    timer_ += BattleField::stepSeconds;
    if (timer_ < restoreTime) return false;
    timer_ = 0;
    unit_.Agent().Set(CAN_ESCAPE, true);
    return false;
}

bool InJureTrigger::IsTrigger() {
    return unit_.PendingInjuries.any() && !unit_.Is(IS_DEAD) && !unit_.Is(IS_INJURE);
}

bool SkillTrigger::IsTrigger() {
    return unit_.SkillTrigger.SkillTrigger && !unit_.Is(IS_DEAD) && !unit_.Is(Exercise_SKILL);
}

}  // namespace Vellmoor
