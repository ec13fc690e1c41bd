/*
 * Tests a point against a circle, a strip and a sector. The edge of the circle and the far end of
 * the strip still count; the strip's sides and the sector's edges don't.
 */
#include "battle/area_tests.h"

#include <cmath>
#include <numbers>

namespace Vellmoor {

using engine::Vector2;

bool BattleTools::CircleAttack(Vector2 attacked, Vector2 middle, float radius) {
    return (attacked - middle).Length() <= radius;
}

bool BattleTools::RectAttackJubge(const Attacker& attacker, Vector2 attacked, float forward, float aside) {
    Vector2 away = attacked - attacker.place;
    // This and the next are true distances only because facing is one unit long.
    float ahead = away.x * attacker.facing.x + away.y * attacker.facing.y;
    float right = away.x * attacker.facing.y - away.y * attacker.facing.x;
    return ahead > 0 && ahead <= forward && std::abs(right) < aside;
}

// Whoever stands in the attacker himself counts as beside him.
bool BattleTools::UmbrellaAttact(const Attacker& attacker, Vector2 attacked, float degrees, float radius) {
    Vector2 away = attacked - attacker.place;
    float length = away.Length();
    if (length >= radius) return false;
    // Length 0 gives cosine 0, thus 90 degrees, which only a sector wider than 180 reaches.
    float cosine = length > 0 ? (away.x * attacker.facing.x + away.y * attacker.facing.y) / length : 0;
    // Rounding can push the cosine just past 1, where acos would give NaN.
    float angle = std::acos(std::clamp(cosine, -1.f, 1.f)) * 180 / std::numbers::pi_v<float>;
    return angle < degrees / 2;
}

}  // namespace Vellmoor
