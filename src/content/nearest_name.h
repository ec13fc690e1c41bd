// Finds what somebody meant who mistyped a name.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

// The name that takes the fewest changed characters; empty when none comes close.
std::string NearestName(std::string_view mistyped, const std::vector<std::string_view>& names);

}  // namespace Vellmoor
