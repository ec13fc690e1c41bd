// What may depend on chance, on the day, on the flags of the game, and on how others see the sect.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/random.h"
#include "game/config/game_config_system.h"
#include "game/config/game_screen_play_config.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "round/game_asset.h"
#include "script/commands/all_commands.h"
#include "sect/records/faction_sp.h"
#include "sect/tables/faction_table.h"
#include "world/calendar.h"
#include "world/feasts.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Weight of a month where it is joined with a day or a xun into one number. It must not be smaller
// than the highest day counted from 1, or the end of one month would overlap the start of the
// next.
constexpr int daysOfMonth = 30;

int32_t LineageScore(const std::optional<std::string>& scenario) {
    // Wrapped in a lambda so that the current screenplay is looked up only when no scenario is
    // named.
    auto current = [] { return GameConfigSystem::Instance().CurrentGameScreenPlayConfig()->screenName; };
    return VellmoorGameSaveMgr::Instance().GetStoryLineageScore(scenario ? *scenario : current());
}

}  // namespace

// Wherever a Comparison is taken, the value found in the game goes in first and the argument
// second, so "<,3" asks whether the game's value is below 3.
std::vector<Command> WorldConditions() {
    return {
        Command("CDTRandom", [](float chance) { return SharedRandom().Chance(chance); }),
        Command("CDTHasGameAsset",
                [](Comparison compare, int32_t liang) { return compare(ComputeGameAsset(), liang); }),
        Command("CDTStoryLineageScore",
                [](Comparison compare, int32_t score, std::optional<std::string> scenario) {
                    return compare(LineageScore(scenario), score);
                }),
        Command("CDTGameWorldTimeYear",
                [](Comparison compare, int32_t year) { return compare(GameYear(), year); }),
        Command("CDTGameWorldTimeMonth",
                [](Comparison compare, int32_t month) { return compare(GameMonth(), month); }),
        Command("CDTGameWorldTimeXun",
                [](Comparison compare, int32_t xun) { return compare(GameXun(), xun); }),
        Command("CDTGameWorldTimeMonthDay",
                [](Comparison compare, int32_t month, int32_t day) {
                    // Month 2, day 30 gives 90 and month 3, day 1 gives 91, so one comparison
                    // keeps calendar order. The year is left out.
                    return compare(GameMonth() * daysOfMonth + GameDay(), month * daysOfMonth + day);
                }),
        Command("CDTGameWorldTimeMonthXun",
                [](Comparison compare, int32_t month, int32_t xun) {
                    // The same factor serves here, only with wider gaps: month 3, xun 3 gives 93
                    // and month 4, xun 1 gives 121.
                    return compare(GameMonth() * daysOfMonth + GameXun(), month * daysOfMonth + xun);
                }),
        Command("CDTFeastIs",
                [](std::optional<std::string> wanted) {
                    // Without a name any feast will do; with one, today's feast must be exactly
                    // that.
                    auto feast = FeastOn(GameMonth(), GameDay());
                    return wanted ? feast == *wanted : !feast.empty();
                }),
        Command("CDTTerritoryFactionRelation",
                [](RowKey<FactionTable> faction, Comparison compare, int32_t number) {
                    return compare(System<GameWorldSystem>().GetFaction(faction)->RelationNumber.Get(),
                                   number);
                }),
    };
}

}  // namespace Vellmoor
