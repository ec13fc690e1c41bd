/*
 * Turns a version folder into lists for download: per platform a text list with address, checksum
 * and size of each file, and a binary one with names and checksums, then one text list for Android
 * and iOS together. GenHotPatchIndexFile() first checks that the folder lies below "static", then
 * lets Publisher work, and on an error has it remove the text lists it recorded before passing the
 * error on.
 */
#include "content/bundles/hot_patch_tools.h"

#include <filesystem>

#include "backend/patches.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/platform/files.h"
#include "engine/platform/http.h"
#include "engine/platform/log.h"
#include "util/common/string_ext.h"
#include "util/pack/digests.h"
#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {

namespace fs = std::filesystem;

namespace {

constexpr auto listsEnd = "</patches>";

// The ampersand goes first; later it would also hit the one in "&lt;", turning "<" into
// "&amp;lt;".
std::string Escaped(std::string_view value) {
    auto text = Replaced(Replaced(value, "&", "&amp;"), "<", "&lt;");
    return Replaced(text, "\"", "&quot;");
}

// The part behind the last "static" folder, in the form of an address.
std::string PublicPath(std::string path) {
    std::ranges::replace(path, '\\', '/');
    constexpr std::string_view root = "static/";
    auto found = path.rfind(root);
    if (found == path.npos) throw Error("必须在static目录下面运行。");
    auto parts = Split(std::string_view(path).substr(found + root.size()), "/");
    // Escaped part by part, so that the slashes between folders stay slashes:
    // ".../static/12/ios/a.ab" ends as "12/ios/a.ab".
    for (auto& part : parts) part = engine::EscapeUrl(part);
    return Join(parts, "/");
}

// Divides by 1024 once: bytes become kilobytes, and kilobytes megabytes. 1536 bytes give 1.5.
std::string InUnits(double size) {
    return ToText(RoundHalfToEven(size / 1024, 2));
}

class Publisher {
  public:
    Publisher(const std::string& folder, std::string address)
        : folder_(fs::absolute(folder).lexically_normal()), address_(std::move(address)) {
        // A path that ends in a slash has no file name, and Head() takes the version from it:
        // "static/12/" becomes "static/12".
        if (!folder_.has_filename()) folder_ = folder_.parent_path();
    }

    void Work() {
        engine::Log(
            StringExt::f("[{0}] 开始处理服务端HotPatch目录。发布根为 [{1}]", folder_.string(), address_));
        std::string both = Head("");
        // Both are published even without a folder, which gives a warning and an empty list; Linux
        // is left out in that case, and its lines never join the combined list.
        for (const char* platform : {"android", "ios"}) both += Publish(platform);
        if (fs::exists(folder_ / "linux")) Publish("linux");
        Write("ios&android_patches.txt", both + listsEnd);
        engine::Log(StringExt::f("[{0}] HotPatch目录处理完成。 ", folder_.string()));
    }

    void DeleteLists() const {
        for (const auto& list : lists_) engine::RemoveFile(list);
    }

  private:
    std::string Head(const std::string& size) const {
        return StringExt::f("<patches v=\"{0}\" size=\"{1}\" kickofftype=\"optional\" content=\"\">\n",
                            Escaped(folder_.filename().string()), size);
    }

    // Gives the lines of its files.
    std::string Publish(const std::string& platform) {
        std::string lines;
        Md5Dict checksums;
        uintmax_t bytes = 0;
        for (const auto& file : FilesOf(platform)) {
            auto md5 = MD5Utils::InCapitals(MD5Utils::GetMD5WithFilePath(file));
            auto name = file.filename().string();
            auto size = fs::file_size(file);
            bytes += size;
            auto& checksum = checksums.files.emplace_back();
            checksum.name = ToLower(name);
            checksum.md5 = md5;
            lines += StringExt::f(
                "    <patch platform=\"{0}\" name=\"{1}\" url=\"{2}\" md5=\"{3}\" size=\"{4}\"/>\n", platform,
                Escaped(name), Escaped(address_ + PublicPath(file)), md5, InUnits(static_cast<double>(size)));
        }
        // Divided here and again in InUnits(): 3145728 bytes become 3072 and then 3.
        auto size = InUnits(static_cast<double>(bytes) / 1024) + "MB";
        Write(platform + "_patches.txt", Head(size) + lines + listsEnd);
        engine::WriteFile(folder_ / (platform + "_patches.bin"), DirectProtoBufTools::Serialize(checksums));
        return lines;
    }

    std::vector<fs::path> FilesOf(const std::string& platform) const {
        std::vector<fs::path> files;
        if (!fs::is_directory(folder_ / platform)) {
            engine::LogWarning(StringExt::f("没有 {0} 文件夹！", platform));
            return files;
        }
        for (const auto& entry : fs::directory_iterator(folder_ / platform)) {
            if (entry.is_regular_file()) files.push_back(entry.path());
        }
        // The order of a directory iterator is unspecified; sorted, the same files give the same
        // lists.
        std::ranges::sort(files);
        if (files.empty()) engine::LogWarning(StringExt::f("{0} 文件夹没有文件！", platform));
        return files;
    }

    void Write(const std::string& name, const std::string& text) {
        // Noted before it is written, so that a list that breaks off halfway is deleted as well.
        lists_.push_back(folder_ / name);
        engine::WriteFile(lists_.back(), text);
    }

    fs::path folder_;
    std::string address_;
    std::vector<std::string> lists_;
};

}  // namespace

void HotPatchTools::GenHotPatchIndexFile(const std::string& patchFolder, const std::string& address) {
    Publisher publisher(patchFolder, address);
    try {
        // Called only for its error: a folder outside "static" is refused before any list is
        // written.
        PublicPath(fs::absolute(patchFolder));
        publisher.Work();
    } catch (...) {
        publisher.DeleteLists();
        engine::LogError(StringExt::f("[{0}] 处理过程中出现异常，请截屏发给研发。", patchFolder));
        throw;
    }
}

}  // namespace Vellmoor
