/*
 * Shows one leader of the current scenario and puts his template into the choices when the button
 * is pressed. OnOpen keeps the template in roleTemplate_, so ConfirmNext stores the same one whose
 * name and description are on the screen.
 */
#include "ui/screens/start/ui_new_game_point_select_panel.h"

#include "app/core/events/game_global_msg.h"
#include "base/not_built.h"
#include "game/config/game_screen_play_config.h"
#include "game/tables/element_sets.h"
#include "game/vellmoor_game.h"
#include "online/accounts/local_save_data.h"
#include "sect/tables/lineage_point_project_table.h"

namespace Vellmoor {

// The first of the scenario's leaders, who costs no points.
void UINewGamePointSelectPanel::OnOpen() {
    NotBuilt("UINewGamePointSelectPanel.OnOpen");
    WhileInUse(nextButton->clicked, &UINewGamePointSelectPanel::ConfirmNext);
    const auto& scenario = *VellmoorGame::Instance()->GetCurrentGameScreenPlayConfig();
    // The set must hold at least one element, as at(0) throws on an empty one.
    roleTemplate_ = ElementSets::GetElementSets(scenario.lineagePointProject_ZhangMen)->GetAllElement().at(0);
    auto leader = LineagePointProjectTable::GetTable(roleTemplate_);
    nameText->SetText(leader->name);
    descText->SetText(leader->desc);
}

void UINewGamePointSelectPanel::ConfirmNext() {
    LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = roleTemplate_;
    // Dispatched after the template is stored, so listeners already find it in the choices.
    ZRGlobalEvent::DispatchEvent(GameGlobalMsg::OnNewGameConfirmPointShopSelect);
}

}  // namespace Vellmoor
