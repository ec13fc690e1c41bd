// The people of the real content, in a running game with its scenario.
#pragma once

#include "app/core/systems/zr_game_system_manager.h"
#include "fighters/battle_atrribute.h"
#include "game/config/game_config_system.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"

namespace Vellmoor {

// Chooses the first scenario of the content before anybody is made. Derived fixtures can therefore
// make people in their member initialisers, which run after this constructor. The content must
// have at least one scenario, as front() is taken unchecked.
class People : public RunningGame {
  protected:
    People() {
        auto& settings = System<GameConfigSystem>();
        settings.SetCurrentGameScreenConfigKey(settings.GetAllGameScreenPlayConfig().front()->screenKey);
    }

    // Throws when the template yields nobody, so tests may use the result without checking for
    // null.
    static Shared<RoleSP> Make(std::string_view roleTemplate) {
        auto role = roles().CreateRoleInstanceFromXml(roleTemplate);
        if (!role) throw Error("nobody is made from " + std::string(roleTemplate));
        return role;
    }
    static XiaKeSystem& roles() { return System<XiaKeSystem>(); }
};

}  // namespace Vellmoor
