// Short, soft sounds of scenes, contests and fights.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(StorySound, Brush, Paper, Dice, Knock, Bell, Gong, Doors, Steel, Blow, Arrow, Fall);

void PlaySound(StorySound sound);

}  // namespace Vellmoor
