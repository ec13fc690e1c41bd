/*
 * Lists the powers in normal state, one row each, and opens a book of cards with the people of the
 * one that is touched. The table and the book fill through separate routines, so closing the panel
 * has to end both. The book lies inside this panel and is only switched on and off, while its
 * cards are destroyed whenever it closes.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_faction_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"
#include "sect/tables/faction_table.h"
#include "ui/screens/cards/ui_xia_ke_car_item.h"
#include "ui/screens/guan_li/people/hero_cards.h"
#include "world/faction_queries.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Falls back to the bare key when the table has no entry, so a row still has something to show.
std::string NameOf(const FactionSP& faction) {
    auto table = FactionTable::GetTable(faction.Key);
    return table ? table->name : faction.Key.Get();
}

}  // namespace

void UIGuanLiRegulatorFactionPanel::OnOpen() {
    RegulatorTable::OnOpen();
    WhileInUse(closeXiaKeViewBtn->clicked, &UIGuanLiRegulatorFactionPanel::OnCloseXiaKeViewClick);
    bookRect->SetActive(false);
    Refresh();
}

void UIGuanLiRegulatorFactionPanel::OnClose() {
    RegulatorTable::OnClose();
    // An open book would otherwise keep its routines and cards after the panel is closed.
    OnCloseXiaKeViewClick();
}

void UIGuanLiRegulatorFactionPanel::Refresh(const Values& /*args*/) {
    auto factions = System<GameWorldSystem>().GetFactionList(FactionState::Normal);
    // The list is captured by value because rows are still made after Refresh has returned.
    ShowRows(factions.size(), [=, this](Row& row, size_t index) {
        const auto& faction = factions[index];
        row.BindLabel(0, NameOf(*faction));
        row.BindLabel(1, std::string(RTypeChinese(*faction)));
        row.BindLabel(2, std::to_string(faction->Strength));
        row.BindLabel(3, std::to_string(faction->RelationNumber));
        row.BindLabel(4, std::to_string(faction->RenQingNumber));
        // The button keeps its own copy of the element, so it does not depend on the list that the
        // row came from.
        row.BindLabelBtn(5, std::to_string(faction->FactionRoles.size()) + "人",
                         [this, faction](int) { OpenRoleListView(*faction); });
    });
}

void UIGuanLiRegulatorFactionPanel::OpenRoleListView(const FactionSP& faction) {
    bookTitle->SetText(NameOf(faction));
    bookRect->SetActive(true);
    auto gods = GodsToBeSeen();
    nobody->GetNode().SetActive(faction.FactionRoles.empty());
    godsText->GetNode().SetActive(!gods.empty());
    // A book opened over another must first stop the old routines, or cards of both powers could
    // mix.
    cards_.Stop();
    godCards_.Stop();
    cards_ = engine::StartRoutine(*this, ShowHeroCards(*this, carContent, faction.FactionRoles.Get()));
    godCards_ = engine::StartRoutine(*this, AddHeroCards(*this, godContent, gods));
}

void UIGuanLiRegulatorFactionPanel::OnCloseXiaKeViewClick() {
    cards_.Stop();
    godCards_.Stop();
    DestroyAllWidget<UIXiaKeCarItem>();
    bookRect->SetActive(false);
}

}  // namespace Vellmoor
