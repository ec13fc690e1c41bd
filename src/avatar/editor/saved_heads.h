// The heads that the player keeps for later, with names of his own: some places for each template. They
// outlive his games.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor::SavedHeads {

inline constexpr int placeCount = 5;

// "" where nothing was kept.
std::string Head(std::string_view group, int index);
std::string Name(std::string_view group, int index, std::string_view otherwise);
void Save(std::string_view group, int index, std::string_view head, std::string_view name);

}  // namespace Vellmoor::SavedHeads
