/*
 * Finds the subfolder with the highest number for a name and reads the patch list in it. Names are
 * compared as numbers, so 10 comes after 9.
 */
#include "server/data/patch_folder.h"

#include <algorithm>
#include <filesystem>

#include "base/numbers.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "util/common/xml_record.h"

namespace Vellmoor::server {

namespace fs = std::filesystem;

Shared<Patches> NewestPatches(const std::string& folder) {
    int32_t newest = 0;
    std::error_code error;
    // With the error code, a missing folder gives an empty loop instead of an exception. A name
    // that isn't a number counts as 0 and is never chosen.
    for (const auto& entry : fs::directory_iterator(folder, error))
        newest = std::max(newest, ParseInt(entry.path().filename().string()).value_or(0));
    if (newest == 0) return {};
    auto list = engine::ReadFile(folder + "/" + std::to_string(newest) + "/linux_patches.txt");
    if (!list) return {};
    return ReadXmlOrReport<Patches>(*list, [](std::string_view, const std::exception& fault) {
        engine::LogError(std::string("the list of the newest patch can't be read: ") + fault.what());
    });
}

}  // namespace Vellmoor::server
