// Heroes wear, eat and read what the sect has.
#include "sect/warehouse/article_use.h"

#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "game/records/game_runtime_data.h"
#include "role/attributes/base_attributes.h"
#include "role/belongings/bag.h"
#include "role/people.h"
#include "role/pick_roles.h"
#include "role/wuxue/martial_arts.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "sect/hallvar_system.h"
#include "sect/warehouse/carried_articles.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using Article = Shared<ArticleInstanceSP>;

// Lets a hero use articles from the warehouse or his bag and checks where they end up, what they
// do to him and that the use comes to its end. Use starts it, lets a moment pass and counts the
// callback in finished_. Without a role it asks who is meant, and AnswerTo has to supply the reply
// beforehand. During a use the game memory keeps the article and its user, and both must be gone
// afterwards. Stored and Carried set up the two places an article can come from.
class ArticleUse : public People {
  protected:
    ArticleUse() {
        GameRuntimeData::Instance()->XiaKeMembers.push_back(hero_);
        GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;
    }
    static std::vector<std::string> Names(const std::vector<Article>& articles) {
        std::vector<std::string> names;
        for (const auto& article : articles) names.push_back(ArticleFacts::Name(*article));
        return names;
    }
    std::vector<std::string> WareHouse() { return Names(System<ArticleSystem>().GetWareHouseArticleList()); }
    std::vector<std::string> Bag() { return Names(hero_->ArticleList.Get()); }
    Article Stored(const char* key) {
        System<ArticleSystem>().AddArticleWareHouse(key);
        return System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey(key);
    }
    Article Carried(const char* key) {
        auto article = GenerateNativeAriticle(key);
        XiaKeExtension::AddArticle(*hero_, article);
        return article;
    }
    // UseAricle reports its end through the callback, so time has to pass before a test looks at
    // the outcome.
    void Use(const Shared<RoleSP>& role, const Article& article) {
        UseAricle(role, article, [this] { ++finished_; });
        Pass(0.1f);
    }
    // True if either of the two entries is left, so a half-cleared memory is noticed too.
    bool IsRemembered() {
        namespace Memory = GameMemeoryDataSystemKey;
        auto& memory = System<GameMemorySystem>();
        return memory.HasData(Memory::UsingArticle) || memory.HasData(Memory::ArticleUser);
    }

    Shared<RoleSP> hero_ = Make("石敢");
    int finished_ = 0;
};

TEST_F(ArticleUse, SwapsWhatIsWornWithTheWarehouseAtHome) {
    // Emptied first, so that what the hero was made with does not show up in the lists.
    hero_->ArticleList.clear();
    Use(hero_, Stored("柴刀"));
    // At home the cleaver he wore goes to the warehouse as soon as the sword takes its place.
    Use(hero_, Stored("竹剑"));
    EXPECT_THAT(Bag(), ElementsAre("竹剑"));
    EXPECT_THAT(WareHouse(), ElementsAre("柴刀"));
    EXPECT_TRUE(hero_->ArticleList[0]->IsEquiped());

    // Away from home the sword stays in the bag and is merely taken off.
    GameRuntimeData::Instance()->LastRunGameState = GameStatus::XingXia;
    Use(hero_, Carried("白蜡枪"));
    EXPECT_THAT(Bag(), ElementsAre("竹剑", "白蜡枪"));
    EXPECT_FALSE(hero_->ArticleList[0]->IsEquiped());
    EXPECT_EQ(finished_, 3);
    EXPECT_FALSE(IsRemembered());
}

TEST_F(ArticleUse, HelpsLessWhoeverTakesMuch) {
    auto medicine = Carried("金创药");
    EXPECT_THAT(VellmoorGameUtility::ExtractArticleTriggerDesc(*medicine),
                ElementsAre("恢复气血160", "抗药+1"));
    hero_->Hp = 1;
    Use(hero_, medicine);
    EXPECT_EQ(hero_->Hp, 161);
    Use(hero_, medicine);
    // The first dose left one point of resistance, so the second heals 160 * 0.7 = 112.
    EXPECT_EQ(hero_->Hp, 161 + 112) << "three tenths are lost on him by now";
}

TEST_F(ArticleUse, SpendsOneUseForEachOfTheChosen) {
    hero_->ArticleList.clear();
    auto wine = Stored("老酒");
    AnswerTo<PickRoles>([](const PickRoles& asked) {
        EXPECT_EQ(asked.maxSelectCount, 3);
        // The same hero may be chosen twice. Of three uses two are spent, which leaves 1.
        return PickRoles::Answer{asked.selectRoles[0], asked.selectRoles[0]};
    });
    Use(nullptr, wine);
    EXPECT_EQ(wine->CurrentUseCount(), 1);
    // Leaves the question without a reply. No use is spent, yet the end is still reported, so
    // finished_ comes to 2.
    AnswerTo<PickRoles>([](const PickRoles&, const auto& /*reply*/) {});
    Use(nullptr, wine);
    EXPECT_EQ(wine->CurrentUseCount(), 1) << "nobody was chosen";
    EXPECT_EQ(finished_, 2);

    // The last use removes the wine from the warehouse. This call takes the hero directly and has
    // no callback, so finished_ does not count it.
    UseArticle(hero_, wine);
    EXPECT_THAT(WareHouse(), ElementsAre());
    auto cake = Carried("桂花糕");
    Use(hero_, cake);
    EXPECT_THAT(Bag(), ElementsAre());
}

TEST_F(ArticleUse, EndsAlsoWhenTheReaderIsNotGoodEnough) {
    // Pushes the attribute below what the book asks for. The book is kept, the hero learns nothing
    // and a message appears, but the use still ends and its memory is cleared.
    XiaKeExtension::ForceSetXiaKeBaseAttribute(*hero_, "外功", 3);
    hero_->ArticleList.clear();
    Use(hero_, Carried("秘籍·鹤影剑法"));
    EXPECT_THAT(Bag(), ElementsAre("《鹤影剑法》"));
    EXPECT_FALSE(XiaKeExtension::HasWuXue(*hero_, "鹤影剑法"));
    EXPECT_TRUE(ZRUIManager::Instance().GetUI("UISystemPopUpTipsPanel"));
    EXPECT_EQ(finished_, 1);
    EXPECT_FALSE(IsRemembered());
}

TEST_F(ArticleUse, TeachesAHeroOrTheSect) {
    hero_->ArticleList.clear();
    Use(hero_, Carried("秘籍·推云掌"));
    EXPECT_TRUE(XiaKeExtension::HasWuXue(*hero_, "推云掌"));
    EXPECT_THAT(Bag(), ElementsAre());

    // No reader is chosen, which means that the sect itself learns.
    AnswerTo<SelectWuXueMiJiReader>([](const SelectWuXueMiJiReader&) { return Shared<RoleSP>(); });
    for (int i = 0; i < 2; ++i) {
        System<ArticleSystem>().AddArticleWareHouse("秘籍·推云掌");
        // The first book teaches the sect and is spent. The second is kept, so the one left in the
        // list is the proof.
        Use(nullptr, System<ArticleSystem>().GetWareHouseArticleList().back());
    }
    EXPECT_TRUE(System<HallvarSystem>().HasHallvarWuXue("推云掌"));
    EXPECT_THAT(WareHouse(), ElementsAre("《推云掌》")) << "the sect knew it already";
}

TEST_F(ArticleUse, GivesBackWhatIsNeitherWornNorPrivate) {
    hero_->ArticleList.clear();
    auto sword = Carried("竹剑"), flour = Carried("麦粉"), fan = Carried("折扇");
    XiaKeExtension::SetCurrentEquipment(*hero_, sword);
    // Four join the one already stored and make a stack of 5. The wine finds no stack of its own
    // kind and comes after it, while the worn sword and the private fan stay with the hero.
    flour->SetArticleCount(4);
    fan->SetIsPrivate(true);
    Carried("老酒");
    Stored("麦粉");
    CheackXiaKeGiveBackArticle();
    EXPECT_THAT(Bag(), ElementsAre("竹剑", "折扇"));
    EXPECT_THAT(WareHouse(), ElementsAre("麦粉", "老酒"));
    EXPECT_EQ(System<ArticleSystem>().GetWareHouseArticleList()[0]->ArticleCount(), 5);
}

}  // namespace
}  // namespace Vellmoor
