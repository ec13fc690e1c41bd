/*
 * Checks the operations that a role's day is made of: gifts, thefts, trade and new traits. They
 * change the articles, money, relations and traits of the roles directly, and what a report is to
 * mention is left in DetailsToTell(). Gifts and thefts are handed both roles, while trade and the
 * random trait work for the hero of the Participants alive at the time. The fixture takes two
 * members and empties their articles, so that what is counted comes from the test itself.
 */
#include "life/behavior_operations.h"

#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "life/living_sect.h"
#include "life/participants.h"
#include "life/report_texts.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class Operations : public LivingSect {
  protected:
    // hero and other are set by their initialisers before this body runs, although they are
    // declared below it.
    Operations() {
        for (const auto& role : {hero, other}) {
            role->ArticleList.Edit().clear();
            SetWage(*role, {16, 0});
        }
    }
    static Shared<ArticleInstanceSP> Give(RoleSP& role, std::string_view key, int count = 1) {
        auto article = GenerateNativeAriticle(key);
        article->SetArticleCount(count);
        AddArticle(role, article);
        return article;
    }
    static int CountOf(const RoleSP& role, std::string_view key) {
        auto article = GetArticleMatchSourceKey(role, key);
        return article ? article->ArticleCount() : 0;
    }

    Shared<RoleSP> hero = People().GetXiaKeMembers()[1], other = People().GetXiaKeMembers()[2];
};

TEST_F(Operations, GiftsCountByWorthTasteAndTies) {
    // A copy of the fan's row under a new key, so everything but key, worth and tag stays that of
    // a real article.
    auto row = MakeShared<ArticleTable>(*ArticleTable::GetArticleTable("折扇"));
    row->key = "怪扇";
    row->worth = "40";
    row->tag = "怪";
    AddRow(row);
    AddHobby(*other, "怪", -1);
    for (const auto& trait : Traits(GetRoleTraits(*hero))) RemoveTraits(*hero, {trait});
    for (const auto& trait : Traits(GetRoleTraits(*other))) RemoveTraits(*other, {trait});
    ChangeRelationNumber(*other, hero->Key, 60, true);
    // The result is the change of the relation, 60 - 4 = 56, and the fan changes hands all the
    // same. At a relation of 100, the same gift costs nothing.
    EXPECT_EQ(BehaviorGift(hero, other, GenerateNativeAriticle("怪扇"), {20, 5, 0.02f}), -4);
    EXPECT_EQ(GetRelationNumberWithSb(*other, hero->Key), 56);
    EXPECT_EQ(CountOf(*other, "怪扇"), 1);

    ChangeRelationNumber(*other, hero->Key, 100, true);
    EXPECT_EQ(BehaviorGift(hero, other, GenerateNativeAriticle("怪扇"), {20, 5, 0.02f}), 0);
}

TEST_F(Operations, APresentOfTheLeaderIsNotGivenAway) {
    auto leader = Leader();
    BehaviorGift(leader, hero, GenerateNativeAriticle("折扇"), {20, 5, 0.02f});
    // "Useless" leaves it to the giver to pick from what he has. The leader's fan is all there is,
    // so nothing is handed over.
    BehaviorGift(hero, other, "Useless", {20, 5, 0.02f});
    EXPECT_EQ(CountOf(*hero, "折扇"), 1);
    EXPECT_EQ(CountOf(*other, "折扇"), 0);
}

TEST_F(Operations, WhoeverIsIllTakesTheMedicineThatHeIsGiven) {
    BehaviorGift(Leader(), hero, GenerateNativeAriticle("清心茶"), {20, 5, 0.02f});
    EXPECT_EQ(CountOf(*hero, "清心茶"), 1) << "he isn't ill yet";
    // Illness decides: without 风寒 the tea is kept, with it the tea is used up at once and the
    // trait goes.
    AddTrait(*other, "风寒", RoleTraitPermission::Public);
    BehaviorGift(Leader(), other, GenerateNativeAriticle("清心茶"), {20, 5, 0.02f});
    EXPECT_FALSE(HasTrait(*other, "风寒"));
    EXPECT_EQ(CountOf(*other, "清心茶"), 0);
}

TEST_F(Operations, OnePieceOfAStackChangesHands) {
    // Only one piece leaves the stack of 2, so the receiver needs an object of his own; with a
    // shared one, both would count the same pieces. The stolen piece then joins his, 1 + 1 = 2.
    auto stack = Give(*hero, "杉木", 2);
    BehaviorGift(hero, other, "Useless", {20, 5, 0.02f});
    EXPECT_EQ(CountOf(*hero, "杉木"), 1);
    EXPECT_EQ(CountOf(*other, "杉木"), 1);
    BehaviorTheft(other, hero);
    EXPECT_EQ(CountOf(*hero, "杉木"), 0);
    EXPECT_EQ(CountOf(*other, "杉木"), 2);
    EXPECT_FALSE(GetArticleMatchSourceKey(*other, "杉木") == stack);
}

TEST_F(Operations, AThiefFindsSomethingEverywhere) {
    ChangePersonalMoney(*hero, Sign::Becomes, 0);
    ChangePersonalMoney(*other, Sign::Becomes, 0);
    // An empty purse doesn't stop the theft: the victim goes from 0 to -1, and there is still an
    // amount to tell.
    BehaviorTheft(hero, other);
    EXPECT_EQ(GetPersonalMoneyLiang(*hero), 1);
    EXPECT_EQ(GetPersonalMoneyLiang(*other), -1);
    EXPECT_EQ(DetailsToTell().article, "1两");
}

TEST_F(Operations, WhoTradesKnowsTheWorth) {
    // The sale and the purchase name no role; this object says who acts, so it has to live as long
    // as they are called.
    Participants participants(hero);
    ChangePersonalMoney(*hero, Sign::Becomes, 0);
    Give(*hero, "折扇");
    // Held here because its worth is needed after the sale has taken it from the list. He gets 0.5
    // of that worth, in whole liang.
    auto dearest = Give(*hero, "皮甲");
    BehaviorSell("HightPrice", 0.5f);
    EXPECT_FALSE(HasArticleMatchSourceKey(*hero, "皮甲"));
    EXPECT_EQ(GetPersonalMoneyLiang(*hero), ArticleFacts::Worth(*dearest) / 2);

    ChangePersonalMoney(*hero, Sign::Becomes, 14);
    BehaviorPurchase("柳溪杂货", 1);
    EXPECT_LT(GetPersonalMoneyLiang(*hero), 14);
    EXPECT_EQ(hero->ArticleList.size(), 2u);
    EXPECT_TRUE(hero->ArticleList[1]->IsPrivate()) << "it is his own";
}

TEST_F(Operations, ATraitThatIsRefusedIsNotTold) {
    Participants participants(hero);
    for (const auto& trait : Traits(GetRoleTraits(*hero))) RemoveTraits(*hero, {trait});
    GainTrait(*hero, "静如深潭", RoleTraitPermission::Public);
    auto set = MakeShared<ElementSets>();
    set->key = "脾气两种";
    set->valueStr1 = "急性子\n手脚麻利";
    set->InitBind();
    AddRow(set);
    // Empties what earlier steps may have left, so that the trait read below can only come from
    // the random draw.
    DetailsToTell() = {};
    // 急性子 is refused to somebody who has 静如深潭, so of the two only 手脚麻利 can be gained and told.
    BehaviorRandomTrait("脾气两种");
    EXPECT_EQ(DetailsToTell().trait, "手脚麻利");
}

}  // namespace
}  // namespace Vellmoor
