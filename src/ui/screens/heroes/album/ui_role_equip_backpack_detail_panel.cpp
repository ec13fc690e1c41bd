/*
 * Shows what one hero wears in four slots and, in a second view, the unworn articles of his bag.
 * Bind stores the hero and redraws both views, while SwitchView only shows one and hides the
 * other. A pressed slot or a used article hands on the callback from AfterChangeRefresh, which
 * binds the same hero again once something has changed. In the bag, the selected article decides
 * what the detail card shows and which buttons are there, so each rebuild clears the selection
 * first.
 */
#include "ui/screens/heroes/album/ui_role_equip_backpack_detail_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "base/format.h"
#include "game/records/game_runtime_data.h"
#include "role/belongings/bag.h"
#include "role/identity/identity.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "sect/warehouse/article_use.h"
#include "sect/warehouse/confiscation.h"
#include "story/scenes/scene_messages.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/look_at_article.h"
#include "ui/screens/cards/slot_contents.h"
#include "ui/screens/heroes/equipment/ui_look_equipment_detail_pop_up_win.h"
#include "ui/screens/heroes/equipment/ui_select_equipment_to_role_pop_up_win.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// How full he is, or how used to medicine, where the article would add to that.
std::string ConditionThatMatters(const RoleSP& role, ArticleInstanceSP& article) {
    // The order sets the priority, since only one condition is returned. If the script names both
    // series but he has a trait only for the second, the first falls through and the second is
    // shown.
    for (const char* series : {"Sys饱食", "Sys抗药"}) {
        if (ArticleFacts::UseInfoScript(article).find(series) == std::string::npos) continue;
        auto trait = GetRoleTraitSPMatchSeries(role, series);
        if (auto row = trait ? TraitData(*trait) : Row<RoleTrait>())
            return Format("<color=red>({0})</color>", {std::string(row->name)});
    }
    // Empty rather than a placeholder, because the caller appends the result to the article's name
    // in any case.
    return "";
}

}  // namespace

// Opens on the worn view without a hero. Until Bind sets one, a pressed slot returns early and a
// bag refresh only clears the bag.
void UIRoleEquipBackpackDetailPanel::OnOpen() {
    currentRole_ = nullptr;
    SwitchView({0});
    WhileInUse(&UIRoleEquipBackpackDetailPanel::SwitchView);
    WhileInUse(weaponBox->pressed->clicked, [this] { OnPressSlot(ArticleType::Weapon); });
    WhileInUse(armorBox->pressed->clicked, [this] { OnPressSlot(ArticleType::Armor); });
    WhileInUse(jewelryBox->pressed->clicked, [this] { OnPressSlot(ArticleType::Jewelry); });
    WhileInUse(sundriesBox->pressed->clicked, [this] { OnPressSlot(ArticleType::Sundrie); });
    WhileInUse(lookDetailButton->clicked, [this] {
        if (currentSelectArticle_) Ask(LookAtArticle{currentSelectArticle_});
    });
    WhileInUse(chonggongButton->clicked, &UIRoleEquipBackpackDetailPanel::ChongGongClick);
    WhileInUse(&UIRoleEquipBackpackDetailPanel::OnExitAVG);
}

void UIRoleEquipBackpackDetailPanel::OnClose() {
    // The callbacks of the items hold this page and a shared article each, so the items go
    // together with the page's own references.
    DestroyAllWidget<UIArticleItem>();
    currentRole_ = nullptr;
    currentSelectArticle_ = nullptr;
}

void UIRoleEquipBackpackDetailPanel::OnExitAVG(const ExitAVG& /*told*/) {
    // Redraws the bag only; the slots keep what they show until the next Bind. With no hero bound
    // this leaves an empty list.
    RefreshBackPack();
}

void UIRoleEquipBackpackDetailPanel::Bind(const Role& role) {
    currentRole_ = role;
    // Dereferences the hero without a check, so Bind must not be given a null role.
    RefreshCurrentEquip();
    RefreshBackPack();
}

void UIRoleEquipBackpackDetailPanel::SwitchView(const RoleDetailPanelSecondTypeToggleIndex& chosen) {
    // An index other than 0 or 1 leaves both views as they are.
    if (chosen.index != 0 && chosen.index != 1) return;
    currentEquipGo->SetActive(chosen.index == 0);
    backPackGo->SetActive(chosen.index == 1);
}

// The page may show somebody else by then, or nobody.
std::function<void()> UIRoleEquipBackpackDetailPanel::AfterChangeRefresh() {
    // The hero is captured now and compared when the callback runs. The last test is needed
    // because OnClose leaves currentRole_ null: a callback made without a hero would match that
    // and bind null.
    return [page = Handle<UIRoleEquipBackpackDetailPanel>(this), role = currentRole_] {
        if (page && page->currentRole_ == role && role) page->Bind(role);
    };
}

// --- What he wears ---

void UIRoleEquipBackpackDetailPanel::RefreshCurrentEquip() {
    std::pair<const Handle<SlotBox>*, ArticleType> boxes[] = {{&weaponBox, ArticleType::Weapon},
                                                              {&armorBox, ArticleType::Armor},
                                                              {&jewelryBox, ArticleType::Jewelry},
                                                              {&sundriesBox, ArticleType::Sundrie}};
    for (const auto& [box, type] : boxes) {
        auto worn = GetCurrentEquipment(*currentRole_, type);
        // An empty slot has to be cleared, or it would go on showing the article of the hero
        // before.
        worn ? (*box)->Fill(ContentOf(worn)) : (*box)->Clear();
    }
}

void UIRoleEquipBackpackDetailPanel::OnPressSlot(ArticleType type) {
    if (!currentRole_) return;
    auto worn = GetCurrentEquipment(*currentRole_, type);
    auto& windows = ZRUIManager::Instance();
    // Whoever can't be edited still gets a look at what he wears, and a message for an empty slot.
    // The cast to void gives both branches of the conditional the same type.
    if (!CanEditable(*currentRole_))
        worn ? void(Ask(LookAtArticle{worn})) : UIUtility::OpenSystemPopUpPanelTips(cantChange);
    else if (worn)
        windows.OpenUI<UILookEquipmentDetailPopUpWin>().OnBindLook(currentRole_, worn, AfterChangeRefresh());
    else
        windows.OpenUI<UISelectEquipmentToRolePopUpWin>().OnSelectBindTargetRole(currentRole_, type,
                                                                                 AfterChangeRefresh());
}

// --- His bag ---

void UIRoleEquipBackpackDetailPanel::RefreshBackPack() {
    // Old items go before the hero is checked, so a refresh without a hero still empties the list.
    DestroyAllWidget<UIArticleItem>();
    // Works without a hero too, since a null article never leads to a use of currentRole_.
    OnSelectLookArticle(nullptr);
    if (!currentRole_) return;
    for (const auto& article : currentRole_->ArticleList) {
        // Worn articles have their place in the slots of the other view.
        if (article->IsEquiped()) continue;
        auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), itemListContent);
        item.toggle->SetGroup(toggleGroup);
        item.NormalBind(ShownArticle(article), AricleItemInteractionType::Normal);
        // The capture copies the shared pointer, so the callback keeps its article even when
        // ArticleList changes later.
        item.OnSelectLookCallback = [this, article](UIArticleItem&) { OnSelectLookArticle(article); };
        item.OnInteractionCallback = [this, article](UIArticleItem&) { OnUseArticle(article); };
    }
    auto items = GetWidgetList<UIArticleItem>();
    // With an empty bag the detail card is hidden, and there is no front item to turn on. The
    // money below is shown either way.
    lookedAt->GetNode().SetActive(!items.empty());
    if (!items.empty()) items.front()->toggle->SetOn(true);
    personnelMoneyText->SetText("个人资金：" + GetPersonalMoneyChinese(*currentRole_));
}

void UIRoleEquipBackpackDetailPanel::OnSelectLookArticle(const Article& article) {
    currentSelectArticle_ = article;
    lookDetailButton->GetNode().SetActive(static_cast<bool>(article));
    // The tests run from left to right, so the hero is only dereferenced when there is an article.
    // ChongGongClick counts on this condition for the game state and CanEditable, and repeats only
    // the tests on the article.
    chonggongButton->GetNode().SetActive(
        article && GameRuntimeData::Instance()->LastRunGameState == GameStatus::GuanLi &&
        article->IsPrivate() && CanEditable(*currentRole_));
    if (!article) return lookedAt->Clear();
    lookedAt->Show(article);
    // The condition is added to the name only here on the card, so an article that affects
    // fullness shows his present state beside it.
    lookedAt->SetName(ArticleFacts::Name(*article) + ConditionThatMatters(*currentRole_, *article));
}

void UIRoleEquipBackpackDetailPanel::OnUseArticle(const Article& article) {
    // Items exist only while a hero is bound, so currentRole_ is set whenever one of them calls
    // this.
    if (!CanEditable(*currentRole_)) return UIUtility::OpenSystemPopUpPanelTips(cantChange);
    UseAricle(currentRole_, article, AfterChangeRefresh());
}

void UIRoleEquipBackpackDetailPanel::ChongGongClick() {
    // A copy of its own, because the selection may be reset before the article has been looked up
    // in the list below.
    auto article = currentSelectArticle_;
    if (!article || !article->IsPrivate()) return;
    if (!CanConfiscate(*article))
        return UIUtility::OpenSystemPopUpPanel2SingleSelect("特殊物品禁止充公！", "好吧");
    int32_t change = Confiscate(*currentRole_, article);
    // Confiscate returns the change in his loyalty; a change of 0 is not announced.
    if (change != 0)
        UIUtility::DisplyPopUpText(currentRole_->Name() + "忠诚" + VellmoorGameUtility::StringNumber(change));
    // The article may still be in his list after Confiscate. If it is gone, the bag is rebuilt and
    // the selection starts over; if not, the items are updated in place and the selection stays.
    bool isLeft = std::ranges::find(currentRole_->ArticleList, article) != currentRole_->ArticleList.end();
    if (!isLeft) return RefreshBackPack();
    for (const auto& item : GetWidgetList<UIArticleItem>()) item->RefreshArticleInfo();
}

}  // namespace Vellmoor
