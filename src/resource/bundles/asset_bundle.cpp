/*
 * Packs assets into one file and fetches them from it one by one. Opening keeps the stream and the
 * list, after checking that each listed asset fits into the file; reading then looks the name up,
 * seeks from dataStart_ and unpacks if need be. All reads of a bundle move the same stream, so two
 * of them must not run at once.
 */
#include "resource/bundles/asset_bundle.h"

#include <filesystem>

#include "engine/platform/files.h"
#include "util/common/string_ext.h"
#include "util/pack/bin_op.h"
#include "util/pack/direct_proto_buf_tools.h"
#include "util/pack/stream_ext.h"
#include "util/pack/zip.h"

namespace Vellmoor {

namespace {

// The file begins with this mark and the size of the list; the list follows, then the assets' bytes.
constexpr std::string_view mark = "VELLMOOR";
// 1 GiB; it bounds the size that a list can make Read hand to Inflate.
constexpr int64_t largestAsset = int64_t{1} << 30;

struct BundleList {
    FIELD(std::vector<BundledAsset>, assets);
};

// Compares the size with what is left behind the place, since the sum of both could overflow. With
// a room of 100, place 90 and size 10 fit, size 11 doesn't.
bool LiesWithin(const BundledAsset& asset, int64_t room) {
    return asset.place >= 0 && asset.size >= 0 && asset.place <= room && asset.size <= room - asset.place &&
           asset.unpackedSize >= 0 && asset.unpackedSize <= largestAsset;
}

}  // namespace

AssetBundle::AssetBundle(const std::string& file) : file_(file, std::ios::binary) {
    if (!file_) throw engine::FileError("cannot open the bundle " + file);
    std::string head = StreamExt::Read(file_, mark.size() + sizeof(uint32_t));
    if (!head.starts_with(mark)) throw FormatError(file + " is no bundle");
    uint32_t listSize = BinOp::DecodeUInt(head, mark.size());
    assets_ = DirectProtoBufTools::Deserialize<BundleList>(StreamExt::Read(file_, listSize)).assets;

    // Places in the list count from here, so the list can grow without changing them.
    dataStart_ = static_cast<int64_t>(head.size()) + listSize;
    int64_t room = static_cast<int64_t>(std::filesystem::file_size(file)) - dataStart_;
    bool isWhole = room >= 0 && std::all_of(assets_.begin(), assets_.end(),
                                            [&](const auto& asset) { return LiesWithin(asset, room); });
    if (!isWhole) throw FormatError("a part of the bundle " + file + " is missing");
}

// The binary search needs the list sorted by name in byte order, as WriteAssetBundle gets it from
// its map.
const BundledAsset* AssetBundle::Find(std::string_view name) const {
    auto found = std::lower_bound(assets_.begin(), assets_.end(), name,
                                  [](const BundledAsset& asset, std::string_view wanted) {
                                      return std::string_view(asset.name) < wanted;
                                  });
    return found != assets_.end() && found->name == name ? &*found : nullptr;
}

std::optional<std::string> AssetBundle::Read(std::string_view name) {
    const BundledAsset* asset = Find(name);
    if (asset == nullptr) return std::nullopt;
    // A read that ran into the end leaves its fail flag behind, and with that set seekg would not
    // move.
    file_.clear();
    file_.seekg(dataStart_ + asset->place);
    std::string bytes(static_cast<size_t>(asset->size), '\0');  // as much lies within the file
    bytes.resize(StreamExt::Read(file_, std::span(bytes)));
    if (asset->unpackedSize == 0) return bytes;
    return Inflate(bytes, ZipForm::Zlib, static_cast<size_t>(asset->unpackedSize));
}

void WriteAssetBundle(const std::string& file, const std::map<std::string, std::string>& assets) {
    BundleList list;
    std::string data;
    for (const auto& [name, bytes] : assets) {
        std::string packed = Deflate(bytes, ZipForm::Zlib, 6);  // 9 takes twice the time for a five-hundredth
        // Packing must save more than an eighth: of 800 bytes, 699 packed are kept, 700 are not.
        // Empty assets stay unpacked too, so an unpackedSize of 0 can stand for bytes stored as
        // they are.
        bool isWorthIt = packed.size() < bytes.size() - bytes.size() / 8;
        const std::string& stored = isWorthIt ? packed : bytes;

        auto& asset = list.assets.emplace_back();
        asset.name = name;
        asset.place = static_cast<int64_t>(data.size());
        asset.size = static_cast<int64_t>(stored.size());
        asset.unpackedSize = isWorthIt ? static_cast<int64_t>(bytes.size()) : 0;
        data += stored;
    }
    std::string listBytes = DirectProtoBufTools::Serialize(list);
    auto listSize = IntExtensions::ToBytes4(static_cast<uint32_t>(listBytes.size()));
    engine::WriteFile(file, std::string(mark) + listSize + listBytes + data);
}

}  // namespace Vellmoor
