// How much can still be done in each scene of the land.
#include "base/not_built.h"
#include "game/records/game_runtime_data.h"
#include "script/scripts.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

int HallvarSystem::GetLocationInteracionCount(std::string_view scene) {
    return GameRuntimeData::Instance()->LocationInteractionCount(scene);
}

int HallvarSystem::GetMaxLocationInteracionCount(std::string_view scene) {
    NotBuilt("HallvarSystem.GetMaxLocationInteracionCount", {scene});
    return 0;
}

void HallvarSystem::ChangeLocationInteracionCount(std::string_view scene, Sign sign, int number) {
    int count = VellmoorGameUtility::ChangeNumber(GetLocationInteracionCount(scene), sign, number);
    GameRuntimeData::Instance()->SetLocationInteractionCount(scene, std::max(0, count));
    if (sign == Sign::Minus) RunHourPassLogic(number);
    Tell(LocationInteracionCountChange());
}

void HallvarSystem::RestoreLocationInteraction(std::string_view scene) {
    ChangeLocationInteracionCount(scene, Sign::Becomes, GetMaxLocationInteracionCount(scene));
}

}  // namespace Vellmoor
