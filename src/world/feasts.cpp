/*
 * Matches the end of each line of a text set against a date and returns what stands before it.
 */
#include "world/feasts.h"

#include "base/format.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"

namespace Vellmoor {

std::string FeastOn(int month, int day) {
    // The leading '#' keeps month 1 apart from month 11: "#11#5" does not end with "#1#5".
    auto date = Format("#{0}#{1}", {month, day});
    for (const auto& line : Split(ElementSets::GetElementSetsStrValue("节日"), "\n")) {
        if (line.ends_with(date)) return line.substr(0, line.size() - date.size());
    }
    return "";
}

}  // namespace Vellmoor
