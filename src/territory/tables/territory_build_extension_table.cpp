/*
 * Picks the columns of the first or second way to take an extension step, and turns their text
 * into numbers.
 */
#include "territory/tables/territory_build_extension_table.h"

#include "base/random.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

const Text& OfOption(int option, const Text& first, const Text& second) {
    // Only 1 and 2 pass; 0 or 3 throws before any text is parsed.
    if (option != 1 && option != 2) throw IndexError("an extension has two ways: " + std::to_string(option));
    return option == 1 ? first : second;
}

}  // namespace

int TerritoryBuildExtensionTable::GetExtensionTimes(int option) const {
    return FromText<int32_t>(OfOption(option, projectTimes1, projectTimes2));
}

float TerritoryBuildExtensionTable::GetExtensionSpend(int option) const {
    return FromText<float>(OfOption(option, projectSpend1, projectSpend2));
}

int TerritoryBuildExtensionTable::GetExtensionScaleNumber(int option) const {
    auto range = Split(OfOption(option, projectScaleNumbe1, projectScaleNumbe2), "#");
    // "3" gives 3 without a draw; "3#5" draws between the two.
    int low = FromText<int32_t>(range[0]);
    return range.size() < 2 ? low : SharedRandom().Integer(low, FromText<int32_t>(range[1]));
}

}  // namespace Vellmoor
