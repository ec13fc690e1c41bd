/*
 * Reads a set whose lines name other sets, joins the text of those sets and builds one random pool
 * from it.
 */
#include "adventure/stories/sets_of_sets.h"

#include "base/lines.h"
#include "game/tables/element_sets.h"

namespace Vellmoor {

RandomElementSets PoolOfSets(const std::string& setsKey) {
    std::vector<std::string> all;
    for (const auto& line : Lines(ElementSets::GetElementSetsStrValue(setsKey))) {
        // What stands before the first ^ is the name; a set without text is left out, so that it
        // adds no blank line.
        auto part = ElementSets::GetElementSetsStrValue(Split(line, "^")[0]);
        if (!part.empty()) all.push_back(part);
    }
    return RandomElementSets::CreateRandomElementSetsForStr(Join(all, "\n"), "default");
}

}  // namespace Vellmoor
