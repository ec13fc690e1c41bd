// Whom a technique reaches: who stands in a circle, in a strip ahead of the attacker, or in a sector.
#pragma once

#include "engine/geometry.h"

namespace Vellmoor::BattleTools {

struct Attacker {
    engine::Vector2 place, facing;  // one unit long
};

bool CircleAttack(engine::Vector2 attacked, engine::Vector2 middle, float radius);
// So far ahead, and so far to each side.
bool RectAttackJubge(const Attacker& attacker, engine::Vector2 attacked, float forward, float aside);
bool UmbrellaAttact(const Attacker& attacker, engine::Vector2 attacked, float degrees, float radius);

}  // namespace Vellmoor::BattleTools
