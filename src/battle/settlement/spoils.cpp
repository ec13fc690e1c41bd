/*
 * Decides what the fallen drop and later moves it to the winners. ComputeArticleDraw rolls for
 * each fallen role and only notes the result in drops_, leaving his bag as it is; HandOver then
 * goes through drops_, takes each article out of its owner's bag and gives it away. Because bags
 * don't change in between, the draw has to count earlier notes to know how much of a stack is
 * already spoken for.
 */
#include "battle/settlement/spoils.h"

#include <algorithm>
#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/in_order.h"
#include "base/random.h"
#include "game/records/runtime_data.h"
#include "log/game_debug.h"
#include "role/belongings/bag.h"
#include "role/belongings/drop_chances.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// What he can lose at all: the best first.
Spoils::Articles Droppable(const RoleSP& dead) {
    Spoils::Articles articles;
    for (const auto& article : GetArticleList(dead)) {
        // Articles of level 0 never drop. That also keeps LuckBonus from dividing by zero.
        if (article->ArticleDrawLv > 0)
            InsertInOrder(articles, article, [](const auto& each) { return each->ArticleDrawLv.Get(); });
    }
    return articles;
}

}  // namespace

// Luck 10 adds about 0.036 at level 5, where k is 1, and about 0.082 at level 2, where k is 1.73.
// The level must be above 0.
float LuckBonus(int luck, int drawLevel) {
    // The sign is taken off here and put back at the end, since pow gives no number for a negative
    // base with a broken exponent.
    float k = std::pow(5 / static_cast<float>(drawLevel), 0.6f), size = std::abs(static_cast<float>(luck));
    if (size == 0) return 0;
    float bonus = std::pow(size * k, 1.6f) / (size + k) * 0.01f;
    return luck < 0 ? -bonus : bonus;
}

Spoils::Articles Spoils::ComputeArticleDraw(RoleSP* attacker, const Shared<RoleSP>& dead) {
    // The first test of a draw comes before any article is chosen, so its luck is reckoned at this
    // fixed level.
    constexpr int usualLevel = 2;
    Articles dropped;
    const auto& chances = ArticleDrawProbs(*dead);
    if (chances.empty()) return dropped;
    auto candidates = Droppable(*dead);
    GameDebug::Log(Format("【{0}】可掉落物品总数：{1}", {dead->Name(), candidates.size()}));
    int luck = attacker != nullptr ? GetLuckNumber(*attacker) : 0;
    auto test = [](float chance) { return SharedRandom().Chance(static_cast<double>(chance)); };
    // Each entry is one draw and yields one article at most: first the draw itself must succeed,
    // then an article has to be found.
    for (float chance : chances) {
        if (!test(chance + LuckBonus(luck, usualLevel))) continue;
        // Candidates are tested in order until one passes, so better articles get their try first
        // and lesser ones only after those failed.
        auto found = std::ranges::find_if(candidates, [&](const auto& article) {
            return test(article->ArticleDrawProb + LuckBonus(luck, article->ArticleDrawLv));
        });
        if (found == candidates.end()) continue;
        // Keeps the article alive and at hand, because the erase below makes `found` invalid.
        auto from = *found;
        bool isMaterial = ArticleFacts::IsMaterial(*from);
        // The one being taken now is the +1. Of a stack of 3 with two already noted this gives 3,
        // and the stack is no longer a candidate.
        auto taken = std::ranges::count(drops_, from, &Drop::from) + 1;
        if (!isMaterial || taken >= from->ArticleCount()) candidates.erase(found);
        auto article = from;
        if (isMaterial) {
            article = GenerateNativeAriticle(from->SourceKey());
            // HandOver decides by this mark who gets the article, so the new one has to carry it
            // too.
            article->SetIsPrivate(from->IsPrivate());
        }
        GameDebug::Log("成功掉落物品：" + ArticleFacts::Name(*article));
        drops_.push_back({dead, article, from});
        dropped.push_back(article);
    }
    return dropped;
}

Spoils::Articles Spoils::HandOver(RoleSP& leader) {
    Articles loot;
    bool isOnTheWay = RuntimeData::Instance()->LastRunGameState() == GameStatus::XingXia;
    // The list is emptied before anything is moved, so a second call hands over nothing.
    for (auto& [owner, article, from] : std::exchange(drops_, {})) {
        // Unless it is a material, `article` is the very thing in the owner's bag, so it leaves
        // there before it goes elsewhere.
        RemoveArticle(*owner, from, 1);
        GameDebug::Log("获得战利品：" + ArticleFacts::Name(*article));
        article->IsPrivate() || isOnTheWay ? AddArticle(leader, article)
                                           : System<ArticleSystem>().AddArticleWareHouse(article);
        loot.push_back(article);
    }
    return loot;
}

}  // namespace Vellmoor
