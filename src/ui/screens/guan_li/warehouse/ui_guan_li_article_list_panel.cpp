/*
 * Lists the warehouse articles of one kind and describes the selected one. A toggle's position is
 * the tag that picks an entry of kinds; RefreshArticleList clears the old rows and starts a
 * routine that adds the new ones bit by bit. Selecting a row leads to OnSelectLookArticle, and
 * using one refreshes the list afterwards. The running routine must be stopped before rows are
 * destroyed, or it would go on adding articles of the old list.
 */
#include "ui/screens/guan_li/warehouse/ui_guan_li_article_list_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_lists.h"
#include "articles/effect_descriptions.h"
#include "articles/manuals.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/utf8.h"
#include "sect/warehouse/article_use.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/long_list.h"
#include "ui/screens/land/building/promise_of_house.h"

namespace Vellmoor {

namespace {

constexpr size_t articlesAtOnce = 8, articlesInEachFrame = 3;

// The index is the tag, so the order has to match classifyToggles. GetDisplyList treats the last
// entry specially, so a new kind belongs before it.
const std::vector<ArticleType> kinds[] = {
    {ArticleType::Weapon, ArticleType::Armor, ArticleType::Jewelry, ArticleType::Sundrie},
    {ArticleType::Consumable},
    {ArticleType::Material},
    {ArticleType::Intelligence},
    {ArticleType::Other},  // without the horses that are in use
};

}  // namespace

void UIGuanLiArticleListPanel::OnOpen() {
    mTestBtn->GetNode().SetActive(false);
    // The first toggle is set and the list filled before the toggles are listened to, so opening
    // doesn't fill it twice.
    classifyToggles.front()->SetOn(true);
    RefreshArticleList(0);
    for (const auto& toggle : classifyToggles)
        WhileInUse(toggle->changed, &UIGuanLiArticleListPanel::OnToggleSelect);
    WhileInUse(mTestBtn->clicked, &UIGuanLiArticleListPanel::OnMTest);
    // No widget is named here: the handler takes an ExitAVG message and fills the list again under
    // the current tag.
    WhileInUse(&UIGuanLiArticleListPanel::OnExitAVG);
}

void UIGuanLiArticleListPanel::OnClose() {
    filling_.Stop();
    DestroyAllWidget<UIArticleItem>();
}

// Of the two toggles that change, only the new one matters.
void UIGuanLiArticleListPanel::OnToggleSelect(bool isOn) {
    if (!isOn) return;
    // If no toggle is on, the position equals the number of toggles. With five toggles that is tag
    // 5, which RefreshArticleList refuses.
    auto chosen = std::ranges::find_if(classifyToggles, [](const auto& toggle) { return toggle->IsOn(); });
    RefreshArticleList(static_cast<int>(chosen - classifyToggles.begin()));
}

// --- The list ---

ArticleSystem::Articles UIGuanLiArticleListPanel::GetDisplyList(int tag) {
    ArticleSystem::Articles articles;
    // Each type is filtered and sorted by itself and then appended, so under tag 0 all weapons
    // come before the first armor.
    for (auto type : kinds[tag])
        std::ranges::copy(
            FiltrateSortArticleMatchType(System<ArticleSystem>().GetWareHouseArticleList(), type),
            std::back_inserter(articles));
    // Five kinds make the last tag 4; there, articles in use are taken out.
    if (tag == std::ssize(kinds) - 1)
        std::erase_if(articles, [](const auto& article) { return article->Equiped(); });
    return articles;
}

void UIGuanLiArticleListPanel::RefreshArticleList(int tag) {
    if (tag < 0 || tag >= std::ssize(kinds)) return;
    currentTag_ = tag;
    // Empties the description first, so a kind without articles doesn't keep showing one from the
    // previous list.
    OnSelectLookArticle(nullptr);
    filling_.Stop();
    DestroyAllWidget<UIArticleItem>();
    articleList->SetScrolled({0, 0});
    auto articles = GetDisplyList(tag);
    // The closure holds its own copy of the list, so the indexes stay valid while later frames add
    // rows, even if the warehouse changes meanwhile.
    auto add = [this, articles](size_t index) { AddArticle(articles[index]); };
    filling_ =
        engine::StartRoutine(*this, FillLongList(articles.size(), articlesAtOnce, articlesInEachFrame, add));
    // Relies on the routine having added its first rows already when StartRoutine returns; with no
    // row yet, nothing is selected.
    auto items = GetWidgetList<UIArticleItem>();
    if (!items.empty()) items.front()->toggle->SetOn(true);
}

void UIGuanLiArticleListPanel::AddArticle(const Article& article) {
    auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articleListContent);
    item.toggle->SetGroup(articleToggleGroup);
    item.NormalBind(ShownArticle(article), AricleItemInteractionType::Normal);
    // Both callbacks share ownership of the article, so it lives as long as its row can call them.
    item.OnSelectLookCallback = [this, article](UIArticleItem&) { OnSelectLookArticle(article); };
    item.OnInteractionCallback = [this, article](UIArticleItem&) { UseArticle(article); };
}

// --- What is looked at ---

void UIGuanLiArticleListPanel::OnSelectLookArticle(const Article& article) {
    lookedAt->GetNode().SetActive(static_cast<bool>(article));
    if (!article) return lookedAt->Clear();
    // Show comes before the added lines, which extend the description of this article.
    lookedAt->Show(article);
    if (ArticleFacts::Type(*article) == ArticleType::Intelligence) DisplyIntelligenceInfo(article);
    lookedAt->AddLines(VellmoorGameUtility::ExtractArticleTriggerDesc(*article));
    lookedAt->AddLines(FactsOfHousePlan(*article));
    if (ArticleFacts::InteractionType(*article) == AtcleInteractionType::WuXueMiJi)
        lookedAt->AddLine(TranslateWuXueArticleDesc(*article));
}

// What else belongs to it, as far as the sect knows.
void UIGuanLiArticleListPanel::DisplyIntelligenceInfo(const Article& article) {
    auto others = ArticleFacts::Configs(*article);
    if (others.empty()) return;
    for (const auto& key : Split(others, "\n")) {
        auto other = System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey(key);
        lookedAt->AddLine(other ? Format("{0}：{1}", {ArticleFacts::Name(*other), ArticleFacts::Desc(*other)})
                                : "???");
    }
}

void UIGuanLiArticleListPanel::UseArticle(const Article& article) {
    // The callback may come after the panel has closed, so it holds a handle and checks it before
    // use. The tag is read at that time, so the list the player is on by then gets refreshed.
    UseAricle(nullptr, article, [panel = Handle<UIGuanLiArticleListPanel>(this)] {
        if (panel && ZRUIManager::Instance().GetIsExits(*panel))
            panel->RefreshArticleList(panel->currentTag_);
    });
}

void UIGuanLiArticleListPanel::OnMTest() {
    ZRUIManager::Instance().OpenUI("UIManufacturePopUpWin");
}

}  // namespace Vellmoor
