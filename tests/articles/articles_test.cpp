// Articles of the real content: what they are called, what they are worth, and how they come into being.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_lists.h"
#include "articles/article_system.h"
#include "articles/recipes.h"
#include "articles/records/article_instance_sp.h"
#include "articles/stable.h"
#include "articles/tables/article_table.h"
#include "base/random.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::ElementsAre;
using Article = Shared<ArticleInstanceSP>;

class Articles : public RunningGame {
  protected:
    ArticleSystem& WareHouse() { return System<ArticleSystem>(); }
    std::vector<std::string> Names(const ArticleSystem::Articles& articles) {
        std::vector<std::string> names;
        for (const auto& article : articles) names.push_back(ArticleFacts::Name(*article));
        return names;
    }
    // The articles are dropped after they are counted. None goes from here into the warehouse,
    // where it would change the chances of the next.
    int CountTreasures(const char* key, int count) {
        int treasures = 0;
        for (int i = 0; i < count; ++i) treasures += GenerateNativeAffixAriticle(key)->IsTreasure() ? 1 : 0;
        return treasures;
    }
};

TEST_F(Articles, AreCalledAndWorthWhatTheirAffixMakesOfThem) {
    struct Case {
        const char *affix, *key, *name;
        int worth;
    };
    // The affix decides how the name is joined, too: 破旧 takes a 的 before 柴刀, while 拦江 stands right
    // before 白蜡枪.
    for (const auto& [affix, key, name, worth] :
         {Case{"破旧", "柴刀", "破旧的柴刀", 6}, {"拦江", "白蜡枪", "拦江白蜡枪", 270}}) {
        auto article = GenerateNativeAffixAriticle(affix, key);
        EXPECT_EQ(ArticleFacts::Name(*article), name);
        EXPECT_EQ(ArticleFacts::Worth(*article), worth);
    }
    auto treasure = GenerateNativeAffixAriticle("拦江", "白蜡枪");
    EXPECT_THAT(ArticleEffects::GetAllEffectScript(*treasure),
                Contains("TRGT1battleEffectProbAdd:击退概率,10"));
    // A key that nothing is known by gives null, and what went wrong is found among the errors.
    EXPECT_FALSE(GenerateNativeAriticle("没有这样东西"));
    EXPECT_EQ(Errors().size(), 2u);
}

TEST_F(Articles, AreTreasuresByHalfAChanceUntilTheSectHasThem) {
    // The seed makes the draws repeatable. For 1000 even chances the standard deviation is about
    // 16, so 60 leaves room for nearly four of them if the order of draws ever changes.
    SharedRandom().Seed(7);
    EXPECT_NEAR(CountTreasures("白蜡枪", 1000), 500, 60);
    WareHouse().AddArticleWareHouse(GenerateNativeAffixAriticle("拦江", "白蜡枪"));
    EXPECT_EQ(CountTreasures("白蜡枪", 100), 0);
}

TEST_F(Articles, OfAUsedUpKindAreWorthTheirRest) {
    auto wine = GenerateNativeAriticle("老酒");
    EXPECT_EQ(wine->MaxUseCount(), 3);
    EXPECT_EQ(ArticleFacts::Worth(*wine), 10);
    // The count is that of the uses left: 10 * 1 / 3 gives 3 in whole numbers.
    wine->SetCurrentUseCount(1);
    EXPECT_EQ(ArticleFacts::Worth(*wine), 3);
    // A maximum of 0 leaves no share to reckon with, so the article has its full worth and nothing
    // is divided by zero.
    wine->SetMaxUseCount(0);
    EXPECT_EQ(ArticleFacts::Worth(*wine), 10);
}

TEST_F(Articles, AreMadeBetterByTheirMaterials) {
    auto iron = GenerateNativeAriticle("生铁"), wood = GenerateNativeAriticle("杉木");
    auto recipe = ArticleCompositionTable::GetArticleCompositionTable("厚背刀");
    Article plain;
    // The making may add an affix, which would change worth and effects, so it is repeated until
    // the affix key is empty. plain starts as null, hence the first condition.
    while (!plain || !plain->AffixKey().empty())
        plain = GenerateCompositionAriticle(*recipe, *iron, *wood, 3);
    EXPECT_EQ(ArticleFacts::Level(*plain), 2);
    EXPECT_EQ(ArticleFacts::Worth(*plain), 33);
    EXPECT_THAT(ArticleEffects::GetAllEffectScript(*plain), Contains("TRGT1roleDerivedAttrAdd:外劲,8"));
}

TEST_F(Articles, StackInTheWarehouseOnlyAsMaterials) {
    auto flour = GenerateNativeAriticle("麦粉");
    flour->SetArticleCount(3);
    for (int i = 0; i < 2; ++i) {
        WareHouse().AddArticleWareHouse(flour);
        WareHouse().AddArticleWareHouse("柴刀");
        WareHouse().AddArticleWareHouse("残图·水门");
    }
    // Held as a reference to the living list, so the removals below show in articles without
    // asking for it again.
    const auto& articles = WareHouse().GetWareHouseArticleList();
    // Six calls leave five entries, because the second flour went into the first: 3 + 3 = 6. The
    // two 柴刀 stay apart.
    EXPECT_THAT(Names(articles), ElementsAre("麦粉", "柴刀", "断雁寨布防", "残图·水门", "柴刀"));
    EXPECT_EQ(articles[0]->ArticleCount(), 6);

    WareHouse().RemoveArticleWareHouse("麦粉", 5);
    EXPECT_EQ(articles[0]->ArticleCount(), 1);
    // Taking the last piece removes the entry itself. The 柴刀 removed next by its key is the first
    // of the two; the one at the end stays.
    WareHouse().RemoveArticleWareHouse("麦粉", 1);
    WareHouse().RemoveArticleWareHouse("柴刀");
    EXPECT_THAT(Names(articles), ElementsAre("断雁寨布防", "残图·水门", "柴刀"));
}

TEST_F(Articles, AreShownByNameAndLevel) {
    ArticleSystem::Articles list;
    for (const char* key : {"白蜡枪", "柴刀", "粗布衣", "柴刀"}) list.push_back(GenerateNativeAriticle(key));
    // The second 柴刀 was put in behind 粗布衣 and has to move up beside its like.
    EXPECT_THAT(Names(SortFacilityEquipmentList(list)), ElementsAre("白蜡枪", "柴刀", "柴刀", "粗布衣"));
}

TEST_F(Articles, ThatAreHorsesLendTheirPower) {
    WareHouse().AddArticleWareHouse("青骢马");
    WareHouse().AddArticleWareHouse("柴刀");
    // A reference to the field itself, so every check below reads the present value.
    auto& power = GameRuntimeData::Instance()->CurrentHorsePower;
    auto horse = GetHorseList().at(0);
    EquipHorse(*horse);
    EXPECT_EQ(power, 30);
    EXPECT_EQ(GetEquipedHorseMaxWeight(), 20);
    EXPECT_FALSE(horse->CanUnEquip());
    UnEquipHorse(*horse);
    EXPECT_EQ(power, 0);
    // Index 1 is the 柴刀, which was added second. It is no horse and is refused with an error.
    EquipHorse(*WareHouse().GetWareHouseArticleList()[1]);
    EXPECT_THAT(Errors(), ElementsAre(testing::HasSubstr("尝试装备非马匹物品")));

    // Equipping the same horse twice must add its 30 once, not make 60.
    for (int i = 0; i < 2; ++i) EquipHorse(*horse);
    EXPECT_EQ(power, 30) << "it is in use already";
    WareHouse().RemoveArticleWareHouse(horse);
    EXPECT_EQ(power, 0) << "nobody rides a horse that was sold";
}

TEST_F(Articles, AreNeverLeftPlainByALuckyDraw) {
    for (const char* key : {"柴刀", "粗布衣", "竹哨", "折扇", "桂花糕", "秘籍·推云掌"}) {
        // Level 0, an article without gain or loss, is left out. For the others the affix must
        // have exactly the level asked for, whatever the kind of article.
        for (int level : {-3, -2, -1, 1, 2, 3}) {
            auto article = GenerateNativeAriticle(key);
            InitAriticleAffixGainFrom(*article, level, false);
            EXPECT_EQ(ArticleFacts::AffixLevel(*article), level) << key;
        }
    }
}

TEST_F(Articles, GetAffixesByHowTheyCompareWithTheirOwner) {
    SharedRandom().Seed(7);
    std::map<int, int> drawn;
    // Both levels are equal here, so most draws give 0.
    for (int i = 0; i < 10000; ++i) ++drawn[ComputerArticleAffixGainLv(2, 2)];
    EXPECT_NEAR(drawn[0], 8000, 200);
    // One step up is expected 1600 * 0.725 = 1160 times and one step down 1600 * 0.275 = 440
    // times. With the 8000 zeros that makes 9600; the other 400 or so are not checked.
    EXPECT_NEAR(drawn[1], 1600 * 0.725, 150);
    EXPECT_NEAR(drawn[-1], 1600 * 0.275, 150);
    EXPECT_NO_THROW(ComputerArticleAffixGainLv(0, 0));
}

}  // namespace
}  // namespace Vellmoor
