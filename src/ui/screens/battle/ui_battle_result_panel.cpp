/*
 * Fills a card from the report of a fight, slides it in, waits for the button and slides it out
 * again. ShowCar calls Write before anything moves, and Write lets each Set method fill its own
 * part of the card. These methods set visibility in both directions, so nothing of an earlier
 * report stays on when the card is shown again.
 */
#include "ui/screens/battle/ui_battle_result_panel.h"

#include <array>
#include <cmath>

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/widgets/input.h"
#include "engine/widgets/widget_tweens.h"
#include "role/records/role_sp.h"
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

// Materials with the same source key become one entry, and each further one adds 1 to its count;
// everything else keeps an entry of its own. Only materials are searched, so nothing else is ever
// merged. A herb, a sword and the same herb again give the sword first, then the herb counted once
// more.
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

std::string WhatIsLeft(int percent) {
    constexpr std::array tenths{"一", "两", "三", "四", "五", "六", "七", "八", "九"};
    constexpr int breath = 8, whole = 95;
    if (percent < breath) return "也只剩一口气";
    if (percent > whole) return "连皮都没擦破";
    // Rounds to the nearest tenth: 42 gives 4 and so the fourth word. At 95 the sum gives 10, for
    // which there is no word, and the clamp brings it back to 9. Small values have returned above,
    // so the cast never meets a negative number.
    auto tenth = std::clamp<size_t>(static_cast<size_t>((percent + 5) / 10), 1, tenths.size());
    return Format("还剩{0}成力气", {tenths[tenth - 1]});
}

// A bout among friends doesn't, and the card needn't list it.
bool HasBroughtAnything(const BattleReport& report) {
    return report.experience > 0 || report.money != 0 || report.fame != 0 || !report.loot.empty();
}

}  // namespace

void UIBattleResultPanel::Write(const BattleReport& report) {
    winImage->SetActive(report.isWon);
    failureImage->SetActive(!report.isWon);
    SetCourse(report);
    SetBaseText(report);
    SetRewardArticle(report);
    SetGrowInfo(report);
    SetDetailRecord(report);
}

// Who stood there, how long it took, and why it ended so.
void UIBattleResultPanel::SetCourse(const BattleReport& report) {
    auto show = [](HeadAvata& head, const BattleReport::Roles& leaders) {
        // The parent goes with the head, so that a side without leaders leaves no empty frame. Of
        // several leaders only the first is shown.
        head.GetNode().Parent()->SetActive(!leaders.empty());
        if (!leaders.empty()) head.Bind(leaders[0]->LiHuiData.Get());
    };
    show(*ours, report.ours);
    show(*theirs, report.theirs);
    // The strength counts from 100 in both directions: 140 and 60 both leave 40 to the winner, who
    // is named by isWon.
    auto course =
        Format("数到{0}，分了胜负。\n{1}{2}", {std::lround(report.seconds), report.isWon ? "咱们" : "对面",
                                               WhatIsLeft(std::abs(report.strengthInPercent - 100))});
    // Without a known reason the sentence simply ends after the strength that is left.
    if (!report.decidedBy.empty())
        course += Format("，{0}在{1}", {report.isWon ? "赢" : "输", report.decidedBy});
    courseText->SetText(course + "。");
}

void UIBattleResultPanel::SetBaseText(const BattleReport& report) {
    std::vector<std::string> each;
    for (const auto& [name, gained] : report.experienceOfEach)
        each.push_back(Format("{0}：{1}", {name, gained}));
    // Shown only after a victory, while the titles for loot and growth ask merely whether anything
    // was brought.
    baseInfoText->GetNode().SetActive(report.isWon && HasBroughtAnything(report));
    baseInfoText->SetText(Format("总经验获取：{0}\n{1}\n银两：{2}\n声望：{3}",
                                 {report.experience, Join(each, "\n"), report.money, report.fame}));
}

void UIBattleResultPanel::SetRewardArticle(const BattleReport& report) {
    constexpr float size = 0.8f;
    articleTitle->GetNode().SetActive(HasBroughtAnything(report));
    articleTitle->SetText(report.loot.empty() ? "战利品：无" : "战利品：");
    articleContent->SetActive(!report.loot.empty());
    // The items of an earlier report must go first, or the new ones would be added to them.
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
            // A step from 10 to 12 is listed, one from 12 to 12 isn't; whoever has no rise at all
            // gets no line.
            if (step.after > step.before)
                line += Format("　{0} {1}→{2}", {step.attribute, step.before, step.after});
        }
        if (!line.empty()) lines.push_back(growth.name + "：" + line);
    }
    growTitle->GetNode().SetActive(HasBroughtAnything(report));
    growTitle->SetText(lines.empty() ? "角色成长：无" : "角色成长：");
    // Must come after the title is set: this consolation fills the list, and the title would then
    // announce growth where there was none.
    if (lines.empty() && report.experience > 0) lines.emplace_back("经验先攒着，攒够了才长。");
    growText->GetNode().SetActive(!lines.empty());
    growText->SetText(Join(lines, "\n"));
}

void UIBattleResultPanel::SetDetailRecord(const BattleReport& report) {
    // A copy, as the soldiers' lines are added to it; title and text thus cover both kinds of
    // loss.
    auto lines = report.losses;
    for (const auto& [kind, count] : report.lostSoldiers) lines.push_back(Format("{0}：{1}", {kind, count}));
    recordTitle->SetText(lines.empty() ? "战损：无" : "战损：");
    detailText->GetNode().SetActive(!lines.empty());
    detailText->SetText(Join(lines, "\n"));
}

// Ends soon after the press and not when the card is gone: the last move isn't awaited, so the
// caller goes on while the card still slides away.
Routine UIBattleResultPanel::ShowCar(const BattleReport& report, std::string done) {
    constexpr float hidPosY = 800, slideIn = 1, slideOut = 0.5f;
    Write(report);
    doneText->GetNode().SetActive(!done.empty());
    doneText->SetText(done);
    auto* card = Rect::Of(*carRect);
    // Hidden until the card has arrived, so that nobody can dismiss it while it is still moving.
    overBtn->GetNode().SetActive(false);
    card->SetPosition({0, hidPosY});
    // Half the panel's height downwards: a panel 1000 high stops the card at -500.
    float middle = -GetNode().Get<Rect>()->Height() * 0.5f;
    co_await MoveTo(*card, {0, middle}, slideIn);
    overBtn->GetNode().SetActive(true);
    bool isRead = false;
    // The press only raises a flag that the wait below looks at, so several presses count as one.
    WhileInUse(overBtn->clicked, [&isRead] { isRead = true; });
    co_await Until([&isRead] { return isRead; });
    overBtn->GetNode().SetActive(false);
    TheInput().LetBeSeen();
    MoveTo(*card, {0, hidPosY}, slideOut);
}

}  // namespace Vellmoor
