#include "ui/screens/new_game/ui_new_game_point_select_panel.h"

#include "app/core/events/game_global_msg.h"
#include "online/accounts/local_save_data.h"

namespace Vellmoor {

void UINewGamePointSelectPanel::ConfirmNext() {
    LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = leaderTemplate;
    ZRGlobalEvent::DispatchEvent(GameGlobalMsg::OnNewGameConfirmPointShopSelect);
}

}  // namespace Vellmoor
