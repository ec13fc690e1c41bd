// What somebody has in his hands comes back, however a window closes, unless it was used.
#include "sect/warehouse/article_stock.h"

#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "game/running_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/warehouse/demanded_articles.h"
#include "sect/workshop/workbench.h"

namespace Vellmoor {
namespace {

using Article = Shared<ArticleInstanceSP>;

// Takes articles out of the warehouse or a hero's bag and checks that they return unless they are
// used. TakenArticle holds one piece: its end puts the piece back, and Use gives it away for good.
// DemandedArticles and Workbench hold several such pieces in numbered places, to hand over or to
// make something of. The checks count what is left in the stock, where a stack counts by its
// pieces and not as one entry.
class ArticleStocks : public RunningGame {
  protected:
    static void Store(const char* key, int count = 1) {
        for (int i = 0; i < count; ++i) System<ArticleSystem>().AddArticleWareHouse(key);
    }
    static int CountOf(const ArticleStock& stock, const char* key) {
        int count = 0;
        for (const auto& article : stock.Articles())
            count += article->SourceKey() == key ? article->ArticleCount() : 0;
        return count;
    }
    // Gives null when nothing bears the name; the first match wins.
    static Article Find(const std::vector<Article>& list, const std::string& name) {
        for (const auto& article : list) {
            if (ArticleFacts::Name(*article) == name) return article;
        }
        return nullptr;
    }
};

TEST_F(ArticleStocks, APieceGoesBackUnlessItIsUsed) {
    Store("生铁", 3);
    ArticleStock warehouse;
    {
        // One piece leaves the stack of three, so two remain until the block ends.
        TakenArticle taken(warehouse, warehouse.Articles().front());
        EXPECT_EQ(taken.Get()->ArticleCount(), 1);
        EXPECT_EQ(CountOf(warehouse, "生铁"), 2);
    }
    EXPECT_EQ(CountOf(warehouse, "生铁"), 3);
    // The holder lives just for this statement. Its end comes after Use and must not put the piece
    // back, so the stock falls to 2.
    EXPECT_EQ(TakenArticle(warehouse, warehouse.Articles().front()).Use()->SourceKey(), "生铁");
    EXPECT_EQ(CountOf(warehouse, "生铁"), 2);
}

TEST_F(ArticleStocks, WhatWasPrivateComesBackPrivate) {
    auto role = System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年");
    auto iron = GenerateNativeAriticle("生铁");
    iron->SetIsPrivate(true);
    iron->SetPermission(AticlePermission::Private);
    XiaKeExtension::AddArticle(*role, iron);
    ArticleStock bag(role, ArticleStock::Part::Private);
    // The stock is limited to the private part, so the same count after the return proves that the
    // piece is still private and did not land among the other things.
    ASSERT_EQ(CountOf(bag, "生铁"), 1);
    { TakenArticle taken(bag, iron); }
    EXPECT_EQ(CountOf(bag, "生铁"), 1);
}

// Whoever ends the game with it in his hands finds it there again.
TEST_F(ArticleStocks, InASaveAPieceLiesWhereItCameFrom) {
    auto role = System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年");
    Store("生铁");
    XiaKeExtension::AddArticle(*role, GenerateNativeAriticle("生铁"));
    auto& saves = VellmoorGameSaveMgr::Instance();
    for (const auto& stock : {ArticleStock(), ArticleStock(role)}) {
        TakenArticle taken(stock, Find(stock.Articles(), "生铁"));
        // Before writing the piece lies in its stock again, and after writing it is back in the
        // hand. The second round shows that a save leaves the holder ready for the next one.
        for (int save = 0; save < 2; ++save) {
            saves.beforeWriting.Send();
            EXPECT_EQ(CountOf(stock, "生铁"), 1);
            saves.afterWriting.Send();
            EXPECT_EQ(CountOf(stock, "生铁"), 0);
        }
        // The holder still has its piece after both saves.
        EXPECT_EQ(taken.Get()->ArticleCount(), 1);
    }
}

TEST_F(ArticleStocks, OfTwoSpearsThePickedOneIsHandedOver) {
    Store("白蜡枪");
    auto treasure = GenerateNativeAriticle("白蜡枪");
    treasure->SetIsTreasure(true);
    System<ArticleSystem>().AddArticleWareHouse(treasure);
    // Read once before the loop, so both rounds choose from the same two spears, whatever the
    // first handing over does to the warehouse.
    auto offered = ArticleStock().Articles();
    for (const auto& picked : offered) {
        DemandedArticles demanded(offered, "ArticleType#Weapon#1", ArticleStock());
        EXPECT_EQ(demanded.Candidates(0).size(), 2u);
        demanded.Put(0, picked);
        EXPECT_EQ(demanded.Candidates(0).size(), 1u);
        // Compares the very records: both spears have the same key, and one found by key could be
        // the wrong one.
        EXPECT_EQ(demanded.HandOver(), std::vector{picked});
    }
}

TEST_F(ArticleStocks, DemandedMaterialsLeaveTheStackOneByOne) {
    Store("生铁", 5);
    {
        // Two materials and one article of any kind make three places.
        DemandedArticles demanded(ArticleStock().Articles(), "ArticleType#Material#2&All##1", ArticleStock());
        ASSERT_EQ(demanded.Count(), 3u);
        demanded.Put(0, demanded.Candidates(0).front());
        demanded.Put(1, demanded.Candidates(1).front());
        // Filling a place again first returns what lay there. Three pieces were put in but two are
        // held, so 5 - 2 = 3 remain.
        demanded.Put(1, demanded.Candidates(1).front());  // another one in its place
        EXPECT_EQ(CountOf(ArticleStock(), "生铁"), 3);
        // The third place is still empty. Leaving the block without handing over brings the stack
        // back to five.
        EXPECT_FALSE(demanded.IsComplete());
    }
    EXPECT_EQ(CountOf(ArticleStock(), "生铁"), 5);
}

TEST_F(ArticleStocks, ASmithMakesAKnifeOfTwoMaterials) {
    auto smith = System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年");
    Store("生铁", 4);
    Store("杉木", 4);
    Workbench bench(smith, ArticleCompositionTableType::Smithing, ArticleStock());
    auto possible = bench.Possible();
    ASSERT_FALSE(possible.empty());
    EXPECT_EQ(possible.front()->compositionArticleName, "厚背刀");
    EXPECT_EQ(bench.Mastered(), "锻造·入门");

    bench.Choose(possible.front());
    bench.Put(0, bench.Candidates(0).front());
    EXPECT_FALSE(bench.CanMake());
    bench.Choose(possible.front());  // everything goes back first
    // Both materials are counted together, because the test does not settle which of them went
    // into the first place: 4 + 4 = 8 once the piece is back.
    EXPECT_EQ(CountOf(ArticleStock(), "生铁") + CountOf(ArticleStock(), "杉木"), 8);
    // The candidates are asked for place by place, after the earlier place has been filled.
    for (size_t place : {0u, 1u}) bench.Put(place, bench.Candidates(place).front());
    EXPECT_EQ(ArticleFacts::Type(*bench.Make()), ArticleType::Weapon);
    // Making uses up one piece for each place, 8 - 2 = 6, and leaves the bench without anything
    // ready.
    EXPECT_EQ(CountOf(ArticleStock(), "生铁") + CountOf(ArticleStock(), "杉木"), 6);
    EXPECT_FALSE(bench.IsReady());
}

}  // namespace
}  // namespace Vellmoor
