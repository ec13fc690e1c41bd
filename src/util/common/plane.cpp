/*
 * Works with directions and areas on the map's plane. Callers use degrees while the trigonometric
 * functions use radians, so one factor converts both ways. Angle counts from the y axis and
 * InRange from the x axis, so the result of one can't be handed to the other as it stands.
 */
#include "util/common/plane.h"

#include <numbers>

namespace Vellmoor {

namespace {
constexpr float degrees = 180 / std::numbers::pi_v<float>;
}

float Plane::Angle(engine::Vector2 direction) {
    // With x given first, atan2 measures from the y axis: (1, 0) gives 90, and (-1, 0) gives -90,
    // which becomes 270 below.
    float angle = std::atan2(direction.x, direction.y) * degrees;
    return direction.x < 0 ? angle + 360 : angle;
}

bool Plane::InRange(engine::Vector2 direction, float startAngle, float rotation, float width) {
    float angle = std::atan2(direction.y, direction.x) * degrees;
    // The remainder lies between -180 and 180, so a sector may cross the seam of the circle: -170
    // against a middle of 170 differs by -340, which counts as 20.
    return std::abs(std::remainder(angle - startAngle - rotation, 360.0f)) <= width / 2;
}

bool Plane::InEclipse(engine::Vector3 point, engine::Vector3 middle, engine::Vector3 rotation,
                      float longArm) {
    float shortArm = std::cos(rotation.x / degrees) * longArm;
    return std::hypot((point.x - middle.x) / longArm, (point.y - middle.y) / shortArm) <= 1;
}

int Plane::GetDistance(int sourceX, int sourceY, int targetX, int targetY) {
    auto isOdd = [](int column) { return column % 2 == 1 ? 1 : 0; };
    int straight = std::abs(2 * (targetY - sourceY) + isOdd(targetX) - isOdd(sourceX));
    int across = std::abs(targetX - sourceX);
    return across <= straight ? straight : straight + (across - straight) / 2;
}

}  // namespace Vellmoor
