// What a command sees beside its arguments: the line with its context, how it is run, and the result that it
// leaves.
#pragma once

#include <optional>

#include "engine/loop/routine.h"
#include "script/game_script.h"
#include "script/game_script_excute_content.h"
#include "script/game_script_excute_result.h"
#include "script/script_modes.h"

namespace Vellmoor {

struct ScriptCall {
    GameScriptExcuteContent& content;
    GameScriptExcuteMode mode;
    GameScriptExcuteResult& result;
    std::optional<engine::Routine> work = {};  // that the command begins

    GameScript& Line() const { return *content.gameScript; }
    // Whom the line is about; perhaps nobody.
    Shared<RoleSP> MainRole(bool npcFirst = false) const { return content.GetMainRole(npcFirst); }
    // Tells the player what has changed, by the effectText of the command's row.
    void Tell(const Values& values) const { result.SetEffectDesc(Line().ToDescText(values)); }
};

// Ends a command that can't do what it should: the line fails, and the log tells why.
class CommandFailure : public Error {
  public:
    using Error::Error;
};
[[noreturn]] void FailLine(const std::string& reason);

}  // namespace Vellmoor
