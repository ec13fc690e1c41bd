// What the forms of cells can name besides the rows of tables: numbers, members of enumerations, lines of
// script.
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
