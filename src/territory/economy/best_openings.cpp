/*
 * Compares what work and stewards would bring in, and assigns nobody. BestOpening walks through
 * the jobs with a free position at places in sight and keeps the best paid. TellBestSteward
 * reckons the place's account anew for each free member, picks the best and words the difference
 * from the present account as advice.
 */
#include "territory/economy/best_openings.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "places/places_in_sight.h"
#include "role/attributes/attribute_names.h"
#include "role/records/role_sp.h"
#include "territory/economy/location_income.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/building_structure.h"
#include "work/pay_of_work.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

JobOpening BestOpening(const Shared<RoleSP>& hero) {
    auto& work = System<WorkerProjectSystem>();
    JobOpening best;
    for (const auto& place : PlacesInSight()) {
        for (const auto& project : work.GetWorkeProjectMatchLocation(*place)) {
            if (work.GetWorkerIdlePosition(*project) < 1) continue;
            float pay = PayOfWork(*project).InTenDays(hero);
            // The first job counts whatever it pays, even 0; after that only higher pay replaces
            // it, so the earlier of two equals stays.
            if (!best.project || pay > best.pay) best = {project, pay};
        }
    }
    return best;
}

std::string TellBestSteward(const Shared<TerritoryLocationSP>& place) {
    auto gainWith = [&](const Shared<RoleSP>& steward) { return AccountWith(*place, steward).Gain(); };
    auto structure = place->GetBuildingStructure();
    auto wanted = Lines(structure ? structure->managerAttributeDemand : Text());
    // A small place brings the same with most: then the one who is good at it.
    auto worth = [&](const Shared<RoleSP>& steward) {
        float skill = 0;
        for (const auto& attribute : wanted)
            skill += XiaKeExtension::GetXiaKeAttributeNumberForChinese(*steward, attribute);
        // Pairs compare gain first, and skill only on a tie: (12, 5) beats (12, 3), but (13, 0)
        // beats both.
        return std::pair(gainWith(steward), skill);
    };
    auto free = FreeForSteward();
    if (free.empty()) return "";
    auto best = *std::ranges::max_element(free, {}, worth);
    // The best of the free may still bring no more than the place earns now; 0 or less gives the
    // second text.
    int more = gainWith(best) - AccountOf(*place).Gain();
    return more > 0 ? Format("闲人里，{0}合适，每旬多收{1}两", {best->Name(), more})
                    : "地方还小。来管的人长本事，不添银子；手脚不净的，还会少一点。";
}

}  // namespace Vellmoor
