/*
 * Lets the player pick one article out of several kinds, with a number where it is a material.
 * Bind stores the articles and the suggestion, then opens a first kind; ShowKind lists that kind
 * and LookAt shows the article selected in it. looked_ and number_ are the answer in the making,
 * and the confirm button sends them as they stand at the click.
 */
#include "ui/screens/land/trade/ui_select_articl_detail_popu_win.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_lists.h"
#include "articles/article_system.h"
#include "articles/effect_descriptions.h"
#include "articles/manuals.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/utf8.h"
#include "ui/framework/windows/shared_widgets.h"

namespace Vellmoor {

namespace {

// Each function takes the articles of one kind out of the list. The order is that of
// classifyToggle, and an index means the same kind in both.
constexpr std::array kinds = {&SortFacilityEquipmentList, &SortFacilityConsumable, &SortFacilityMaterial,
                              &SortFacilityIntelligence, &SortFacilityOther};

// What the sect knows already of all that a message belongs to.
std::vector<std::string> KnownParts(const std::string& keys) {
    std::vector<std::string> lines;
    for (const auto& key : Split(keys, "\n")) {
        // One line for each key: name and description if the article is found, question marks if
        // not.
        auto known = System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey(key);
        lines.push_back(known ? Format("{0}：{1}", {ArticleFacts::Name(*known), ArticleFacts::Desc(*known)})
                              : "???");
    }
    return lines;
}

}  // namespace

void UISelectArticlDetailPopuWin::OnOpen() {
    for (size_t kind = 0; kind < kinds.size(); ++kind) {
        // A toggle that goes off reports a change too, and that must not list its kind again. With
        // fewer toggles than kinds, at() throws.
        WhileInUse(classifyToggle.at(kind)->changed, [this, kind](bool isOn) {
            if (isOn) ShowKind(kind);
        });
    }
    WhileInUse(addBtn->clicked, [this] { ChangeNumber(1); });
    WhileInUse(reduceBtn->clicked, [this] { ChangeNumber(-1); });
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UISelectArticlDetailPopuWin::OnClose() {
    articles_.clear();
    suggestion_ = nullptr;
    looked_ = nullptr;
}

void UISelectArticlDetailPopuWin::Bind(const PickArticle& asked, const ReplyTo<PickArticle>& reply) {
    articles_ = asked.articles;
    suggestion_ = asked.suggestion;
    adviceText->SetText(asked.advice);
    adviceText->GetNode().SetActive(!asked.advice.empty());
    WhileInUse(confirmBtn->clicked, [this, reply] {
        // With nothing looked at, the click sends no reply and the window stays open.
        if (looked_) CloseWith(reply, {looked_, number_});
    });
    size_t first = KindToBeginWith();
    // A toggle that is on already would report no change, so its kind is listed directly.
    classifyToggle[first]->IsOn() ? ShowKind(first) : classifyToggle[first]->SetOn(true);
}

// That of what is suggested, else the first one of which there is something.
size_t UISelectArticlDetailPopuWin::KindToBeginWith() const {
    auto fits = [this](auto kind) {
        auto ofKind = kind(articles_);
        // A suggestion decides alone: if it is in the third list, the result is 2, even when the
        // first list has articles. If it is in none, the window begins with 0.
        return suggestion_ ? std::ranges::count(ofKind, suggestion_) > 0 : !ofKind.empty();
    };
    auto first = std::ranges::find_if(kinds, fits);
    return first == kinds.end() ? 0 : static_cast<size_t>(first - kinds.begin());
}

void UISelectArticlDetailPopuWin::ShowKind(size_t kind) {
    DestroyAllWidget<UIArticleItem>();
    // Clears the choice first, so that an empty kind leaves nothing to confirm.
    LookAt(nullptr);
    auto articles = kinds[kind](articles_);
    auto suggested = std::ranges::find(articles, suggestion_);
    // Brings the suggested article to the front and keeps the order of the others: a, b, S, c
    // becomes S, a, b, c.
    if (suggested != articles.end()) std::rotate(articles.begin(), suggested, suggested + 1);
    for (const auto& article : articles) {
        auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articleContent);
        item.SelectBind(ShownArticle(article));
        item.OnSelectLookCallback = [this, article](UIArticleItem&) { LookAt(article); };
    }
    if (auto items = GetWidgetList<UIArticleItem>(); !items.empty()) items[0]->toggle->SetOn(true);
}

void UISelectArticlDetailPopuWin::LookAt(const Article& article) {
    looked_ = article;
    // An article that is not a material keeps this 1 as its number, as ChangeNumber leaves it
    // alone.
    number_ = article ? 1 : 0;
    confirmBtn->SetInteractable(article != nullptr);
    // A change by 0 only shows or hides the number controls and writes the number.
    ChangeNumber(0);
    if (!article) return lookedAt->Clear();
    lookedAt->Show(article);
    lookedAt->AddLines(VellmoorGameUtility::ExtractArticleTriggerDesc(*article));
    auto configs = ArticleFacts::Configs(*article);
    if (ArticleFacts::Type(*article) == ArticleType::Intelligence && !configs.empty())
        lookedAt->AddLines(KnownParts(configs));
    else if (ArticleFacts::InteractionType(*article) == AtcleInteractionType::WuXueMiJi)
        lookedAt->AddLines(Split(TranslateWuXueArticleDesc(*article), "\n"));
}

void UISelectArticlDetailPopuWin::ChangeNumber(int by) {
    bool isCounted = looked_ && ArticleFacts::IsMaterial(*looked_);
    numberGo->SetActive(isCounted);
    if (!isCounted) return;
    // With 5 in stock, 5 + 1 stays 5 and 1 - 1 stays 1. The inner max keeps the upper bound from
    // falling below 1, which std::clamp requires.
    number_ = std::clamp(number_ + by, 1, std::max(1, looked_->ArticleCount()));
    numberText->SetText(std::to_string(number_));
}

}  // namespace Vellmoor
