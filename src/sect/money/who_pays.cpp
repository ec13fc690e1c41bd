/*
 * Picks one purse for the whole cost, never a split: the sect's chest if it holds that much, else
 * the leader's silver, else nobody. No money moves here.
 */
#include "sect/money/who_pays.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"

namespace Vellmoor {

Purse WhoPays(int32_t liang) {
    if (liang <= 0 || liang <= System<HallvarSystem>().GetHallvarMoney().liang) return Purse::Sect;
    auto leader = Leader();
    bool canPay = leader && liang <= XiaKeExtension::GetPersonalMoneyLiang(*leader);
    return canPay ? Purse::Leader : Purse::Nobody;
}

}  // namespace Vellmoor
