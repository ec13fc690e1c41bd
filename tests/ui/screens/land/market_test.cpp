// Shops, workshops and whatever is handed over, played by touches.
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "engine/widgets/toggle.h"
#include "game/records/game_runtime_data.h"
#include "sect/hallvar_system.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/small_land.h"
#include "story/scenes/hand_in.h"
#include "story/scenes/scene_windows.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;
using testing::Not;
using Article = Shared<ArticleInstanceSP>;

// Plays the windows for trade, handing in and picking by touch, and checks the purse, the
// warehouse and the answer afterwards. Store fills the warehouse before a window is asked for,
// Turn clicks a toggle and waits, and Shows and All read what is displayed. The callbacks given to
// Ask write into variables of the test, so these are looked at only after Pass and have to live as
// long as the request.
class Market : public PlayedScreens {
  protected:
    static constexpr char shopWindow[] = "UITransactionPopUpWin";

    static const std::vector<Article>& WareHouse() {
        return System<ArticleSystem>().GetWareHouseArticleList();
    }
    // Gives back the last entry of the warehouse. That is the new article on a fresh warehouse;
    // for a material that stacks it is the whole stack, so three calls for 生铁 give one entry with
    // a count of 3. An empty warehouse needs a count of at least 1.
    static Article Store(const char* key, int count = 1) {
        for (int i = 0; i < count; ++i) System<ArticleSystem>().AddArticleWareHouse(key);
        return WareHouse().back();
    }
    void Turn(const std::string& window, const std::string& toggle) {
        engine::Player(GetEngine()).Click(*On(window, toggle).Get<engine::Toggle>());
        Pass(0.2f);
    }
    static size_t RowsOf(const std::string& window) { return On(window, "articleContent").Children().size(); }
    static std::string All(const std::string& window) {
        return DescribeControls(Windows().GetUI(window)->GetNode());
    }
};

TEST_F(Market, BuysTwoOfThreeRootsAndListsTheThird) {
    AddPlace("柳溪杂货铺", 15);
    Store("野山参", 3);
    Ask(TradeWith{.shop = CreateTransaction("柳溪杂货铺", "柳溪杂货铺")});
    Pass(0.3f);
    Turn(shopWindow, "sellToggle");
    // Goes from shelf to shelf until the roots are in sight. Were they on none, the lookup of a
    // toggle beyond the last would fail and end the search.
    for (int shelf = 0; All(shopWindow).find("野山参") == std::string::npos; ++shelf)
        Turn(shopWindow, "articleTypeSwitchToggle[" + std::to_string(shelf) + "]");
    // The purse does not start at a fixed sum here, so the gain is taken as a difference.
    int before = System<HallvarSystem>().GetHallvarMoney().liang;
    Turn(shopWindow, "articleContent[0].selectToggle");
    // Ticking takes one root and this button a second: 42 for two, which is 21 each. One of the
    // three stays behind and must still be listed.
    Press(shopWindow, "addBtn");
    EXPECT_EQ(Shows(shopWindow, "moneyText[1]"), "获得银两：42");
    Press(shopWindow, "confirmBtn");
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang - before, 42);
    EXPECT_EQ(Shows(shopWindow, "moneyText[2]"), "店铺金额：193");
    EXPECT_THAT(All(shopWindow), HasSubstr("野山参"));

    // The next shop has shelves of its own.
    AddPlace("秋氏药庄", 15);
    // The first shop's window has not been closed, so nothing of its shelves may linger when the
    // new shop takes over.
    Ask(TradeWith{.shop = CreateTransaction("秋氏药柜", "秋氏药庄")});
    Pass(0.3f);
    EXPECT_EQ(Shows(shopWindow, "titleText"), "秋氏药柜");
    EXPECT_THAT(All(shopWindow), Not(HasSubstr("图纸")));
}

TEST_F(Market, MakesOneDealOfWhatIsTickedOnSeveralShelves) {
    AddPlace("柳溪杂货铺", 15);
    auto shop = CreateTransaction("柳溪杂货铺", "柳溪杂货铺");
    // Only two goods with known prices remain, 14 and 20, and the purse set below holds exactly
    // their sum of 34.
    shop->GoodsList.clear();
    PutawayGoods(*shop, "杂货", GenerateNativeAriticle("柴刀"), 14);
    PutawayGoods(*shop, "图纸", GenerateNativeAriticle("白蜡枪"), 20);
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 34);
    Ask(TradeWith{.shop = shop});
    Pass(0.5f);
    auto deal = On(shopWindow, "confirmBtn").Get<engine::Button>();
    EXPECT_FALSE(deal->IsInteractable());
    Turn(shopWindow, "articleContent[0].selectToggle");
    // Changing the shelf must not drop the tick; a line of text tells what is still ticked where
    // the player no longer looks.
    Turn(shopWindow, "articleTypeSwitchToggle[1]");
    EXPECT_THAT(All(shopWindow), HasSubstr("别的架上勾了柴刀"));
    Turn(shopWindow, "articleContent[0].selectToggle");
    EXPECT_EQ(Shows(shopWindow, "moneyText[1]"), "花费金额：34");

    Turn(shopWindow, "articleTypeSwitchToggle[0]");
    EXPECT_TRUE(On(shopWindow, "articleContent[0].selectToggle").Get<engine::Toggle>()->IsOn());
    // Unticking takes only this price off again, 34 - 14 = 20, and the next click on it puts it
    // back for the deal.
    Turn(shopWindow, "articleContent[0].selectToggle");
    EXPECT_EQ(Shows(shopWindow, "moneyText[1]"), "花费金额：20");
    Turn(shopWindow, "articleContent[0].selectToggle");

    Press(shopWindow, "confirmBtn");
    // One confirmation sells from both shelves, so the list is empty, the sum returns to 0 and the
    // button locks again.
    EXPECT_EQ(shop->GoodsList.Get().size(), 0u);
    EXPECT_EQ(Shows(shopWindow, "moneyText[1]"), "花费金额：0");
    EXPECT_FALSE(deal->IsInteractable()) << "that was all";
}

TEST_F(Market, ShowsSixtyGoods) {
    AddPlace("柳溪杂货铺", 15);
    auto shop = CreateTransaction("柳溪杂货铺", "柳溪杂货铺");
    for (int i = 0; i < 60; ++i) PutawayGoods(*shop, "杂货", GenerateNativeAriticle("柴刀"), 14);
    Ask(TradeWith{.shop = shop});
    Pass(0.5f);
    // A lower bound, because this shop's own goods were not cleared and may be listed beside the
    // sixty.
    EXPECT_GE(RowsOf(shopWindow), 60u);
}

TEST_F(Market, HandsOverThePickedSpearAndKeepsTheOther) {
    Store("白蜡枪");
    auto treasure = GenerateNativeAriticle("白蜡枪");
    // Both spears come from the same key. The mark tells them apart, and the answer is compared
    // with this very record.
    treasure->SetIsTreasure(true);
    System<ArticleSystem>().AddArticleWareHouse(treasure);
    std::vector<Article> answer;
    Ask(&System<HallvarSystem>(), HandInArticles{WareHouse(), "ArticleType#Weapon#1", "WareHouse"},
        [&](const auto& given) { answer = given.value_or(std::vector<Article>()); });
    Pass(0.3f);
    constexpr char window[] = "UISubmitArticles";
    Press(window, "boxContent[0].slotButton");
    Turn(window, "chooserContent[1].toggle");
    Press(window, "confirmBtn");
    Pass(0.5f);
    EXPECT_EQ(answer, std::vector{treasure});
}

TEST_F(Market, MaterialsComeBackWhenNothingIsHandedOver) {
    Store("生铁", 5);
    // Starts as true, so that false at the end proves the callback came and brought nothing.
    bool hasAnswer = true;
    Ask(&System<HallvarSystem>(), HandInArticles{WareHouse(), "ArticleType#Material#2", "WareHouse"},
        [&](const auto& given) { hasAnswer = given.has_value(); });
    Pass(0.3f);
    constexpr char window[] = "UISubmitArticles";
    Press(window, "boxContent[0].slotButton");
    Turn(window, "chooserContent[0].toggle");
    // Ticking takes a piece out of the warehouse at once, 5 to 4, before anything is confirmed;
    // cancelling has to put it back.
    EXPECT_EQ(WareHouse()[0]->ArticleCount(), 4);
    Press(window, "cancelBtn");
    Pass(0.5f);
    EXPECT_EQ(WareHouse()[0]->ArticleCount(), 5);
    EXPECT_FALSE(hasAnswer);
}

TEST_F(Market, PicksSoManyOfAMaterialAndNothingOfNothing) {
    PickArticle asked;
    for (int i = 0; i < 60; ++i) asked.articles.push_back(GenerateNativeAriticle("柴刀"));
    auto iron = Store("生铁", 3);
    // The iron comes after sixty choppers and belongs to another class, so the first list has
    // exactly 60 rows and the iron is found behind the third toggle.
    asked.articles.push_back(iron);
    std::optional<PickArticle::Answer> answer;
    Ask(&System<HallvarSystem>(), asked, [&](const auto& picked) { answer = picked; });
    Pass(0.5f);
    constexpr char window[] = "UISelectArticlDetailPopuWin";
    EXPECT_EQ(RowsOf(window), 60u);
    Turn(window, "classifyToggle[2]");
    // From one piece to two, out of the three in store.
    Press(window, "addBtn");
    Press(window, "confirmBtn");
    Pass(0.5f);
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->article, iron);
    EXPECT_EQ(answer->count, 2);

    // Emptied first, so that the check below cannot pass on the earlier answer.
    answer.reset();
    // Nothing is ticked this time, so confirming must give the suggested article. It is one of
    // sixty alike, and the record itself is compared, not the name.
    asked.suggestion = asked.articles[7];
    Ask(&System<HallvarSystem>(), asked, [&](const auto& picked) { answer = picked; });
    Pass(0.5f);
    Press(window, "confirmBtn");
    Pass(0.5f);
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->article, asked.suggestion) << "the player looks at it first";

    // Two variables, because a callback that never came and an answer without an article would
    // otherwise look the same.
    bool isAnswered = false, hasAnswer = true;
    Ask(&System<HallvarSystem>(), PickArticle(), [&](const auto& picked) {
        isAnswered = true;
        hasAnswer = picked.has_value();
    });
    Pass(0.5f);
    EXPECT_FALSE(On(window, "confirmBtn").Get<engine::Button>()->IsInteractable());
    Press(window, "closeBtn");
    Pass(0.5f);
    EXPECT_TRUE(isAnswered);
    EXPECT_FALSE(hasAnswer);
}

}  // namespace
}  // namespace Vellmoor
