/*
 * Asks who shall wear an article, and shows for whoever is looked at what it would change. The
 * choice here is the person looked at: BindCard leaves out the ticks of the base window, and the
 * confirm button answers with Looked(). Each change of filter lists the editable members anew and
 * turns to the first card.
 */
#include "ui/screens/heroes/pickers/ui_select_role_to_equip_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "base/format.h"
#include "role/belongings/bag.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

// A sword suits whoever fights with one: "乾金剑法（剑1）".
std::string ArtOf(const RoleSP& role) {
    auto art = XiaKeExtension::GetWuXue(role, WuXueType::WaiGong, WuXueSPState::FirstPos);
    auto row = art ? WuXueTable::GetTable(art->Key.Get()) : nullptr;
    return row ? Format("{0}（{1}）", {row->showName, FeatureString(*row)}) : "无";
}

}  // namespace

void UISelectRoleToEquipPopUpWin::OnOpen() {
    RolePickerWindow::OnOpen();
    tagetArticle_ = nullptr;
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UISelectRoleToEquipPopUpWin::Bind(const SelectRoleToEquip& asked,
                                       const ReplyTo<SelectRoleToEquip>& reply) {
    // Must be set before OnFilter, since looking at somebody reads the article.
    tagetArticle_ = asked.article;
    tipsText->SetText(Format("请选择{0}的装备目标", {ArticleFacts::Name(*asked.article)}));
    WhileInUse(confirmBtn->clicked, [this, reply] {
        // The role is copied, because Looked() refers to a member that OnClose sets to null.
        if (Looked()) return CloseWith(reply, Role(Looked()));
        Close();
    });
    OnFilter();
}

void UISelectRoleToEquipPopUpWin::OnFilter() {
    Roles members = Filtered(System<XiaKeSystem>().GetXiaKeMembers());
    std::erase_if(members, [](const Role& role) { return !XiaKeExtension::CanEditable(*role); });
    ShowCards(members);
    Look(nullptr);
    auto cards = GetWidgetList<UIRoleFrameItem>();
    // ShowCards makes its first card at once, so there is one here unless nobody is listed. In
    // that case the look stays empty and the confirm button stays off.
    if (!cards.empty()) cards.front()->selectToggle->SetOn(true);
}

void UISelectRoleToEquipPopUpWin::BindCard(UIRoleFrameItem& card, const Role& role) {
    card.NormalBind(role);
}

void UISelectRoleToEquipPopUpWin::OnLook(const Role& role) {
    confirmBtn->SetInteractable(static_cast<bool>(role));
    if (!role) return lookedAt->Clear();
    lookedAt->Show(role);
    lookedAt->AddLine("角色使用的外功：" + ArtOf(*role));
    // What he wears of the same type is compared with the new article; where he wears nothing of
    // it, the effects of the new one are listed alone.
    auto worn = XiaKeExtension::GetCurrentEquipment(*role, ArticleFacts::Type(*tagetArticle_));
    using namespace VellmoorGameUtility;
    lookedAt->AddLines(worn ? CompareArticleTriggerDesc(*worn, *tagetArticle_)
                            : ExtractArticleTriggerDesc(*tagetArticle_));
}

}  // namespace Vellmoor
