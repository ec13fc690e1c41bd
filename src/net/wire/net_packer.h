// Puts messages into frames and takes them out again: compressed above 1 KB, enciphered where both sides have
// a key, and marked so that the receiver can tell. There is an old and a new form of it.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

class TDES;

namespace NetPacker {

// A larger body is compressed.
inline constexpr size_t largestPlainBody = 1024;
// What a frame from outside may claim to be, and what it may grow to: a backup holds five saves.
inline constexpr int32_t largestFrame = 64 << 20;
inline constexpr size_t largestMessage = size_t{1} << 30;

// What became of a message on its way into or out of its frame. The times are whole milliseconds.
struct Packed {
    std::string data;
    bool zipped = false, encrypted = false;
    int32_t zipMS = 0, cryptMS = 0;
};

// A whole frame. Without a crypter, and always in the old form, it isn't enciphered.
Packed ZipCryptAddLength(bool oldProtocol, std::string_view data, bool zipped, const TDES* crypter);

// The message in a frame whose length has been taken off.
Packed DecrypeDezipWithoutLength(bool forceOldProtocol, const TDES* crypter, std::string frame);

}  // namespace NetPacker

}  // namespace Vellmoor
