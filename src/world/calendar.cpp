#include "world/calendar.h"

#include "app/core/systems/zr_game_system_manager.h"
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

}  // namespace Vellmoor
