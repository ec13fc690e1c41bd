/*
 * Raises the explore rate of a region, and runs the script of each node whose percentage is
 * reached by this very step.
 */
#include "travel/shop/explore_rate.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "script/game_script_system.h"
#include "travel/tables/travel_explore_rate_table.h"
#include "travel/travel_messages.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void AddExploreRate(const TravelExploreRateTable& region, std::string_view key, int32_t rate) {
    auto run = GameRuntimeData::Instance();
    int32_t before = run->GetTravelExploreRate(region.key), now = before + rate;
    for (const auto& node : region.nodes) {
        // From 20 with a rate of 10, a node at 30 is reached, and one at 20 is not, as it was
        // reached before. A rate of 0 or less reaches none.
        if (node.needRate <= before || node.needRate > now) continue;
        GameDebug::Log(Format("探索度节点{0}{1}达成", {node.parent, node.needRate}));
        if (System<GameScriptSystem>().ExcuteScriptCollection(Lines(node.feedbackEvent)))
            UIUtility::DisplyPopUpText(node.unlockDesc);
        else
            GameDebug::LogError(Format("探索度节点{0}{1}反馈执行失败", {node.parent, node.needRate}));
    }
    // Written only after the scripts have been started, and also when one of them has failed.
    run->AddTravelExploreRate(key, rate);
    Tell(TravelResChange());
}

}  // namespace Vellmoor
