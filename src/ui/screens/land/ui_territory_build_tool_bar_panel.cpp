/*
 * Runs the screen around the strip of places: it opens the page for the place looked at and keeps
 * tabs, visitor, purse and note mark up to date. A place reported by the strip goes to
 * OnSelectLookTerritory(), which picks a page; TurnTo() switches its toggle, and the toggle's
 * handler opens the window through OpenPage(). The player's own choice lives in wantedPage_ and
 * outlasts places where that page is empty. Messages about changes redraw only the parts they
 * concern.
 */
#include "ui/screens/land/ui_territory_build_tool_bar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/format.h"
#include "places/game_territory_system.h"
#include "role/condition/health.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/cards/index_of_on.h"
#include "ui/screens/land/pages/pages_of_place.h"
#include "ui/screens/land/pages/place_page.h"

namespace Vellmoor {

namespace {

// The index in sides, signs, wayBtn and wayText is the same, so all four need the same order.
constexpr std::array sides{PlaceStrip::Side::Left, PlaceStrip::Side::Right};
constexpr std::array signs{"‹ {0}", "{0} ›"};

constexpr float nothingThere = 0.42f;  // how much is seen of a tab whose page is empty, until it is open

}  // namespace

void UITerritoryBuildToolBarPanel::OnCreate() {
    strip->MakeAhead(GameTerritorySystem::HALLVAR_SCENE_KEY);
}

void UITerritoryBuildToolBarPanel::OnOpen() {
    for (int page = 0; page < pageCount; ++page) {
        WhileInUse(detailToggles.at(page)->changed, [this, page](bool isOn) {
            // Turning one tab on may turn another off; only the one that goes on opens a page.
            if (!isOn) return;
            wantedPage_ = static_cast<Page>(page);
            OpenPage(wantedPage_);
        });
    }
    WhileInUse(strip->looked, [this](const Location& location) { OnSelectLookTerritory(location); });
    for (size_t i = 0; i < sides.size(); ++i)
        WhileInUse(wayBtn.at(i)->clicked, [this, i] { strip->GoBeyond(sides.at(i)); });
    WhileInUse(returnBtn->clicked, &UITerritoryBuildToolBarPanel::ReturnUI);
    WhileInUse(noteBtn->clicked, &UITerritoryBuildToolBarPanel::LookNote);
    WhileInUse(systemBtn->clicked, [] { UIUtility::OpenSysemMenuWin(); });
    WhileInUse(visitorDetailBtn->clicked, [this] { UIUtility::OpenLookRoleDetail(visitorRole_); });
    WhileInUse(bagBtn->clicked, [this] { UIUtility::OpenLookRoleDetail(visitorRole_, {}, {}, true); });
    WhileInUse(&UITerritoryBuildToolBarPanel::OnDisplyStateChange);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnPlaceChange);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnMapChange);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnExitAVG);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnEventsSeen);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnNoteChange);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnHpChange);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnMoneyChange);
    WhileInUse(&UITerritoryBuildToolBarPanel::OnPurseChange);
}

// The land is longer than the screen, and the town lies behind all the empty plots.
void UITerritoryBuildToolBarPanel::OnFrame() {
    for (size_t i = 0; i < sides.size(); ++i) {
        // With a visitor there are no ways to the sides. An empty name also hides the button, when
        // the strip has nothing to name there.
        auto name = visitorRole_ ? "" : strip->NameBeyond(sides.at(i));
        wayBtn.at(i)->GetNode().SetActive(!name.empty());
        if (!name.empty()) wayText.at(i)->SetText(Format(signs.at(i), {name}));
    }
}

void UITerritoryBuildToolBarPanel::OnClose() {
    currentOpenDetailPanel_ = {};
    visitorRole_ = nullptr;
    strip->Clear();
}

void UITerritoryBuildToolBarPanel::Bind(const LookAtBuild& asked) {
    sceneKey_ = asked.sceneKey;
    System<GameTerritorySystem>().SetCurrentEnterScene(sceneKey_);
    visitorGo->SetActive(asked.visitor != nullptr);
    purseGo->SetActive(!asked.visitor);
    RefreshPurse();
    bagBtn->GetNode().SetActive(asked.visitor != nullptr);
    // A town that a story leads to is left by what happens there.
    bool isTown = GameLoadingState::s_targetState() == GameStatus::IndependentScene;
    // Hidden only if both hold: there is a visitor and the scene is a town of its own.
    returnGo->SetActive(!asked.visitor || !isTown);
    if (asked.visitor) BindVisitor(asked.visitor);

    // Set before the strip shows the scene, because OnSelectLookTerritory() reads it as soon as a
    // place is reported.
    wantedPage_ = asked.page;
    strip->ShowScene(sceneKey_, asked.place);
    // With no place to look at, the info page is turned to, while wantedPage_ keeps what was asked
    // for.
    if (!strip->LookedAt()) TurnTo(Info);
    RefreshNoteBtn();
}

// --- The place that is looked at ---

// Where the page that he wanted is empty, he sees another, and finds his own again at the next place.
void UITerritoryBuildToolBarPanel::OnSelectLookTerritory(const Location& location) {
    OfferPages();
    // If Report is wanted but empty here, another page is shown, yet Report is tried again at the
    // next place.
    TurnTo(IsAnythingOn(wantedPage_, *location) ? wantedPage_ : PageToBeginWith(*location));
}

void UITerritoryBuildToolBarPanel::OfferPages() {
    const auto& location = strip->LookedAt();
    if (!location) return;
    for (int i = 0; i < pageCount; ++i) {
        auto page = static_cast<Page>(i);
        auto& tab = detailToggles[i]->GetNode();
        tab.SetActive(IsPageOffered(page, *location));
        // An empty page still has its tab, only paler; a page that isn't offered has none.
        tab.GetBelow<engine::Group>()->SetAlpha(IsAnythingOn(page, *location) ? 1 : nothingThere);
    }
}

void UITerritoryBuildToolBarPanel::TurnTo(Page page) {
    if (detailToggles[page]->IsOn()) return OpenPage(page);  // the place may want another one for building
    // The toggle's handler writes wantedPage_ as if the player had clicked. Putting the old value
    // back keeps a forced change from counting as his choice.
    auto wanted = wantedPage_;
    detailToggles[page]->SetOn(true);
    wantedPage_ = wanted;
}

std::string UITerritoryBuildToolBarPanel::NameOf(Page page) const {
    // Indexed by the number of the page, so the order has to match the Page enum.
    static const std::string names[] = {"Info",   "Features",    "Construction",
                                        "Report", "WorkProject", "Interaction"};
    const auto& place = strip->LookedAt();
    // One tab can stand for two windows: Construction gives
    // "UITerritoryBuildConstructionTreePanel" for a place in HallvarBuild mode and
    // "UITerritoryBuildConstructionPanel" for others.
    bool isTree = page == Construction && place && LookModeOf(*place) == LookMode::HallvarBuild;
    return "UITerritoryBuild" + names[page] + (isTree ? "Tree" : "") + "Panel";
}

void UITerritoryBuildToolBarPanel::OpenPage(Page page) {
    auto name = NameOf(page);
    auto& windows = ZRUIManager::Instance();
    // A window of the same name stays open and is only pointed at the new place. Otherwise the old
    // one is closed before the new one opens.
    if (!currentOpenDetailPanel_ || currentOpenDetailPanel_->UIName() != name) {
        if (currentOpenDetailPanel_) windows.CloseUI(currentOpenDetailPanel_->UIName());
        // A window that is no PlacePage gives null here, which LookOnPage() checks for.
        currentOpenDetailPanel_ = dynamic_cast<PlacePage*>(&windows.OpenUI(name));
    }
    LookOnPage();
}

void UITerritoryBuildToolBarPanel::LookOnPage() {
    if (currentOpenDetailPanel_ && strip->LookedAt()) currentOpenDetailPanel_->LookAt(strip->LookedAt());
}

// --- What changes meanwhile ---

void UITerritoryBuildToolBarPanel::OnPlaceChange(const TerritoryLocationUIRefresh&) {
    strip->RefreshShown();
    if (!strip->LookedAt()) return;
    OfferPages();
    // A negative index, where no tab is on, becomes the first page.
    auto open = static_cast<Page>(std::max(0, IndexOfOn(detailToggles)));
    // Keeps to the page that is open now, not to wantedPage_, so a refresh doesn't carry the
    // player off; Info stands in if that page is no longer offered.
    TurnTo(IsPageOffered(open, *strip->LookedAt()) ? open : Info);
}

void UITerritoryBuildToolBarPanel::OnMapChange(const TerritoryLocationMapUIRefresh& change) {
    if (sceneKey_ != GameTerritorySystem::HALLVAR_SCENE_KEY) return;
    // Goes to the place that was reached, if the message names one, and otherwise stays where the
    // player is.
    strip->ShowScene(sceneKey_, change.reached ? change.reached : strip->LookedAt());
    RefreshNoteBtn();
}

void UITerritoryBuildToolBarPanel::OnExitAVG(const ExitAVG&) {
    strip->RefreshCounts();
    OfferPages();
}

// --- Visitor and buttons ---

void UITerritoryBuildToolBarPanel::BindVisitor(const Shared<RoleSP>& role) {
    visitorRole_ = role;
    visitorHead->Bind(role->LiHuiData.Get());
    RefreshVisitor();
}

void UITerritoryBuildToolBarPanel::RefreshVisitor() {
    // OnShow() and the health and money messages call this without a visitor too.
    if (!visitorRole_) return;
    visitorHp->SetValue(XiaKeExtension::GetHpPrecent(*visitorRole_));
    visitorName->SetText(visitorRole_->Name());
    visitorMoney->SetText(std::to_string(XiaKeExtension::GetPersonalMoneyLiang(*visitorRole_)));
}

void UITerritoryBuildToolBarPanel::ReturnUI() {
    System<GameTerritorySystem>().SetCurrentEnterScene("");
    UIUtility::CloseLookDoMainBuildDetail();
}

void UITerritoryBuildToolBarPanel::RefreshPurse() {
    int liang = System<HallvarSystem>().GetHallvarMoney().liang;
    // A debt is put into words, so the sign is dropped: -30 reads "欠债30两".
    purseText->SetText(Format(liang < 0 ? "欠债{0}两" : "{0}两", {std::abs(liang)}));
}

void UITerritoryBuildToolBarPanel::RefreshNoteBtn() {
    CheackStoryNoteClose();  // what is over by now is no news
    noteNewTag->SetActive(HasNewGameStoryNote());
}

void UITerritoryBuildToolBarPanel::LookNote() {
    // Marked as seen before the button is refreshed, so that the mark reflects it at once.
    SetNoteNewTagPass();
    RefreshNoteBtn();
    ZRUIManager::Instance().OpenUI("UIMissionNotePopupWin");
}

}  // namespace Vellmoor
