/*
 * Makes objects out of assets, with the ending of the key deciding whether a reader takes it. A
 * reader returns an empty list for a foreign ending, which lets a caller try a whole bundle
 * against one type.
 */
#include "resource/bundles/asset_types.h"

#include "util/common/string_ext_files.h"

namespace Vellmoor {

namespace {

bool HasExtension(std::string_view key, std::initializer_list<std::string_view> extensions) {
    return std::any_of(extensions.begin(), extensions.end(),
                       [&](std::string_view extension) { return key.ends_with(extension); });
}

}  // namespace

std::vector<AssetType::Asset> AssetReader<TextAsset>::Read(const std::string& key, AssetBundle& bundle) {
    if (!HasExtension(key, {".txt", ".xml", ".json", ".csv", ".bytes"})) return {};
    // The asset must be in the bundle, as the result is dereferenced; AssetBundleManager asks Has
    // or takes the key from the bundle's own list.
    return {std::make_shared<TextAsset>(StringExt::NameWithoutExt(key), *bundle.Read(key))};
}

std::vector<AssetType::Asset> AssetReader<AudioClip>::Read(const std::string& key, AssetBundle&) {
    if (!HasExtension(key, {".ogg", ".mp3", ".wav", ".flac"})) return {};
    // Only name and key are kept; no sound is read here.
    return {std::make_shared<AudioClip>(StringExt::NameWithoutExt(key), key)};
}

// The engine reads a sprite's bytes itself, when it doesn't know it yet.
std::vector<AssetType::Asset> AssetReader<engine::Sprite>::Read(const std::string& key, AssetBundle&) {
    if (!HasExtension(key, {".png", ".jpg", ".svg", ".sheet"})) return {};
    // A plain picture is its own single frame; a sheet is replaced by the keys of its sprites.
    std::vector<std::string> frames{key};
    if (key.ends_with(".sheet")) frames = engine::SpriteKeysOf(key);
    std::vector<AssetType::Asset> sprites;
    for (const auto& frame : frames) {
        // Frames that don't load are left out, so the list can be shorter than the sheet.
        if (auto sprite = engine::LoadSprite(frame)) sprites.push_back(sprite);
    }
    return sprites;
}

}  // namespace Vellmoor
