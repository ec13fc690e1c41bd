#include "ui/screens/new_game/ui_new_game_point_select_panel.h"

#include "online/accounts/local_save_data.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

void UINewGamePointSelectPanel::ConfirmNext() {
    LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = leaderTemplate;
    Tell(NewGameConfirmPointShopSelect());
}

}  // namespace Vellmoor
