// How much can still be done in each scene of the land.
#include "base/numbers.h"
#include "game/config/game_string_key_config.h"
#include "game/config/running_config.h"
#include "game/config/vellmoor_game_config.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "script/delayed_scripts.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "sect/standing/stability.h"
#include "territory/tables/territory_scene_table.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

// A good manager and a settled sect get more done.
int MoreAtHome() {
    auto hero = Leader();
    // Without a leader, management counts as 0 and stability alone decides.
    double management =
        hero ? XiaKeExtension::GetXiaKeBaseAttributeNumber(*hero, GetStringKeyConfig().GuanLi) : 0;
    // The sum is rounded once, so that fractions add up: management 34 and stability 60 give 3.4 +
    // 1.2 = 4.6, hence 5, where rounding each would give 4.
    return TruncateToInt(RoundHalfToEven(management / 10 + GetHallvarWenDing() / 50.0));
}

}  // namespace

int HallvarSystem::GetLocationInteracionCount(std::string_view scene) {
    return GameRuntimeData::Instance()->LocationInteractionCount(scene);
}

int HallvarSystem::GetMaxLocationInteracionCount(std::string_view scene) {
    if (scene == mainScene) {
        const auto& byFame = GetVellmoorGameConfig().CONFIG_CONST_LocationInteractionCount;
        // The clamped level, 1 to 10, becomes an index from 0 to 9, so the configured list needs
        // ten entries.
        return byFame.at(static_cast<size_t>(GetShengWangLv() - 1)) + MoreAtHome();
    }
    auto row = ConfigTable::Get<TerritorySceneTable>(scene);
    // A scene without a row, or with a count that is no number, allows nothing.
    return row ? ParseInt(row->interactionCount).value_or(0) : 0;
}

void HallvarSystem::ChangeLocationInteracionCount(std::string_view scene, Sign sign, int number) {
    int count = VellmoorGameUtility::ChangeNumber(GetLocationInteracionCount(scene), sign, number);
    GameRuntimeData::Instance()->SetLocationInteractionCount(scene, std::max(0, count));
    // The new count is stored before the hours run, so whatever they trigger sees it. They follow
    // the number asked for, not what was left: with 2 points, Minus 3 stores 0 and three hours
    // pass.
    if (sign == Sign::Minus) RunHourPassLogic(number);
    Tell(LocationInteracionCountChange());
}

void HallvarSystem::RestoreLocationInteraction(std::string_view scene) {
    // Becomes refills the scene without letting time pass.
    ChangeLocationInteracionCount(scene, Sign::Becomes, GetMaxLocationInteracionCount(scene));
}

}  // namespace Vellmoor
