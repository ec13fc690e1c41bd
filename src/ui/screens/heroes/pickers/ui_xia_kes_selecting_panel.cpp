/*
 * Lets the player pick one hero from a list the caller supplies. BindSelecting lays out a card per
 * hero and keeps the caller's callback; a click on a card goes through SelectXiaKe, which passes
 * the answer to AnswerAndClose. The cancel button closes without calling back.
 */
#include "ui/screens/heroes/pickers/ui_xia_kes_selecting_panel.h"

#include "role/records/role_sp.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/ui_xia_ke_car_item.h"

namespace Vellmoor {

void UIXiaKesSelectingPanel::OnOpen() {
    OnClose();
    WhileInUse(cancelBtn->clicked, [this] { Close(); });
}

void UIXiaKesSelectingPanel::OnClose() {
    DestroyAllWidget<UIXiaKeCarItem>();
    clickCallback_ = nullptr;
}

void UIXiaKesSelectingPanel::BindSelecting(const std::vector<Role>& roles,
                                           std::function<void(const Role& role)> callback) {
    BeginBinding();
    OnClose();
    clickCallback_ = std::move(callback);
    for (const auto& role : roles)
        AddWidget<UIXiaKeCarItem>(OriginalOf<UIXiaKeCarItem>("GuanLi"), roleContent)
            .Bind(role, [this](const Role& chosen) { SelectXiaKe(chosen); });
}

void UIXiaKesSelectingPanel::SelectXiaKe(const Role& role) {
    // The callback is taken out of the field before closing, so OnClose can clear the field
    // without losing the answer, and a second click finds nothing to call.
    AnswerAndClose([call = std::exchange(clickCallback_, nullptr), role] {
        if (call) call(role);
    });
}

}  // namespace Vellmoor
