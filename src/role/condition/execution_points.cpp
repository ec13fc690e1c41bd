/*
 * Works out how many points a role may have and keeps its present number within that where asked
 * to. The maximum is computed anew at each call, while points occupied by named targets are stored
 * one by one together with their sum. ChangeXiaKeExecution checks no limits itself.
 */
#include "role/condition/execution_points.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "fighters/battle_atrribute.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/role_messages.h"
#include "script/flags/game_record_system.h"

namespace Vellmoor {

namespace {

std::string OccupiedBy(std::string_view target) {
    return std::string("[OccupyExection]:").append(target);
}

// The gifted do more in a day.
int32_t PointsByAptitude(const RoleSP& role) {
    int32_t grade = XiaKeExtension::GetXiaKeAptitudeLeve(role);
    // Grades 1 to 5 give 3, 4, 4, 5 and 6 points.
    return grade <= 1 ? 3 : std::max(4, grade + 1);
}

int32_t PointsByPost(const RoleSP& role) {
    auto post = role.HallvarPost.Get();
    // A post brings nothing until the system of posts is active.
    if (post == XiaKeHallvarPost::None ||
        !System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_HALLVAR_POSITION_ACTIVE))
        return 0;
    return post == XiaKeHallvarPost::ZhangMen ? 2 : 1;
}

}  // namespace

int32_t XiaKeExtension::GetXiaKeExecution(const RoleSP& role) {
    return role.Exection;
}

int32_t XiaKeExtension::GetXiaKeMaxExecution(RoleSP& role) {
    int32_t points = PointsByAptitude(role) + PointsByPost(role) + XiaKeAttr(role).GetMaxExecution();
    // Occupied points come off before the limits apply: 6 + 2 + 4 less 3 occupied gives 9, not 7.
    // At least one point remains, however many are occupied.
    return std::clamp(points - role.OccupyExectionSum(), 1, 10);
}

void XiaKeExtension::ChangeXiaKeExecution(RoleSP& role, int32_t execution, bool isSet) {
    role.Exection = isSet ? execution : role.Exection + execution;
    Tell(RoleExecutionChange{role});
}

void XiaKeExtension::FitXiaKeExecution(RoleSP& role) {
    // Only ever lowers the number; a higher maximum doesn't fill it up.
    role.Exection = std::min(role.Exection.Get(), GetXiaKeMaxExecution(role));
}

int32_t XiaKeExtension::GetXiaKeOccupyExection(RoleSP& role, std::string_view target) {
    return std::max(0, role.KeyValues->GetOrInit(OccupiedBy(target), 0));
}

void XiaKeExtension::SetXiaKeOccupyExection(RoleSP& role, std::string_view target, int32_t number) {
    // Read before the entry changes, so that a new number replaces the old one: with a sum of 5,
    // of which this target holds 2, setting 3 gives 6. A negative number leaves both entry and sum
    // alone.
    int32_t others = role.OccupyExectionSum() - GetXiaKeOccupyExection(role, target);
    if (number > 0) role.KeyValues->Set(OccupiedBy(target), number);
    if (number == 0) role.KeyValues->Remove(OccupiedBy(target));
    if (number >= 0) role.SetOccupyExectionSum(others + number);
    FitXiaKeExecution(role);
}

int32_t XiaKeExtension::GetXiaKeExecutionRestoreCount(RoleSP& role) {
    return role.ExecutionRestoreCount();
}
void XiaKeExtension::SetXiaKeExecutionRestoreCount(RoleSP& role, int32_t count) {
    role.SetExecutionRestoreCount(count);
}
int32_t XiaKeExtension::GetXiaKeExecutionRestoreNummber(RoleSP& role) {
    return role.ExecutionRestoreNummber();
}
void XiaKeExtension::SetXiaKeExecutionRestoreNummber(RoleSP& role, int32_t number) {
    role.SetExecutionRestoreNummber(number);
}

bool XiaKeExtension::CanDoInteraction(RoleSP& role) {
    return role.CanDoInteraction();
}
void XiaKeExtension::SetCanDoInteraction(RoleSP& role, bool value) {
    role.SetCanDoInteraction(value);
}

void XiaKeExtension::RestoreXiaKeXingXia(RoleSP& role) {
    // Comes first because both maxima below depend on the effects.
    RefreshTriggerMachine(role);
    role.Exection = GetXiaKeMaxExecution(role);
    role.Hp = BattleAttr(role).GetMaxHp();
}

}  // namespace Vellmoor
