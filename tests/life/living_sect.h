// A new game with its real people, who live day by day.
#pragma once

#include "app/core/systems/zr_game_system_manager.h"
#include "game/added_rows.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "life/xiake_behavior_system.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "round/new_game.h"

namespace Vellmoor {

// Base of the fixtures that need people with places, moods and relations. What it hands out
// belongs to the running game, so changes made through it are seen by the systems under test.
class LivingSect : public RunningGame {
  protected:
    // Runs before the members of a derived fixture are initialized, so these may already look up
    // people of the new game.
    LivingSect() { ConfigNewGameData(); }

    static XiaKeSystem& People() { return System<XiaKeSystem>(); }
    static Shared<RoleSP> Make(std::string_view roleTemplate) {
        return People().CreateRoleInstanceFromXml(roleTemplate);
    }
    static Shared<RoleSP> Somebody(std::string_view key) { return People().GetGlobalXiaKeForKey(key); }
    // A script that fails marks the test as failed but does not stop it.
    static void Run(std::string_view line) { EXPECT_TRUE(System<GameScriptSystem>().ExcuteGameScript(line)); }

    // What people may feel like on a day, until the test is over.
    static std::vector<BaseBehaviorConfig>& Moods() {
        // The configuration is handed out as const, hence the cast. The reference is to the list
        // itself, so clearing or adding takes effect without a further call.
        return const_cast<GameScreenPlayConfig*>(GetCurrentGameScreenPlayConfig())->XiaKeBaseBehaviorConfig;
    }
    static void AddMood(XiaKeBehavior type, const std::string& key, int weight) {
        BaseBehaviorConfig mood;
        mood.type = type;
        mood.key = Text(key);
        mood.weight = weight;
        Moods().push_back(mood);
    }
};

}  // namespace Vellmoor
