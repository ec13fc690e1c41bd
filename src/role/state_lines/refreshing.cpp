// Once a day is over, everybody goes where his state wants him.
#include "app/core/systems/zr_game_system_manager.h"
#include "log/game_debug.h"
#include "places/location_interactions.h"
#include "role/identity/identity.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

// Whom it goes wrong for stays where he is, and nobody waits for him.
void Refresh(const Shared<RoleSP>& role, const std::string& fault) {
    try {
        System<XiaKeSystem>().RefreshRoleInteractionStateLine(role);
    } catch (const std::exception& error) {
        GameDebug::LogError(fault + role->Key.Get() + "\n" + error.what());
    }
}

}  // namespace

void RefreshAllNPCStateLine() {
    auto& people = System<XiaKeSystem>();
    for (const auto& member : people.GetXiaKeMembers()) {
        // Refreshing a member can run the scripts of state lines and states, so membership is
        // asked again just before each turn.
        if (people.HasXiaKeMember(member->Key)) Refresh(member, "侠客状态刷新出错（跳过）：");
    }
    for (const auto& person : people.GetAlllRoleNPCs()) {
        bool canBeMet = person->RoleDriveStateValue.Get() == RoleDriveState::InteractionNPC;
        if (canBeMet && HasNpc(person->Key)) Refresh(person, "NPC状态刷新出错（跳过）：");
    }
}

// Counts down by one at each call and resets a role when its count gets to 0: 3 becomes 2, then 1,
// and the third call makes the role idle. Roles whose count is 0 or less have no countdown running
// and are left alone.
void RefreshAllNPCStateResetTimes() {
    for (const auto& person : System<XiaKeSystem>().GetAlllRoleNPCs()) {
        if (person->RoleDriveStateResetTimes <= 0) continue;
        person->RoleDriveStateResetTimes = person->RoleDriveStateResetTimes - 1;
        if (person->RoleDriveStateResetTimes > 0) continue;
        XiaKeExtension::SetRoleDriveState(*person, RoleDriveState::Idle);
        // Like 0, this value is passed over by the first check, so a countdown ends in one reset
        // only.
        person->RoleDriveStateResetTimes = -1;
        RemoveInteractionMatchRoleKey(person->Key);
        GameDebug::Log("NPC驱动状态复位：" + person->Key);
    }
}

}  // namespace Vellmoor
