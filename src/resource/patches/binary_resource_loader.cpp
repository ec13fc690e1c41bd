/*
 * Finds a file by the prefix of its key: a raw one in the patch folder or else in the streaming
 * assets, any other through ResourceLoader. Whole reads and streams share the search in LoadRaw,
 * which is given the reading function. The deciphering functions build on these two, so they see
 * patched files as well.
 */
#include "resource/patches/binary_resource_loader.h"

#include <fstream>
#include <sstream>

#include "base/utf8.h"
#include "engine/platform/files.h"
#include "env/kt_engine_env.h"
#include "resource/patches/hot_patch.h"
#include "resource/resource_loader.h"
#include "resource/resource_logs.h"
#include "util/common/string_ext_files.h"
#include "util/pack/kt_input_stream.h"
#include "util/pack/kt_pack_tool_ex.h"
#include "util/pack/tdes.h"

namespace Vellmoor {

namespace {

// Must be in lower case, since IsRawData lowers the key before it compares.
constexpr std::string_view rawPrefix = "assets/streamingassets/";

std::unique_ptr<std::istream> OpenFile(const std::string& path) {
    auto file = std::make_unique<std::ifstream>(path, std::ios::binary);
    // Raised as an exception because LoadRaw recognises a missing file by that; a stream in a
    // failed state would pass for a file.
    if (!*file) throw engine::FileError("cannot open " + path);
    return file;
}

// A patched file must be readable; one that the game came with may be missing.
template <class Read>
auto LoadRaw(const std::string& file, bool errorLog, Read read) -> std::optional<decltype(read(file))> {
    if (auto patched = HotPatch::TryGetFilePathInPatch(file)) {
        ABLogger->Trace("Loading [{0}] from HotPatch.", {file});
        // Outside of the try: a patched file that can't be read raises its error to the caller and
        // is not replaced by the one that the game came with.
        return read(*patched);
    }
    ABLogger->Trace("Loading [{0}] from StreamingAssets.", {file});
    try {
        return read(KTEngineEnv::InStreamingAssetsFolder(file));
    } catch (const std::exception& error) {
        // The flag changes the log level alone; the result is empty either way.
        if (errorLog)
            ABLogger->Error(std::current_exception(), "加载[{0}]失败", {file});
        else
            ABLogger->Trace("加载[{0}]失败 : {1}", {file, error.what()});
        return std::nullopt;
    }
}

void RequireRawData(std::string_view key) {
    if (BinaryResourceLoader::IsRawData(key)) return;
    throw Error("LoadCEBinary: resourceKey必须以[Assets/StreamingAssets]开头");
}

}  // namespace

bool BinaryResourceLoader::IsRawData(std::string_view key) {
    // A key shorter than the prefix is compared as a whole and gives false.
    return ToLower(key.substr(0, rawPrefix.size())) == rawPrefix;
}

bool BinaryResourceLoader::IsRawDataEx(std::string& key) {
    if (!IsRawData(key)) return false;
    // The rest keeps its case: "Assets/StreamingAssets/UI.bundle" becomes "UI.bundle".
    key.erase(0, rawPrefix.size());
    return true;
}

std::optional<std::string> BinaryResourceLoader::LoadBinary(std::string key, bool errorLog) {
    if (!IsRawDataEx(key)) return ResourceLoader::LoadBinary(key);
    return LoadRaw(key, errorLog, &StringExt::ReadAllBytes);
}

std::unique_ptr<std::istream> BinaryResourceLoader::LoadBinaryStream(std::string key, bool errorLog) {
    // A missing raw file gives a null stream, whereas a missing asset raises an error below.
    if (IsRawDataEx(key)) return LoadRaw(key, errorLog, &OpenFile).value_or(nullptr);
    auto bytes = ResourceLoader::LoadBinary(key);
    if (!bytes) throw Error("there is no asset " + key);
    return std::make_unique<std::istringstream>(*std::move(bytes));
}

std::string BinaryResourceLoader::LoadDeDES(const std::string& key) {
    auto bytes = LoadBinary(key, true);
    if (!bytes) throw Error("there is nothing to decipher: " + key);
    return TDES::LocalInstance().Decrypt(*bytes);
}

std::string BinaryResourceLoader::LoadCEBinary(const std::string& key) {
    RequireRawData(key);
    auto bytes = LoadBinary(key, true);
    // A missing file and content that can't be unpacked end in the same error.
    auto content = bytes ? KTPackToolEx::AutoDeFile(*bytes) : std::nullopt;
    if (!content) throw Error(StringExt::f("[{0}]解密加载失败", key));
    return *std::move(content);
}

std::unique_ptr<std::istream> BinaryResourceLoader::CreateStreamFromCEBinary(const std::string& key) {
    RequireRawData(key);
    auto file = LoadBinaryStream(key, true);
    // A missing file gives null here, where LoadCEBinary raises an error.
    if (!file) return nullptr;
    // Each stream owns the one inside of it. The bytes are deciphered first and unpacked after
    // that, so the nesting can't be swapped.
    return std::make_unique<DeKTIconzipStream>(std::make_unique<DeEasyDesStream>(std::move(file)));
}

}  // namespace Vellmoor
