/*
 * Looks for a member who could move to an open job while the free person takes over his, and
 * carries that out. BestExchange() compares the estimated pay of each such exchange with that of
 * simply sending the free person. SendToWork() acts on the result, where an empty who means that
 * there is no exchange.
 */
#include "work/exchange.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/config/rounding.h"
#include "game/leader.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "work/pay_of_work.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

std::string Exchange::WhoFollowsHim() const {
    return Format("{0}换{1}去", {from->Table()->name, successor->Name()});
}

Exchange BestExchange(const Shared<WorkProjectSP>& open, const Shared<RoleSP>& free) {
    constexpr int worthTheTrouble = 3;
    PayOfWork there(*open);
    // The bar to beat: if the free one would earn 4 there, gain starts at 6, so an exchange must
    // bring at least 7.
    Exchange best{.gain = Round(there.InTenDays(free)) + worthTheTrouble - 1};
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        auto from = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(member->Key);
        if (!from || from == open || member == Leader()) continue;
        PayOfWork here(*from);
        // If the member earns 12 there and 5 here, and the free one 3 here, this is 10.
        int gain = Round(there.InTenDays(member) - here.InTenDays(member) + here.InTenDays(free));
        if (gain > best.gain) best = {member, from, free, gain};
    }
    return best;
}

void SendToWork(const Shared<WorkProjectSP>& open, RoleSP& free, const Exchange& exchange) {
    auto& work = System<WorkerProjectSystem>();
    if (!exchange.who) return work.AddWorkerToWorkProject(open, free);
    // His old job is given up before he gets the new one, and then the successor takes it over.
    work.RemoveWorkerToWorkProject(exchange.who->Key);
    work.AddWorkerToWorkProject(open, *exchange.who);
    work.AddWorkerToWorkProject(exchange.from, *exchange.successor);
}

}  // namespace Vellmoor
