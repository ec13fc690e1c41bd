// Numbers as the messages between client and server hold them, the lowest byte first.
#pragma once

#include <bit>
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>

namespace Vellmoor {

static_assert(std::endian::native == std::endian::little, "numbers are copied as they lie in memory");

// The caller has made sure that the bytes are there.
template <class Number>
Number NumberAt(std::string_view bytes, size_t offset = 0) {
    Number number;
    std::memcpy(&number, bytes.data() + offset, sizeof(number));
    return number;
}

template <class Number>
std::string BytesOf(Number number) {
    std::string bytes(sizeof(number), '\0');
    std::memcpy(bytes.data(), &number, sizeof(number));
    return bytes;
}

// The bytes behind their own length in 32 bits.
inline std::string WithLength(std::string_view bytes) {
    return BytesOf(static_cast<int32_t>(bytes.size())).append(bytes);
}

}  // namespace Vellmoor
