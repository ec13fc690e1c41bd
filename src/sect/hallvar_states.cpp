/*
 * Answers a tag in a state's description with a live figure from HallvarSystem.
 */
#include "sect/hallvar_states.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/not_built.h"
#include "sect/hallvar_system.h"
#include "sect/tables/hallvar_state_table.h"

namespace Vellmoor {

void RunHallvarStateLogic(DurationMode mode, int pass) {
    NotBuilt("VellmoorGame.RunHallvarStateLogic", {NameOf(mode), pass});
}

void CheackHallvarStateAutoHappen() {
    NotBuilt("VellmoorGame.CheackHallvarStateAutoHappen");
}

std::string DoTranslateHallvarStateDesc(std::string_view tag) {
    // The match includes the braces, so callers pass the whole tag, one at a time; text around it
    // would keep it from matching.
    if (tag != "{hallvarXiaYi}") return std::string(tag);
    return std::to_string(System<HallvarSystem>().GetHallvarAttributeForChinese("平均侠义"));
}

}  // namespace Vellmoor
