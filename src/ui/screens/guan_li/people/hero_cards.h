// The cards of many people in a window's list:
//     cards_ = StartRoutine(*this, ShowHeroCards(*this, cardContent, heroes));  // stop it before the next
#pragma once

#include <vector>

#include "engine/loop/routine.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

// None where the settings hide them.
std::vector<Shared<RoleSP>> GodsToBeSeen();

engine::Routine AddHeroCards(ZRUIBase& window, const engine::Handle<engine::Node>& content,
                             const std::vector<Shared<RoleSP>>& people);
// In place of all cards that the window has. A touch opens the album with that hero first.
engine::Routine ShowHeroCards(ZRUIBase& window, const engine::Handle<engine::Node>& content,
                              const std::vector<Shared<RoleSP>>& people);

}  // namespace Vellmoor
