// Sixteen bytes of text looked at in one step. Reading and writing a saved game is mostly a search for the
// next quote or escape, and this search is what its speed depends on.
#pragma once

#include <bit>
#include <cstdint>
#include <cstring>

namespace Vellmoor::detail {

struct ByteBlock {
    static constexpr size_t size = 16;
    using Bytes = uint8_t __attribute__((vector_size(size)));

    Bytes bytes;

    static ByteBlock Load(const void* from) {
        ByteBlock block;
        std::memcpy(&block.bytes, from, size);
        return block;
    }
    // The first `count` bytes, and zeros behind them. All sixteen must be readable.
    static ByteBlock LoadFirst(const void* from, size_t count) {
        static constexpr uint8_t kept[2 * size] = {255, 255, 255, 255, 255, 255, 255, 255,
                                                   255, 255, 255, 255, 255, 255, 255, 255};
        return {Load(from).bytes & Load(kept + size - count).bytes};
    }
    void Store(void* to) const { std::memcpy(to, &bytes, size); }

    // Copies at least sixteen bytes. Most texts are so short that a call of memcpy would cost more.
    static void Copy(char* to, const char* from, size_t count) {
        for (size_t at = 0; at + size < count; at += size) Load(from + at).Store(to + at);
        Load(from + count - size).Store(to + count - size);
    }

    // One bit for each byte of a comparison's result, the first byte's lowest.
    template <class Comparison>
    static uint16_t Bits(Comparison comparison) {
        using Truths = bool __attribute__((ext_vector_type(size)));
        return std::bit_cast<uint16_t>(__builtin_convertvector(comparison, Truths));
    }
};

}  // namespace Vellmoor::detail
