// Compression without a pack header, as the messages between client and server carry it.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class KTPackToolRaw {
  public:
    // One gzip member.
    static std::string SharpZipRAW(std::string_view input);
    // Servers of the old protocol expect four bytes of a gzip header before the member.
    static std::string SharpZipRAWOldClinent(std::string_view input);
    // Raises an error when the data would grow beyond the limit.
    static std::string DeSharpZipRAW(std::string_view input, size_t limit);

    // One LZ4 frame.
    static std::string LZ4SharpRAW(std::string_view input);
    static std::string DeLZ4SharpRAW(std::string_view input, size_t limit);
};

}  // namespace Vellmoor
