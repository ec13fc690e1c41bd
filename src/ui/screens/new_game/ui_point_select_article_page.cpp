/*
 * Makes a real article for each project and offers them in two views, those that are worn and all
 * others, switched by one toggle. Both views share one list of widgets, and Display only hides or
 * shows them. Chosen widgets are kept in uiArticleList_, which GetSpend adds up and ConfirmSelect
 * turns into the new game's articles.
 */
#include "ui/screens/new_game/ui_point_select_article_page.h"

#include <numeric>

#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "log/game_debug.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

void UIPointSelectArticlePage::Bind(const Projects& projects) {
    // Ends the toggle's listener from an earlier Bind, so that setting the toggle below doesn't
    // call Display on a half-built list and no second listener piles up.
    EndUse();
    Clear();
    equipmentToggle->SetOn(true);
    for (const auto& project : projects) {
        auto article = GenerateNativeAriticle(project->key);
        // A key that yields no article simply gets no entry.
        if (!article) continue;
        // Only the exact config "User" makes it the leader's own; anything else goes to the sect.
        article->SetIsPrivate(project->config == "User");
        GameDebug::Log(Format("传承物品：{0}@{1}", {project->key, ArticleFacts::Name(*article)}));
        auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), content);
        item.toggle->SetGroup(lookGroup);
        item.TransactionBind(ShownArticle(article), project->point);
        item.SetTransactionPriceFormat("点数：{0}");
        item.OnSelectLookCallback = [this](UIArticleItem& looked) { OnSelectLook(looked); };
        item.OnSelectingOnCallback = [this](UIArticleItem& chosen) { OnSelect(chosen, true); };
        item.OnSelectingOffCallback = [this](UIArticleItem& chosen) { OnSelect(chosen, false); };
    }
    // Called outright, as the toggle is listened to only from the next line on.
    Display(true);
    WhileInUse(equipmentToggle->changed, &UIPointSelectArticlePage::Display);
}

void UIPointSelectArticlePage::Clear() {
    DestroyAllWidget<UIArticleItem>();
    // The chosen handles point to the widgets just destroyed, so both have to go together.
    uiArticleList_.clear();
    lookedAt->Clear();
}

// What is hidden stays chosen.
void UIPointSelectArticlePage::Display(bool isEquipment) {
    Handle<UIArticleItem> first;
    for (const auto& item : GetWidgetList<UIArticleItem>()) {
        bool isWorn =
            ArticleFacts::InteractionType(*ArticleOf(item->Article())) == AtcleInteractionType::Equip;
        item->GetNode().SetActive(isWorn == isEquipment);
        if (isWorn == isEquipment && !first) first = item;
    }
    // Otherwise the description would still show an article from the view that was left.
    if (!first) return lookedAt->Clear();
    first->toggle->SetOn(true);
    // Called directly too, so the description doesn't depend on whether setting the toggle counted
    // as a change.
    OnSelectLook(*first);
}

int32_t UIPointSelectArticlePage::GetSpend() const {
    return std::accumulate(uiArticleList_.begin(), uiArticleList_.end(), 0,
                           [](int32_t sum, const auto& item) { return sum + item->interactionPrice; });
}

void UIPointSelectArticlePage::ConfirmSelect(NewGameConfig& newGame) const {
    newGame.NewGameLineageArticleList.clear();
    for (const auto& item : uiArticleList_)
        newGame.NewGameLineageArticleList.push_back(ArticleOf(item->Article()));
}

void UIPointSelectArticlePage::OnSelect(UIArticleItem& item, bool isOn) {
    Handle<UIArticleItem> chosen = &item;
    // The cast to void gives both branches the same type, since std::erase returns a count.
    isOn ? uiArticleList_.push_back(chosen) : void(std::erase(uiArticleList_, chosen));
    if (isOn) item.toggle->SetOn(true);  // whoever takes it reads what it is
    // Told only after the list has changed, because the panel answers by calling GetSpend.
    Tell(NewGameRefreshPointShopSpend());
}

void UIPointSelectArticlePage::OnSelectLook(const UIArticleItem& item) {
    auto article = ArticleOf(item.Article());
    lookedAt->Show(article);
    lookedAt->SetName(Format("【{0}】", {ArticleFacts::Name(*article)}));
    lookedAt->AddLines(VellmoorGameUtility::ExtractArticleTriggerDesc(*article));
    lookedAt->AddLine(article->IsPrivate() ? "归掌门自己：收在自己的行囊里，在「装备」页佩上。"
                                           : "归门派：收进库房，谁都用得上。");
}

}  // namespace Vellmoor
