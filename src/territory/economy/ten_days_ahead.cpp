/*
 * Adds up what the next ten days bring and cost without changing anything. Wages, gifts and debts
 * come as sums, houses and upkeep from the account of each place, and work from the expected pay
 * of the projects.
 */
#include "territory/economy/ten_days_ahead.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/rounding.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "role/purse/wage.h"
#include "script/game_script_system.h"
#include "script/records/game_script_delay_machine.h"
#include "sect/standing/hallvar_states.h"
#include "territory/economy/location_income.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "work/pay_of_work.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

bool IsDueInTenDays(const GameScriptDelayMachine& later) {
    constexpr int lastXun = 3;
    auto unit = later.DelayTypeValue.Get();
    if (unit == DelayType::AfterDay) return later.DelayValue <= 10;
    // Other units count from a delay of 1 down. A month is due just in its last xun: one month
    // ahead counts in the third, not in the second.
    return later.DelayValue <= 1 && (unit != DelayType::AfterMonth || GameXun() == lastXun);
}

// Whoever has lent something takes it back on its day.
int DebtsDueInTenDays() {
    int sum = 0;
    for (const auto& later : GameRuntimeData::Instance()->GameScriptDelayMachineList) {
        auto line = GameScriptSystem::CreateGameScriptFromString(later->GameScriptValue.Get());
        // Debts are stored as script lines. Those that take money from the sect have "-" first and
        // the amount second.
        bool isPayment = line->ScriptName == "ChangeHallvarMoney" && line->GetParamString(0) == "-";
        if (isPayment && IsDueInTenDays(*later)) sum += line->GetParamInt(1);
    }
    return sum;
}

}  // namespace

TenDaysAhead LookTenDaysAhead() {
    TenDaysAhead ahead{.wages = XiaKeExtension::GetWagesOfMembers(),
                       .gifts = MoneyForHallvarStates(),
                       .debts = DebtsDueInTenDays()};
    for (const auto& place : System<GameTerritorySystem>().GetTerritoryMapList()) {
        auto account = AccountOf(*place);
        ahead.houses += account.Received();
        ahead.upkeep += account.upkeep;
    }
    // Summed with fractions and rounded once: three projects at 1.4 make 4, not 3.
    float pay = 0;
    for (const auto& project : GameRuntimeData::Instance()->WorkProjects)
        pay += PayOfWork(*project).OfItsWorkers();
    ahead.work = Round(pay);
    return ahead;
}

}  // namespace Vellmoor
