// A run of its own for lines of script, with the game's commands and without its content.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/process_wide.h"
#include "engine/logged_errors.h"
#include "game/records/runtime_data.h"
#include "log/game_debug.h"
#include "persist/tables/config_table_basic.h"
#include "script/commands/all_commands.h"
#include "script/conditions.h"
#include "script/flags/game_record_system.h"
#include "script/game_script_system.h"
#include "script/memory/game_memory_system.h"
#include "script/tables/game_script_format.h"
#include "util/container/container.h"

namespace Vellmoor {

// Base for tests that need commands but no tables. A test that wants texts or rows adds its own
// with Tell and AddRow.
class SmallScripts : public testing::Test {
  protected:
    SmallScripts() {
        // Set anew for each test, since a test may have switched it off.
        GameDebug::SetDebugActive(true);
        // The container is bound before the next line asks it for the first system.
        ContainerBySvc::ColdBind();
        AddAllCommands(Scripts().Commands());
    }
    // Systems, flags, memory and added rows outlive the fixture unless they are cleared here;
    // otherwise a test would depend on those that ran before it.
    ~SmallScripts() override { ClearProcessWide(); }

    static GameScriptSystem& Scripts() { return System<GameScriptSystem>(); }
    static GameMemorySystem& Memory() { return System<GameMemorySystem>(); }
    static RecordFlagList Flags() { return System<GameRecordSystem>().GameFlags(); }
    // A missing flag counts as 0, so use HasGameFlagKey where the difference matters.
    static int32_t CountOf(std::string_view flag) {
        auto found = Flags().GetGameFlagKey(flag);
        return found ? found->CurrentCount.Get() : 0;
    }

    // Tells only whether the line succeeded. What it said is kept by the system until the next
    // run, and LastResult reads it from there.
    static bool Run(std::string_view line) {
        return Scripts().ExcuteGameScript(line, GameScriptExcuteMode::Normal);
    }
    static bool Holds(std::string_view condition) { return JudgeConditionExcute(condition, nullptr); }
    static std::string LastResult() { return Scripts().CurrentExcuteResult()->ToDesc(); }

    template <class Row>
    static void AddRow(const Shared<Row>& row) {
        auto& tables = ConfigTable::Instance().Values();
        auto name = TypeNameOf<Row>();
        // As no content is loaded, the table of this type may not exist yet and is then made with
        // the first row.
        auto* table = tables.Find(name);
        (table == nullptr ? tables.Add(name, {}) : *table).Add(row->PK(), row);
    }
    // Gives a command the text that is told when it has run. {0}, {1} and so on are filled with
    // the values the command passes on, or with the line's arguments in ToDescText.
    static void Tell(const char* command, const char* effect) {
        auto format = MakeShared<GameScriptFormat>();
        format->commandKey = command;
        format->effectText = effect;
        AddRow(format);
    }

    // Keeps the errors that a test causes out of its output.
    engine::LoggedErrors errors;
};

}  // namespace Vellmoor
