// How a script command is told to the player, and to whoever writes scripts.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class GameScriptFormat : public BasePojo {
  public:
    FIELD(Text, commandKey);
    FIELD(Text, showName);
    FORM_FIELD("{pattern}", Text, effectText);  // with the command's arguments as {0}, {1} and so on
    FIELD(Text, type);
    FIELD(Text, tag);
    FIELD(Text, tips);
    // How its arguments are put together, in up to four ways; lines of script are checked by it. Only effects
    // say it here: commands tell it by their parameters.
    FORM_FIELD("{form}", Text, format1);
    FORM_FIELD("{form}", Text, format2);
    FORM_FIELD("{form}", Text, format3);
    FORM_FIELD("{form}", Text, format4);

    std::string PK() const override { return commandKey; }

    static Row<GameScriptFormat> GetScriptCommandFormat(std::string_view command) {
        return ConfigTable::GetOrLog<GameScriptFormat>(command, GameDebug::LogWarning, "不存在脚本格式：");
    }
};

}  // namespace Vellmoor
