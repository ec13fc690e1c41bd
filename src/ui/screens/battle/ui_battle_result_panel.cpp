#include "ui/screens/battle/ui_battle_result_panel.h"

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/widgets/widget_tweens.h"
#include "ui/framework/widgets/shown_article.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/shared_widgets.h"

namespace Vellmoor {

using namespace engine;

namespace {

// Several of a kind as one: nothing of theirs changes for it.
struct LootOfAKind final : IShownArticle {
    ArticleLook look;
    std::string source;
    ArticleLook Look() const override { return look; }
};

std::vector<Shared<LootOfAKind>> ByKind(const std::vector<Shared<ArticleInstanceSP>>& loot) {
    std::vector<Shared<LootOfAKind>> single, materials;
    for (const auto& article : loot) {
        std::string source = article->SourceKey();
        auto known = std::ranges::find(materials, source, [](const auto& kind) { return kind->source; });
        if (ArticleFacts::IsMaterial(*article) && known != materials.end()) {
            ++(*known)->look.ArticleCount;
            continue;
        }
        auto kind = MakeShared<LootOfAKind>();
        kind->look = ShownArticle(article)->Look();
        kind->source = source;
        (ArticleFacts::IsMaterial(*article) ? materials : single).push_back(kind);
    }
    single.insert(single.end(), materials.begin(), materials.end());
    return single;
}

}  // namespace

void UIBattleResultPanel::Write(const BattleReport& report) {
    winImage->SetActive(report.isWon);
    failureImage->SetActive(!report.isWon);
    SetBaseText(report);
    SetRewardArticle(report);
    SetGrowInfo(report);
    SetDetailRecord(report);
}

void UIBattleResultPanel::SetBaseText(const BattleReport& report) {
    std::vector<std::string> each;
    for (const auto& [name, gained] : report.experienceOfEach)
        each.push_back(Format("{0}：{1}", {name, gained}));
    baseInfoText->GetNode().SetActive(report.isWon);
    baseInfoText->SetText(Format("总经验获取：{0}\n{1}\n银两：{2}\n声望：{3}",
                                 {report.experience, Join(each, "\n"), report.money, report.fame}));
}

void UIBattleResultPanel::SetRewardArticle(const BattleReport& report) {
    constexpr float size = 0.8f;
    articleTitle->SetText(report.loot.empty() ? "战利品：无" : "战利品：");
    articleContent->SetActive(!report.loot.empty());
    DestroyAllWidget<UIArticleItem>();
    for (const auto& kind : ByKind(report.loot)) {
        auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articleContent);
        item.OnlyReadBind(kind);
        item.GetNode().SetLocalScale({size, size, 1});
    }
}

void UIBattleResultPanel::SetGrowInfo(const BattleReport& report) {
    std::vector<std::string> lines;
    for (const auto& growth : report.growth) {
        std::string line;
        for (const auto& step : growth.steps) {
            if (step.after > step.before)
                line += Format("　{0} {1}→{2}", {step.attribute, step.before, step.after});
        }
        if (!line.empty()) lines.push_back(growth.name + "：" + line);
    }
    growTitle->SetText(lines.empty() ? "角色成长：无" : "角色成长：");
    growText->GetNode().SetActive(!lines.empty());
    growText->SetText(Join(lines, "\n"));
}

void UIBattleResultPanel::SetDetailRecord(const BattleReport& report) {
    auto lines = report.losses;
    for (const auto& [kind, count] : report.lostSoldiers) lines.push_back(Format("{0}：{1}", {kind, count}));
    recordTitle->SetText(lines.empty() ? "战损：无" : "战损：");
    detailText->GetNode().SetActive(!lines.empty());
    detailText->SetText(Join(lines, "\n"));
}

Routine UIBattleResultPanel::ShowCar(const BattleReport& report) {
    constexpr float hidPosY = 800, slideIn = 1, slideOut = 0.5f;
    Write(report);
    auto* card = Rect::Of(*carRect);
    overBtn->GetNode().SetActive(false);
    card->SetPosition({0, hidPosY});
    float middle = -GetNode().Get<Rect>()->Height() * 0.5f;
    co_await MoveTo(*card, {0, middle}, slideIn);
    overBtn->GetNode().SetActive(true);
    bool isRead = false;
    WhileInUse(overBtn->clicked, [&isRead] { isRead = true; });
    co_await Until([&isRead] { return isRead; });
    overBtn->GetNode().SetActive(false);
    MoveTo(*card, {0, hidPosY}, slideOut);
}

}  // namespace Vellmoor
