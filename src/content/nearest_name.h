// Finds what somebody meant who mistyped a name.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/fields.h"

namespace Vellmoor {

// The name that takes the fewest changed characters; empty when none comes close.
std::string NearestName(std::string_view mistyped, const std::vector<std::string_view>& names);
// The same as a question at the end of a sentence.
std::string WhatWasMeant(std::string_view mistyped, const std::vector<std::string_view>& names);
// Of the fields of a class.
std::string WhatWasMeant(std::string_view mistyped, const Fields& fields);

}  // namespace Vellmoor
