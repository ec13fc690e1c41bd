// Where the game keeps what it writes, where it finds what it came with, and files that are never half
// written.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/errors.h"

namespace Vellmoor::engine {

// A file that could not be read or written; the message names it and the reason.
class FileError : public Error {
  public:
    using Error::Error;
};

// Saves, settings, logs and patches: $XDG_DATA_HOME/vellmoor, which lies in ~/.local/share by default.
std::string DataFolder();
void SetDataFolder(std::string folder);

// What the game came with, only read: the nearest folder `content` beside the program or above it.
std::string PackageFolder();
void SetPackageFolder(std::string folder);

// The same packed into a few files, as the player gets it: the nearest folder `packed`, found likewise.
std::string PackedFolder();
void SetPackedFolder(std::string folder);

// Empty when there is no such file.
std::optional<std::string> ReadFile(const std::string& path);
// The old file stays whole until the new one is on disk. Makes the folders above it.
void WriteFile(const std::string& path, std::string_view bytes);
// In place of the file that is there; the moved one is on disk by then. Both in the same file system.
void MoveFile(const std::string& from, const std::string& to);
// Nothing happens when there is none.
void RemoveFile(const std::string& path);
// The files of a folder and of the folders in it, sorted, as paths below it. None when there is no such
// folder.
std::vector<std::string> ListFiles(const std::string& folder);

}  // namespace Vellmoor::engine
