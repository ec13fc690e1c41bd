/*
 * Makes the goods of a shop and takes them off its shelf. A line of a sale set has parts split by
 * "#": a tag, which is marked when the list is fixed, and the name of an element set. A fixed list
 * yields what its set names, while the other kind draws at random until the count is reached or
 * nothing is left to draw. Elements may carry a price of their own, which goes before the worth of
 * the article. Goods are later found again by the article record itself.
 */
#include "sect/money/shop_goods.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "sect/hallvar_system.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

namespace {

constexpr std::string_view fixed = "[Fix]";
// Draws that are turned down don't fill the shelf, so their number needs an upper bound.
constexpr int mostDraws = 1000;

Shared<TransactionGoodSP> MakeGood(std::string_view tag, const Shared<ArticleInstanceSP>& article,
                                   int price) {
    auto good = MakeShared<TransactionGoodSP>();
    good->Tag = tag;
    good->AticleInstance = article;
    good->Price = price;
    return good;
}

// The same things stand side by side, however they were drawn.
void PutBesideItsLike(GoodsList& goods, const Shared<TransactionGoodSP>& good) {
    auto name = ArticleFacts::Name(*good->AticleInstance);
    auto isSame = [&](const auto& other) { return ArticleFacts::Name(*other->AticleInstance) == name; };
    // The search runs from the end, and base() of what it finds is the place just behind the last
    // good of that name.
    auto behind = std::find_if(goods.rbegin(), goods.rend(), isSame).base();
    // If none has the name, base() is the beginning, and the good goes to the end instead: a sword
    // put to sword, bow gives sword, sword, bow, and a spear gives sword, bow, spear.
    goods.insert(behind == goods.begin() ? goods.end() : behind, good);
}

// A price of its own stands behind a "$".
std::optional<int> TakePrice(std::string& text) {
    // The text is cut in place: "拦江$300" becomes "拦江" and 300 is returned. Without a "$" it stays
    // as it is, and there is no price.
    auto parts = Split(text, "$");
    text = parts[0];
    return parts.size() == 2 ? std::optional(FromText<int32_t>(parts[1])) : std::nullopt;
}

// What a line of a fixed list stands for: "拦江$300#白蜡枪^1".
struct FixedGood {
    std::string affix, key;
    std::optional<int> price;
    int count;
};
// The example above gives the affix "拦江", the price 300, the key "白蜡枪" and the count 1. Without a
// "^" the count is 1, and without a "#" there is no affix.
FixedGood ReadFixedGood(const std::string& element) {
    auto specAndCount = Split(element, "^");
    auto spec = Split(specAndCount[0], "#");
    // This must come before the key is read: without an affix the first part is also the last, and
    // "白蜡枪$300" has to lose its price to become a key.
    auto price = TakePrice(spec[0]);
    int count = specAndCount.size() > 1 ? FromText<int32_t>(specAndCount[1]) : 1;
    return {spec.size() == 2 ? spec[0] : "", spec.back(), price, count};
}

}  // namespace

bool IsFixedSaleSet(std::string_view tag) {
    return tag.find(fixed) != tag.npos;
}

GoodsList GenerateFixTransactionGoodsList(std::string_view line) {
    GoodsList goods;
    auto parts = Split(line, "#");
    // Takes the mark out of the tag: "[Fix]图纸" is shown as "图纸".
    auto tag = Join(Split(parts[0], fixed), "");
    auto set = ElementSets::GetElementSets(parts.at(1));
    if (!set) return goods;
    // The worth of the article stands in when the element names no price.
    auto add = [&](const FixedGood& wanted, const Shared<ArticleInstanceSP>& article) {
        goods.push_back(MakeGood(tag, article, wanted.price.value_or(ArticleFacts::Worth(*article))));
    };
    for (const auto& element : set->GetAllElement()) {
        auto wanted = ReadFixedGood(element);
        // The sample tells whether the key makes an article at all, and of which kind. An element
        // that makes none is passed over.
        auto sample = GenerateNativeAriticle(wanted.key);
        if (!sample) continue;
        if (ArticleFacts::IsMaterial(*sample)) {
            // A material is one good with a count, and the sample itself goes on sale.
            sample->SetArticleCount(wanted.count);
            add(wanted, sample);
            continue;
        }
        // Other things can't be stacked, so a count of 3 makes three goods, each with a record of
        // its own.
        for (int i = 0; i < wanted.count; ++i)
            add(wanted, GenerateNativeAffixAriticle(wanted.affix, wanted.key));
    }
    return goods;
}

std::vector<std::string> KeysOfFixedGoods(std::string_view line) {
    std::vector<std::string> keys;
    auto set = ElementSets::GetElementSets(Split(line, "#").at(1));
    // A set that doesn't exist yields no keys, as it yields no goods above.
    for (const auto& element : set ? set->GetAllElement() : std::vector<std::string>())
        keys.push_back(ReadFixedGood(element).key);
    return keys;
}

GoodsList GenerateTransactionGoodsList(std::string_view line, int count, int worthLimit) {
    GoodsList goods;
    auto parts = Split(line, "#");
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(
        ElementSets::GetElementSetsStrValue(parts.at(1)), "default");
    std::set<std::string> unwanted;  // too dear, or on the shelf already
    for (int draw = 0; draw < mostDraws; ++draw) {
        auto drawn = pool.GetRandomElement(unwanted);
        // Nothing is left outside the unwanted ones, so the shelf stays shorter than was asked.
        if (!drawn) return goods;
        auto key = drawn->key;
        // Only the copy loses its price. The pool knows the element by its full key, which is why
        // drawn->key goes into unwanted below.
        auto price = TakePrice(key);
        auto sample = GenerateNativeAriticle(key);
        // The limit is held against the plain piece, before affixes are given to it. What is too
        // dear is barred from later draws.
        if (!sample || ArticleFacts::Worth(*sample) > worthLimit) {
            unwanted.insert(drawn->key);
        } else {
            int affixLevel = ComputerArticleAffixGainLv(ArticleFacts::Level(*sample),
                                                        System<HallvarSystem>().GetShengWangLv(),
                                                        ArticleGainFrom::Transaction);
            auto article = GenerateNativeAriticleFromGain(key, affixLevel);
            auto good = MakeGood(parts[0], article, price.value_or(ArticleFacts::Worth(*article)));
            // Reprice passes over goods with this mark, so a price from the element outlasts
            // changes in the relation.
            good->IsFixPrice = price.has_value();
            if (ArticleFacts::IsMaterial(*article)) {
                // A pile is as large as the limit can pay for: 500 at 30 each makes 16. A price
                // above the limit still gives 1, and the inner bound keeps a price of 0 from
                // dividing.
                article->SetArticleCount(std::max(1, worthLimit / std::max<int>(1, good->Price)));
                unwanted.insert(drawn->key);  // one pile of it is enough
            }
            PutBesideItsLike(goods, good);
        }
        if (static_cast<int>(goods.size()) >= count) return goods;
    }
    // Reached only when all the draws are used up; what has been found so far is still returned.
    GameDebug::LogWarning("刷新交易列表@错误退出");
    return goods;
}

void PutawayGoods(TransactionTableSP& shop, std::string_view tag, const Shared<ArticleInstanceSP>& article,
                  int price) {
    shop.GoodsList.push_back(MakeGood(tag, article, price));
}

void RemoveGoods(TransactionTableSP& shop, const Shared<TransactionGoodSP>& good) {
    shop.GoodsList.Remove(good);
}

Shared<TransactionGoodSP> GetGoodMatchArticle(const TransactionTableSP& shop,
                                              const ArticleInstanceSP& article) {
    // Compares the address of the record, so of two pieces with the same name the right one is
    // found, and a copy finds nothing.
    return FindFirst(shop.GoodsList,
                     [&](const auto& good) { return good.AticleInstance.Find().Get() == &article; });
}

void ClearGoods(TransactionTableSP& shop) {
    shop.GoodsList.clear();
}

void ReduceGoods(TransactionTableSP& shop, const ArticleInstanceSP& article, int count) {
    auto good = GetGoodMatchArticle(shop, article);
    if (!good) return;
    auto& sold = *good->AticleInstance;
    // Only a material can leave something behind: 10 less 3 leaves 7. Any other piece is gone once
    // sold, whatever the count.
    int rest = ArticleFacts::IsMaterial(sold) ? sold.ArticleCount() - count : 0;
    // A count that uses up the pile, or goes beyond it, takes the good off the shelf, so no pile
    // of 0 remains.
    if (rest <= 0) return RemoveGoods(shop, good);
    sold.SetArticleCount(rest);
}

}  // namespace Vellmoor
