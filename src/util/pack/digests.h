// The digests and checksums by which files, resource keys and datagrams are compared.
#pragma once

#include <array>
#include <cstdint>
#include <iosfwd>
#include <string>
#include <string_view>

namespace Vellmoor {

namespace MD5Utils {

using Digest = std::array<uint8_t, 16>;

Digest DigestOf(std::string_view bytes);

// As 32 lower-case hexadecimal digits.
std::string Encrypt(std::string_view bytes);
std::string Encrypt(std::istream& input);  // from its position to its end
std::string GetMD5WithFilePath(const std::string& file);

}  // namespace MD5Utils

namespace Mini {

// At most 22 digits and letters, for identifiers.
std::string MD5ShortG(std::string_view text);

}  // namespace Mini

namespace Crc32 {

uint32_t GetCrc32(std::string_view text);

}  // namespace Crc32

namespace GCRC8 {

uint8_t Calc(std::string_view data, size_t offset, size_t size);

}  // namespace GCRC8

}  // namespace Vellmoor
