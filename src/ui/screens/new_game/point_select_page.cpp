/*
 * Fills a page with one widget for each project and keeps the chosen projects in a list, from
 * which both the cost and the new game's settings are read. A widget's box reports through its
 * callback to OnSelect, which updates the list, then the boxes that may still be ticked and the
 * count, and then tells the panel to add up the cost again. The derived pages decide what a look
 * at a project shows and which field of the new game their choice replaces.
 */
#include "ui/screens/new_game/point_select_page.h"

#include <algorithm>
#include <numeric>

#include "arts/tables/wu_xue_table.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/tables/element_sets.h"
#include "role/tables/role_structure_table.h"
#include "script/game_script.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/new_game/role_template_texts.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

// --- Plain projects ---

void ProjectPage::Bind(const Projects& projects) {
    // Binding again starts from nothing, so no choice from an earlier list of projects can still
    // be charged.
    Clear();
    for (const auto& project : projects) {
        auto& item = AddWidget<UIPointSelectItem>(OriginalOf<UIPointSelectItem>("Main"), content);
        item.selectLookToggle->SetGroup(lookGroup);
        item.Bind(project);
        item.selectLookCallback = [this](const Project& looked) { OnSelectLook(looked); };
        item.selectCallback = [this](const Project& chosen, bool isOn) { OnSelect(chosen, isOn); };
    }
    auto items = GetWidgetList<UIPointSelectItem>();
    // Turned on only after the callbacks are set, so that the look it reports reaches the
    // description.
    if (!items.empty()) items.front()->selectLookToggle->SetOn(true);
    CheackSelectPointEnable();
    ShowCount();
}

void ProjectPage::Clear() {
    DestroyAllWidget<UIPointSelectItem>();
    selectingProjects_.clear();
    lookedAt->Clear();
}

int32_t ProjectPage::GetSpend() const {
    // Projects of 30 and 20 points cost 50; an empty choice costs 0.
    return std::accumulate(selectingProjects_.begin(), selectingProjects_.end(), 0,
                           [](int32_t sum, const Project& project) { return sum + project->point; });
}

void ProjectPage::OnSelectLook(const Project& project) {
    lookedAt->Clear(project->desc);
    lookedAt->SetName(project->name);
}

void ProjectPage::OnSelect(const Project& project, bool isOn) {
    // Erased before it is added, so a project can't stand in the list twice; one that is taken
    // again moves to the end.
    std::erase(selectingProjects_, project);
    if (isOn) selectingProjects_.push_back(project);
    if (isOn && OnlyOne()) {
        // The others leave through their own boxes: turning one off comes back to this method with
        // isOn false, which erases its project.
        for (const auto& item : GetWidgetList<UIPointSelectItem>()) {
            if (item->GetProject() != project) item->pointSelectToggle->SetOn(false);
        }
    }
    CheackSelectPointEnable();
    ShowCount();
    Tell(NewGameRefreshPointShopSpend());
}

void ProjectPage::CheackSelectPointEnable() {
    // With a limit of 4 and 4 chosen, the unticked boxes lock while the ticked ones stay free to
    // be put back. The default limit is the largest size_t, so such pages never fill up.
    bool isFull = selectingProjects_.size() >= MostSelected();
    for (const auto& item : GetWidgetList<UIPointSelectItem>())
        item->SetPointSelectInteracion(!isFull || item->pointSelectToggle->IsOn());
}

// --- The leader ---

void UIPointSelectZhangMenPage::Bind(const Projects& projects) {
    ProjectPage::Bind(projects);
    auto items = GetWidgetList<UIPointSelectItem>();
    // The toggle group is what keeps the leader to a single choice here, not OnlyOne, so the boxes
    // join it before the first is ticked.
    for (const auto& item : items) item->pointSelectToggle->SetGroup(selectToggleGroup);
    if (!items.empty()) items.front()->pointSelectToggle->SetOn(true);
}

void UIPointSelectZhangMenPage::OnSelectLook(const Project& project) {
    ProjectPage::OnSelectLook(project);
    auto row = RoleStructureTable::GetTable(project->key);
    // Without a role row for the key, the player still sees the project's own name and
    // description.
    if (!row) return;
    lookedAt->AddLine(AptitudesOf(*row));
    lookedAt->AddLine(AttributesOf(*row));
    if (!row->traits.empty()) lookedAt->AddLine("天赋：" + TraitsOf(*row));
}

void UIPointSelectZhangMenPage::ConfirmSelect(NewGameConfig& newGame) const {
    // An empty text also overwrites what an earlier confirmation wrote.
    newGame.NewGameLineageUserRoleTemplate = Selecting().empty() ? Text() : Selecting().front()->key;
}

// --- His talents ---

void UIPointSelectTraitPage::Bind(const Projects& projects, size_t selectLimit) {
    // The limit has to be set first, because the base Bind ends by locking boxes and showing the
    // count, and both read it. With the initial 0 every unticked box would lock.
    selectCountLimit_ = selectLimit;
    ProjectPage::Bind(projects);
}

void UIPointSelectTraitPage::ShowCount() {
    tipsText->SetText(Format("兑换数量：{0}/{1}", {Selecting().size(), selectCountLimit_}));
}

void UIPointSelectTraitPage::ConfirmSelect(NewGameConfig& newGame) const {
    newGame.NewGameLineageUserRoleTraitList.clear();
    for (const auto& project : Selecting())
        newGame.NewGameLineageUserRoleTraitList.emplace_back(project->key);
}

// --- Arts of the sect ---

void UIPointSelectWuXuePage::OnSelectLook(const Project& project) {
    ProjectPage::OnSelectLook(project);
    auto arts = ElementSets::GetElementSets(project->key);
    // An unknown set counts as empty, and arts without a table row are passed over.
    for (const auto& key : arts ? arts->GetAllElement() : std::vector<std::string>()) {
        if (auto row = WuXueTable::GetTable(key)) lookedAt->AddLine(row->showName);
    }
}

void UIPointSelectWuXuePage::ConfirmSelect(NewGameConfig& newGame) const {
    newGame.NewGameLineageHallvarWuXue = Selecting().empty() ? Text() : Selecting().front()->key;
}

// --- Events ---

void UIPointSelectEventPage::OnSelectLook(const Project& project) {
    ProjectPage::OnSelectLook(project);
    // The config holds one script command a line; here each becomes a description, while
    // ConfirmSelect stores the same lines unchanged.
    for (const auto& line : Lines(project->config))
        lookedAt->AddLine(GameScript(line, GameScriptType::NormalCommand).ToDescText());
}

void UIPointSelectEventPage::ConfirmSelect(NewGameConfig& newGame) const {
    newGame.NewGameLineageEventScript.clear();
    for (const auto& project : Selecting()) {
        for (const auto& line : Lines(project->config)) newGame.NewGameLineageEventScript.push_back(line);
    }
}

}  // namespace Vellmoor
