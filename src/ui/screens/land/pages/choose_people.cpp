/*
 * Lets the player choose who works on a project or who becomes steward, then carries out the
 * choice. Both routines build a PickRoles request with the people on offer and wait in Ask. Nobody
 * is moved before the answer is there, so closing the window gives false and leaves people where
 * they were. ChooseWorkers may ask several times, because sending the leader needs a second
 * consent.
 */
#include "ui/screens/land/pages/choose_people.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/config/rounding.h"
#include "game/leader.h"
#include "role/attributes/base_attributes.h"
#include "role/condition/execution_points.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/utility/ui_utility.h"
#include "work/duties.h"
#include "work/pay_of_work.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

// Traits and arms add to what he is, but not to what he earns.
std::string WhatDoesNotCount(const WorkProjectSP& project, RoleSP& hero) {
    std::vector<std::string> names;
    for (const auto& name : project.GetAboutAttrName()) {
        // An attribute is named only if its final number is above the base one: 55 over 40 is
        // named, 40 over 40 is not. If none is, the whole sentence is left out.
        if (XiaKeExtension::GetXiaKBaseAttributeFinalNumber(hero, name) >
            XiaKeExtension::GetXiaKeBaseAttributeNumber(hero, name))
            names.push_back(name);
    }
    return names.empty() ? "" : Format("干活凭练出来的{0}，天赋和兵器添的不算。", {Join(names, "、")});
}

std::string WhatHeEarns(const WorkProjectSP& project, const Shared<RoleSP>& hero) {
    // Pay that rounds to 0 or less gets no sentence, though the hint about traits and arms may
    // still follow.
    int pay = Round(PayOfWork(project).InTenDays(hero));
    auto earns = pay > 0 ? Format("{0}每旬约挣{1}两。", {project.Table()->name, pay}) : "";
    return earns + WhatDoesNotCount(project, *hero);
}

PickRoles WhoCouldDo(const Shared<WorkProjectSP>& project) {
    // The limit is the number of idle positions at this moment. The lambda keeps its own shared
    // pointer to the project, because the request outlives this function.
    PickRoles asked{.maxSelectCount = System<WorkerProjectSystem>().GetWorkerIdlePosition(*project),
                    .infoType = PickRolesInfo::Custom,
                    .infoScript = project->Table()->behaviorTips,
                    .countsOnlyTraining = true,
                    .title = "派谁去" + project->Table()->name,
                    .whatHeBrings = [project](const auto& hero) { return WhatHeEarns(*project, hero); }};
    auto suited = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(suited, [&](const auto& member) {
        return project->GetWorker(member->Key) || XiaKeExtension::GetXiaKeMaxExecution(*member) < 1;
    });
    OfferFreeThenBusy(asked, suited, "人都有差事。调谁去" + project->Table()->name);
    return asked;
}

PickRoles WhoCouldBeSteward() {
    PickRoles asked{.infoType = PickRolesInfo::Custom, .infoScript = "A智慧\nA管理", .title = "谁来当管事"};
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (member->GarrisonLocation.Get().empty()) asked.selectRoles.push_back(member);
    }
    return asked;
}

}  // namespace

engine::RoutineOf<bool> ChooseWorkers(Shared<WorkProjectSP> project) {
    // Built once and kept for all rounds: a second round offers the same people under the same
    // limit, and only the suggestions differ.
    for (auto asked = WhoCouldDo(project);;) {
        auto picked = co_await Ask(asked);
        if (!picked) co_return false;
        if (std::ranges::find(*picked, Leader()) != picked->end()) {
            auto choice = co_await AskPlayer("掌门一下山，掌门的那份活就没人做。", {"也行", "换个人"});
            // Closing this question gives up the whole choice, while the second answer leads back
            // to the selection.
            if (!choice) co_return false;
            if (*choice != 0) {
                // With the leader, A and B picked, the next round suggests A and B, and the player
                // still has to confirm them.
                std::erase(*picked, Leader());
                asked.suggestions = *picked;  // the others may go
                continue;
            }
        }
        // People who already have work are on offer too, so each is called away from it before the
        // project takes him.
        for (const auto& role : *picked) {
            CallAway(*role);
            System<WorkerProjectSystem>().AddWorkerToWorkProject(project, *role);
        }
        co_return true;
    }
}

// Nobody chosen means only that the window was closed: who governs goes on with it.
engine::RoutineOf<bool> ChooseSteward(Shared<TerritoryLocationSP> place) {
    auto asked = WhoCouldBeSteward();
    if (asked.selectRoles.empty()) {
        UIUtility::OpenSystemPopUpPanelTips("没有可以选择的角色");
        co_return false;
    }
    auto picked = co_await Ask(asked);
    if (!picked) co_return false;
    SetLocationRegulator(*place, *picked->front());
    co_return true;
}

}  // namespace Vellmoor
