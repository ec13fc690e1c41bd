/*
 * Picks the people for a map interaction and reserves them through their drive state. Bind reads
 * the target from the interaction's row, takes only those who are Idle, sets them to XingXiaNPC
 * and writes their keys into the interaction, from which InteractionTeam later finds them again.
 * Free gives them back. That state is the only mark of the reservation, so whoever takes people
 * has to free them or set another state.
 */
#include "adventure/map/interaction_targets.h"

#include "adventure/map/map_interactions.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "role/identity/identity.h"
#include "role/xiake_system.h"
#include "script/script_values.h"
#include "sect/records/faction_sp.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/game_world_system.h"

namespace Vellmoor::InteractionTargets {

namespace {

using Roles = std::vector<Shared<RoleSP>>;

bool HasTime(const RoleSP& role) {
    return XiaKeExtension::GetRoleDriveState(role) == RoleDriveState::Idle;
}

Roles FindTargets(const std::string& target) {
    if (target.starts_with("Faction#")) {
        // "Faction#A#3" asks for 3 people of faction A. Both parts must be there, as at() throws
        // otherwise; text without this prefix is the key of a single role.
        auto parts = Split(target, "#");
        auto faction = System<GameWorldSystem>().GetFaction(parts.at(1));
        return faction ? TakeFromFaction(*faction, ReadInt(parts.at(2))) : Roles();
    }
    auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(target);
    if (!role || !HasTime(*role)) return {};
    XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::XingXiaNPC);
    return {role};
}

}  // namespace

bool Bind(XXMapInteractionSP& interaction) {
    auto row = TableOf(interaction);
    if (!row) return false;
    auto target = row->InteractionTarget();
    // A row that names nobody is bound as well, with its target fields left as they are.
    if (target.empty()) return true;
    auto roles = FindTargets(target);
    if (roles.empty()) return false;
    std::vector<std::string> keys;
    for (const auto& role : roles) keys.push_back(role->Key.Get());
    // The type follows the number found, not the number asked for: a faction with one idle member
    // gives "Role".
    interaction.TargetType = Text(roles.size() == 1 ? "Role" : "Team");
    interaction.TargetValue = Text(Join(keys, "\n"));
    GameDebug::Log("ConfigInteractionTarget：" + interaction.Key + "：" + interaction.TargetValue);
    return true;
}

void SetDriveState(const XXMapInteractionSP& interaction, RoleDriveState state) {
    for (const auto& role : InteractionTeam(interaction)) {
        // Set whatever the present state is, unlike in Free.
        XiaKeExtension::SetRoleDriveState(*role, state);
        GameDebug::Log(interaction.Key + "：交互超时结束交互对象恢复驱动状态：" + role->Key + "->" +
                       NameOf(state));
    }
}

void Free(const XXMapInteractionSP& interaction) {
    Free(InteractionTeam(interaction));
}

Roles TakeFromFaction(const FactionSP& faction, int count) {
    Roles taken;
    for (const auto& role : VellmoorGameUtility::GetRandomList(faction.FactionRoles.Get())) {
        // Busy people are passed over, so the result may be shorter than count, or empty.
        if (HasTime(*role)) {
            XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::XingXiaNPC);
            taken.push_back(role);
        }
        if (static_cast<int>(taken.size()) >= count) break;
    }
    return taken;
}

void Free(const Roles& roles) {
    for (const auto& role : roles) {
        if (XiaKeExtension::GetRoleDriveState(*role) == RoleDriveState::XingXiaNPC)
            XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::Idle);
    }
}

}  // namespace Vellmoor::InteractionTargets
