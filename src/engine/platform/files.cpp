/*
 * Finds the game's folders, and reads, replaces, lists and removes files. The three folders lie in
 * one process-wide Folders under its lock; an empty entry is not chosen yet and is filled by the
 * first question, unless a setter came before. WriteFile fills a file aside, flushes it and lets
 * TakePlaceOf rename it over the old one, so a reader who opens the path meets either the old
 * content or the new. OpenFile owns the descriptor meanwhile, and what it can't open, read, write
 * or flush ends as a FileError.
 */
#include "engine/platform/files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <filesystem>

#include "base/process_wide.h"

namespace Vellmoor::engine {

namespace fs = std::filesystem;

namespace {

struct Folders {
    std::mutex lock;
    std::string data, package, packed;
};

// Takes errno by default, so it has to come right after the failed call, before something else
// changes errno.
[[noreturn]] void Fail(const std::string& what, const std::string& path, int reason = errno) {
    throw FileError(what + " " + path + ": " + std::strerror(reason));
}

std::string UsualDataFolder() {
    auto* home = std::getenv("XDG_DATA_HOME");
    if (home != nullptr && *home == '/') return std::string(home) + "/vellmoor";
    auto* user = std::getenv("HOME");
    if (user == nullptr || *user == '\0')
        throw FileError("no data folder: neither XDG_DATA_HOME nor HOME is set");
    return std::string(user) + "/.local/share/vellmoor";
}

std::string Nearest(const std::string& name) {
    for (auto folder = fs::read_symlink("/proc/self/exe").parent_path();; folder = folder.parent_path()) {
        if (fs::is_directory(folder / name)) return folder / name;
        // The parent of "/" is "/" itself, which ends the climb. A program in /opt/game/bin has
        // /opt/game/bin, /opt/game, /opt and / tried in turn.
        if (folder == folder.parent_path())
            throw FileError("there is no folder \"" + name + "\" beside the program or above it");
    }
}

void MakeFolder(const std::string& folder) {
    std::error_code error;
    fs::create_directories(folder, error);
    if (error) Fail("cannot make", folder, error.value());
}

// What a player saves, and the keys of his game, are nobody else's business.
void MakeDataFolder(const std::string& folder) {
    // Asked before the folder is made, for afterwards it exists in either case. A folder that was
    // there keeps its permissions.
    bool isNew = !fs::exists(folder);
    MakeFolder(folder);
    if (isNew) fs::permissions(folder, fs::perms::owner_all);
}

class OpenFile {
  public:
    OpenFile(const std::string& path, int flags)
        : path_(path), number_(open(path.c_str(), flags | O_CLOEXEC, 0666)) {
        if (number_ < 0) Fail("cannot open", path);
    }
    OpenFile(const std::string& path, int number, std::nullptr_t) : path_(path), number_(number) {}
    ~OpenFile() { close(number_); }
    OpenFile(const OpenFile&) = delete;

    // Of the file as it was opened, whatever takes its name meanwhile.
    std::string ReadAll() const {
        struct stat about {};
        if (fstat(number_, &about) != 0) Fail("cannot read", path_);
        // A file of 100 bytes gets room for 101: once 100 are read, the next read finds 0 and ends
        // the loop without growing. Files in /proc report a size of 0, so they start with 1 byte,
        // and the room doubles.
        std::string bytes(static_cast<size_t>(about.st_size) + 1, '\0');  // the last one finds the end
        size_t size = 0;
        while (true) {
            auto count = read(number_, bytes.data() + size, bytes.size() - size);
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) Fail("cannot read", path_);
            if (count == 0) break;
            size += static_cast<size_t>(count);
            // A full buffer must grow before the next read, since a read into no room returns 0
            // and would pass for the end.
            if (size == bytes.size()) bytes.resize(2 * size);
        }
        bytes.resize(size);
        return bytes;
    }
    void Write(std::string_view bytes) {
        // write may take only a part, so the rest is offered again.
        while (!bytes.empty()) {
            auto written = write(number_, bytes.data(), bytes.size());
            if (written < 0 && errno == EINTR) continue;
            if (written < 0) Fail("cannot write", path_);
            bytes.remove_prefix(static_cast<size_t>(written));
        }
    }
    void Flush() {
        if (fsync(number_) != 0) Fail("cannot flush", path_);
    }

  private:
    // Only refers to the caller's string, which must outlive this object.
    const std::string& path_;
    int number_;
};

}  // namespace

std::string DataFolder() {
    auto& folders = ProcessWide<Folders>();
    std::lock_guard guard(folders.lock);
    if (folders.data.empty()) {
        folders.data = UsualDataFolder();
        MakeDataFolder(folders.data);
    }
    return folders.data;
}

void SetDataFolder(std::string folder) {
    // Comes before the name is stored: when it throws, the folder in use stays as it was.
    MakeDataFolder(folder);
    auto& folders = ProcessWide<Folders>();
    std::lock_guard guard(folders.lock);
    folders.data = std::move(folder);
}

std::string PackageFolder() {
    auto& folders = ProcessWide<Folders>();
    std::lock_guard guard(folders.lock);
    if (folders.package.empty()) folders.package = Nearest("content");
    return folders.package;
}

void SetPackageFolder(std::string folder) {
    auto& folders = ProcessWide<Folders>();
    std::lock_guard guard(folders.lock);
    folders.package = std::move(folder);
}

std::string PackedFolder() {
    auto& folders = ProcessWide<Folders>();
    std::lock_guard guard(folders.lock);
    if (folders.packed.empty()) folders.packed = Nearest("packed");
    return folders.packed;
}

void SetPackedFolder(std::string folder) {
    auto& folders = ProcessWide<Folders>();
    std::lock_guard guard(folders.lock);
    folders.packed = std::move(folder);
}

std::optional<std::string> ReadFile(const std::string& path) {
    int number = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    // ENOTDIR means that a part of the path is no folder, so there is no such file either. Other
    // failures, such as a lack of rights, throw.
    if (number < 0 && (errno == ENOENT || errno == ENOTDIR)) return std::nullopt;
    if (number < 0) Fail("cannot read", path);
    return OpenFile(path, number, nullptr).ReadAll();
}

static std::string FolderOf(const std::string& path) {
    std::string folder = fs::path(path).parent_path();
    return folder.empty() ? "." : folder;
}

// The new name is on disk, too: else it may be lost with the power.
static void TakePlaceOf(const std::string& path, const std::string& aside) {
    if (rename(aside.c_str(), path.c_str()) != 0) Fail("cannot replace", path);
    std::string folder = FolderOf(path);
    OpenFile(folder, O_RDONLY | O_DIRECTORY).Flush();
}

void MoveFile(const std::string& from, const std::string& to) {
    MakeFolder(FolderOf(to));
    // The content must be on disk before the new name points to it, or a power cut could leave
    // that name with missing bytes.
    OpenFile(from, O_RDONLY).Flush();
    TakePlaceOf(to, from);
}

void WriteFile(const std::string& path, std::string_view bytes) {
    MakeFolder(FolderOf(path));

    // Another thread may write it at the same time, and a second program, too.
    static std::atomic<int64_t> count = 0;
    // It lies beside the target, for rename works only within one file system. In process 812 the
    // first one for "a.sav" is "a.sav.812-1.part".
    std::string aside = path + "." + std::to_string(getpid()) + "-" + std::to_string(++count) + ".part";
    try {
        OpenFile file(aside, O_WRONLY | O_CREAT | O_TRUNC);
        file.Write(bytes);
        file.Flush();
        TakePlaceOf(path, aside);
    } catch (...) {
        // When the rename worked and only the folder's flush failed, this name is gone already and
        // unlink changes nothing.
        unlink(aside.c_str());
        throw;
    }
}

void RemoveFile(const std::string& path) {
    if (unlink(path.c_str()) != 0 && errno != ENOENT) Fail("cannot remove", path);
}

std::vector<std::string> ListFiles(const std::string& folder) {
    std::vector<std::string> files;
    if (!fs::is_directory(folder)) return files;
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        if (entry.is_regular_file()) files.push_back(entry.path().lexically_relative(folder));
    }
    // A folder is walked in no fixed order.
    std::sort(files.begin(), files.end());
    return files;
}

}  // namespace Vellmoor::engine
