// What may depend on a journey: where it is, what is left, and how long it has taken.
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "log/game_debug.h"
#include "script/commands/all_commands.h"
#include "travel/travel_system.h"

namespace Vellmoor {

namespace {

TravelSystem& Travel() {
    return System<TravelSystem>();
}

// The time for which a story lay aside also counts.
int32_t TimeWithStory() {
    // Read anew for every check and written to the log each time. With 4 spent on the journey and
    // 3 aside the sum is 7, so CDTTravelTime compares 4 where CDTTravelTimeAndStoryTime compares
    // 7.
    int32_t aside = System<XingXiaSystem>().GetCurrentStoryAsideTimes();
    GameDebug::Log("找到事件搁置经过时间：" + std::to_string(aside));
    return Travel().TimeSpend() + aside;
}

}  // namespace

std::vector<Command> TravelConditions() {
    return {
        Command("CDTTravelCellPos",
                [](Comparison compare, int32_t terrain) {
                    // Compares the identifier of the current terrain, not a coordinate;
                    // coordinates have their own condition below.
                    return compare(Travel().CurrentTerrainTID(), terrain);
                }),
        Command("CDTTravelCarryMoney",
                [](Comparison compare, int32_t liang) { return compare(Travel().CarryMoney(), liang); }),
        Command("CDTTravelSupply",
                [](Comparison compare, int32_t count) { return compare(Travel().SupplyCount(), count); }),
        Command("CDTTravelTime",
                [](Comparison compare, int32_t time) { return compare(Travel().TimeSpend(), time); }),
        Command("CDTTravelSpaceCoords",
                [](Axis axis, Comparison compare, int32_t number) {
                    auto place = Travel().TravelSpaceCoords();
                    // The coordinate is cut to a whole number before the comparison, as
                    // ChangeTravelSpaceCoords does before it moves. A place at 3.7 therefore
                    // equals 3, and "greater than 3" first holds at 4.
                    return compare(TruncateToInt(axis.isX ? place.x : place.y), number);
                }),
        Command("CDTTravelTimeAndStoryTime",
                [](Comparison compare, int32_t time) { return compare(TimeWithStory(), time); }),
    };
}

}  // namespace Vellmoor
