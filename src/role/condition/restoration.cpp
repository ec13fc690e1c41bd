// What a day gives back to the members: hit points, and now and then an execution point.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "fighters/battle_atrribute.h"
#include "game/config/rounding.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/execution_points.h"
#include "role/condition/health.h"
#include "role/condition/rest.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

constexpr int32_t daysOfMonth = 30;
constexpr int32_t unknown = -1;  // worked out anew for each point

int32_t DaysForAPoint(RoleSP& role) {
    int32_t known = GetXiaKeExecutionRestoreNummber(role);
    return known == unknown ? daysOfMonth / GetXiaKeMaxExecution(role) : known;
}

int32_t HpOfANight(RoleSP& role) {
    return Round(static_cast<float>(BattleAttr(role).GetMaxHp()) / daysOfMonth);
}

}  // namespace

std::string TellNextPoint(RoleSP& role) {
    if (GetXiaKeExecution(role) >= GetXiaKeMaxExecution(role)) return "";
    int32_t days = DaysForAPoint(role) - GetXiaKeExecutionRestoreCount(role);
    return Format("再歇{0}天添1点行动力", {std::max(1, days)});
}

std::string TellRest(RoleSP& role) {
    std::vector<std::string> parts;
    if (auto point = TellNextPoint(role); !point.empty()) parts.push_back(point);
    int32_t lost = BattleAttr(role).GetMaxHp() - role.Hp, night = std::max(1, HpOfANight(role));
    if (lost > 0) parts.push_back(Format("气血{0}天养好", {(lost + night - 1) / night}));
    return Join(parts, "，");
}

// All points come back within a month, one after the other.
void DoRunXiaKeRestoreExecutionLogic(RoleSP& role) {
    int32_t most = GetXiaKeMaxExecution(role);
    if (GetXiaKeExecution(role) >= most) return;
    SetXiaKeExecutionRestoreNummber(role, DaysForAPoint(role));
    int32_t days = GetXiaKeExecutionRestoreCount(role) + 1;
    if (days >= GetXiaKeExecutionRestoreNummber(role)) {
        ChangeXiaKeExecution(role, 1, false);
        SetXiaKeExecutionRestoreNummber(role, unknown);
        days = 0;
    }
    SetXiaKeExecutionRestoreCount(role, days);
}

// Wine and good days end, and with them what he had beyond his own.
void DoRunXiaKeRestoreHpLogic(RoleSP& role) {
    int32_t most = BattleAttr(role).GetMaxHp();
    if (role.Hp != most) ChangeHp(role, Sign::Plus, role.Hp < most ? HpOfANight(role) : 0, false);
}

void RunXiaKeRestoreExecutionLogic() {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
        DoRunXiaKeRestoreExecutionLogic(*member);
}

void RunXiaKeRestoreHpLogic() {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) DoRunXiaKeRestoreHpLogic(*member);
}

}  // namespace Vellmoor
