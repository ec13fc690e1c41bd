// What a role can be: whose it is, what drives it, which post and rank it has.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(RoleControlType, None, NPC, UserRole, Member, BattleRole);
NAMED_ENUM(RoleDriveState, Idle, UserXiaKe, InteractionNPC, XingXiaNPC, DefenseNPC);
NAMED_ENUM(RoleGodType, None, God_Habitus, God_Luck, God_Marriage, God_Knowledge);
NAMED_ENUM(XiaKeBattleIdentity, Hero, Soldier);
NAMED_ENUM(XiaKeBehaviorState, None, TraitSkill, WuXue, Working);
NAMED_ENUM(XiaKeWaitRemoveTag, None, Destroy, DestroyAndLegacy);
NAMED_ENUM(HallvarIdentityLevel, None, NeiMen, ZhenChuan, HeXin, ZhangLao);
NAMED_ENUM(XiaKeHallvarPost, None, ZhangMen, ShuWu, MingFa, ChuanGong, XuanWei, ZhiKe);

// How gifted somebody is, from 1 to 5, by the sum of his five aptitudes.
constexpr int32_t AptitudeGradeOfSum(int32_t sum) {
    return sum < 15 ? 1 : sum < 22 ? 2 : sum < 29 ? 3 : sum < 36 ? 4 : 5;
}

}  // namespace Vellmoor
