// Reads the tags of a text: "<color=#C23B22>朱</color>", "<color=red>", "<size=48>大</size>", "<b>粗</b>",
// also one inside another. A tag that is unknown or has no other half stands as it is.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/geometry.h"

namespace Vellmoor::engine {

struct TaggedText {
    struct Span {
        size_t from, to;  // bytes of the plain text
        std::optional<Color> color;
        std::optional<float> size;
        bool bold = false;
    };
    std::string plain;
    std::vector<Span> spans;  // the outer ones first
};

TaggedText ReadTags(std::string_view text);

}  // namespace Vellmoor::engine
