/*
 * Cuts a stream of bytes into frames, each led by its length. What has come of a length or frame
 * is kept between calls, so the bytes may be split anywhere.
 */
#include "net/wire/frame_cutter.h"

#include <algorithm>

#include "base/errors.h"
#include "net/wire/net_packer.h"
#include "net/wire/wire_numbers.h"

namespace Vellmoor {

void FrameCutter::Add(std::string_view bytes, const std::function<void(std::string frame)>& take) {
    // When a frame is continued, length_ is already full, so this takes no bytes and returns true.
    // Of a frame of 10 with 6 bytes there, the next call takes the other 4.
    while (Fill(length_, sizeof(int32_t), bytes)) {
        auto length = NumberAt<int32_t>(length_);
        if (length == 0) throw FormatError("服务端断开Socket");
        if (length < 0 || length > NetPacker::largestFrame) {
            throw FormatError("数据长度无效：" + std::to_string(length));
        }
        if (!Fill(frame_, static_cast<size_t>(length), bytes)) return;
        length_.clear();
        take(std::exchange(frame_, {}));
    }
}

bool FrameCutter::Fill(std::string& part, size_t size, std::string_view& bytes) {
    auto piece = bytes.substr(0, size - part.size());
    part += piece;
    bytes.remove_prefix(piece.size());
    return part.size() == size;
}

}  // namespace Vellmoor
