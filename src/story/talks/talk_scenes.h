// Writes a talk as the scene that it is: a row of few words, played like all others.
#pragma once

#include <string>
#include <vector>

#include "persist/tables/row_type.h"

namespace Vellmoor {

class RoleSP;
class RoleTalkTable;
class StoryEventConstruction;
struct Talk;

// The first one begins it; the others follow its answers. Each goes on with `ending`.
std::vector<Row<StoryEventConstruction>> ScenesOf(const Talk& talk, const std::string& ending);

// One that no row holds.
Row<StoryEventConstruction> SceneOfLines(const std::string& key, const std::vector<std::string>& lines,
                                         const std::string& feedback = "");

// Whoever comes from the hills calls himself 俺 in all that he says.
std::string AsInHisHills(const std::string& words, const RoleSP& speaker);

// An elder has no 您 for a leader who could be his child, either.
std::string InHisWords(const std::string& thought, const RoleSP& speaker);

// Whether the one whom it is about is there and says something, too.
bool LetsOtherSpeak(const RoleTalkTable& talk);

}  // namespace Vellmoor
