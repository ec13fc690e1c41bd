// Files are converted whole. The destination keeps its old content until the new one is complete, and a
// failure leaves nothing behind.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace Vellmoor {

using Converter = std::function<std::string(std::string_view data)>;

void ConvertFile(const std::string& source, const std::string& destination, const Converter& convert);

}  // namespace Vellmoor
