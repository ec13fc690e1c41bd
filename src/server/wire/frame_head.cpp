/*
 * Finds the action number and the unpacked size of a raw frame while unpacking at most 2048 bytes.
 * The number is searched in the still address-coded text, so the mark is written in coded form
 * too.
 */
#include "server/wire/frame_head.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "server/wire/request.h"
#include "util/pack/zip.h"

namespace Vellmoor::server {

namespace {

constexpr std::string_view actionMark = "%26actionId%3D";

// A packed text ends in its own size, the lowest byte first.
size_t SizeAtTheEnd(std::string_view packed) {
    uint32_t size = 0;
    for (size_t i = 0; i < sizeof(size); ++i) {
        size |= uint32_t{static_cast<uint8_t>(packed[packed.size() - sizeof(size) + i])} << (8 * i);
    }
    return size;
}

int32_t ActionIn(std::string_view beginning) {
    auto mark = beginning.find(actionMark);
    if (mark == beginning.npos) return 0;
    auto number = beginning.substr(mark + actionMark.size());
    // "%26actionId%3D1205%26" gives 1205: the number ends at the next percent sign, or with the
    // text.
    return ParseInt(number.substr(0, number.find('%'))).value_or(0);
}

}  // namespace

FrameHead::FrameHead(std::string_view frame) {
    std::array<char, 2048> room;
    if (!frame.starts_with(Request::packedMark)) {
        size = frame.size();
        actionId = ActionIn(frame.substr(0, room.size()));
        return;
    }
    frame.remove_prefix(Request::packedMark.size());
    if (frame.size() < sizeof(uint32_t)) throw FormatError("a packed frame is cut short");
    // The size has to be read first, for the Inflater's source below leaves the frame empty.
    size = SizeAtTheEnd(frame);
    Inflater beginning(ZipForm::Gzip, room.size(), [&] { return std::exchange(frame, {}); });
    actionId = ActionIn({room.data(), beginning.Read(room)});
}

}  // namespace Vellmoor::server
