// What a fighter does when he uses a technique, one action after the other, and when its effect comes.
#pragma once

#include <string>
#include <vector>

#include "battle/weapon_types.h"

namespace Vellmoor {

NAMED_ENUM(BattleSkillActionType, Action, FlyAction, RollAction, AttackEffect, CommandAction,
           GenAttackAnimationEffect);

struct BattleSkillAction {
    BattleSkillActionType AType = BattleSkillActionType::Action;
    std::string ActionName;       // a row of BattleActionConfig; commands have none
    std::string AnimationName;    // a row of BattleClipTable
    std::string Effect;           // seen on him
    float EffectDestroyTime = 0;  // 0: for as long as the action
    float MoveDistance = 0;
    std::string CommandName;
    std::vector<std::string> CommandArgs;

    // With the cell that the action has for his weapon.
    BattleSkillAction(BattleSkillActionType type, const std::string& name, std::string_view config);
    static BattleSkillAction Command(std::string_view command);

    float Seconds() const;  // of its clip, however it is drawn

  private:
    BattleSkillAction() = default;
};

struct BattleSkillActionQueue {
    std::vector<BattleSkillAction> actionList;
    float attackEffectTimePercent = 0.8f;  // of the first move; 0 as soon as he begins

    // Something that is seen elsewhere than on him.
    std::string GenAttackAnimationEffectTarget;  // HitPoint or RolePos
    std::string GenAttackAnimationEffectFile;
    float GenAttackAnimationEffectDuration = 0;
    float GenAttackAnimationEffectStarTime = -1;  // 0 as he begins; else at that part of the first move

    BattleSkillActionQueue() = default;
    // Raises an error that names the fault.
    BattleSkillActionQueue(std::string_view config, BattleWeaponType weapon);
};

}  // namespace Vellmoor
