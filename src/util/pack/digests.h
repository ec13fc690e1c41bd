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
std::string InCapitals(std::string digits);  // as patch lists have them

}  // namespace MD5Utils

namespace Mini {

// At most 22 digits and letters, for identifiers.
std::string MD5ShortG(std::string_view text);

}  // namespace Mini

namespace Hmac {

// Shows who has the key that he knows it, as 64 lower-case hexadecimal digits.
std::string Sha256(std::string_view key, std::string_view text);
// Takes as long for whatever differs, so that nobody can guess one digit after the other.
bool AreSame(std::string_view a, std::string_view b);

}  // namespace Hmac

namespace Crc32 {

uint32_t GetCrc32(std::string_view text);

}  // namespace Crc32

namespace GCRC8 {

uint8_t Calc(std::string_view data, size_t offset, size_t size);

}  // namespace GCRC8

}  // namespace Vellmoor
