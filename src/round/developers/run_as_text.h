// All that a run of the game holds, a line for each value with the way to it:
//     XiaKeMembers[0].Hp=120
// Two runs that are alike have the same text. The ids of records are left out: they go on from game to game.
#pragma once

#include <string>

namespace Vellmoor {

std::string RunAsText();

// The lines in which one text differs from another: those that are gone after a -, the new ones after a +.
// Empty for texts that are alike.
std::string Difference(const std::string& before, const std::string& after);

}  // namespace Vellmoor
