// What one blow did: the attacker's own copy says what he dealt, his opponent's what he has to bear. A plan
// holds the results of a blow until it lands.
#pragma once

#include <bitset>
#include <vector>

#include "base/enum_names.h"
#include "engine/geometry.h"

namespace Vellmoor {

class BattleUnit;

// Critical, interrupted, rooted, blocked, swept, thrown back, slowed, struck twice, dodged, stunned,
// poisoned, by a secret technique.
NAMED_ENUM(BattleResultStateKey, BAO_JI, DA_DUAN, DING_SHENG, GE_DANG, HUANG_ZHANG, JI_TUI, JIAN_SU, LIAN_JI,
           SHAN_BI, XUAN_YUN, ZHON_DU, AOYI_ATTACK);

struct BattleResult {
    BattleUnit* receiver = nullptr;
    BattleUnit* sender = nullptr;
    engine::Vector2 senderPos;
    int32_t damage = 0;  // dealt, or taken
    std::bitset<12> states;

    bool Is(BattleResultStateKey key) const { return states[static_cast<size_t>(key)]; }
    void Set(BattleResultStateKey key, bool value = true) { states[static_cast<size_t>(key)] = value; }
    bool IsAttacker() const { return receiver == sender; }
};

// A sweep reaches several, a double blow strikes twice.
NAMED_ENUM(BattlePlanBehavior, NONE, NORMAL_ATTACK, HUAN_ZHAN, LIAN_JI, HUAN_ZHAN_AND_LIAN_JI, ESCAPE);

struct BattlePlan {
    BattleUnit* planner = nullptr;
    BattleUnit* mainTarget = nullptr;
    BattlePlanBehavior behavior = BattlePlanBehavior::NONE;
    std::vector<BattleResult> results;  // in the order in which they are handed out

    bool IsSweep() const {
        return behavior == BattlePlanBehavior::HUAN_ZHAN ||
               behavior == BattlePlanBehavior::HUAN_ZHAN_AND_LIAN_JI;
    }
    bool IsDouble() const {
        return behavior == BattlePlanBehavior::LIAN_JI ||
               behavior == BattlePlanBehavior::HUAN_ZHAN_AND_LIAN_JI;
    }
};

}  // namespace Vellmoor
