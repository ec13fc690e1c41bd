/*
 * Puts into words what people are doing and sorts them for a choice of whom to call. A job comes
 * first in these texts, then a place in somebody's charge, then the behaviour state.
 * CanBeCalledAway() is the one rule behind both the offer and the warning, and it covers what
 * CallAway() ends: a job or the practice of an art.
 */
#include "work/duties.h"

#include <algorithm>
#include <iterator>

#include "app/core/systems/zr_game_system_manager.h"
#include "arts/martial_arts.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/config/rounding.h"
#include "game/leader.h"
#include "places/game_territory_system.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/training.h"
#include "role/xiake_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "work/pay_of_work.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

std::string BusyWith(const Shared<RoleSP>& role) {
    auto work = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role->Key.Get());
    // A job without a table row has no name to show, so the next answers get their turn.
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

// Whoever studies with a teacher has paid for it, and stays.
bool CanBeCalledAway(const RoleSP& role) {
    // Somebody in the state TraitSkill who has no job fails both tests.
    return role.BehaviorStateValue == XiaKeBehaviorState::WuXue ||
           System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role.Key);
}

std::string WhatHeLeaves(const Shared<RoleSP>& role) {
    auto work = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role->Key);
    // Callers ask CanBeCalledAway() first, so whoever has no job here must be practising an art.
    if (!work) return "练" + NameOfArt(XiaKeExtension::GetLearningWuXue(*role));
    // Pay that rounds to 0 is left out, and only the job's name remains.
    int pay = Round(PayOfWork(*work).InTenDays(role));
    return work->Table()->name + (pay > 0 ? Format("，每旬约{0}两", {pay}) : "");
}

}  // namespace

std::string DutyOf(const Shared<RoleSP>& role) {
    if (!System<XiaKeSystem>().HasXiaKeMember(role->Key.Get())) return "";
    return role == Leader() ? "掌门" : BusyWith(role);
}

std::string NameSome(std::vector<std::string> people) {
    constexpr size_t mostNamed = 8;
    // Made before the list is cut, as it counts everybody: of 12 people 8 are named and 等12人
    // follows; with 8 nothing is added.
    auto rest = people.size() > mostNamed ? Format("等{0}人", {people.size()}) : "";
    people.resize(std::min(people.size(), mostNamed));
    return Join(people, "、") + rest;
}

std::string WhoIsBusy() {
    std::vector<std::string> busy;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (member->BehaviorStateValue.Get() != XiaKeBehaviorState::None)
            busy.push_back(Format("{0}（{1}）", {member->Name(), BusyWith(member)}));
    }
    return busy.empty() ? "" : "已有差事：" + NameSome(busy);
}

void OfferFreeThenBusy(PickRoles& asked, const std::vector<Shared<RoleSP>>& suited,
                       std::string_view titleIfNoneIsFree) {
    std::vector<Shared<RoleSP>> busy;
    for (const auto& role : suited) {
        // Whoever is neither free nor can be called away isn't offered at all, though WhoIsBusy()
        // counts such members too.
        bool isFree = role->BehaviorStateValue.Get() == XiaKeBehaviorState::None;
        if (isFree)
            asked.selectRoles.push_back(role);
        else if (CanBeCalledAway(*role))
            busy.push_back(role);
    }
    asked.whoIsBusy = WhoIsBusy();
    asked.endsTheirWork = !busy.empty();
    auto isLeader = [](const auto& role) { return role == Leader(); };
    // Has to come before the busy ones are added. It also holds for an empty list, so the title
    // changes whenever nobody but the leader is free.
    if (!busy.empty() && std::ranges::all_of(asked.selectRoles, isLeader)) asked.title = titleIfNoneIsFree;
    std::ranges::copy(busy, std::back_inserter(asked.selectRoles));
}

std::string WhatEndsFor(const std::vector<Shared<RoleSP>>& called) {
    std::vector<std::string> ends;
    for (const auto& role : called) {
        if (CanBeCalledAway(*role)) ends.push_back(Format("{0}（{1}）", {role->Name(), WhatHeLeaves(role)}));
    }
    return ends.empty() ? "" : "会停下：" + Join(ends, "、");
}

void CallAway(RoleSP& role) {
    System<WorkerProjectSystem>().RemoveWorkerToWorkProject(role.Key);
    // The state TraitSkill isn't touched here.
    if (role.BehaviorStateValue == XiaKeBehaviorState::WuXue) XiaKeExtension::EndWuXueTraining(role);
}

}  // namespace Vellmoor
