/*
 * Offers the articles of one type that a hero could put on and compares each with what he wears.
 * OnSelectBindTargetRole must set the role and the type before the first refresh, since
 * GetDisplyList reads both. From then on a filter toggle rebuilds the list, an item's toggle
 * changes currentArticle_, and confirming uses that article on the hero. Away from home the
 * filters are hidden and only his own bag is listed.
 */
#include "ui/screens/heroes/equipment/ui_select_equipment_to_role_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_lists.h"
#include "articles/article_system.h"
#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "game/records/game_runtime_data.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"
#include "sect/warehouse/article_use.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/shared_widgets.h"

namespace Vellmoor {

void UISelectEquipmentToRolePopUpWin::OnOpen() {
    for (size_t i = 0; i < filtrateToggles.size(); ++i) {
        // Toggle 0 is the mode with both sources, the same one that OnSelectBindTargetRole starts
        // with at home.
        filtrateToggles[i]->SetOn(i == 0);
        WhileInUse(filtrateToggles[i]->changed, [this, i](bool isOn) {
            // The index is cast straight to the mode, so the toggles must stand in the order of
            // EquipmentChooseType and be no more than its values.
            if (isOn) RefreshArticleList(static_cast<EquipmentChooseType>(i));
        });
    }
    WhileInUse(comfirmBtn->clicked, &UISelectEquipmentToRolePopUpWin::OnComfirmClick);
    WhileInUse(returnBtn->clicked, [this] { Close(); });
}

void UISelectEquipmentToRolePopUpWin::OnClose() {
    DestroyAllWidget<UIArticleItem>();
    currentArticle_ = nullptr;
    targetRole_ = nullptr;
    comfirmCallback_ = nullptr;
}

void UISelectEquipmentToRolePopUpWin::OnSelectBindTargetRole(const Shared<RoleSP>& role,
                                                             ArticleType articleType,
                                                             std::function<void()> comfirmCallback) {
    BeginBinding();
    targetRole_ = role;
    articleType_ = articleType;
    comfirmCallback_ = std::move(comfirmCallback);
    bool isAtHome = GameRuntimeData::Instance()->LastRunGameState == GameStatus::GuanLi;
    filtrateGo->SetActive(isAtHome);
    // Which of the two is switched on follows from where the game is, not from whether the list
    // has anything in it.
    nothingAtHome->SetActive(isAtHome);
    nothingOnHim->SetActive(!isAtHome);
    RefreshArticleList(isAtHome ? EquipmentChooseType::WareHouseAndOnRoleBody
                                : EquipmentChooseType::OnRoleBody);
}

std::vector<Shared<ArticleInstanceSP>> UISelectEquipmentToRolePopUpWin::GetDisplyList(
    EquipmentChooseType mode) const {
    std::vector<Article> listed;
    // Each source is filtered by itself, so the warehouse's articles come before his own and the
    // two aren't mixed. What is already worn is left out.
    auto add = [&](const std::vector<Article>& from) {
        for (const auto& article : FiltrateSortArticleMatchType(from, articleType_)) {
            if (!article->IsEquiped()) listed.push_back(article);
        }
    };
    // Each test excludes the one mode that doesn't want the source, so WareHouseAndOnRoleBody
    // passes both.
    if (mode != EquipmentChooseType::OnRoleBody) add(System<ArticleSystem>().GetWareHouseArticleList());
    if (mode != EquipmentChooseType::WareHouse)
        add({targetRole_->ArticleList.begin(), targetRole_->ArticleList.end()});
    return listed;
}

void UISelectEquipmentToRolePopUpWin::RefreshArticleList(EquipmentChooseType mode) {
    // A filter toggle may report while no hero is bound, and GetDisplyList would dereference him.
    if (!targetRole_) return;
    DestroyAllWidget<UIArticleItem>();
    articleList->SetScrolled({});
    // Forgets the old choice first. If the new list is empty, the details stay clear and
    // confirming stays locked.
    OnSelectLookArticle(nullptr);
    for (const auto& article : GetDisplyList(mode)) {
        auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articleContent);
        item.toggle->SetGroup(articleToggleGroup);
        item.SelectBind(ShownArticle(article));
        // Attached before the first toggle is turned on below, because that is what selects the
        // first article.
        item.OnSelectLookCallback = [this, article](UIArticleItem&) { OnSelectLookArticle(article); };
    }
    auto items = GetWidgetList<UIArticleItem>();
    if (!items.empty()) items.front()->toggle->SetOn(true);
}

void UISelectEquipmentToRolePopUpWin::OnSelectLookArticle(const Article& article) {
    using namespace VellmoorGameUtility;
    currentArticle_ = article;
    comfirmBtn->SetInteractable(static_cast<bool>(article));
    if (!article) return lookedAt->Clear();
    lookedAt->Show(article);
    // With something worn in this type the lines tell the difference between the two; otherwise
    // they tell the new article's own effects.
    auto worn = XiaKeExtension::GetCurrentEquipment(*targetRole_, articleType_);
    lookedAt->AddLines(worn ? CompareArticleTriggerDesc(*worn, *article)
                            : ExtractArticleTriggerDesc(*article));
}

// Whoever opened it hears of the change once it has happened.
void UISelectEquipmentToRolePopUpWin::OnComfirmClick() {
    // Taking the article out along with the callback leaves a second press with nothing to use.
    // The callback goes on to UseAricle and isn't called here.
    AnswerAndClose([call = std::exchange(comfirmCallback_, nullptr), role = targetRole_,
                    article = std::exchange(currentArticle_, nullptr)] {
        if (role && article) UseAricle(role, article, call);
    });
}

}  // namespace Vellmoor
