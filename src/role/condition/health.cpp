/*
 * Changes a role's hit points and the lasting addition to their maximum. Both forms of ChangeHp
 * end in the plain one, which writes Hp without a limit and tells of it with RoleHpChange; the one
 * with a sign clamps to 0 and the maximum first.
 */
#include "role/condition/health.h"

#include "base/numbers.h"
#include "fighters/battle_atrribute.h"
#include "role/attributes/trigger_machine.h"
#include "role/records/role_sp.h"
#include "role/role_messages.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

using VellmoorGameUtility::ChangeNumber;

// Without the casts, integer division would give 0 for anybody who is hurt.
float XiaKeExtension::GetHpPrecent(RoleSP& role) {
    return static_cast<float>(role.Hp) / static_cast<float>(BattleAttr(role).GetMaxHp());
}

int32_t XiaKeExtension::ChangeHp(RoleSP& role, int32_t hp, bool isSet) {
    role.Hp = isSet ? hp : role.Hp + hp;
    Tell(RoleHpChange{role});
    return hp;
}

// 25 percent of 250 is 62.5, cut to 62. The amount comes back as it was before clamping: at 240 of
// 250, adding 62 stores 250 and returns 62.
int32_t XiaKeExtension::ChangeHp(RoleSP& role, Sign sign, int32_t hp, bool percent) {
    int32_t most = BattleAttr(role).GetMaxHp();
    int32_t amount = percent ? TruncateToInt(static_cast<float>(hp * most) * 0.01f) : hp;
    ChangeHp(role, std::clamp(ChangeNumber(role.Hp, sign, amount), 0, most), true);
    return amount;
}

int32_t XiaKeExtension::GetFixMaxHp(RoleSP& role) {
    return role.FixMaxHpNumber();
}

void XiaKeExtension::ChangeFixMaxHp(RoleSP& role, Sign sign, int32_t number) {
    role.SetFixMaxHpNumber(ChangeNumber(role.FixMaxHpNumber(), sign, number));
    RefreshTriggerMachine(role);
}

}  // namespace Vellmoor
