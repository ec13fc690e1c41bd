#include "sect/learning/training_boxes.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "script/effects/global_triggers.h"
#include "script/effects/trigger_sums.h"
#include "sect/hallvar_system.h"
#include "sect/records/hallvar_wu_xue_sp.h"

namespace Vellmoor {

int CountOfTrainingBoxes() {
    const auto& buildings = AllTriggers().AllLocationBuildTriggerMachine();
    if (TRGT3EffectFlag(buildings, "XIULIAN_EXTENSION")) return 4;
    return TRGT3EffectFlag(buildings, "XIULIAN_ACTIVE") ? 2 : 0;
}

std::vector<Shared<WuXueSP>> ArtsToPlace(WuXueType type) {
    std::vector<Shared<WuXueSP>> arts;
    for (const auto& art : System<HallvarSystem>().GetAllHallvarWuXue()) {
        auto instance = InstanceOf(*art);
        if (art->XiuLianBoxIndex == 0 && TypeOf(*instance) == type) arts.push_back(instance);
    }
    return arts;
}

void PlaceArt(int box, WuXueType type, std::string_view key) {
    auto& sect = System<HallvarSystem>();
    if (auto old = sect.GetXiuLianBoxHallvarWuXue(box, type))
        sect.SetHallvarWuXueXiuLianBoxIndex(0, old->WuXueKey.Get());
    sect.SetHallvarWuXueXiuLianBoxIndex(box, key);
}

Shared<WuXueSP> InstanceOf(const HallvarWuXueSP& art) {
    auto instance = MakeShared<WuXueSP>();
    instance->InitBind();
    instance->Key = art.WuXueKey.Get();
    instance->WuXueState = WuXueSPState::HallvarWuXue;
    return instance;
}

}  // namespace Vellmoor
