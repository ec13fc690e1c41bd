/*
 * Sums two sources for luck, constitution and fate in love: the god's relation number, asked of
 * XiaKeSystem, and the role's own attribute from XiaKeAttr. The sums aren't clamped here.
 * GetLuckRangeIndex turns the luck sum into a step.
 */
#include "role/condition/favour_of_gods.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

int32_t RegardOf(RoleGodType god, const RoleSP& role) {
    return System<XiaKeSystem>().GetXiaKeGodRelationNumber(role, god);
}

}  // namespace

int32_t XiaKeExtension::GetLuckNumber(RoleSP& role) {
    return RegardOf(RoleGodType::God_Luck, role) + XiaKeAttr(role).GetXingYun();
}
int32_t XiaKeExtension::GetTiZhiNumber(RoleSP& role) {
    return RegardOf(RoleGodType::God_Habitus, role) + XiaKeAttr(role).GetTiZhi();
}
int32_t XiaKeExtension::GetYinYuanNumber(RoleSP& role) {
    return RegardOf(RoleGodType::God_Marriage, role) + XiaKeAttr(role).GetYinYuan();
}

// Counts the thresholds reached: -60 gives 0, -59 to 0 give 1, and 81 or more gives 4.
int32_t XiaKeExtension::GetLuckRangeIndex(RoleSP& role) {
    constexpr int32_t luckier[] = {-59, 1, 41, 81};
    int32_t luck = GetLuckNumber(role);
    return static_cast<int32_t>(std::ranges::count_if(luckier, [&](int32_t least) { return luck >= least; }));
}

}  // namespace Vellmoor
