// The boxes in which the sect's arts lie for practice. Buildings open them: two at first, then four of each
// type.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class HallvarWuXueSP;
class RoleSP;
class WuXueSP;
enum class WuXueType : int32_t;

inline constexpr int placesInBox = 3;

int CountOfTrainingBoxes();
// The sect's arts of that type that lie in no box.
std::vector<Shared<WuXueSP>> ArtsToPlace(WuXueType type);
// In place of the art that is there. Whoever practised that one goes on.
void PlaceArt(int box, WuXueType type, std::string_view key);

// What a box is good for next: its art or, where it has none, one that waits for a place, and who is free for
// it, the best first. Nobody where there is neither. The leader is away.
struct PracticeAhead {
    std::string art;
    std::vector<Shared<RoleSP>> who;
};
PracticeAhead WhoSuits(int box, WuXueType type);
void BeginPractice(int box, WuXueType type, const PracticeAhead& ahead);

// An art of the sect as one that somebody might know.
Shared<WuXueSP> InstanceOf(const HallvarWuXueSP& art);

}  // namespace Vellmoor
