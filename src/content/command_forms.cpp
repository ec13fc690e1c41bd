/*
 * Writes the forms of each command into the row that describes it, and compares the two sides both
 * ways: rows whose command doesn't exist, and commands that no row describes, become faults.
 */
#include "content/command_forms.h"

#include <array>

#include "script/tables/game_script_format.h"

namespace Vellmoor {

namespace {

// Theaters read these lines themselves.
bool IsRun(std::string_view command) {
    return !command.starts_with("TRGT") && command != "RunTheater" && command != "RunSomebodyTheater";
}

void SetForms(GameScriptFormat& row, const Command& command) {
    // Room for four ways: with a fifth, at() throws. Columns beyond the last way keep what the row
    // had.
    std::array forms = {&row.format1, &row.format2, &row.format3, &row.format4};
    for (size_t i = 0; i < command.Ways().size(); ++i) *forms.at(i) = command.Ways()[i].Form();
}

}  // namespace

void AddFormsOfCommands(ContentTables& content, const ScriptCommands& commands) {
    std::set<std::string> described;
    for (const auto& row : content.rows) {
        auto format = row.row.As<GameScriptFormat>();
        if (!format || !IsRun(format->commandKey)) continue;
        // Noted even if no such command is found; the loop below only asks about commands that
        // exist.
        described.insert(format->commandKey);
        if (const auto* command = commands.Find(format->commandKey)) {
            SetForms(*format, *command);
        } else {
            content.faults.push_back(row.PlaceOf("commandKey") + ": there is no command " +
                                     format->commandKey);
        }
    }
    for (const auto& [name, command] : commands.All()) {
        if (!described.contains(name)) content.faults.push_back("game_script_format has no row for " + name);
    }
}

}  // namespace Vellmoor
