// Paths and whole files, for whoever keeps more than a save: logs, run reports, patches. The errors of the
// disk reach the caller, except where a name begins with Safe.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "util/common/string_ext.h"

namespace Vellmoor::StringExt {

// Without the signs that some system forbids in a file's name, so that the file can be copied anywhere.
std::string RemoveForFileName(std::string_view name);
std::string_view RemoveDirEndTag(std::string_view folder);  // without one "/" or "\" at its end
std::string NameWithoutExt(std::string_view path);

// The full path of `sub` below the folder, whether or not it begins with a separator.
std::string StandardSub(std::string_view folder, std::string_view sub);
template <class... Arguments>
std::string Sub(std::string_view folder, std::string_view sub, const Arguments&... arguments) {
    return StandardSub(folder, f(sub, arguments...));
}

bool ExistsAsFile(const std::string& path);
bool ExistsAsFolder(const std::string& path);

std::string ReadAllBytes(const std::string& file);
std::optional<std::string> SafeReadAllBytes(const std::string& file);  // nothing where there is no such file
std::string ReadAllText(const std::string& file);  // as UTF-8, whatever its byte-order mark says

// These give the path back. Folders are made on the way, and an old file stays whole until the new one is
// written.
std::string WriteAllText(const std::string& file, std::string_view text);
std::string WriteAllBytes(const std::string& file, std::string_view bytes);
std::string CreateDir(const std::string& folder);
std::string Delete(const std::string& file);
std::string SafeDeleteFile(const std::string& file);

// Empties the folder and gives the paths that could not be deleted.
std::vector<std::string> SafeClearDirectory(const std::string& folder);

}  // namespace Vellmoor::StringExt
