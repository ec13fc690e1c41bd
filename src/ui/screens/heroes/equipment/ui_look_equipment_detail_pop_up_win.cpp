/*
 * Shows one article that a hero wears and lets the player change it or take it off. OnBindLook
 * stores the hero, the article and a callback, and both buttons work from these three. Changing
 * passes the callback on to the selecting window, while taking off calls it here.
 */
#include "ui/screens/heroes/equipment/ui_look_equipment_detail_pop_up_win.h"

#include "articles/article_facts.h"
#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "role/records/role_sp.h"
#include "sect/warehouse/equipment.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/heroes/equipment/ui_select_equipment_to_role_pop_up_win.h"

namespace Vellmoor {

void UILookEquipmentDetailPopUpWin::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    WhileInUse(changeBtn->clicked, &UILookEquipmentDetailPopUpWin::OnChangeClick);
    WhileInUse(disChargeBtn->clicked, &UILookEquipmentDetailPopUpWin::OnDischargeClick);
}

void UILookEquipmentDetailPopUpWin::OnClose() {
    currentRole_ = nullptr;
    currentArticle_ = nullptr;
    callback_ = nullptr;
}

void UILookEquipmentDetailPopUpWin::OnBindLook(const Shared<RoleSP>& role,
                                               const Shared<ArticleInstanceSP>& article,
                                               std::function<void()> callback) {
    BeginBinding();
    currentRole_ = role;
    currentArticle_ = article;
    callback_ = std::move(callback);
    lookedAt->Show(article);
    // The article is dereferenced here and again when changing, so OnBindLook needs one that isn't
    // null.
    lookedAt->AddLines(VellmoorGameUtility::ExtractArticleTriggerDesc(*article));
}

void UILookEquipmentDetailPopUpWin::OnChangeClick() {
    // The type is read at once, while currentArticle_ is still set: OnClose drops it. It decides
    // which articles the next window offers.
    AnswerAndClose([role = currentRole_, type = ArticleFacts::Type(*currentArticle_),
                    call = std::exchange(callback_, nullptr)] {
        // The callback isn't called here, as nothing has changed yet. The next window carries it
        // until something is put on.
        ZRUIManager::Instance().OpenUI<UISelectEquipmentToRolePopUpWin>().OnSelectBindTargetRole(role, type,
                                                                                                 call);
    });
}

void UILookEquipmentDetailPopUpWin::OnDischargeClick() {
    AnswerAndClose(
        [role = currentRole_, article = currentArticle_, call = std::exchange(callback_, nullptr)] {
            // Taken off before the callback runs, so that whoever opened the window sees the hero
            // without it when he refreshes.
            DisChargeRoleEquipment(*role, article);
            if (call) call();
        });
}

}  // namespace Vellmoor
