/*
 * Keeps the agreed wage as "liang.wen" on the role and works out from it what he gets with his
 * traits. SetWage and ChangeWage deal with the agreed wage only. The result of GetWage must not be
 * stored as the new one, or the traits would count twice.
 */
#include "role/purse/wage.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

constexpr int32_t wenOfLiang = 100;

}  // namespace

Money XiaKeExtension::GetAgreedWage(const RoleSP& role) {
    const auto& wage = role.FixWage.Get();
    return wage.empty() ? Money() : Money::Read(wage);
}

Money XiaKeExtension::GetWage(RoleSP& role) {
    auto [liang, wen] = GetAgreedWage(role);
    float factor = 1 + XiaKeAttr(role).GetWagePer();
    // Reckoned in wen, so that part of a liang isn't lost: 3 liang 50 wen with a factor of 1.5 are
    // 525 wen, which is 5 liang 25 wen. A negative sum becomes 0.
    int32_t sum = std::max(0, TruncateToInt(factor * static_cast<float>(liang * wenOfLiang + wen)));
    return {sum / wenOfLiang, sum % wenOfLiang};
}

float XiaKeExtension::GetWageNumber(RoleSP& role) {
    auto wage = GetWage(role);
    return static_cast<float>(wage.liang) + static_cast<float>(wage.wen) * 0.01f;
}

int32_t XiaKeExtension::GetWagesOfMembers() {
    int32_t sum = 0;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) sum += GetWage(*member).liang;
    return sum;
}

void XiaKeExtension::SetWage(RoleSP& role, Money wage) {
    role.FixWage = std::to_string(wage.liang) + "." + std::to_string(wage.wen);
}

void XiaKeExtension::ChangeWage(RoleSP& role, int32_t liang, bool isSet) {
    auto [current, wen] = GetAgreedWage(role);
    // Setting drops the agreed wen, while changing keeps them and stops the liang at 0.
    SetWage(role, isSet ? Money{liang, 0} : Money{std::max(0, current + liang), wen});
}

float XiaKeExtension::GetTanWuLv(RoleSP& role) {
    return XiaKeAttr(role).GetTanWuPer();
}

}  // namespace Vellmoor
