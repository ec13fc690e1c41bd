#include "ui/screens/land/ui_territory_build_tool_bar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/format.h"
#include "role/condition/health.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "territory/places/game_territory_system.h"
#include "territory/places/houses.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"
#include "territory/work/worker_project_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/pages/place_page.h"

namespace Vellmoor {

namespace {

LookMode LookModeOf(const TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    switch (structure ? structure->StructureType() : BuildingStructureType::Error) {
        case BuildingStructureType::Space:
        case BuildingStructureType::Natural:
            return location.PropertyType == TerritoryPropertyType::Hallvar ? LookMode::HallvarSpaceAndNatural
                                                                           : LookMode::SpaceAndNatural;
        case BuildingStructureType::Hallvar:
            return IsRuin(location) ? LookMode::HallvarSpaceAndNatural : LookMode::HallvarBuild;
        default:
            return LookMode::Circum;
    }
}

}  // namespace

void UITerritoryBuildToolBarPanel::OnCreate() {
    size_t places = 0;
    const auto& home = GameTerritorySystem::HALLVAR_SCENE_KEY;
    for (const auto& group : System<GameTerritorySystem>().GetTerritoryLocationGroupList(home))
        places += group->TerritoryMapList.size();
    strip->MakeAhead(places);
}

void UITerritoryBuildToolBarPanel::OnOpen() {
    for (int page = 0; page < pageCount; ++page) {
        WhileInUse(detailToggles.at(page)->changed, [this, page](bool isOn) {
            if (isOn) OpenPage(static_cast<Page>(page));
        });
    }
    WhileInUse(strip->looked, [this](const Location& location) { OnSelectLookTerritory(location); });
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
    returnGo->SetActive(!asked.visitor || !isTown);
    if (asked.visitor) BindVisitor(asked.visitor);

    auto first = asked.place ? asked.page : Info;
    if (detailToggles[first]->IsOn())
        OpenPage(first);
    else
        detailToggles[first]->SetOn(true);
    strip->ShowScene(sceneKey_, asked.place);
    RefreshNoteBtn();
}

// --- The place that is looked at ---

void UITerritoryBuildToolBarPanel::OnSelectLookTerritory(const Location& location) {
    currentLookMode_ = LookModeOf(*location);
    OfferPages();
    for (int page = 0; page < pageCount; ++page) {
        if (!detailToggles[page]->IsOn()) continue;
        if (!detailToggles[page]->GetNode().IsActiveSelf()) return detailToggles[Info]->SetOn(true);
        return OpenPage(static_cast<Page>(page));  // the place may want another one for building
    }
}

void UITerritoryBuildToolBarPanel::OfferPages() {
    const auto& location = strip->LookedAt();
    if (!location) return;
    bool isOurs =
        currentLookMode_ == LookMode::HallvarBuild || currentLookMode_ == LookMode::HallvarSpaceAndNatural;
    auto offer = [&](Page page, bool isOffered) { detailToggles[page]->GetNode().SetActive(isOffered); };
    offer(Features, isOurs || !location->FeatureList.empty());
    offer(Construction, isOurs);
    offer(Report, isOurs);
    offer(WorkProject, System<WorkerProjectSystem>().LocationHasAnyWork(*location));
}

std::string UITerritoryBuildToolBarPanel::NameOf(Page page) const {
    static const std::string names[] = {"Info",   "Features",    "Construction",
                                        "Report", "WorkProject", "Interaction"};
    bool isTree = page == Construction && currentLookMode_ == LookMode::HallvarBuild;
    return "UITerritoryBuild" + names[page] + (isTree ? "Tree" : "") + "Panel";
}

void UITerritoryBuildToolBarPanel::OpenPage(Page page) {
    auto name = NameOf(page);
    auto& windows = ZRUIManager::Instance();
    if (!currentOpenDetailPanel_ || currentOpenDetailPanel_->UIName() != name) {
        if (currentOpenDetailPanel_) windows.CloseUI(currentOpenDetailPanel_->UIName());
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
    if (strip->LookedAt()) OnSelectLookTerritory(strip->LookedAt());
}

void UITerritoryBuildToolBarPanel::OnMapChange(const TerritoryLocationMapUIRefresh& change) {
    if (sceneKey_ != GameTerritorySystem::HALLVAR_SCENE_KEY) return;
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
    purseText->SetText(Format(liang < 0 ? "欠债{0}两" : "{0}两", {std::abs(liang)}));
}

void UITerritoryBuildToolBarPanel::RefreshNoteBtn() {
    noteNewTag->SetActive(HasNewGameStoryNote());
    CheackStoryNoteClose();
}

void UITerritoryBuildToolBarPanel::LookNote() {
    SetNoteNewTagPass();
    RefreshNoteBtn();
    ZRUIManager::Instance().OpenUI("UIMissionNotePopupWin");
}

}  // namespace Vellmoor
