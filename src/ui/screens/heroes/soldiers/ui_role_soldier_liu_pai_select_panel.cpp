/*
 * Lists schools by name and returns the index of the one clicked. Bind turns each name into a
 * template, whose outer art gives the icon and whose LiuPaiIndex is kept for the click.
 * SelectLiuPai then answers once and closes.
 */
#include "ui/screens/heroes/soldiers/ui_role_soldier_liu_pai_select_panel.h"

#include "arts/martial_arts.h"
#include "sect/learning/schools.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"

namespace Vellmoor {

void LiuPaiSelectItem::Bind(const std::string& name, const std::string& weaponIcon,
                            const std::function<void()>& select) {
    nameText->SetText(name);
    // A school without a weapon icon shows its name alone.
    icon->GetNode().SetActive(!weaponIcon.empty());
    icon->SetSprite(weaponIcon);
    WhileInUse(button->clicked, select);
}

void UIRoleSoldierLiuPaiSelectPanel::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UIRoleSoldierLiuPaiSelectPanel::OnClose() {
    DestroyAllWidget<LiuPaiSelectItem>();
    callback_ = nullptr;
}

void UIRoleSoldierLiuPaiSelectPanel::Bind(const std::vector<std::string>& names, Callback callback) {
    BeginBinding();
    // Clears the rows and callback of an earlier binding, so it must come before the new callback
    // is stored.
    OnClose();
    callback_ = std::move(callback);
    for (const auto& name : names) {
        auto school = GetHallvarLiuPaiTemplate(name);
        // Names that match no template are passed over, so there may be fewer rows than names.
        if (!school) continue;
        AddWidget<LiuPaiSelectItem>(schoolItem, schoolContent)
            .Bind(name, GetWuXueWeaponIcon(school->WaiGongKey.Get()),
                  [this, index = school->LiuPaiIndex.Get()] { SelectLiuPai(index); });
    }
}

void UIRoleSoldierLiuPaiSelectPanel::SelectLiuPai(int32_t index) {
    AnswerAndClose([call = std::exchange(callback_, nullptr), index] {
        if (call) call(index);
    });
}

}  // namespace Vellmoor
