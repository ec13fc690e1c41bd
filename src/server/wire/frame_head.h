// What a frame tells of its request before it is unpacked: a few bytes can stand for gigabytes.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>

namespace Vellmoor::server {

struct FrameHead {
    // Raises a FormatError for a packed frame that is none.
    explicit FrameHead(std::string_view frame);

    int32_t actionId = 0;  // 0 where it doesn't stand near the beginning
    size_t size = 0;       // unpacked; it holds no more than it says here, or it is refused
};

}  // namespace Vellmoor::server
