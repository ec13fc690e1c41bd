/*
 * Finds the art that a manual's config names and tells from it what the manual teaches, as
 * experience points or as text; the affix level changes both.
 */
#include "articles/manuals.h"

#include "articles/article_facts.h"
#include "arts/martial_arts.h"
#include "base/format.h"
#include "base/numbers.h"
#include "game/config/running_config.h"
#include "game/config/vellmoor_game_config.h"

namespace Vellmoor {

int ComputeWuXueMiJiExp(ArticleInstanceSP& miji) {
    const auto& config = GetVellmoorGameConfig();
    auto art = WuXueTable::GetTable(ArticleFacts::Configs(miji));
    int exp = config.WuXueMiJiToExp.at(static_cast<size_t>(art->level - 1));
    int affix = ArticleFacts::AffixLevel(miji);
    if (affix == 0) return exp;
    // Level 0 has no place in the list: -3, -2, -1 go to 0, 1, 2 and 1, 2, 3 go to 3, 4, 5, so the
    // order of the configured values matters.
    auto place = static_cast<size_t>(affix + (affix < 0 ? 3 : 2));
    return TruncateToInt(RoundHalfToEven(config.WuXueMiJiAffixLvExpChangeValue.at(place) * exp));
}

std::string TranslateWuXueArticleDesc(ArticleInstanceSP& article) {
    auto art = WuXueTable::GetTable(ArticleFacts::Configs(article));
    auto features = Format("武学基础特性：{0}\n", {FeatureString(*art)});
    if (ArticleFacts::AffixLevel(article) < 0)
        return features + Format("给个人使用可以获得【{0}】修炼进度{1}", {art->showName, 50});
    return features + Format("给门派使用可以获得门派武学【{0}】\n给个人使用可以获得【{0}】", {art->showName});
}

}  // namespace Vellmoor
