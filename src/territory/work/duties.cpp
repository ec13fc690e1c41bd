/*
 * Puts into words what a member is busy with, and decides whether those at work may be offered for
 * picking. BusyWith fixes the order of the answers: a job, then a place he is in charge of, then
 * the state of his behaviour. DutyOf puts the membership test and the leader's title in front of
 * it, and WhoIsBusy lists members through it.
 */
#include "territory/work/duties.h"

#include <algorithm>
#include <iterator>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "territory/places/game_territory_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "territory/work/worker_project_system.h"

namespace Vellmoor {

namespace {

std::string BusyWith(const Shared<RoleSP>& role) {
    auto work = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role->Key.Get());
    if (work && work->Table()) return work->Table()->name;
    if (auto place = System<GameTerritorySystem>().GarrisonLocationOf(*role)) return "管" + place->ShowName();
    switch (role->BehaviorStateValue.Get()) {
        case XiaKeBehaviorState::TraitSkill:
            return "学手艺";
        case XiaKeBehaviorState::WuXue:
            return "练功";
        default:
            return "闲着";
    }
}

}  // namespace

std::string DutyOf(const Shared<RoleSP>& role) {
    if (!System<XiaKeSystem>().HasXiaKeMember(role->Key.Get())) return "";
    return role == Leader() ? "掌门" : BusyWith(role);
}

std::string WhoIsBusy() {
    std::vector<std::string> busy;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        // A member in state None is left out before BusyWith is asked.
        if (member->BehaviorStateValue.Get() != XiaKeBehaviorState::None)
            busy.push_back(Format("{0}（{1}）", {member->Name(), BusyWith(member)}));
    }
    return busy.empty() ? "" : "已有差事：" + Join(busy, "、");
}

void OfferThoseAtWork(PickRoles& asked, const std::vector<Shared<RoleSP>>& atWork, std::string_view title) {
    auto isLeader = [](const auto& role) { return role == Leader(); };
    // all_of also holds for an empty selection, so asking for nobody yet counts like asking for
    // the leader alone.
    if (atWork.empty() || !std::ranges::all_of(asked.selectRoles, isLeader)) {
        asked.notOffered = WhoIsBusy();
        return;
    }
    asked.title = title;
    // Appended, so a leader who was already selected stays in front.
    std::ranges::copy(atWork, std::back_inserter(asked.selectRoles));
}

}  // namespace Vellmoor
