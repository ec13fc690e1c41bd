// Shops of the real content: what they offer, at what price, and what they pay.
#include "sect/money/shops.h"

#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/added_rows.h"
#include "game/running_game.h"
#include "game/tables/element_sets.h"
#include "role/belongings/hobbies.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "sect/money/shop_goods.h"
#include "sect/money/where_sold.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/small_land.h"
#include "sect/tables/transaction_table.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using Shop = Shared<TransactionTableSP>;
using Good = Shared<TransactionGoodSP>;

class Shops : public RunningGame {
  protected:
    // Goods are drawn by chance; the fixed seed makes each run draw the same.
    Shops() { SharedRandom().Seed(7); }

    // Counts entries on the shelf, not pieces: a stack of 17 is one.
    static int CountOf(const Shop& shop, const char* tag) {
        return static_cast<int>(
            std::ranges::count_if(shop->GoodsList, [&](const auto& good) { return good->Tag.Get() == tag; }));
    }
    // Restocks until it is there without an affix.
    static Good Find(const Shop& shop, const std::string& name) {
        // Looks at the shelf before each restock, so goods already there are found unchanged.
        // After a restock, goods and prices found earlier may no longer be on the shelf. The limit
        // turns an article that is never drawn into an error instead of an endless loop.
        for (int restock = 0; restock < 1000; ++restock) {
            for (const auto& good : shop->GoodsList) {
                if (ArticleFacts::Name(*good->AticleInstance) == name) return good;
            }
            RefreshTransactionTableGoodList(*shop);
        }
        throw Error("never on offer: " + name);
    }
};

// All that somebody can like: what is drawn for him, and what his row says.
std::set<std::string> Likings() {
    // A set, as the same liking may come from both sources.
    std::set<std::string> likings;
    for (const auto& set : ConfigTable::GetAll<ElementSets>()) {
        if (set->type == "喜好") likings.insert(set->GetAllElement().begin(), set->GetAllElement().end());
    }
    for (const auto& role : ConfigTable::GetAll<RoleStructureTable>()) {
        // Each line is a name and a number divided by "#". A number with a minus is a dislike and
        // is left out, as is a line of any other shape.
        for (const auto& line : Lines(role->hobbys)) {
            auto parts = Split(line, "#");
            if (parts.size() == 2 && !parts[1].starts_with("-")) likings.insert(parts[0]);
        }
    }
    return likings;
}

// A present begins with something that somebody likes. Nobody should have to be lucky to find it.
TEST_F(Shops, AlwaysHaveTwoThingsForALittleSilverOfWhateverSomebodyLikes) {
    constexpr int littleSilver = 9;
    std::map<std::string, std::set<std::string>> found;
    for (const auto& shop : ConfigTable::GetAll<TransactionTable>()) {
        // A shop that names no place can't be visited and doesn't count.
        for (const auto& line : shop->where.empty() ? std::vector<std::string>() : Lines(shop->saleSets)) {
            // Only fixed goods are certain to be there; what is drawn by chance would need the
            // luck this test rules out.
            for (const auto& key :
                 IsFixedSaleSet(line) ? KeysOfFixedGoods(line) : std::vector<std::string>()) {
                auto article = ArticleTable::GetArticleTable(key);
                if (FromText<int>(article->worth) > littleSilver) continue;
                // The keys are kept in a set, so the same article in two shops is one thing and
                // not two.
                for (const auto& tag : Lines(article->tag)) found[tag].insert(key);
            }
        }
    }
    // Were the likings not read at all, the loop below would have nothing to check and would pass.
    EXPECT_GT(Likings().size(), 25);
    // A liking that no cheap article carries gets an empty set here and fails under its own name.
    for (const auto& liking : Likings()) EXPECT_GE(found[liking].size(), 2) << liking;
}

TEST_F(Shops, AreNamedToWhoeverLooksForAPresent) {
    RoleSP role;
    EXPECT_EQ(WhereToBuyFor(role), "");
    // 喧闹 has a negative number, so it is a dislike, and nothing may be named for it.
    for (const auto& [liking, number] : {std::pair("清茶", 2), {"甜食", 1}, {"好剑", 1}, {"喧闹", -4}})
        XiaKeExtension::AddHobby(role, liking, number);
    EXPECT_EQ(WhereToBuyFor(role), "顺远镖局的兵器架有剑穗，柳溪茶馆的茶柜有大叶茶、红糖姜茶");
}

TEST_F(Shops, StockWhatTheirPlaceAllows) {
    auto place = AddPlace("柳溪杂货铺", 15);
    auto shop = CreateTransaction("柳溪杂货铺", "柳溪杂货铺");
    EXPECT_EQ(shop->CurrentMoney, 235);
    EXPECT_EQ(shop->CurrentRefreshCount, 1);
    EXPECT_EQ(CountOf(shop, "杂货"), 6);
    EXPECT_EQ(CountOf(shop, "图纸"), 2);

    struct Case {
        const char* name;
        int count, price;
    };
    // Each name is looked for among goods without an affix, whose number and price don't change
    // with the draw.
    for (const auto& [name, count, price] : {Case{"柴刀", 1, 14}, {"麦粉", 17, 2}, {"生铁", 7, 6}}) {
        auto good = Find(shop, name);
        EXPECT_EQ(good->AticleInstance->ArticleCount(), count) << name;
        EXPECT_EQ(good->Price, price) << name;
        // Working out the prices again must start from the article's worth and not from the last
        // price, or each visit would make things dearer or cheaper.
        RefreshTransactionPrice(*place, *shop);
        EXPECT_EQ(good->Price, price) << name << " at the next visit";
    }
    // A shop whose place doesn't exist can't be restocked and says so.
    EXPECT_FALSE(RefreshTransactionTable(*CreateTransaction("柳溪杂货铺", "没有这个地方"), false));
}

TEST_F(Shops, OfFactionsAskMoreOfTheirEnemies) {
    auto& world = System<GameWorldSystem>();
    auto faction = world.GenFaction("秋氏药庄");
    auto shop = CreateTransaction("秋氏药柜", "秋氏药庄");
    EXPECT_EQ(Find(shop, "车前草")->Price, 2);
    // At -60 the herb costs twice as much, 4 in place of 2. The shop isn't restocked in between;
    // only its prices are worked out again.
    world.ChangeFactionRelation("秋氏药庄", Sign::Becomes, -60);
    RefreshTransactionPrice(*faction, *shop);
    EXPECT_EQ(Find(shop, "车前草")->Price, 4);
}

// The categories are tried in the order of the text, and an article gets one offer at most. The
// offers follow the order of the articles. None of the categories takes the horse, so four
// articles make three offers.
TEST_F(Shops, BuyEachThingUnderTheFirstCategoryThatFits) {
    std::vector<Shared<ArticleInstanceSP>> mine;
    for (const char* key : {"野山参", "柴刀", "老酒", "青骢马"}) mine.push_back(GenerateNativeAriticle(key));
    std::vector<std::string> offers;
    for (const auto& good : GenerateTransactionRecycleGoodsList(mine, "材料#0.1\n武器#0.5\n装备\n消耗品"))
        offers.push_back(good->Tag + std::to_string(good->Price));
    EXPECT_THAT(offers, ElementsAre("材料33", "武器9", "消耗品5"));
}

TEST_F(Shops, SellFixedGoodsAtPricesOfTheirOwn) {
    auto set = MakeShared<ElementSets>();
    set->key = "奇货";
    // A line gives the article, "^" and how many; before "#" may stand an affix with a price after
    // "$". The third names nothing that exists and is left out with no harm to the next.
    set->valueStr1 = "拦江$300#白蜡枪^1\n麦粉^5\n没有这样东西^1\n柴刀^2";
    // The row doesn't come from a file, so what loading would do with its text has to be done by
    // hand.
    set->InitBind();
    AddRow(set);
    auto row = MakeShared<TransactionTable>();
    row->key = "奇货居";
    row->ownerType = "Personnel";
    // The same set is listed twice, the second time under a condition that a new game doesn't
    // meet. Were it ignored, the shelf would hold twice as much.
    row->saleSets = "[Fix]奇货#奇货\n[Fix]奇货#奇货#CDTShengWangLevel:>=,9";
    AddRow(row);

    auto shop = MakeShared<TransactionTableSP>();
    shop->Key = "奇货居";
    shop->OwnerKey = "石敢";
    // 0 sets no upper price, so the spear at 300 stays.
    RefreshTransactionTableGoodList(*shop, 0);
    // One spear, one stack of flour and two knives, which don't stack and take an entry each.
    ASSERT_EQ(shop->GoodsList.size(), 4u);
    EXPECT_EQ(ArticleFacts::Name(*shop->GoodsList[0]->AticleInstance), "拦江白蜡枪");
    EXPECT_EQ(shop->GoodsList[0]->Price, 300);

    // This refers to the article inside the shop's goods. The second ReduceGoods drops that entry,
    // so don't use it afterwards.
    const auto& flour = *shop->GoodsList[1]->AticleInstance;
    // 5 - 3 leaves 2 on the shelf. Taking those 2 removes the whole entry and not just its count,
    // so 3 of 4 entries are left.
    ReduceGoods(*shop, flour, 3);
    EXPECT_EQ(shop->GoodsList[1]->AticleInstance->ArticleCount(), 2);
    ReduceGoods(*shop, flour, 2);
    EXPECT_EQ(shop->GoodsList.size(), 3u);
    Errors();
}

TEST_F(Shops, LeaveOutWhatIsTooDear) {
    AddPlace("柳溪杂货铺", 15);
    auto shop = CreateTransaction("柳溪杂货铺", "柳溪杂货铺");
    // With 1 as the highest price nothing of 杂货 is left, since even the flour costs 2.
    RefreshTransactionTableGoodList(*shop, 1);
    EXPECT_EQ(CountOf(shop, "杂货"), 0);
}

}  // namespace
}  // namespace Vellmoor
