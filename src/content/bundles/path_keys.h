// By which path key the game asks for a file of the content folder, and in which bundle it is packed.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

// Mostly its own path: docs/content.md tells what else.
std::string PathKeyOf(std::string_view file);

// One of ConStr::ABFolderDict(), or one for each other folder; what no index names is built in.
std::string BundleOf(std::string_view pathKey);

}  // namespace Vellmoor
