// Flags of the game, and the switches of its parts.
#include "app/core/systems/zr_game_system_manager.h"
#include "script/commands/all_commands.h"
#include "script/flags/game_record_system.h"

namespace Vellmoor {

namespace {

// Gives script lines their hold on the game's flags: adding them, with or without a term in months
// or days, removing them, and comparing their count. Each line asks the record system for the flag
// list at the moment it runs.
RecordFlagList Flags() {
    return System<GameRecordSystem>().GameFlags();
}

}  // namespace

std::vector<Command> FlagCommands() {
    return {
        Command("AddGameFlagNormal",
                [](std::string key, std::optional<Amount> count) {
                    Flags().AddGameFlagNormal(key, count.value_or(Amount{1}));
                }),
        Command("AddGameFlagAfterMonth",
                [](std::string key, int32_t months) { Flags().AddGameFlagAfterMonth(key, months); }),
        Command("AddGameFlagAfterDay",
                [](std::string key, int32_t days) { Flags().AddGameFlagAfterDay(key, days); }),
        Command("RemoveGameFlag",
                [](std::string key, std::optional<Amount> count) {
                    // Without a count -1 is passed on, where adding takes 1, so the two defaults
                    // can't be merged.
                    Flags().RemoveGameFlagKey(key, count.value_or(Amount{-1}));
                }),
        Command(
            "CDTHasGameFlag",
            [](std::string key, std::optional<int32_t> count) {
                // Without a count one is enough; with 3 in the list, asking for 2 holds and asking
                // for 4 doesn't.
                return Flags().CountOf(key) >= count.value_or(1);
            },
            [](std::string key, Comparison compare, int32_t count) {
                return compare(Flags().CountOf(key), count);
            }),
    };
}

}  // namespace Vellmoor
