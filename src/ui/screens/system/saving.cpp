/*
 * Runs work on the saves behind a cover and tells how a save ended. UnderCover opens the cover,
 * starts the work and hands back its number, 0 for success; lifting the cover is left to the
 * caller, through Uncover.
 */
#include "ui/screens/system/saving.h"

#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

engine::RoutineOf<int> UnderCover(std::function<void(engine::CompletionOf<int>)> work) {
    engine::Completion covered;
    engine::CompletionOf<int> result;
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0, covered);
    // The work must not begin before the cover is up, or the player could still click in between.
    co_await covered;
    work(result);
    co_return co_await result;
}

void Uncover() {
    ZRUIManager::Instance().CloseOcclusion(0);
}

engine::Routine SaveInto(int saveId, std::function<void()> saved) {
    GameDebug::Log("存档时间：" + VellmoorGameSaveMgr::GetSaveNowTimes());
    int result = co_await UnderCover(
        [=](auto done) { VellmoorGameSaveMgr::Instance().SaveGameDataLocal(saveId, done); });
    // Lifted on success and failure alike, before saved() or the pop-up has its turn.
    Uncover();
    if (result == 0) {
        GameDebug::Log("存档成功！");
        saved();
    } else {
        GameDebug::LogError("存档失败！");
        UIUtility::OpenSystemPopUpPanelTips("存档失败！\n请检查设备的存储空间，然后再试一次。");
    }
}

}  // namespace Vellmoor
