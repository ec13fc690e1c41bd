// Knows the patch list of the running version, and so which of the game's packed files were replaced by
// downloaded ones.
#pragma once

#include <optional>
#include <string>

#include "resource/patches/patches.h"

namespace Vellmoor::HotPatch {

// After the version check, before the first bundle is opened.
void ColdInit(const GameVersionInfo& version);

bool ExistInPatchConfig(const std::string& file);
// Nothing when the list doesn't name the file, or when it isn't there whole: its checksum file, written last,
// must say what the list says.
std::optional<std::string> TryGetFilePathInPatch(const std::string& file);
// The downloaded file, or else the one that the game came with.
std::string GetABFilePath(const std::string& file);

}  // namespace Vellmoor::HotPatch
