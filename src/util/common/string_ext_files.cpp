/*
 * Handles paths through std::filesystem and whole files through the engine's file functions.
 * Reading text builds on reading bytes and turns UTF-16 into UTF-8, while writing text stores its
 * bytes as they are and adds no mark. Functions that write, create or delete a single path return
 * it, so that a call can stand inside another expression. Where a standard call gets an
 * error_code, a failure shows in the result or is dropped instead of being thrown.
 */
#include "util/common/string_ext_files.h"

#include <filesystem>

#include "base/utf8.h"
#include "engine/platform/files.h"

namespace Vellmoor {

namespace {

namespace fs = std::filesystem;

// Both signs count on every system, whereas std::filesystem takes "\" for a separator only on
// Windows.
bool IsSeparator(char sign) {
    return sign == '/' || sign == '\\';
}

// The text of a file that begins with the mark of UTF-16.
std::string FromUtf16Bytes(std::string_view bytes, bool lowByteFirst) {
    std::u16string units;
    // Two bytes make one unit, and an odd byte at the end is left out. With the low byte first,
    // 0x29 0x59 becomes 0x5929.
    for (size_t i = 0; i + 1 < bytes.size(); i += 2) {
        auto first = static_cast<unsigned char>(bytes[i]), second = static_cast<unsigned char>(bytes[i + 1]);
        units += static_cast<char16_t>(lowByteFirst ? second << 8 | first : first << 8 | second);
    }
    return FromUtf16(units);
}

}  // namespace

std::string StringExt::RemoveForFileName(std::string_view name) {
    if (InVisible(name)) return std::string(name);
    std::string allowed;
    for (char sign : name) {
        // Compared as unsigned, because the bytes of a sign beyond ASCII could otherwise be
        // negative and be dropped as control characters.
        bool isControl = static_cast<unsigned char>(sign) < ' ';
        if (!isControl && std::string_view("\"*/:<>?\\|").find(sign) == std::string_view::npos)
            allowed += sign;
    }
    return allowed;
}

std::string_view StringExt::RemoveDirEndTag(std::string_view folder) {
    return !folder.empty() && IsSeparator(folder.back()) ? folder.substr(0, folder.size() - 1) : folder;
}

std::string StringExt::NameWithoutExt(std::string_view path) {
    return fs::path(path).stem();
}

std::string StringExt::StandardSub(std::string_view folder, std::string_view sub) {
    // With a separator in front, `sub` would count as a path from the root, and joining would
    // throw the folder away.
    if (!sub.empty() && IsSeparator(sub.front())) sub.remove_prefix(1);
    // "." and ".." are resolved in the text alone, so the path needn't exist.
    return fs::absolute(fs::path(folder) / sub).lexically_normal();
}

bool StringExt::ExistsAsFile(const std::string& path) {
    std::error_code unreachable;
    return fs::exists(path, unreachable) && !fs::is_directory(path, unreachable);
}

bool StringExt::ExistsAsFolder(const std::string& path) {
    std::error_code unreachable;
    return fs::is_directory(path, unreachable);
}

std::string StringExt::ReadAllBytes(const std::string& file) {
    auto bytes = engine::ReadFile(file);
    if (!bytes) throw engine::FileError("there is no file " + file);
    return *std::move(bytes);
}

std::optional<std::string> StringExt::SafeReadAllBytes(const std::string& file) {
    return engine::ReadFile(file);
}

std::string StringExt::ReadAllText(const std::string& file) {
    auto bytes = ReadAllBytes(file);
    std::string_view text = bytes;
    if (text.starts_with("\xFF\xFE")) return FromUtf16Bytes(text.substr(2), true);
    if (text.starts_with("\xFE\xFF")) return FromUtf16Bytes(text.substr(2), false);
    // The mark U+FEFF takes three bytes in UTF-8. Text without a mark is passed on unchanged, as
    // UTF-8.
    return text.starts_with("\uFEFF") ? bytes.substr(3) : bytes;
}

std::string StringExt::WriteAllText(const std::string& file, std::string_view text) {
    return WriteAllBytes(file, text);
}

std::string StringExt::WriteAllBytes(const std::string& file, std::string_view bytes) {
    engine::WriteFile(file, bytes);
    return file;
}

std::string StringExt::CreateDir(const std::string& folder) {
    // A blank name is skipped, so a caller may pass the parent of a bare file name.
    if (Visible(folder)) fs::create_directories(folder);
    return folder;
}

std::string StringExt::Delete(const std::string& file) {
    engine::RemoveFile(file);
    return file;
}

std::string StringExt::SafeDeleteFile(const std::string& file) {
    std::error_code ignored;
    // fs::remove would also delete an empty folder, so the path is checked to be something else
    // first.
    if (ExistsAsFile(file)) fs::remove(file, ignored);
    return file;
}

std::vector<std::string> StringExt::SafeClearDirectory(const std::string& folder) {
    std::vector<fs::path> files, folders;
    std::error_code error;
    constexpr auto options = fs::directory_options::skip_permission_denied;
    // Everything is listed before anything is deleted, so that the walk isn't disturbed by its own
    // deletions. A folder that can't be opened gives the end at once, and so an empty result.
    for (fs::recursive_directory_iterator entry(folder, options, error), end; entry != end;
         entry.increment(error)) {
        // The status of the link itself is asked for: a link to a folder counts as a file, and the
        // link is deleted, not what it points to.
        bool isFolder = fs::is_directory(entry->symlink_status(error));
        if (!isFolder)
            files.push_back(entry->path());
        else if (entry.depth() == 0)
            folders.push_back(entry->path());
    }

    std::vector<std::string> left;
    for (const auto& file : files) {
        // fs::remove also gives false for a file that is already gone, but without an error, so
        // just real failures are kept.
        if (!fs::remove(file, error) && error) left.push_back(file);
    }
    for (auto sub = folders.rbegin(); sub != folders.rend(); ++sub) {
        // Only folders directly below the cleared one were collected, since each takes its whole
        // subtree with it. If a file inside can't be deleted, both the file and this folder are
        // reported.
        fs::remove_all(*sub, error);
        if (error) left.push_back(*sub);
    }
    return left;
}

}  // namespace Vellmoor
