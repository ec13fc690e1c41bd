// How a script command is written, for whoever writes lines of script.
#pragma once

#include <string>
#include <vector>

#include "script/game_script.h"

namespace Vellmoor {

struct GameScriptFormatArgs {
    std::string name;     // in a few signs: "FactionTable?" may be left out, of "role..." there may be many
    std::string dataTag;  // from what it is chosen: a table, or the words themselves
    std::string dataTagType;  // which of these; empty for what isn't chosen
    std::string dataType;     // what it is: a key, a word, an int
};

// One of the ways in which the command can be called.
struct GameScriptFormatItem {
    std::vector<GameScriptFormatArgs> argsList;
};

struct GameScriptComponent {
    std::string key;
    std::string showName;
    GameScriptType type = GameScriptType::None;
    std::string tips;
    std::vector<GameScriptFormatItem> itemList;
};

}  // namespace Vellmoor
