// A packed game with settings of its own, set up as the real one is.
#pragma once

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_config_system.h"
#include "log/game_debug.h"
#include "resource/packed_game.h"
#include "resource/paths/con_str.h"

namespace Vellmoor {

class SmallGame : public PackedGame {
  protected:
    SmallGame() { GameDebug::SetDebugActive(true); }

    // The numbers are the attributes and entries of a VellmoorGameConfig; `words` those of the display texts.
    GameConfigSystem& Start(const std::string& numbers, const Assets& scenarios = {},
                            const std::string& words = "") {
        Add("configs", {{ConStr::VellmoorGameConfigSetting,
                         "<VellmoorGameConfigSetting vellmoorGameCofigFile='small'/>"},
                        {ConStr::GameStringKeyConfig, "<GameStringKeyConfig " + words + "/>"}});
        Add("numbers", {{"Assets/BuildSource/ScriptObject/VellmoorGameConfig/small.asset",
                         "<VellmoorGameConfig " + numbers + "</VellmoorGameConfig>"}});
        Assets files{{"Assets/BuildSource/ScriptObject/GameScreenPlayConfig/first.asset",
                      "<GameScreenPlayConfig screenKey='first' gameScreenLong='36'/>"}};
        for (const auto& [name, xml] : scenarios)
            files["Assets/BuildSource/ScriptObject/GameScreenPlayConfig/" + name + ".asset"] = xml;
        index.Add(ConStr::ScriptObjectGameScreenPlayConfigPath, "scenarios", {});
        Add("scenarios", files);
        auto& system = GameConfigSystem::Instance();
        system.OnInit();
        return system;
    }
};

}  // namespace Vellmoor
