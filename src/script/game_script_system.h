// Runs the lines in which designers write what happens:
//     System<GameScriptSystem>().ExcuteGameScript("AddHorsePower:2");
// Those that ask whether something may happen are judged in script/conditions.h.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "engine/loop/routine_list.h"
#include "script/command.h"
#include "script/game_script_excute_result.h"
#include "script/script_modes.h"

namespace Vellmoor {

class GameScriptSystem : public ZRGameSystem {
  public:
    using Mode = GameScriptExcuteMode;
    using Result = Shared<GameScriptExcuteResult>;

    // What lines can do. Whoever starts the game adds it once.
    ScriptCommands& Commands() { return commands_; }

    // Lines as objects. A text that is none gives none.
    static GameScriptType CheackAndGetScriptType(std::string_view text);
    static Shared<GameScript> CreateGameScriptFromString(std::string_view text);
    static Shared<GameScript> CreateGameScriptFromString(std::string_view text, GameScriptType type);
    static GameScriptExcuteContent CreateGameScriptExcuteContent(std::string_view text);

    // False, with the reason in the log, when the line can't be read or fails.
    bool ExcuteGameScript(std::string_view line, Mode mode = Mode::Normal);
    bool ExcuteGameScript(GameScriptExcuteContent& content, Mode mode = Mode::Normal);
    // In their order; the first failure ends it. What they remembered for each other is gone afterwards.
    bool ExcuteScriptCollection(const std::vector<std::string>& lines, Mode mode = Mode::Normal);
    // How the last line went; empty before the first.
    Result CurrentExcuteResult() const { return current_; }
    // The command alone, without a log and with its errors.
    GameScriptExcuteResult RunGameScriptMethod(GameScriptExcuteContent& content, Mode mode);

    // The same, but a line that has begun something is waited for. They give the result so far.
    Result ExecuteGameScriptProgress(std::string_view line, Mode mode = Mode::Normal);
    Result ExecuteGameScriptCollectionProgress(const std::vector<std::string>& lines,
                                               Mode mode = Mode::Normal);
    // A game is over: what still waits doesn't reach into the next one.
    void Clear() override;

  private:
    engine::Routine ExcuteGameScriptProgress(std::string line, Mode mode);
    engine::Routine ExcuteGameScriptCollectionProgress(std::vector<std::string> lines, Mode mode);
    void Begin(ScriptCall& call);

    ScriptCommands commands_;
    Result current_;
    engine::RoutineList working_;  // what lines have begun, and whoever waits for it
};

}  // namespace Vellmoor
