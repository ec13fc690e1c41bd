// For whoever publishes a patch: looks through the folder with its files and writes the lists beside them.
#pragma once

#include <string>

namespace Vellmoor::HotPatchTools {

// ".../static/12" holds version 12, with a folder for each platform; the address is the public one of
// "static", and ends in "/". When something fails, no list stays behind.
void GenHotPatchIndexFile(const std::string& patchFolder, const std::string& address);

}  // namespace Vellmoor::HotPatchTools
