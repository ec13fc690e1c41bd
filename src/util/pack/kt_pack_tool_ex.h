// The two layers of the game's table file: its content is compressed first, then the head of that is
// enciphered.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "util/pack/kt_pack_tool.h"

namespace Vellmoor::KTPackToolEx {

// Takes both layers off. Nothing, and a line in the log, when they are not the expected ones; broken data
// inside of them raises an error.
std::optional<std::string> AutoDeFile(std::string_view data, size_t limit = KTPackTool::usualLimit);

void IonicZip_EasyDes(const std::string& source, const std::string& destination);
void DeEasyDes_DeIonicZip(const std::string& source, const std::string& destination,
                          size_t limit = KTPackTool::usualLimit);

}  // namespace Vellmoor::KTPackToolEx
