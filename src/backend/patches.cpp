/*
 * Finds a file's patch by going through the list; the first of that exact name wins.
 */
#include "backend/patches.h"

namespace Vellmoor {

const Patch* Patches::Find(std::string_view file) const {
    auto found =
        std::find_if(files.begin(), files.end(), [&](const Patch& patch) { return patch.name == file; });
    // Points into `files`, so it holds only until that vector changes.
    return found == files.end() ? nullptr : &*found;
}

}  // namespace Vellmoor
