#include "ui/framework/windows/zr_ui_base.h"

#include "engine/widgets/group.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

engine::Group& ZRUIBase::PanelCanvas() {
    if (auto group = GetNode().Get<engine::Group>()) return *group;
    return GetNode().Add<engine::Group>();
}

engine::Routine ZRUIBase::EnterAnim() {
    co_return;
}

engine::Routine ZRUIBase::ExitAnim() {
    co_return;
}

void ZRUIBase::Close() {
    ZRUIManager::Instance().CloseUI(this);
}

}  // namespace Vellmoor
