// Directions, sectors and distances on the plane of the maps.
#pragma once

#include "engine/geometry.h"

namespace Vellmoor::Plane {

// In degrees from the y axis towards the x axis, as a compass counts: from 0 up to 360.
float Angle(engine::Vector2 direction);

// Whether the direction lies in the sector of that width around startAngle + rotation. These angles are
// counted from the x axis towards the y axis.
bool InRange(engine::Vector2 direction, float startAngle, float rotation, float width);

// Whether the point lies in a circle that is seen tilted: by rotation.x degrees about the x axis.
bool InEclipse(engine::Vector3 point, engine::Vector3 middle, engine::Vector3 rotation, float longArm);

// Steps on a grid whose odd columns stand half a cell higher.
int GetDistance(int sourceX, int sourceY, int targetX, int targetY);

}  // namespace Vellmoor::Plane
