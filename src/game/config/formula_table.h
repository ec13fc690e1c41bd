// Every balance formula for the levels 1 to 20, so that who changes a number sees at once where a level gives
// nothing, or far too much.
#pragma once

#include <string>

namespace Vellmoor {

// With the settings as they are now. One formula a line; "-" where it has no value for that level.
std::string FormulaTable();

}  // namespace Vellmoor
