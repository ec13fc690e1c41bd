/*
 * Lifts the cover without a fade, then shows the message in a tip whose one button ends the app.
 */
#include "ui/framework/utility/force_exit_game.h"

#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

void ForceExitGame(const std::string& msg) {
    // WaitingTips opens nothing while the screen is covered, so under a cover the message would
    // stay in the queue.
    ZRUIManager::Instance().CloseOcclusion(0);
    UIUtility::OpenSystemPopUpPanel2SingleSelect(msg, "确定", [] { KTUtilsEx::ExitApp(); });
}

}  // namespace Vellmoor
