/*
 * Carries out what happens in a hero's behavior: gifts, trade, theft, damage to buildings, and
 * traits or articles that come to somebody. Each operation picks its object, changes the roles,
 * the sect's warehouse or the land, and most leave a name in DetailsToTell, the shared record from
 * which the report can be told. Operations without a role among their parameters act on the
 * sponsor, who must lie in the memory system under Participants::sponsorKey before they are
 * called. When there is nothing to give, buy or sell, the operation logs it and changes no role.
 */
#include "life/behavior_operations.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "life/participants.h"
#include "life/report_texts.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "script/memory/game_memory_system.h"
#include "sect/warehouse/article_use.h"
#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Article = Shared<ArticleInstanceSP>;

// Looked up at each call, so the result is whoever is stored under that key at that moment.
Shared<RoleSP> Sponsor() {
    return System<GameMemorySystem>().GetRole(Participants::sponsorKey);
}

// What can change hands: neither worn nor kept back.
Articles Spare(const RoleSP& role, const char* keptBackBy) {
    return GetArticleList(role, false, {keptBackBy});
}

// Of equals the first one.
template <class Value>
Article Highest(const Articles& articles, Value value) {
    // The result of the search is dereferenced at once, so the list must not be empty. Callers
    // test for that first.
    return *std::ranges::max_element(articles, {}, [&](const Article& article) { return value(*article); });
}

// One piece is an article of its own; what remains of a stack stays with its owner.
Article TakeOne(RoleSP& owner, const Article& article) {
    // For a material a new article is made from the same key and takes over the private mark,
    // while the owner's stack loses one. Anything else is handed on as the very same object, so
    // its own properties go with it.
    bool isOfStack = ArticleFacts::IsMaterial(*article);
    auto piece = isOfStack ? GenerateNativeAriticle(article->SourceKey()) : article;
    if (isOfStack && piece) piece->SetIsPrivate(article->IsPrivate());
    RemoveArticle(owner, article, 1);
    return piece;
}

// "精良#长剑" has an affix, "长剑" is plain.
Article Make(std::string_view element) {
    // More than one "#" gives null, so callers have to check the result.
    auto parts = Split(element, "#");
    if (parts.size() == 1) return GenerateNativeAriticle(parts[0]);
    return parts.size() == 2 ? GenerateNativeAffixAriticle(parts[0], parts[1]) : nullptr;
}

// The fraction is dropped: a worth of 15 at a price value of 0.5 is 7.5 and costs 7.
int32_t PriceOf(const Article& article, float priceValue) {
    return TruncateToInt(static_cast<float>(ArticleFacts::Worth(*article)) * priceValue);
}

// --- Gifts ---

// The closer both are already, to love or to hatred, the less a gift changes.
int32_t ChangeOfHeart(RoleSP& giver, RoleSP& receiver, ArticleInstanceSP& article, const GiftValues& values) {
    // The worth is measured against the receiver's wage, so the same article impresses a poor man
    // more. Without a wage there is nothing to divide by, and the gift changes nothing.
    float wage = GetWageNumber(receiver);
    if (wage == 0) return 0;
    float tie = static_cast<float>(GetRelationNumberWithSb(receiver, giver.Key)) * 0.1f;
    float worth = static_cast<float>(ArticleFacts::Worth(article)) / wage;
    float liking = static_cast<float>(GetArticleHobby(receiver, article)) * values.hobby;
    // A relation of 50 gives a tie of 5 and a factor of 100 - 25 = 75; at 100 or -100 the factor
    // is 0. The share for worth nears baijin but doesn't reach it: an article worth 40 wages
    // brings half. With that relation, no liking, a baijin of 2 and a balance of 0.1 the change is
    // 75 * 1 * 0.1 = 7.5, cut to 7.
    return TruncateToInt((100 - tie * tie) * (liking + worth * values.baijin / (worth + 40)) *
                         values.balance);
}

// Moves just the receiver's relation to the giver, not the other way round.
int32_t Impress(RoleSP& giver, RoleSP& receiver, ArticleInstanceSP& article, const GiftValues& values) {
    int32_t change = ChangeOfHeart(giver, receiver, article, values);
    ChangeRelationNumber(receiver, giver.Key, change, false);
    return change;
}

Article ChooseGift(const Articles& offered, RoleSP& sender, RoleSP& receiver, std::string_view mode) {
    if (mode == "TargetFavorite")
        return Highest(offered, [&](auto& article) { return GetArticleHobby(receiver, article); });
    // The sign turns the search for the highest into one for the lowest: likings of 3, -1 and 2
    // become -3, 1 and -2, and the second wins. Any mode but the two named here gives what the
    // sender himself likes best.
    int sign = mode == "Useless" ? -1 : 1;
    return Highest(offered, [&](auto& article) { return sign * GetArticleHobby(sender, article); });
}

// A line such as "XiaKeRemoveTrait:KEY" counts only if the role has the trait KEY now.
bool Cures(ArticleInstanceSP& article, const RoleSP& role) {
    constexpr std::string_view cure = "XiaKeRemoveTrait:";
    return std::ranges::any_of(ArticleEffects::GetAllEffectScript(article), [&](std::string_view line) {
        return line.starts_with(cure) && HasTrait(role, line.substr(cure.size()));
    });
}

}  // namespace

int32_t BehaviorGift(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver, std::string_view mode,
                     const GiftValues& values) {
    constexpr size_t mostOffered = 5;
    auto offered = Spare(*sender, "DisableGift");
    if (offered.empty()) {
        GameDebug::LogError("赠礼行为：没有可以送的礼物");
        DetailsToTell().article = "虚无的礼物";
        return 0;
    }
    // Shuffling before the cut makes the five a random choice from all he can spare, and also
    // decides between equals. The minimum matters: with three articles, resizing to five would
    // append two empty pointers, which ChooseGift would dereference.
    SharedRandom().Shuffle(offered);
    offered.resize(std::min(offered.size(), mostOffered));
    auto gift = ChooseGift(offered, *sender, *receiver, mode);
    DetailsToTell().article = ArticleFacts::Name(*gift);  // before the receiver remembers it
    int32_t change = Impress(*sender, *receiver, *gift, values);
    AddArticle(*receiver, TakeOne(*sender, gift));
    return change;
}

int32_t BehaviorGift(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver, const Article& article,
                     const GiftValues& values) {
    if (!article) {
        GameDebug::LogError("主动赠礼行为：没有可以送的礼物");
        return 0;
    }
    // The occasion lives until the function returns, so it spans the change of relation, the
    // handing over and the use of the article.
    Occasion occasion(Format("收到{0}", {ArticleFacts::Name(*article)}));
    int32_t change = Impress(*sender, *receiver, *article, values);
    GameDebug::Log("赠送礼物好感变化：" + sender->Key + "—>" + receiver->Key.Get() + "@" +
                   std::string(article->SourceKey()) + "：" + std::to_string(change));
    article->SetIsPresent(sender == Leader());
    // Nothing is taken from the sender here, unlike in the other BehaviorGift: removing the
    // article from its former owner is up to the caller.
    AddArticle(*receiver, article);
    // A remedy for a trait that he has is used on the spot, once it is among his articles.
    if (Cures(*article, *receiver)) UseAricle(receiver, article);
    return change;
}

// --- Trade ---

void BehaviorPurchase(std::string_view setKey, float priceValue) {
    auto buyer = Sponsor();
    auto set = ElementSets::GetElementSets(setKey);
    Articles affordable;
    // An unknown set counts as an empty one and ends in the branch for nothing to buy.
    for (const auto& element : set ? set->GetAllElement() : std::vector<std::string>()) {
        auto article = Make(Split(element, "^")[0]);  // all of it is on offer, whatever its weight
        float price = article ? static_cast<float>(ArticleFacts::Worth(*article)) * priceValue : 0;
        // Compared before the fraction is dropped, so that what PriceOf takes off later isn't more
        // than he has.
        if (article && price <= static_cast<float>(GetPersonalMoneyLiang(*buyer)))
            affordable.push_back(article);
    }
    if (affordable.empty()) {
        GameDebug::LogError("购买行为：没有可以买的东西");
        DetailsToTell().article = "虚无的商品";
        return;
    }
    auto bought = Highest(affordable, [&](auto& article) { return GetArticleHobby(*buyer, article); });
    DetailsToTell().article = ArticleFacts::Name(*bought);
    ChangePersonalMoney(*buyer, Sign::Minus, PriceOf(bought, priceValue));
    bought->SetIsPrivate(true);  // with his own money: the sect doesn't take it in the evening
    AddArticle(*buyer, bought);
}

void BehaviorSell(std::string_view mode, float priceValue) {
    auto seller = Sponsor();
    auto offered = Spare(*seller, "DisableTransaction");
    if (offered.empty()) {
        GameDebug::LogError("出售行为：没有可以卖的东西");
        DetailsToTell().article = "虚无的商品";
        return;
    }
    // Stays the choice when the mode is neither of the two below.
    auto sold = offered[0];
    if (mode == "Useless")
        sold = Highest(offered, [&](auto& article) { return -GetArticleHobby(*seller, article); });
    if (mode == "HightPrice") sold = Highest(offered, ArticleFacts::Worth);
    // The name is noted before the article leaves the seller.
    DetailsToTell().article = ArticleFacts::Name(*sold);
    ChangePersonalMoney(*seller, Sign::Plus, PriceOf(sold, priceValue));
    RemoveArticle(*seller, sold, 1);
}

// --- Theft and damage ---

void BehaviorTheft(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver) {
    auto unguarded = Spare(*receiver, "DisableTheft");
    if (!unguarded.empty()) {
        auto loot = SharedRandom().Element(unguarded);
        DetailsToTell().article = ArticleFacts::Name(*loot);
        return AddArticle(*sender, TakeOne(*receiver, loot));
    }
    // Money is taken only where no article can be. The inner maximum keeps the upper bound from
    // falling below 1 when the purse is empty.
    int32_t liang = SharedRandom().Integer(1, std::max(1, GetPersonalMoneyLiang(*receiver)));
    DetailsToTell().article = std::to_string(liang) + "两";
    ChangePersonalMoney(*sender, Sign::Plus, liang);
    ChangePersonalMoney(*receiver, Sign::Minus, liang);
}

void BehaviorBuildingDemolisher(int32_t number) {
    auto& land = System<GameTerritorySystem>();
    auto buildings = land.GetHallvarLocationList();
    if (buildings.empty()) return GameDebug::LogWarning("拆毁行为：门派没有建筑");
    auto building = SharedRandom().Element(buildings);
    land.ReduceLocationScaleExp(*building, number);
    DetailsToTell().building = building->ShowName();
}

// --- What comes to somebody ---

void BehaviorRandomTrait(std::string_view setKey) {
    auto role = Sponsor();
    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(setKey);
    // What is drawn leaves the pool, so the loop ends at the first new trait or when the pool is
    // empty. A trait that he neither gains nor has leaves the told name as it was.
    while (auto drawn = pool.PopupElement()) {
        // Whoever has them all is known for one of them.
        bool isNew = GainTrait(*role, drawn->key, RoleTraitPermission::Public);
        if (isNew || HasTrait(*role, drawn->key))
            DetailsToTell().trait = RoleTrait::GetTrait(drawn->key)->name;
        if (isNew) return;
    }
}

void BehaviorRandomArticle(std::string_view setKey) {
    // Stands in the report if the set yields no article that can be made.
    DetailsToTell().article = "不知名物品";
    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(setKey);
    while (auto drawn = pool.PopupElement()) {
        auto article = Make(drawn->key);
        if (!article) continue;
        DetailsToTell().article = ArticleFacts::Name(*article);
        article->SetIsPrivate(true);
        return AddArticle(*Sponsor(), article);
    }
}

namespace {

// A small chance of one, or as many as there are whole ones in the number.
int32_t DrawCount(float number) {
    // 2.7 gives 2, without a chance of a third; 0.3 gives 1 in three of ten cases; 0 and below
    // give 0.
    if (number >= 1) return TruncateToInt(number);
    return number > 0 && SharedRandom().Chance(number) ? 1 : 0;
}

}  // namespace

OrderedMap<int32_t> BehaviorWorkGainMaterials(std::string_view setsKey, float gainNumber) {
    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(setsKey);
    int32_t count = DrawCount(gainNumber);
    auto& details = DetailsToTell();
    // 0 marks a chance that was taken and missed. A gain number of 0 or less was no chance at all
    // and gets 1, like a success.
    details.sponsorText = gainNumber > 0 && count == 0 ? 0 : 1;

    OrderedMap<int32_t> gained;
    for (int i = 0; i < count; ++i) {
        auto drawn = pool.GetRandomElement();
        auto article = drawn ? GenerateNativeAriticle(drawn->key) : nullptr;
        if (!article) continue;
        auto name = ArticleFacts::Name(*article);
        System<ArticleSystem>().AddArticleWareHouse(article);
        GameDebug::Log("差事行为获取材料：" + name);
        // The same material may be drawn several times, so they are counted by name. Draws that
        // yield no article are skipped, and the sum can be below the count.
        auto known = gained.Find(name);
        known ? ++*known : gained.Add(name, 1);
    }
    for (const auto& [name, number] : gained) {
        // Appends to what is already told, giving for instance "木材×2、铁矿×1", so a second call for
        // the same report continues the list.
        if (!details.article.empty()) details.article += "、";
        details.article += name + "×" + std::to_string(number);
    }
    return gained;
}

}  // namespace Vellmoor
