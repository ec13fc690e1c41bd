#include "ui/screens/story/scene/ui_avg_role_head.h"

namespace Vellmoor {

void UIAVGRoleHead::DisplayRoleHead(const std::string& portrait, const std::string& name) {
    Show();
    firstLook->Bind(portrait);
    headAvata->Bind(portrait);
    headAvata->StartWink();
    nameText->SetText(name);
    nameRect->SetActive(!name.empty());
}

}  // namespace Vellmoor
