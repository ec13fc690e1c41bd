/*
 * Writes numbers, texts and network end points into byte buffers and reads them back, with the
 * highest byte of a number first. A text is its size in four bytes followed by its bytes, and an
 * end point is such a text. The encoders return how many bytes they wrote, so that a caller can
 * move its offset on. Reads and writes pass through Field, which raises an IndexError before
 * anything outside the buffer is touched.
 */
#include "util/pack/bin_op.h"

#include "base/errors.h"

namespace Vellmoor {

namespace {

// Stands in place of a size, so that a missing text stays different from an empty one, whose size
// is 0.
constexpr uint32_t missingText = 0xFFFFFFFF;

template <class Bytes>
auto Field(Bytes data, size_t offset, size_t size) {
    // The order matters: once the offset is known to fit, the subtraction can't wrap, as offset +
    // size could. In 10 bytes, a field of 4 at 8 fails because 4 > 2, while an empty one at 10
    // passes.
    if (offset > data.size() || size > data.size() - offset) {
        throw IndexError("a field of " + std::to_string(size) + " bytes at " + std::to_string(offset) +
                         " in data of " + std::to_string(data.size()));
    }
    return Bytes(data.data() + offset, size);
}

template <class Number>
Number Decode(std::string_view data, size_t offset) {
    Number number = 0;
    for (char byte : Field(data, offset, sizeof(Number))) {
        // Bytes 12 34 in hex give 0x12, then 0x1234. Without the cast to uint8_t, a byte from 0x80
        // up could be negative as a char and fill the higher bits with ones.
        number = static_cast<Number>(number << 8 | static_cast<uint8_t>(byte));
    }
    return number;
}

template <class Number>
Number Take(std::string_view& data) {
    // Decodes before it shortens the view, so data that is too short raises its error and leaves
    // the view as it was.
    auto number = Decode<Number>(data, 0);
    data.remove_prefix(sizeof(Number));
    return number;
}

template <class Number>
size_t Encode(Number number, std::span<char> data, size_t offset) {
    auto field = Field(data, offset, sizeof(Number));
    // Fills the field from its end, lowest byte first: 0x1234 puts 34 at index 1, then 12 at index
    // 0. Signed numbers are cast to unsigned by the callers.
    for (size_t i = sizeof(Number); i-- > 0; number = static_cast<Number>(number >> 8)) {
        field[i] = static_cast<char>(number);
    }
    return sizeof(Number);
}

}  // namespace

uint16_t BinOp::DecodeUShort(std::string_view data, size_t offset) {
    return Decode<uint16_t>(data, offset);
}
int32_t BinOp::DecodeInt(std::string_view data, size_t offset) {
    return static_cast<int32_t>(Decode<uint32_t>(data, offset));
}
uint32_t BinOp::DecodeUInt(std::string_view data, size_t offset) {
    return Decode<uint32_t>(data, offset);
}
uint64_t BinOp::Decodeulong(std::string_view data, size_t offset) {
    return Decode<uint64_t>(data, offset);
}

uint16_t BinOp::DecodeUShort(std::string_view& data) {
    return Take<uint16_t>(data);
}
int32_t BinOp::DecodeInt(std::string_view& data) {
    return static_cast<int32_t>(Take<uint32_t>(data));
}
uint32_t BinOp::DecodeUInt(std::string_view& data) {
    return Take<uint32_t>(data);
}

Text BinOp::DecodeString(std::string_view data, size_t offset) {
    uint32_t size = DecodeUInt(data, offset);
    if (size == missingText) return Text();
    // The size comes from the data itself and is checked against what is really there. 00 00 00 02
    // 68 69 gives "hi", six bytes in all.
    return Field(data, offset + sizeof(size), size);
}

std::optional<IPEndPoint> BinOp::DecodeIPEndPoint(std::string_view data, size_t offset, bool noThrow) {
    Text text = DecodeString(data, offset);
    // noThrow covers just the parsing of the address; data that is too short still raises an
    // IndexError from DecodeString.
    return text.IsMissing() ? std::nullopt : NetUtilsG::CreateIPEndPoint(text, noThrow);
}

size_t BinOp::EncodeUShort(uint16_t number, std::span<char> data, size_t offset) {
    return Encode(number, data, offset);
}
size_t BinOp::EncodeInt(int32_t number, std::span<char> data, size_t offset) {
    return Encode(static_cast<uint32_t>(number), data, offset);
}
size_t BinOp::EncodeUInt(uint32_t number, std::span<char> data, size_t offset) {
    return Encode(number, data, offset);
}
size_t BinOp::EncodeULong(uint64_t number, std::span<char> data, size_t offset) {
    return Encode(number, data, offset);
}

size_t BinOp::EncodeString(const Text& text, std::span<char> data, size_t offset) {
    if (text.IsMissing()) return EncodeUInt(missingText, data, offset);
    // Claims size and bytes together, so a text that doesn't fit raises its error before even the
    // size is written.
    auto field = Field(data, offset, sizeof(missingText) + text.size());
    size_t head = EncodeUInt(static_cast<uint32_t>(text.size()), field, 0);
    std::copy(text.begin(), text.end(), field.begin() + static_cast<std::ptrdiff_t>(head));
    return field.size();
}

size_t BinOp::EncodeIPEndPoint(const std::optional<IPEndPoint>& endPoint, std::span<char> data,
                               size_t offset) {
    // No end point is written as a missing text, which DecodeIPEndPoint turns back into an empty
    // optional.
    return EncodeString(endPoint ? Text(endPoint->ToText()) : Text(), data, offset);
}

}  // namespace Vellmoor
