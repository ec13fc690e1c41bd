// Tells a fighter to use one of his techniques. He takes it up as soon as he can.
#pragma once

#include <string>
#include <vector>

#include "engine/geometry.h"

namespace Vellmoor {

class BattleUnit;

struct BattleSkillTrigger {
    std::string SkillName;  // the key of its row; empty where there is none
    bool SkillTrigger = false;
    std::optional<engine::Vector2> HitPos;  // where it was aimed
    std::vector<BattleUnit*> Targets;
};

}  // namespace Vellmoor
