// The deal itself, whoever makes it: money and goods change hands together or not at all.
#include "sect/money/deals.h"

#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/stable.h"
#include "game/running_game.h"
#include "sect/hallvar_system.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/small_land.h"
#include "sect/tables/transaction_table.h"

namespace Vellmoor {
namespace {

class Deals : public RunningGame {
  protected:
    // The place has to be there before the shop that belongs to it. The name is given twice
    // because the shop's row and its owner are called the same.
    Deals() {
        AddPlace("柳溪杂货铺", 15);
        shop = CreateTransaction("柳溪杂货铺", "柳溪杂货铺");
    }

    static Shared<ArticleInstanceSP> Stored(const char* key) {
        return System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey(key);
    }
    static int Money() { return System<HallvarSystem>().GetHallvarMoney().liang; }
    // Finds what the shop would pay for this very article, by identity and not by name. The
    // categories come from the shop's own row; null means that none of them takes it.
    Shared<TransactionGoodSP> OfferOf(const Shared<ArticleInstanceSP>& article) const {
        auto tags = TransactionTable::GetTable(shop->Key.Get())->purchasTags;
        for (const auto& good : GenerateTransactionRecycleGoodsList(sect.Stock().Articles(), tags)) {
            if (good->AticleInstance.Get() == article) return good;
        }
        return nullptr;
    }

    Shared<TransactionTableSP> shop;
    SectCustomer sect;
};

// Equal roots lie in one stack, so Stored finds them all. Two at 21 make 42, which the sect gains
// and the shop loses: 235 - 42 = 193.
TEST_F(Deals, TwoOfThreeRootsAreSoldAndTheThirdStays) {
    for (int i = 0; i < 3; ++i) System<ArticleSystem>().AddArticleWareHouse("野山参");
    auto offer = OfferOf(Stored("野山参"));
    int before = Money();
    ASSERT_TRUE(Sell(*shop, sect, {{Stored("野山参"), 2, offer->Price}}));
    EXPECT_EQ(Money() - before, 42);
    EXPECT_EQ(shop->CurrentMoney, 193);
    EXPECT_EQ(Stored("野山参")->ArticleCount(), 1);
}

// Each price is one more than the payer has, the sect when buying and the shop when selling. Both
// deals must fail before anything moves, so the two purses and the shelf are compared with what
// they were.
TEST_F(Deals, WhoeverCannotPayKeepsWhatHeHas) {
    auto good = *shop->GoodsList.begin();
    auto article = good->AticleInstance.Get();
    int money = Money(), shopMoney = shop->CurrentMoney;
    EXPECT_FALSE(Buy(*shop, sect, {{article, 1, money + 1}}));
    EXPECT_FALSE(Sell(*shop, sect, {{article, 1, shopMoney + 1}}));
    EXPECT_EQ(Money(), money);
    EXPECT_EQ(shop->CurrentMoney, shopMoney);
    EXPECT_EQ(GetGoodMatchArticle(*shop, *article), good);
    // A customer without a person has an empty purse and doesn't crash.
    EXPECT_EQ(PersonCustomer(nullptr).Purse(), 0);
}

TEST_F(Deals, SoManyOfAStackAreBought) {
    // Enough money that the deal can't fail for want of it.
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, 1000);
    System<ArticleSystem>().AddArticleWareHouse("麦粉");
    auto stack = Stored("麦粉");
    stack->SetArticleCount(10);
    PutawayGoods(*shop, "杂货", stack, 2);
    // Taking the stack out of the warehouse uses up its count. The shop offers the same object, so
    // the 10 are set once more.
    System<ArticleSystem>().RemoveArticleWareHouse(stack, 10);
    stack->SetArticleCount(10);
    ASSERT_TRUE(Buy(*shop, sect, {{stack, 3, 2}}));
    // The 3 bought become a stack of their own in the warehouse; the shop's object keeps 7.
    EXPECT_EQ(Stored("麦粉")->ArticleCount(), 3);
    EXPECT_EQ(stack->ArticleCount(), 7);
}

TEST_F(Deals, AHorseThatIsHarnessedIsNotForSale) {
    System<ArticleSystem>().AddArticleWareHouse("青骢马");
    auto horse = Stored("青骢马");
    // The stock is asked anew at each call, since a list taken earlier wouldn't show that the
    // horse has been harnessed.
    auto isThere = [&] {
        auto all = sect.Stock().Articles();
        return std::ranges::find(all, horse) != all.end();
    };
    EXPECT_TRUE(isThere());
    EquipHorse(*horse);
    EXPECT_FALSE(isThere());
}

}  // namespace
}  // namespace Vellmoor
