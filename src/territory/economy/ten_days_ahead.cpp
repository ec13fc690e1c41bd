#include "territory/economy/ten_days_ahead.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/rounding.h"
#include "game/records/game_runtime_data.h"
#include "role/purse/wage.h"
#include "sect/standing/hallvar_states.h"
#include "territory/economy/location_income.h"
#include "territory/places/game_territory_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/work/pay_of_work.h"

namespace Vellmoor {

TenDaysAhead LookTenDaysAhead() {
    TenDaysAhead ahead{.wages = XiaKeExtension::GetWagesOfMembers(), .gifts = MoneyForHallvarStates()};
    for (const auto& place : System<GameTerritorySystem>().GetTerritoryMapList()) {
        auto account = AccountOf(*place);
        ahead.houses += account.Received();
        ahead.upkeep += account.upkeep;
    }
    float pay = 0;
    for (const auto& project : GameRuntimeData::Instance()->WorkProjects)
        pay += PayOfWork(*project).OfItsWorkers();
    ahead.work = Round(pay);
    return ahead;
}

}  // namespace Vellmoor
