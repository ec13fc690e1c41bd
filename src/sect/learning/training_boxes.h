// The boxes in which the sect's arts lie for practice. Buildings open them: two at first, then four of each
// type.
#pragma once

#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class HallvarWuXueSP;
class WuXueSP;
enum class WuXueType : int32_t;

int CountOfTrainingBoxes();
// The sect's arts of that type that lie in no box.
std::vector<Shared<WuXueSP>> ArtsToPlace(WuXueType type);
// In place of the art that is there. Whoever practised that one goes on.
void PlaceArt(int box, WuXueType type, std::string_view key);

// An art of the sect as one that somebody might know.
Shared<WuXueSP> InstanceOf(const HallvarWuXueSP& art);

}  // namespace Vellmoor
