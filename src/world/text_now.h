// What is to be read of something depends on how things stand. Each line of such a cell is conditions, '#'
// and the text while they hold; the first one that fits tells. Several texts of a line take turns every ten
// days:
//     CDTHasGameFlag:二十封·来过#来了五个。#还是五个。
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

// All texts of the line that fits.
std::vector<std::string> TextsNow(std::string_view lines, std::string_view otherwise);
std::string TextNow(std::string_view lines, std::string_view otherwise);

}  // namespace Vellmoor
