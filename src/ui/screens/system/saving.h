// How a window works on the saves: nobody touches anything meanwhile, and the player hears what went wrong.
//     engine::StartRoutine(SaveInto(slot, [this] { Refresh(); }));
#pragma once

#include <functional>

#include "engine/loop/routine.h"

namespace Vellmoor {

// Lasts until the work has given its result. The cover stays, until somebody lifts it.
engine::RoutineOf<int> UnderCover(std::function<void(engine::CompletionOf<int>)> work);
void Uncover();

// `saved` is called when the game lies in that slot, and else not at all.
engine::Routine SaveInto(int saveId, std::function<void()> saved);

}  // namespace Vellmoor
