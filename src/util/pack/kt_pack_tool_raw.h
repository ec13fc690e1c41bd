// Compression without a pack header, as the messages between client and server carry it.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor::KTPackToolRaw {

// One gzip member.
std::string SharpZipRAW(std::string_view input);
// Servers of the old protocol expect four bytes of a gzip header before the member.
std::string SharpZipRAWOldClinent(std::string_view input);
// Raises an error when the data would grow beyond the limit.
std::string DeSharpZipRAW(std::string_view input, size_t limit);

// One LZ4 frame.
std::string LZ4SharpRAW(std::string_view input);
std::string DeLZ4SharpRAW(std::string_view input, size_t limit);

}  // namespace Vellmoor::KTPackToolRaw
