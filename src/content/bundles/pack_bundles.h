// Makes of the content folder the bundles that the game reads, and the index that tells where everything
// lies.
#pragma once

#include <string>

namespace Vellmoor {

// Raises an error, and writes nothing, when two files would be found by the same key.
void PackBundles(const std::string& contentFolder, const std::string& packedFolder);

}  // namespace Vellmoor
