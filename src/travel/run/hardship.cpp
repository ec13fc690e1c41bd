/*
 * Turns units of road time into recovery or hunger for the traveller. ChangeTimeSpend of the run
 * calls the restoring first, the punishment second, and then asks HasStarved. The weak state is a
 * trait on the traveller himself, so it outlasts a single call, until supplies are back or he is
 * home.
 */
#include "travel/run/hardship.h"

#include "fighters/battle_atrribute.h"
#include "game/config/rounding.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/health.h"
#include "role/condition/rest.h"
#include "role/records/role_sp.h"
#include "role/traits/traits.h"
#include "travel/travel_messages.h"

namespace Vellmoor::Hardship {

namespace {

constexpr float lostByHunger = 0.1f;

void LoseHp(RoleSP& traveller) {
    // With 200 maximum HP a unit of hunger takes 20: 50 becomes 30, while 15 becomes 1. The floor
    // of 1 is what HasStarved looks for.
    int32_t loss = Round(static_cast<float>(XiaKeExtension::BattleAttr(traveller).GetMaxHp()) * lostByHunger);
    XiaKeExtension::ChangeHp(traveller, std::max(1, traveller.Hp - loss), true);
    Tell(TravelHUDText{"缺少补给，气血减少10%"});
}

void Weaken(RoleSP& traveller) {
    if (XiaKeExtension::HasTrait(traveller, TRAVEL_TIXU_STATE)) return;
    XiaKeExtension::AddTrait(traveller, TRAVEL_TIXU_STATE, RoleTraitPermission::Public);
    Tell(TravelHUDText{"缺少补给，获得体虚状态"});
}

}  // namespace

void TravelXiaKeRestore(RoleSP& traveller, int32_t time, bool hasSupply) {
    for (int32_t i = 0; i < time; ++i) {
        DoRunXiaKeRestoreExecutionLogic(traveller);
        if (hasSupply) DoRunXiaKeRestoreHpLogic(traveller);
    }
}

void TravelXiaKePunishment(RoleSP& traveller, int32_t time, bool hasSupply) {
    for (int32_t i = 0; i < time; ++i) {
        if (hasSupply) {
            // After the first fed unit the trait is gone, so the message comes once.
            RestoreXiaKeStatePunishment(traveller, true);
        } else if (traveller.Hp > 1) {
            LoseHp(traveller);
            Weaken(traveller);
        }
    }
}

void RestoreXiaKeStatePunishment(RoleSP& traveller, bool displyText) {
    if (!XiaKeExtension::HasTrait(traveller, TRAVEL_TIXU_STATE)) return;
    XiaKeExtension::RemoveTrait(traveller, TRAVEL_TIXU_STATE);
    if (displyText) Tell(TravelHUDText{"消除体虚状态"});
}

bool HasStarved(const RoleSP& traveller, bool hasSupply) {
    return !hasSupply && traveller.Hp == 1;
}

}  // namespace Vellmoor::Hardship
