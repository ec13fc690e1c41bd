// Fills a window's list with the cards of many people. Those who can't be seen yet come a few in each frame,
// so that nobody has to wait for them:
//     cards_ = StartRoutine(*this, ShowHeroCards(this, cardContent, heroes));  // stop it before the next
#pragma once

#include <vector>

#include "engine/loop/routine.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

// The people and, where the settings let them be seen, the gods after them.
std::vector<Shared<RoleSP>> WithGods(std::vector<Shared<RoleSP>> people);

// A touch opens the album with that hero first.
engine::Routine ShowHeroCards(engine::Handle<ZRUIBase> window, engine::Handle<engine::Node> content,
                              std::vector<Shared<RoleSP>> people);

}  // namespace Vellmoor
