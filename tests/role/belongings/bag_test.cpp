// What people carry and wear.
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "role/people.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class Bags : public People {
  protected:
    Shared<ArticleInstanceSP> Give(const char* key, int count = 1, bool isPrivate = false) {
        auto article = GenerateNativeAriticle(key);
        // Count and privacy are set before the article is handed over, because they decide which
        // stack it joins. When it joins an existing stack, the article returned is not the one
        // that holds the total.
        article->SetArticleCount(count);
        article->SetIsPrivate(isPrivate);
        AddArticle(*hero, article);
        return article;
    }

    Shared<RoleSP> hero = Make("秋白露");
};

TEST_F(Bags, StackMaterialsOfOneOwner) {
    auto iron = Give("生铁", 2);
    Give("生铁", 3);
    Give("生铁", 1, true);
    // 2 and 3 make one stack of 5, and the private piece stays apart.
    EXPECT_EQ(GetArticleList(*hero).size(), 2u);
    EXPECT_EQ(iron->ArticleCount(), 5);
    // Removing by key takes from the shared stack here; the private piece is the one still left at
    // the end.
    RemoveArticle(*hero, "生铁", 4);
    EXPECT_EQ(iron->ArticleCount(), 1);
    RemoveArticle(*hero, iron, 1);
    EXPECT_FALSE(iron->InBackpack());
    EXPECT_EQ(GetArticleList(*hero).size(), 1u);
}

TEST_F(Bags, HoldOnePieceOfEachKindThatIsWorn) {
    int skill = BattleAttr(*hero).GetShenShou();
    auto bamboo = Give("竹剑"), steel = Give("青锋剑");
    SetCurrentEquipment(*hero, steel);
    SetCurrentEquipment(*hero, bamboo);
    EXPECT_FALSE(steel->IsEquiped());
    // Only the bamboo sword's 3 points count; putting it on took the steel one off.
    EXPECT_EQ(BattleAttr(*hero).GetShenShou(), skill + 3);

    RemoveArticle(*hero, bamboo, 1);
    EXPECT_EQ(BattleAttr(*hero).GetShenShou(), skill) << "what is gone helps nobody";
    EXPECT_FALSE(bamboo->IsEquiped());
}

TEST_F(Bags, KeepAWeaponThatContentForgets) {
    auto sword = Give("青锋剑");
    SetCurrentEquipment(*hero, sword);
    sword->SetSourceKey("失传的剑");
    // Without its rows the sword has to look up its key again, and the content has none for it.
    sword->rows = nullptr;  // as after loading
    RefreshTriggerMachine(*hero);
    EXPECT_EQ(GetCurrentEquipment(*hero, ArticleType::Weapon), nullptr);
    SetCurrentEquipment(*hero, Give("竹剑"));
    // It can no longer be wielded, but it still has to be removable.
    RemoveArticle(*hero, sword, 1);
    EXPECT_FALSE(sword->InBackpack());
}

TEST_F(Bags, HoldWhatTheirOwnerLikes) {
    EXPECT_EQ(GetHobbyString(*hero), "清茶(2)、古籍(3)、赌局(-5)");
    EXPECT_EQ(GetArticleHobby(*hero, *Give("旧县志")), 3);
    EXPECT_EQ(GetArticleHobby(*hero, *Give("象牙骰")), -5);
    AddHobby(*hero, "清茶", 9);
    EXPECT_EQ(*GetHobbyDic(*hero).Find("清茶"), 2) << "an old taste stays";
}

}  // namespace
}  // namespace Vellmoor
