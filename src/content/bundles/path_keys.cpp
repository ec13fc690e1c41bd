/*
 * Turns a file's path into the key the game asks by, exchanging folder and ending where a spelling
 * fits, and turns a key into a bundle name: built in, listed in the dictionary, or made from the
 * folder.
 */
#include "content/bundles/path_keys.h"

#include <algorithm>

#include "base/utf8.h"
#include "resource/bundles/packed_assets.h"
#include "resource/paths/con_str.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {

namespace {

struct Spelling {
    std::string_view folder, written;  // where the file lies and what it ends in
    std::string_view keyFolder, asked;
};
// The first that fits.
constexpr Spelling spellings[] = {
    {"templates/", ".xml", "BuildSource/Prefabs/", ".prefab"},
    {"Effects/", ".xml", "Effects/", ".prefab"},
    {"BuildSource/ScriptObject/XXMap/", ".xml", "BuildSource/ScriptObject/XXMap/", ".xml"},
    {"BuildSource/ScriptObject/", ".xml", "BuildSource/ScriptObject/", ".asset"},
    {"BuildSource/", ".svg", "BuildSource/", ".png"},
    {"BuildSource/", ".jpg", "BuildSource/", ".png"},
};

// The character behind the source must be a slash or the end, so "Assets/Effects2/a" doesn't count
// as lying in "Assets/Effects".
bool LiesIn(std::string_view pathKey, std::string_view source) {
    source = StringExt::RemoveDirEndTag(source);
    return pathKey.starts_with(source) && (pathKey.size() == source.size() || pathKey[source.size()] == '/');
}

}  // namespace

std::string PathKeyOf(std::string_view file) {
    std::string key = "Assets/";
    for (const auto& [folder, written, keyFolder, asked] : spellings) {
        if (!file.starts_with(folder) || !file.ends_with(written)) continue;
        // The folder ends in a slash and the ending holds none, so they can't overlap.
        // "templates/ui/Bag.xml" becomes "Assets/BuildSource/Prefabs/ui/Bag.prefab".
        auto name = file.substr(folder.size(), file.size() - folder.size() - written.size());
        return key.append(keyFolder).append(name).append(asked);
    }
    return key.append(file);
}

std::string BundleOf(std::string_view pathKey) {
    if (!IsIndexedAsset(pathKey)) return BuiltInBundleName;
    for (const auto& folder : ConStr::ABFolderDict()) {
        if (LiesIn(pathKey, folder.source)) return ToLower(folder.bundle);
    }
    constexpr std::string_view top = "Assets/";
    // Keeps the folders between "Assets/" and the file name: "Assets/Audio/Music/a.ogg" gives
    // "audio/music", and "audio_music" after the next step.
    std::string name = ToLower(pathKey.substr(top.size(), pathKey.rfind('/') - top.size()));
    std::replace(name.begin(), name.end(), '/', '_');
    return name;
}

}  // namespace Vellmoor
