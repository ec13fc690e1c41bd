// Every request that the game sends to its servers, as one table: what it carries and what comes back.
#pragma once

#include <span>

#include "net/actions/action_row.h"

namespace Vellmoor {

std::span<const ActionRow> GameActions();

}  // namespace Vellmoor
