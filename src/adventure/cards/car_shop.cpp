/*
 * Prices a trader's goods and the worker's belongings, and moves articles and silver between the
 * two. The constructor works out all prices once; Buy and Sell then use them as they stand. The
 * worker comes from XingXiaSystem and must be set before money is asked for or anything is traded.
 * A private mark on each bought article remembers which purse paid, and Sell pays back into that
 * one.
 */
#include "adventure/cards/car_shop.h"

#include "adventure/cards/purse.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/config/rounding.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/flags/game_record_system.h"
#include "script/script_values.h"
#include "travel/travel_system.h"

namespace Vellmoor {

namespace {

RoleSP& Worker() {
    return *System<XingXiaSystem>().currentWorker;
}

int32_t Times(float factor, int32_t price) {
    return Round(factor * static_cast<float>(price));
}

// Of materials so many leave the stack; everything else goes as a whole.
void TakeFrom(CarShop::Good& good, int32_t count) {
    int32_t left = ArticleFacts::IsMaterial(*good.article) ? good.article->ArticleCount() - count : 0;
    if (left > 0)
        good.article->SetArticleCount(left);
    else
        good.article = nullptr;
}

}  // namespace

// A text without "#" or "|" is one change for all goods; otherwise forAll stays 0 and only the
// tags count. If a tag is named twice, the first factor holds.
CarShop::Change::Change(const std::string& text) {
    if (text.empty() || text == "None") return;
    if (text.find_first_of("#|") == text.npos) {
        forAll = FromText<float>(text);
        return;
    }
    for (const auto& entry : Split(text, "|")) {
        auto [tag, factor] = CutAt(entry, '#');
        byTag.emplace(tag, FromText<float>(std::string(factor)));
    }
}

// Rounds after each step. Worth 100 with all = 0.1 gives 110; a tag factor of 1.5 makes that 165,
// while a forAll of 0.2 instead would make it 132. Several matching tags multiply one after
// another, and no price falls below 1.
int32_t CarShop::Change::PriceOf(ArticleInstanceSP& article, float all) const {
    int32_t price = Times(1 + all, ArticleFacts::Worth(article));
    for (const auto& tag : ArticleFacts::Tags(article))
        if (auto change = byTag.find(tag); change != byTag.end()) price = Times(change->second, price);
    return std::max(1, Times(1 + forAll, price));
}

CarShop::CarShop(const Articles& offered, const Articles& carried, const Prices& prices) {
    Change buying(prices.buying), selling(prices.selling);
    for (const auto& article : offered) goods.push_back({article, buying.PriceOf(*article, prices.all)});
    for (const auto& article : carried) own.push_back({article, selling.PriceOf(*article, prices.all)});
}

bool CarShop::HasOnlyOwnPurse() {
    return IsOnTheRoad() && System<TravelSystem>().Now().isPersonal;
}

int32_t CarShop::GetMoney(bool isOwnPurse) {
    return isOwnPurse ? XiaKeExtension::GetPersonalMoneyLiang(Worker()) : MoneyAtHand();
}

void CarShop::Buy(Good& good, int32_t count, bool isOwnPurse) {
    int32_t total = count * good.price;
    if (!good.article || count < 1 || GetMoney(isOwnPurse) < total) return;
    auto bought = good.article;
    if (ArticleFacts::IsMaterial(*bought)) {
        if (count > bought->ArticleCount()) return;
        // The worker gets a new stack made from the same source, because the trader's own stack
        // goes on with what is left.
        bought = GenerateNativeAriticle(bought->SourceKey());
        bought->SetArticleCount(count);
    }
    bought->SetIsPrivate(isOwnPurse);
    if (isOwnPurse)
        XiaKeExtension::ChangePersonalMoney(Worker(), Sign::Minus, total);
    else
        ChangeMoneyAtHand(Sign::Minus, total);
    if (!TransactionBuyFlag.empty())
        System<GameRecordSystem>().GameFlags().AddGameFlagNormal(TransactionBuyFlag, total);
    XiaKeExtension::AddArticle(Worker(), bought);
    TakeFrom(good, count);
}

void CarShop::Sell(Good& good, int32_t count) {
    // The lower bound of 1 lets a single article be sold even if its count is 0.
    if (!good.article || count < 1 || count > std::max(1, good.article->ArticleCount())) return;
    if (good.article->IsPrivate())
        XiaKeExtension::ChangePersonalMoney(Worker(), Sign::Plus, count * good.price);
    else
        ChangeMoneyAtHand(Sign::Plus, count * good.price);
    XiaKeExtension::RemoveArticle(Worker(), good.article, count);
    // Asked after the removal: a material stays on offer while the worker's list still holds that
    // stack.
    bool isGone = !ArticleFacts::IsMaterial(*good.article) ||
                  std::ranges::count(XiaKeExtension::GetArticleList(Worker()), good.article) == 0;
    if (isGone) good.article = nullptr;
}

}  // namespace Vellmoor
