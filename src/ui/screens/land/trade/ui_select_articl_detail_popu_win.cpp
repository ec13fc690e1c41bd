#include "ui/screens/land/trade/ui_select_articl_detail_popu_win.h"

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

constexpr std::array kinds = {&SortFacilityEquipmentList, &SortFacilityConsumable, &SortFacilityMaterial,
                              &SortFacilityIntelligence, &SortFacilityOther};

// What the sect knows already of all that a message belongs to.
std::vector<std::string> KnownParts(const std::string& keys) {
    std::vector<std::string> lines;
    for (const auto& key : Split(keys, "\n")) {
        auto known = System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey(key);
        lines.push_back(known ? Format("{0}：{1}", {ArticleFacts::Name(*known), ArticleFacts::Desc(*known)})
                              : "???");
    }
    return lines;
}

}  // namespace

void UISelectArticlDetailPopuWin::OnOpen() {
    for (size_t kind = 0; kind < kinds.size(); ++kind) {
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
    looked_ = nullptr;
}

void UISelectArticlDetailPopuWin::Bind(const PickArticle& asked, const ReplyTo<PickArticle>& reply) {
    articles_ = asked.articles;
    adviceText->SetText(asked.advice);
    adviceText->GetNode().SetActive(!asked.advice.empty());
    WhileInUse(confirmBtn->clicked, [this, reply] {
        if (looked_) CloseWith(reply, {looked_, number_});
    });
    // The first kind of which there is something.
    size_t first = 0;
    while (first + 1 < kinds.size() && kinds[first](articles_).empty()) ++first;
    if (kinds[first](articles_).empty()) first = 0;
    classifyToggle[first]->IsOn() ? ShowKind(first) : classifyToggle[first]->SetOn(true);
}

void UISelectArticlDetailPopuWin::ShowKind(size_t kind) {
    DestroyAllWidget<UIArticleItem>();
    LookAt(nullptr);
    for (const auto& article : kinds[kind](articles_)) {
        auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articleContent);
        item.SelectBind(ShownArticle(article));
        item.OnSelectLookCallback = [this, article](UIArticleItem&) { LookAt(article); };
    }
    if (auto items = GetWidgetList<UIArticleItem>(); !items.empty()) items[0]->toggle->SetOn(true);
}

void UISelectArticlDetailPopuWin::LookAt(const Article& article) {
    looked_ = article;
    number_ = article ? 1 : 0;
    confirmBtn->SetInteractable(article != nullptr);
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
    number_ = std::clamp(number_ + by, 1, std::max(1, looked_->ArticleCount()));
    numberText->SetText(std::to_string(number_));
}

}  // namespace Vellmoor
