// Keeps players from being caught: in a menu that can't be left, in a scene that leads nowhere, behind a line
// that waits for them where no scene goes on.
#pragma once

#include <string>
#include <vector>

#include "content/content_tables.h"

namespace Vellmoor {

// Each with its place.
std::vector<std::string> FaultsOfScenes(const ContentRow& row);

}  // namespace Vellmoor
