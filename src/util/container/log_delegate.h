// Where a line of the log can be sent: a composite format and its arguments. Without arguments the text is
// written as it stands.
#pragma once

#include <functional>
#include <string_view>

#include "base/value.h"

namespace Vellmoor {

using LogDelegate = std::function<void(std::string_view format, std::initializer_list<Value> args)>;

}  // namespace Vellmoor
