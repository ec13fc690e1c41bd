/*
 * Answers for the sect's states: two calls go to NotBuilt with their names, and
 * DoTranslateHallvarStateDesc turns the tag {hallvarXiaYi} into the sect's present 平均侠义 as digits,
 * while any other text comes back unchanged.
 */
#include "sect/sect_facade.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/not_built.h"
#include "sect/hallvar_system.h"
#include "sect/tables/hallvar_state_table.h"

namespace Vellmoor {

void SectFacade::RunHallvarStateLogic(DurationMode mode, int pass) {
    NotBuilt("VellmoorGame.RunHallvarStateLogic", {NameOf(mode), pass});
}

void SectFacade::CheackHallvarStateAutoHappen() {
    NotBuilt("VellmoorGame.CheackHallvarStateAutoHappen");
}

std::string SectFacade::DoTranslateHallvarStateDesc(std::string_view tag) {
    if (tag != "{hallvarXiaYi}") return std::string(tag);
    auto& sect = ZRGameSystemManager::GetGameSystem<HallvarSystem>();
    return std::to_string(sect.GetHallvarAttributeForChinese("平均侠义"));
}

}  // namespace Vellmoor
