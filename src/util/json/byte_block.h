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
    // Fewer than sixteen bytes, of which no other may be read: from pieces that overlap.
    static ByteBlock LoadShort(const char* from, size_t count) {
        uint64_t words[2] = {};
        if (count >= 8) {
            words[0] = Word<uint64_t>(from);
            if (count > 8) words[1] = Word<uint64_t>(from + count - 8) >> (8 * (size - count));
        } else if (count >= 4) {
            words[0] = Word<uint32_t>(from) | uint64_t{Word<uint32_t>(from + count - 4)} << (8 * (count - 4));
        } else if (count > 0) {
            size_t middle = count / 2, last = count - 1;
            words[0] = Word<uint8_t>(from) | uint64_t{Word<uint8_t>(from + middle)} << (8 * middle) |
                       uint64_t{Word<uint8_t>(from + last)} << (8 * last);
        }
        return {std::bit_cast<Bytes>(words)};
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

  private:
    template <class T>
    static T Word(const char* from) {
        T word;
        std::memcpy(&word, from, sizeof word);
        return word;
    }
};

}  // namespace Vellmoor::detail
