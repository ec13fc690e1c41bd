// How a line went: for the log, for the player, and for whoever asked a condition.
#pragma once

#include "base/shared.h"
#include "engine/loop/routine.h"
#include "script/game_script.h"

namespace Vellmoor {

// Skip: nothing to do here. Waite: it has begun something that takes time.
NAMED_ENUM(ExcuteResult, Skip, Success, Failure, Waite);

class GameScriptExcuteResult {
  public:
    GameScriptExcuteResult(Shared<GameScript> line, ExcuteResult result)
        : excuteResult(result), line_(std::move(line)) {}
    // Of a text that is no line.
    GameScriptExcuteResult(std::string text, ExcuteResult result)
        : excuteResult(result), text_(std::move(text)) {}

    ExcuteResult excuteResult;
    bool JudgeResult = false;  // of a condition
    // What the line has begun. It goes on by itself; whoever runs the line may wait for its end, or stop it.
    engine::RoutineHandle work;

    // For the log, a line each.
    void AddDesc(std::string_view text);
    std::string ToDesc() const;

    // What the player reads at once; empty where nothing has changed for him.
    void SetEffectDesc(std::string text) { effectDesc_ = std::move(text); }
    const std::string& GetEffectDesc() const { return effectDesc_; }

  private:
    Shared<GameScript> line_;
    std::string text_, resultDesc_, effectDesc_;
};

}  // namespace Vellmoor
