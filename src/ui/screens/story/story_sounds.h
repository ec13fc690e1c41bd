// Short, soft sounds of scenes and contests.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(StorySound, Brush, Paper, Dice, Knock, Bell, Gong);

void PlaySound(StorySound sound);

}  // namespace Vellmoor
