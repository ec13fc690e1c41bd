// What an asset can be loaded as: a text, a sprite, a piece of sound, or any record with fields, which lies
// in its asset as XML.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "base/fields.h"
#include "engine/pictures/sprite.h"
#include "engine/scene/node.h"
#include "resource/bundles/asset_bundle.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

struct TextAsset {
    std::string name;  // of its file, without folder and extension
    std::string text;  // its bytes, whatever they are
};

// Music and effects are played by their key.
struct AudioClip {
    std::string name, key;
};

struct AssetType {
    using Asset = std::shared_ptr<const void>;

    std::string name;
    // All of that type that the asset holds, as a sheet holds many sprites; none when it is something else.
    std::vector<Asset> (*read)(const std::string& key, AssetBundle& bundle);
};

template <class Record>
struct AssetReader {
    static std::vector<AssetType::Asset> Read(const std::string& key, AssetBundle& bundle) {
        if (!key.ends_with(".asset")) return {};
        return {ReadXml<Record>(*bundle.Read(key)).Pointer()};
    }
};
template <>
struct AssetReader<TextAsset> {
    static std::vector<AssetType::Asset> Read(const std::string& key, AssetBundle& bundle);
};
template <>
struct AssetReader<AudioClip> {
    static std::vector<AssetType::Asset> Read(const std::string& key, AssetBundle& bundle);
};
template <>
struct AssetReader<engine::Sprite> {
    static std::vector<AssetType::Asset> Read(const std::string& key, AssetBundle& bundle);
};

// Templates are no such assets: they come through LoadTemplateCached alone.
template <class T>
concept AssetClass = !std::same_as<T, engine::Node>;

template <AssetClass T>
const AssetType& AssetTypeOf() {
    static const AssetType type{FullClassName(typeid(T)), &AssetReader<T>::Read};
    return type;
}

template <AssetClass T>
std::vector<std::shared_ptr<const T>> CastAssets(const std::vector<AssetType::Asset>& assets) {
    std::vector<std::shared_ptr<const T>> cast;
    for (const auto& asset : assets) cast.push_back(std::static_pointer_cast<const T>(asset));
    return cast;
}

}  // namespace Vellmoor
