// What a day gives back to the members: hit points, and now and then an execution point.
#include "app/core/systems/zr_game_system_manager.h"
#include "battle/attributes/battle_atrribute.h"
#include "game/config/rounding.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/execution_points.h"
#include "role/condition/health.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

constexpr int32_t daysOfMonth = 30;
constexpr int32_t unknown = -1;  // worked out anew for each point

}  // namespace

// All points come back within a month, one after the other.
void DoRunXiaKeRestoreExecutionLogic(RoleSP& role) {
    int32_t most = GetXiaKeMaxExecution(role);
    if (GetXiaKeExecution(role) >= most) return;
    if (GetXiaKeExecutionRestoreNummber(role) == unknown)
        SetXiaKeExecutionRestoreNummber(role, daysOfMonth / most);
    int32_t days = GetXiaKeExecutionRestoreCount(role) + 1;
    if (days >= GetXiaKeExecutionRestoreNummber(role)) {
        ChangeXiaKeExecution(role, 1, false);
        SetXiaKeExecutionRestoreNummber(role, unknown);
        days = 0;
    }
    SetXiaKeExecutionRestoreCount(role, days);
}

void DoRunXiaKeRestoreHpLogic(RoleSP& role) {
    int32_t most = BattleAttr(role).GetMaxHp();
    int32_t night = Round(static_cast<float>(most) / daysOfMonth);
    if (role.Hp < most) ChangeHp(role, Sign::Plus, night, false);
}

void RunXiaKeRestoreExecutionLogic() {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
        DoRunXiaKeRestoreExecutionLogic(*member);
}

void RunXiaKeRestoreHpLogic() {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) DoRunXiaKeRestoreHpLogic(*member);
}

}  // namespace Vellmoor
