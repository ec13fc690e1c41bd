/*
 * Keeps satiation and drug resistance as leveled states in the role's trait list and turns them
 * into percentages. Both go through the same helpers and differ in series and base value. A new
 * level means a new trait with that level in its key, and the value is read from the strength that
 * the trait's row gives for the series.
 */
#include "role/traits/satiation.h"

#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

constexpr char satiation[] = "Sys饱食";
constexpr char drugResistance[] = "Sys抗药";
constexpr int32_t highestLevel = 10;

// 0 without the state.
int32_t ValueOf(const RoleSP& role, const char* series, int32_t base) {
    auto state = GetRoleTraitSPMatchSeries(role, series);
    // Strength 3 gives 45 + 15 = 60 for satiation and 25 + 15 = 40 for drug resistance, before
    // attributes are added and the sum is clamped.
    return state ? base + 5 * SeriesStrength(*state, series) : 0;
}

void Renew(RoleTraitSP& state) {
    if (auto row = TraitData(state)) state.Duration = row->DurationValue();
}

void Change(RoleSP& role, const char* series, Sign sign, int32_t levels) {
    auto state = GetRoleTraitSPMatchSeries(role, series);
    if (!state && sign == Sign::Minus) return;
    if (state && levels == highestLevel && sign != Sign::Minus) return Renew(*state);

    int32_t level = levels;
    if (state) {
        level = VellmoorGameUtility::ChangeNumber(SeriesStrength(*state, series), sign, levels);
        // The old state goes first, since AddTrait doesn't look for others of the series and both
        // would stay.
        RemoveTrait(role, state->Key);
    }
    // Below 1 nothing takes the place of the state just removed.
    if (level < 1) return;
    AddTrait(role, series + ("L" + std::to_string(std::min(highestLevel, level))),
             RoleTraitPermission::Public);
}

}  // namespace

int32_t XiaKeExtension::GetSatiationValue(RoleSP& role) {
    return std::clamp(ValueOf(role, satiation, 45) + XiaKeAttr(role).GetSatiation(), 0, 100);
}
int32_t XiaKeExtension::GetDrugResistanceValue(RoleSP& role) {
    return std::clamp(ValueOf(role, drugResistance, 25) + XiaKeAttr(role).GetDrugResistance(), 0, 100);
}

void XiaKeExtension::ChangeSatiation(RoleSP& role, Sign sign, int32_t levels) {
    Change(role, satiation, sign, levels);
}
void XiaKeExtension::ChangeDrugResistance(RoleSP& role, Sign sign, int32_t levels) {
    Change(role, drugResistance, sign, levels);
}

}  // namespace Vellmoor
