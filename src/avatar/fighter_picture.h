// A fighter as one picture, for windows: the same drawings of which a Person in the world is made.
#pragma once

#include "avatar/fighter_drawings.h"

namespace Vellmoor {

// As large for each moment, with his feet on one place. `view` as in FighterDrawings.
engine::PictureRef FighterPicture(std::string_view portrait, std::string_view weapon,
                                  const FighterMoment& moment, std::string_view view);

}  // namespace Vellmoor
