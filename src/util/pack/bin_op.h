// Numbers and texts at places in a message, the most significant byte first, as the transport's handshakes,
// pings and records hold them. A field that does not lie inside the data raises an IndexError and changes
// nothing.
#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <string_view>

#include "base/text.h"
#include "util/pack/net_utils_g.h"

namespace Vellmoor::BinOp {

uint16_t DecodeUShort(std::string_view data, size_t offset);
int32_t DecodeInt(std::string_view data, size_t offset);
uint32_t DecodeUInt(std::string_view data, size_t offset);
uint64_t Decodeulong(std::string_view data, size_t offset);

// These read the first field of the view and take it off.
uint16_t DecodeUShort(std::string_view& data);
int32_t DecodeInt(std::string_view& data);
uint32_t DecodeUInt(std::string_view& data);

// A text is its length in four bytes, then its bytes; a missing one has a length of its own.
Text DecodeString(std::string_view data, size_t offset);
std::optional<IPEndPoint> DecodeIPEndPoint(std::string_view data, size_t offset, bool noThrow);

// All return how many bytes they wrote.
size_t EncodeUShort(uint16_t number, std::span<char> data, size_t offset);
size_t EncodeInt(int32_t number, std::span<char> data, size_t offset);
size_t EncodeUInt(uint32_t number, std::span<char> data, size_t offset);
size_t EncodeULong(uint64_t number, std::span<char> data, size_t offset);
size_t EncodeString(const Text& text, std::span<char> data, size_t offset);
size_t EncodeIPEndPoint(const std::optional<IPEndPoint>& endPoint, std::span<char> data, size_t offset);

}  // namespace Vellmoor::BinOp
