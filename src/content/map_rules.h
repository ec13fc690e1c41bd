// Keeps the adventure map whole: nothing on it that lapses before anybody sees it, no place that isn't there,
// and no way that leads over a road which was moved.
#pragma once

#include <string>
#include <vector>

#include "content/content_tables.h"

namespace Vellmoor {

// Each with its place.
std::vector<std::string> FaultsOfMaps(const ContentTables& content);

}  // namespace Vellmoor
