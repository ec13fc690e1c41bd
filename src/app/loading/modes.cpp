/*
 * Keeps the modes of each status in one process-wide map, in the order they were added, and
 * searches them from the last to the first.
 */
#include "app/loading/modes.h"

#include <map>
#include <ranges>

namespace Vellmoor {

namespace {

struct AllModes : std::map<GameStatus, std::vector<Mode>> {};

}  // namespace

void AddMode(GameStatus status, Mode mode) {
    ProcessWide<AllModes>()[status].push_back(std::move(mode));
}

const Mode& ModeOf(GameStatus status) {
    // A status without modes gets an empty list here and so ends in the error below.
    for (const auto& mode : ProcessWide<AllModes>()[status] | std::views::reverse) {
        if (!mode.isMeant || mode.isMeant()) return mode;
    }
    throw Error("nothing leads to the status " + NameOf(status));
}

}  // namespace Vellmoor
