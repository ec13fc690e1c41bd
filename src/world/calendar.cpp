/*
 * Asks the world system for year, month and day on every call and derives xun, season and day
 * number from them. No date is kept here, so each answer is current.
 */
#include "world/calendar.h"

#include <algorithm>
#include <array>

#include "app/core/systems/zr_game_system_manager.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/game_world_system.h"

namespace Vellmoor {

int GameYear() {
    return System<GameWorldSystem>().CurrentYear();
}
int GameMonth() {
    return System<GameWorldSystem>().CurrentMonth();
}
int GameDay() {
    return System<GameWorldSystem>().CurrentDay();
}
int GameXun() {
    return GetDayToXun(GameDay());
}
const char* GameSeason() {
    constexpr std::array seasons = {"spring", "summer", "autumn", "winter"};
    // Three months share an index: month 7 gives (7 - 1) / 3 = 2, autumn. The clamp keeps a month
    // out of range from going past the array.
    return seasons.at(static_cast<size_t>(std::clamp(GameMonth(), 1, 12) - 1) / 3);
}
int Today() {
    return DayNumber(GameYear(), GameMonth(), GameDay());
}
std::string DateOfToday() {
    return VellmoorGameUtility::TimeInfoToStringFormat(GameYear(), GameMonth(), GameDay());
}

}  // namespace Vellmoor
