// Which files of one game version are replaced by newer ones, and where to download them. The list comes with
// the server list, as XML.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/fields.h"

namespace Vellmoor {

struct Patch {
    static constexpr XmlForm xmlForm{.attributes = true, .root = "patch"};

    FIELD(Text, name);  // of the file that it replaces
    FIELD(Text, url);
    FIELD(Text, platform);
    FIELD(Text, md5);    // 32 upper-case hexadecimal digits
    FIELD(float, size);  // in kilobytes

    std::string getUrl() const { return url.find("://") == std::string::npos ? "" : url; }
};

struct Patches {
    static constexpr XmlForm xmlForm{.attributes = true, .root = "patches"};

    FIELD_AS("v", int32_t, version);
    FIELD(Text, size);         // as it is shown: "12.5MB"
    FIELD(Text, kickofftype);  // "silent" installs it without asking
    FIELD(Text, content);      // what is new, in words
    FIELD_AS("patch", std::vector<Patch>, files);

    const Patch* Find(std::string_view file) const;
    bool ContainsFile(std::string_view file) const { return Find(file) != nullptr; }
};

struct GameVersionInfo {
    static constexpr XmlForm xmlForm{.attributes = true, .root = "gameversion"};

    FIELD_AS("v", Text, version);
    FIELD(Shared<Patches>, patches);  // none: nothing to replace
};

struct GameVersions {
    static constexpr XmlForm xmlForm{.attributes = true, .root = "gameversions"};

    FIELD_AS("gameversion", std::vector<GameVersionInfo>, gameVersions);
};

// The checksums of all files of one platform, which a publisher leaves beside them as a Protocol Buffers map.
struct FileMd5 {
    FIELD(Text, name);  // in small letters
    FIELD(Text, md5);   // in capitals
};
struct Md5Dict {
    FIELD(std::vector<FileMd5>, files);
};

}  // namespace Vellmoor
