// What the forms of cells can name besides rows and lines of script: numbers, and members of enumerations.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>

namespace Vellmoor {

// By name, whether a text is one.
using CellKinds = std::map<std::string, std::function<bool(std::string_view text)>, std::less<>>;

const CellKinds& GameCellKinds();

}  // namespace Vellmoor
