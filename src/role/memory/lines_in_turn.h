// Of all rows of simple_behaviorEvent_table that begin alike, the one that was told longest ago, of anybody.
#pragma once

#include <string_view>

#include "persist/tables/row_type.h"

namespace Vellmoor {

class SimpleBehaviorEventTable;

// It counts as told. Null where none begins like that.
Row<SimpleBehaviorEventTable> NextInTurn(std::string_view beginning);

}  // namespace Vellmoor
