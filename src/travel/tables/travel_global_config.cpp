/*
 * Reads the number behind "ExecutionSpend:" from the first attribute line that begins with that
 * name, and gives 0 without one.
 */
#include "travel/tables/travel_global_config.h"

#include "base/field_text.h"
#include "base/utf8.h"

namespace Vellmoor {

int32_t TravelGlobalConfig::ExecutionSpend() const {
    constexpr std::string_view name = "ExecutionSpend:";
    for (const auto& line : Split(attributes, "\n")) {
        if (line.starts_with(name)) return FromText<int32_t>(std::string_view(line).substr(name.size()));
    }
    return 0;
}

}  // namespace Vellmoor
