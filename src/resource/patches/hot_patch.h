// Knows the patch list of the running version, and so which of the game's packed files were replaced by
// downloaded ones; and keeps their folder in order. Each file there has a checksum file beside it, written
// last, with the text of the list: without it, the file counts as not installed.
#pragma once

#include <optional>
#include <string>

#include "backend/patches.h"

namespace Vellmoor::HotPatch {

// After the version check, before the first bundle is opened.
void ColdInit(const GameVersionInfo& version);

bool ExistInPatchConfig(const std::string& file);
// Nothing when the list doesn't name the file, or when it isn't there whole.
std::optional<std::string> TryGetFilePathInPatch(const std::string& file);
// The downloaded file, or else the one that the game came with.
std::string GetABFilePath(const std::string& file);

// The names come from a server and become paths: false for one that would lead out of the folder, or to the
// checksum file of another.
bool IsPatchName(std::string_view name);

void ClearAllHotPatchFiles(const std::string& reason);
void DelThisPatch(const std::string& file);
// All that the list doesn't name; and everything, where the running version has no patches.
void DeleteAllWastePatches(const Patches& patches);
// The checksums of what is installed: {"ui.bundle_linux":"..."}
std::string GetHotPatchFileMd5DictJson();

}  // namespace Vellmoor::HotPatch
