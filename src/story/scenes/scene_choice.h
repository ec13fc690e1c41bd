// What has to happen before a scene goes on with the choice of the player: it is paid for, and whom or what
// it needs is picked. Without that, the choices stay open.
#pragma once

#include "engine/loop/routine.h"
#include "story/scenes/scene_view.h"

namespace Vellmoor {

engine::Routine TakeChoice(AddSelectItem choice);
// There is nothing else to choose, so nobody is asked for it: whom or what it needs is picked at once, and
// without that the scene goes on with `otherwise`.
engine::Routine TakeOnlyChoice(AddSelectItem choice, std::string otherwise);

}  // namespace Vellmoor
