/*
 * Makes a placeholder page from one layout and names it after the window it stands for. Its close
 * button takes the way back that Open() handed over, or just closes the page.
 */
#include "ui/framework/windows/unbuilt_window.h"

#include "base/not_built.h"
#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

UnbuiltWindow& UnbuiltWindow::Make(const std::string& uiName) {
    NotBuilt(uiName);
    engine::AddToLayouts<UnbuiltWindow>();
    auto window = engine::LoadLayout<UnbuiltWindow>("Assets/UIPrefabs/UnbuiltWindow.xml");
    window->GetNode().SetName(uiName);
    if (uiName.ends_with("Win")) window->SetUIType(ZRUIType::PopUp);  // as all windows of such names
    return *window;
}

void UnbuiltWindow::Open(const std::string& uiName, std::function<void()> wayBack) {
    // Where another class of window opens under this name, the way back is dropped.
    if (auto* standIn = dynamic_cast<UnbuiltWindow*>(&ZRUIManager::Instance().OpenUI(uiName)))
        standIn->wayBack_ = std::move(wayBack);
}

void UnbuiltWindow::OnOpen() {
    // A reused page must not keep the way back of its last opening.
    wayBack_ = nullptr;
    WhileInUse(closeBtn->clicked, &UnbuiltWindow::OnCloseClick);
}

void UnbuiltWindow::OnCloseClick() {
    // The copy stays alive even if the call opens this page again and so clears the member.
    if (auto wayBack = wayBack_)
        wayBack();
    else
        Close();
}

}  // namespace Vellmoor
