// Bytes as text, for XML documents, settings and messages that carry only text.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor::Base64 {

std::string Encode(std::string_view bytes);
// Anything else raises a FormatError.
std::string Decode(std::string_view text);

}  // namespace Vellmoor::Base64
