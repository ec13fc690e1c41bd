// The picture of the place at which a scene begins: what he sees on the road, the place of the land whose
// people he visits, or the courtyard. Empty where he is in none of them.
#pragma once

#include "engine/pictures/sprite.h"

namespace Vellmoor {

engine::SpriteRef WhereThePlayerIs();

}  // namespace Vellmoor
