// What the sect has is there when the player comes back.
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "game/parts_by_name.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "places/game_territory_system.h"
#include "round/saved_rounds.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/small_land.h"
#include "sect/standing/hallvar_states.h"
#include "sect/standing/stability.h"

namespace Vellmoor {
namespace {

// Fills a running game with money, states, articles and a shop, saves it, restarts, loads it and
// compares two descriptions of the sect. Everything turns what is to be kept into one string,
// reading the systems anew at each call. It needs the shop's place with at least one transaction
// table, because it uses both without a check.
class SavedSect : public RunningGame {
  protected:
    // All that a player would miss.
    static std::string Everything() {
        std::string all = System<HallvarSystem>().GetHallvarMoneyChinese() + " " +
                          std::to_string(GetHallvarOutlay(HallvarBook::SUM_OUTLAY, true)) + " " +
                          std::to_string(GetBaseHallvarWenDingFromHallvarState());
        // Name, count and worth stand together, so a piece that comes back with another worth is
        // noticed even if its name is right.
        auto tell = [&](ArticleInstanceSP& article) {
            all += " " + ArticleFacts::Name(article) + std::to_string(article.ArticleCount()) + "/" +
                   std::to_string(ArticleFacts::Worth(article));
        };
        for (const auto& article : System<ArticleSystem>().GetWareHouseArticleList()) tell(*article);
        // Looked up by key, since after the restart the place must be the loaded one and not the
        // record the test still holds.
        auto place = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey("柳溪杂货铺");
        for (const auto& good : place->TransactionTableList[0]->GoodsList) {
            tell(*good->AticleInstance);
            all += "@" + std::to_string(good->Price);
        }
        return all;
    }
};

TEST_F(SavedSect, IsTheSameAfterTheProgramHasEnded) {
    auto place = AddPlace("柳溪杂货铺", 15);
    place->TransactionTableList.push_back(CreateTransaction("柳溪杂货铺", "柳溪杂货铺"));
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, "50.30");
    // This leaves 35.80, kept as 36 liang and -20 wen, so the save has to carry negative wen. It
    // also puts an outlay into the books.
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Minus, "14.50");
    for (int i = 0; i < 4; ++i) GainHallvarState("门规森严");
    auto& warehouse = System<ArticleSystem>();
    warehouse.AddArticleWareHouse(GenerateNativeAffixAriticle("拦江", "白蜡枪"));
    warehouse.AddArticleWareHouse(GenerateNativeAffixAriticle("破旧", "柴刀"));
    warehouse.AddArticleWareHouse("麦粉");
    GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;
    AddLeader();
    // Taken after the last change, or the comparison would miss what was added later.
    auto before = Everything();

    auto save = [](auto callback) { VellmoorGameSaveMgr::Instance().SaveGameDataLocal(0, callback); };
    ASSERT_EQ(ResultOf(save), 0);
    Restart();
    AddPartsByName();
    // Loading follows Restart and AddPartsByName. A failed load ends the test here, before
    // Everything looks for a shop that may not be there.
    ASSERT_EQ(ResultOf([](auto callback) { LoadGameSave(0, callback); }), 0);
    EXPECT_EQ(Everything(), before);
}

}  // namespace
}  // namespace Vellmoor
