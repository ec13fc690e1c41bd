/*
 * Gives six pages their projects from the current scenario, shows one page at a time, and weighs
 * their total cost against the player's points. The pages are bound in OnCreate and not in OnOpen,
 * so reopening the window leaves their choices alone. When a page tells of a change,
 * RefreshSpendPoint asks all six for their cost again. ConfirmNext judges by that sum, and GoOn
 * has each page write its choice into the new game.
 */
#include "ui/screens/new_game/ui_new_game_point_select_panel.h"

#include "base/format.h"
#include "engine/widgets/widget_tweens.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/tables/element_sets.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/new_game/legacy_points.h"

namespace Vellmoor {

namespace {

constexpr size_t mostTraits = 4;

PointSelectPage::Projects ProjectsOf(const Text& set) {
    PointSelectPage::Projects projects;
    // An empty name isn't looked up; like an unknown set, it gives a page without projects.
    auto elements = set.empty() ? Row<ElementSets>() : ElementSets::GetElementSets(set);
    for (const auto& key : elements ? elements->GetAllElement() : std::vector<std::string>()) {
        if (auto project = LineagePointProjectTable::GetTable(key)) projects.push_back(project);
    }
    return projects;
}

}  // namespace

// The order has to match that of the toggles, since ShowPage takes a toggle's index as the index
// here: toggle 2 opens wuxuePage.
UINewGamePointSelectPanel::Pages UINewGamePointSelectPanel::AllPages() const {
    return {zhangmenPage.Get(), traitPage.Get(),   wuxuePage.Get(),
            xiakePage.Get(),    articlePage.Get(), eventPage.Get()};
}

// The window is made behind a cover.
void UINewGamePointSelectPanel::OnCreate() {
    auto projectsOf = [this](const Text& set) {
        auto projects = ProjectsOf(set);
        for (const auto& project : projects) {
            // Free projects are left out: a lowest price of 0 would make ConfirmNext ask about
            // unspent points even when none are left.
            if (project->point > 0) lowestPrice_ = std::min(lowestPrice_, project->point);
        }
        return projects;
    };
    const auto& scenario = CurrentScenario();
    zhangmenPage->Bind(projectsOf(scenario.lineagePointProject_ZhangMen));
    traitPage->Bind(projectsOf(scenario.lineagePointProject_Trait), mostTraits);
    wuxuePage->Bind(projectsOf(scenario.lineagePointProject_WuXue));
    xiakePage->Bind(projectsOf(scenario.lineagePointProject_XiaKe));
    articlePage->Bind(projectsOf(scenario.lineagePointProject_Article));
    eventPage->Bind(projectsOf(scenario.lineagePointProject_Event));
}

void UINewGamePointSelectPanel::OnOpen() {
    WhileInUse(nextButton->clicked, &UINewGamePointSelectPanel::ConfirmNext);
    PanelCanvas().SetAlpha(0);
    bookRect->SetPosition(book_HidePos);
    titleRect->SetPosition(title_HidePos);
    maxPoint_ = LineagePoints();
    for (size_t i = 0; i < toggles.size(); ++i) {
        // Each toggle is set before its own listener is attached, so this reset doesn't go through
        // ShowPage; the first page is opened outright below.
        toggles[i]->SetOn(i == 0);
        WhileInUse(toggles[i]->changed, [this, i](bool isOn) {
            if (isOn) ShowPage(i);
        });
    }
    WhileInUse(returnButton->clicked, [] { Tell(NewGameStepBack()); });
    ShowPage(0);
    // Worked out once by hand, because the pages were bound before this window listened and may
    // already hold choices.
    RefreshSpendPoint({});
    WhileInUse(&UINewGamePointSelectPanel::RefreshSpendPoint);
}

void UINewGamePointSelectPanel::ShowPage(size_t index) {
    auto pages = AllPages();
    for (size_t i = 0; i < pages.size(); ++i) pages[i]->GetNode().SetActive(i == index);
}

void UINewGamePointSelectPanel::RefreshSpendPoint(const NewGameRefreshPointShopSpend& /*told*/) {
    currentSpendPoint_ = 0;
    // Pages that are hidden at the moment are charged as well.
    for (const auto* page : AllPages()) currentSpendPoint_ += page->GetSpend();
    pointNumberText->SetText(Format("{0}/{1}", {currentSpendPoint_, maxPoint_}));
    pointNumberText->SetColor(currentSpendPoint_ > maxPoint_ ? tooMuchColor : numberColor);
}

void UINewGamePointSelectPanel::ConfirmNext() {
    if (currentSpendPoint_ > maxPoint_)
        return UIUtility::OpenSystemPopUpPanelTips(
            GSText::GetText(GSTextKey::LineagePointSpendLimit, {currentSpendPoint_, maxPoint_}));
    // With 20 points and a lowest price of 5, spending 17 leaves 3 and goes straight on, while
    // spending 12 leaves 8 and asks first. If nothing has a price, lowestPrice_ is still the
    // largest int32_t and the question doesn't come.
    if (maxPoint_ - currentSpendPoint_ < lowestPrice_) return GoOn();  // nothing could be had for the rest
    UIUtility::OpenSystemPopUpPanel2TwoSelect(
        Format("还有{0}点没有用，省下来也不会变多。\n就这样上路吗？", {maxPoint_ - currentSpendPoint_}),
        "上路", "再想想", [this] { GoOn(); });
}

void UINewGamePointSelectPanel::GoOn() {
    // Written before the message is told, so that whoever acts on it finds the choices in place.
    for (const auto* page : AllPages()) page->ConfirmSelect(LocalSaveData::NewGame());
    Tell(NewGameConfirmPointShopSelect());
}

// --- The book slides in, and its title before it ---

engine::Routine UINewGamePointSelectPanel::Move(float alpha, engine::Vector2 book, engine::Vector2 title) {
    // The three moves start together and none is awaited; the wait at the end keeps the routine
    // running. With 0.6 seconds the title arrives after 0.3, the book after 0.6, and the routine
    // ends after 0.8.
    engine::FadeTo(PanelCanvas(), alpha, animationTimes);
    engine::MoveTo(*bookRect, book, animationTimes);
    engine::MoveTo(*titleRect, title, animationTimes / 2);
    co_await engine::Seconds(animationTimes + 0.2f);
}

engine::Routine UINewGamePointSelectPanel::EnterAnim() {
    return Move(1, book_ShowPos, title_ShowPos);
}

engine::Routine UINewGamePointSelectPanel::ExitAnim() {
    return Move(0, book_HidePos, title_HidePos);
}

}  // namespace Vellmoor
