#include "ui/framework/windows/unbuilt_window.h"

#include "base/not_built.h"
#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"

namespace Vellmoor {

UnbuiltWindow& UnbuiltWindow::Make(const std::string& uiName) {
    NotBuilt(uiName);
    engine::AddToLayouts<UnbuiltWindow>();
    auto window = engine::LoadLayout<UnbuiltWindow>("Assets/UIPrefabs/UnbuiltWindow.xml");
    window->GetNode().SetName(uiName);
    if (uiName.ends_with("Win")) window->SetUIType(ZRUIType::PopUp);  // as all windows of such names
    return *window;
}

void UnbuiltWindow::OnOpen() {
    wayBack_ = nullptr;
    title->SetText(UIName());
    WhileInUse(closeBtn->clicked, &UnbuiltWindow::OnCloseClick);
}

void UnbuiltWindow::OnCloseClick() {
    if (auto wayBack = wayBack_)
        wayBack();
    else
        Close();
}

}  // namespace Vellmoor
