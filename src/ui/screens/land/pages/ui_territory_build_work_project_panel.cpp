/*
 * Lists the jobs at a place, each as a card with a suggestion, its workers and its free places.
 * ShowPlace builds all of it from the records. Accepting a suggestion, choosing workers and
 * calling one back each end in ShowAgain, which draws nothing itself but sends a message that the
 * place has to be shown anew. The helpers at the top write the texts: what a job pays, who is ill,
 * and why somebody suits it.
 */
#include "ui/screens/land/pages/ui_territory_build_work_project_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/rounding.h"
#include "game/leader.h"
#include "places/territory_messages.h"
#include "role/condition/out_of_bed.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/land/action_pictures.h"
#include "ui/screens/land/pages/choose_people.h"
#include "ui/screens/land/pages/ui_worker_report_pop_up_win.h"
#include "work/pay_of_work.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

constexpr const char* framePath =
    "Assets/BuildSource/GameUI/GuanLi/build/guanli-build-workprojectFrame{0}-style_0.png";
constexpr const char* tagPath =
    "Assets/BuildSource/GameUI/GuanLi/build/guanli-build-workprojectTag{0}-style_0.png";
// The highest numbers put into the two paths above, counted from 1. Bind clamps to them, so they
// must grow along with the pictures.
constexpr int tagCount = 4, levelCount = 5;

// By those who do it.
std::string WhatItPays(const WorkProjectSP& project) {
    // Pay comes first: the note about the leader is only for jobs that earn their workers nothing.
    if (float pay = PayOfWork(project).OfItsWorkers(); pay > 0)
        return Format("\n每旬约挣{0}两", {Round(pay)});
    auto leader = Leader();
    return leader && project.GetWorker(leader->Key.Get()) ? "\n掌门一下山，掌门的那份活就没人做。" : "";
}

// They keep their places.
std::string WhoIsIll(const WorkProjectSP& project) {
    std::vector<std::string> ill;
    for (const auto& worker : project.Workers) {
        auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(worker->WorkerKey.Get(), false);
        // A worker whose key finds nobody is passed over, as there is no name to give.
        if (role && !IsOutOfBed(role)) ill.push_back(role->Name());
    }
    return ill.empty() ? "" : "\n" + Join(ill, "、") + "还病着。";
}

// Those who work side by side see much of each other.
std::string WithWhom(RoleSP& hero, const WorkProjectSP& project) {
    constexpr int friendly = 20, hostile = -10;
    // The first worker past either bound decides, and the rest are not looked at: with feelings of
    // 5, -10 and 30, the second is named as one he can't get on with. Who can't be found counts as
    // 0, which is within both bounds, so other is never null where its name is read.
    for (const auto& worker : project.Workers) {
        auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(worker->WorkerKey.Get(), false);
        int feeling = other ? XiaKeExtension::GetRelationNumberWithSb(hero, other->Key.Get()) : 0;
        if (feeling >= friendly) return Format("，跟{0}处得来", {other->Name()});
        if (feeling <= hostile) return Format("，跟{0}合不来", {other->Name()});
    }
    return "";
}

std::string WhyHim(const Shared<RoleSP>& hero, const WorkProjectSP& project) {
    // Rounded before the test, so pay that comes to 0 is not mentioned at all.
    int pay = Round(PayOfWork(project).InTenDays(hero));
    auto why = pay > 0 ? Format("{0}合适，每旬约挣{1}两", {hero->Name(), pay}) : hero->Name() + "合适";
    return why + WithWhom(*hero, project);
}

}  // namespace

void UIWorkProjectItem::Bind(const Shared<WorkProjectSP>& project) {
    auto row = project->Table();
    auto& jobs = System<WorkerProjectSystem>();
    // A level of 7 gets frame 5, and a level of 0 gets frame 1.
    frame->SetSprite(Format(framePath, {std::clamp(jobs.GetWorkerProjectFinalLv(*project), 1, levelCount)}));
    // A tag that can't be read as a number counts as 1.
    tagIcon->SetSprite(Format(tagPath, {std::clamp(ParseInt(row->tagIcon).value_or(1), 1, tagCount)}));
    pic->GetNode().SetActive(!row->icon.empty());
    if (!row->icon.empty()) pic->SetSprite(PictureOfAction(row->icon));
    // A duration of -1 leaves the name bare; with 3, the title reads name（3旬）.
    title->SetText(project->Duration == -1 ? std::string(row->name)
                                           : Format("{0}（{1}旬）", {row->name, project->Duration.Get()}));
    int cost = jobs.GetWorkerProjectFinalCost(*project);
    desc->SetText(row->desc + (cost >= 1 ? Format("(占用行动力：{0})", {cost}) : "") + WhatItPays(*project) +
                  WhoIsIll(*project));
}

void UIWorkerItem::Bind(const Shared<RoleSP>& worker, std::function<void()> pressed) {
    roleFrame->GetNode().SetActive(worker != nullptr);
    noneFrame->GetNode().SetActive(!worker);
    text->SetText(worker ? worker->Name() : "派人");
    if (worker) headAvata->Bind(worker->LiHuiData.Get());
    // Only one of the two buttons is on, and that one gets the handler. Without a worker it is the
    // one for a free place.
    WhileInUse(worker ? roleFrame->clicked : noneFrame->clicked, std::move(pressed));
}

void UITerritoryBuildWorkProjectPanel::ShowPlace() {
    // The workers' entries lie inside the job cards, so they go before the cards that hold them.
    DestroyAllWidget<UIWorkerItem>();
    DestroyAllWidget<UIWorkProjectItem>();
    for (const auto& project : System<WorkerProjectSystem>().GetWorkeProjectMatchLocation(*Place())) {
        // UIWorkProjectItem::Bind reads the row without a test, so a job without one must not get
        // that far.
        if (!project->Table()) continue;
        auto& item = AddWidget<UIWorkProjectItem>(projectPrefab, projectContent);
        item.Bind(project);
        Suggest(project, item);
        AddWorkers(project, item.Workers());
    }
}

void UITerritoryBuildWorkProjectPanel::Suggest(const Shared<WorkProjectSP>& project,
                                               UIWorkProjectItem& item) {
    auto best = WhoSuits(*project);
    // If nobody suits, the text is empty and WhyHim is not called, since it needs a person to
    // name. The callback holds its own project and best, because it runs long after this method
    // has returned.
    item.suggestion->Make(best ? WhyHim(best, *project) : "", [this, project, best] {
        System<WorkerProjectSystem>().AddWorkerToWorkProject(project, *best);
        ShowAgain();
    });
}

// Where a job has lost places, those who stand beyond them are shown, too: else nobody could call them back.
void UITerritoryBuildWorkProjectPanel::AddWorkers(const Shared<WorkProjectSP>& project,
                                                  const Handle<Node>& content) {
    // Counted down by each worker shown; what is left are the free places. Three places and two
    // workers leave 1 to fill, while two places and three workers leave -1, and the last loop adds
    // nothing.
    int places = System<WorkerProjectSystem>().GetWorkerProjectFinalPosition(*project);
    for (const auto& worker : project->Workers) {
        auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(worker->WorkerKey.Get(), false);
        if (!role) continue;
        --places;
        AddWidget<UIWorkerItem>(workerPrefab, content).Bind(role, [this, role, worker] {
            LookAtWorker(role, worker);
        });
    }
    for (; places > 0; --places)
        AddWidget<UIWorkerItem>(workerPrefab, content).Bind(nullptr, [this, project] {
            engine::StartRoutine(*this, Assign(project));
        });
}

engine::Routine UITerritoryBuildWorkProjectPanel::Assign(Shared<WorkProjectSP> project) {
    // The project is taken by value, since a reference might not last through the wait. If nothing
    // was chosen, nothing is redrawn.
    if (co_await ChooseWorkers(project)) ShowAgain();
}

void UITerritoryBuildWorkProjectPanel::LookAtWorker(const Shared<RoleSP>& role,
                                                    const Shared<WorkerBox>& worker) {
    // The window gets ShowAgain to call once the worker has been called back, so the list no
    // longer shows him.
    ZRUIManager::Instance().OpenUI<UIWorkerReportPopUpWin>().Bind(role, *worker, [this] { ShowAgain(); });
}

void UITerritoryBuildWorkProjectPanel::ShowAgain() {
    Tell(TerritoryLocationUIRefresh());  // who works there is seen in the strip, too
}

}  // namespace Vellmoor
