/*
 * Runs the menu of the sect's hall. OnOpen connects four buttons whose handlers capture nothing of
 * the panel. The date, the sect's name and the leader are filled in separately by ShowHallvarView,
 * so its caller has to call it again when they change.
 */
#include "ui/screens/guan_li/ui_guan_li_hallvar_menu_bar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "ui/framework/utility/ui_utility.h"
#include "world/game_world_system.h"

namespace Vellmoor {

void UIGuanLiHallvarMenuBarPanel::OnOpen() {
    WhileInUse(systemButton->clicked, [] { UIUtility::OpenSysemMenuWin(); });
    WhileInUse(albumButton->clicked, [] {
        UIUtility::OpenLookRoleDetail(System<XiaKeSystem>().GetXiaKeMembers(), false);
    });
    WhileInUse(landButton->clicked,
               [] { UIUtility::OpenDoMainBuildDetail(HallvarSystem::mainScene); });
    WhileInUse(xingxiaButton->clicked, [] {
        // The loading sits in the dialog's callback, so pressing the button alone doesn't leave
        // the hall.
        UIUtility::OpenSystemPopUpPanel2TwoSelect("开始行侠吗？", "确定", "放弃", [] {
            GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
        });
    });
}

void UIGuanLiHallvarMenuBarPanel::ShowHallvarView(bool isShown) {
    // False changes nothing; it doesn't hide the panel.
    if (!isShown) return;
    dayTimeText->SetText(System<GameWorldSystem>().CurrentTimeChineseString());
    hallvarName->SetText(System<HallvarSystem>().GetHallvarName());
    auto leader = System<XiaKeSystem>().GetGlobalXiaKeForKey(XiaKeSystem::userRole, false);
    leaderName->SetText(leader ? "掌门 " + leader->Name() : "");
    // Without a leader the name is blank and the head keeps what it had.
    if (!leader) return;
    leaderHead->Bind(leader->LiHuiData.Get());
    leaderHead->StartWink();
}

}  // namespace Vellmoor
