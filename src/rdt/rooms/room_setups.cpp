/*
 * Turns a room key or a file length into a four-byte head and back, and makes random payloads.
 */
#include "rdt/rooms/room_setups.h"

#include <cstring>

#include "util/pack/bin_op.h"

namespace Vellmoor {

std::string RoomClientHandShakeData::GetBytes(uint32_t roomKey, std::string_view data) {
    return FileHead(roomKey).append(data);
}

// Whatever follows the first four bytes is ignored; fewer than four give nothing.
std::optional<uint32_t> RoomClientHandShakeData::RoomKeyIn(std::string_view bytes) {
    return ReadFileHead(bytes.substr(0, 4));
}

std::string RandomMessages::Next() {
    std::string message(100 + random_() % (65536 - 100), '\0');
    // The last copy is cut to what remains: 103 bytes take twelve whole numbers and 7 bytes of a
    // thirteenth.
    for (size_t i = 0; i < message.size(); i += sizeof(uint64_t)) {
        uint64_t eight = random_();
        std::memcpy(&message[i], &eight, std::min(sizeof(eight), message.size() - i));
    }
    return message;
}

std::string FileHead(uint32_t size) {
    std::string head(4, '\0');
    BinOp::EncodeUInt(size, head, 0);
    return head;
}

std::optional<uint32_t> ReadFileHead(std::string_view message) {
    if (message.size() != 4) return std::nullopt;
    return BinOp::DecodeUInt(message, 0);
}

}  // namespace Vellmoor
