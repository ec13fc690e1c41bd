// The windows of the main menu and the choices of a new game: each has its line here.
#pragma once

namespace Vellmoor {

void AddStartWindows();

}  // namespace Vellmoor
