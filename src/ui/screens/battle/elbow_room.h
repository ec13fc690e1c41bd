// Where people are seen who fight so close together that one would hide the other: each a little to one side,
// as if he had found a gap. Where they really stand doesn't change.
#pragma once

#include <span>
#include <vector>

#include "engine/geometry.h"

namespace Vellmoor {

struct Jostled {
    engine::Vector2 place;
    float aside = 0;  // so far to the right of it he is seen
};

void MakeElbowRoom(std::span<Jostled> people, float seconds);

}  // namespace Vellmoor
