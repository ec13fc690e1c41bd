// The digests and checksums by which files, resource keys and datagrams are compared.
#pragma once

#include <array>
#include <cstdint>
#include <iosfwd>
#include <string>
#include <string_view>

namespace Vellmoor {

class MD5Utils {
  public:
    using Digest = std::array<uint8_t, 16>;

    static Digest DigestOf(std::string_view bytes);

    // As 32 lower-case hexadecimal digits.
    static std::string Encrypt(std::string_view bytes);
    static std::string Encrypt(std::istream& input);  // from its position to its end
    static std::string GetMD5WithFilePath(const std::string& file);
};

class Crc32 {
  public:
    static uint32_t GetCrc32(std::string_view text);
};

class GCRC8 {
  public:
    static uint8_t Calc(std::string_view data, size_t offset, size_t size);
};

}  // namespace Vellmoor
