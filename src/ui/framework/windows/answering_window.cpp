/*
 * Runs the answer first, then closes the window, unless the answer has bound it anew or closed it
 * already.
 */
#include "ui/framework/windows/answering_window.h"

#include "engine/platform/log.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void AnsweringWindow::AnswerAndClose(const std::function<void()>& answer) {
    int binding = bindings_;
    engine::Guarded("the answer to " + UIName(), answer);
    if (binding == bindings_ && ZRUIManager::Instance().GetIsExits(*this)) Close();
}

}  // namespace Vellmoor
