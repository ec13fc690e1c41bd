// A fight as others ask for it: what it brings, what it costs, and that whoever is sparred with stays who he
// is.
#include "app/core/requests/request.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "battle/battle_system.h"
#include "battle/settlement/settlement_of_fight.h"
#include "battle/setup/field_of_fight.h"
#include "places/game_territory_system.h"
#include "role/belongings/drop_chances.h"
#include "role/people.h"
#include "sect/hallvar_system.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

class Fights : public People {
  protected:
    Fights() { System<GameTerritorySystem>().SetCurrentEnterScene(GameTerritorySystem::HALLVAR_SCENE_KEY); }

    // The numbers stand in the order of the attributes below. Life is filled up last, because its
    // maximum is read from the attributes just set.
    static Shared<RoleSP> Hero(std::array<float, 5> numbers) {
        auto hero = Make("SoldierTemplate");
        const char* attributes[] = {"外功", "内功", "轻功", "智慧", "管理"};
        for (size_t i = 0; i < numbers.size(); ++i)
            ForceSetXiaKeBaseAttribute(*hero, attributes[i], numbers[i]);
        ChangeHp(*hero, BattleAttr(*hero).GetMaxHp(), true);
        return hero;
    }
    // value() throws where the request gives no result, so a fight that can't be held fails the
    // test at once.
    static BattleReport Fought(const Fight& fight) { return AskNow(fight).value(); }
    Shared<RoleSP> leader = Hero({5, 3, 4, 4, 2});
};

TEST_F(Fights, TeachEachWhatHeIsBestAtAndPayWhoeverSentHim) {
    auto row = BattleFieldConfigTable::GetTable("芦花荡遇伏");
    auto chief = Hero({5, 2, 2, 2, 2}), soldier = Hero({2, 1, 1, 1, 1}), other = Hero({2, 1, 1, 1, 1});
    soldier->XiaKeBattleIdentityValue = other->XiaKeBattleIdentityValue = XiaKeBattleIdentity::Soldier;
    BattleTeams teams({.field = row->key, .ours = {leader}, .theirs = {chief, soldier, other}}, *row);
    auto& sect = System<HallvarSystem>();
    int silver = sect.GetHallvarMoney().liang, fame = sect.GetShengWang(),
        own = GetPersonalMoney(*leader).liang;
    std::vector<float> before;
    const char* attributes[] = {"外功", "内功", "轻功", "智慧", "管理"};
    for (const auto* attribute : attributes) before.push_back(GetXiaKeBaseAttributeExp(*leader, attribute));

    Spoils spoils;
    BattleReport report{.isWon = true};
    // No fight is held here. Gains are measured as differences from before, since leader and sect
    // may own something already.
    SettleVictory(teams, *row, spoils, report);
    std::vector<float> learnt;
    for (size_t i = 0; i < before.size(); ++i)
        learnt.push_back(GetXiaKeBaseAttributeExp(*leader, attributes[i]) - before[i]);
    // 14 + 9 + 12 + 6 + 6 = 47, the experience that the report has to give for him.
    EXPECT_THAT(learnt, ElementsAre(14, 9, 12, 6, 6));
    EXPECT_THAT(report.experienceOfEach, ElementsAre(Pair(leader->Name(), 47)));
    EXPECT_EQ(report.experience, 47) << "the sum of what they are told to have learnt";
    EXPECT_EQ(sect.GetHallvarMoney().liang - silver, 14);
    EXPECT_EQ(report.money, 14) << "what is told is what arrived";
    EXPECT_EQ(GetPersonalMoney(*leader).liang - own, 2);
    EXPECT_EQ(sect.GetShengWang() - fame, 5);
}

TEST_F(Fights, CostTheWinnerTwoThirdsOfWhatHeLostAndTheLoserAll) {
    auto row = BattleFieldConfigTable::GetTable("芦花荡遇伏");
    // He falls from 625 to 200. A winner ends at 328, so 297 of the 425 lost stay lost, about
    // seven tenths. A loser ends at 1, and the report lists two losses.
    for (auto [isWon, left] : {std::pair(true, 328), std::pair(false, 1)}) {
        auto hero = Hero({5, 3, 4, 4, 2});
        ASSERT_EQ(hero->Hp, 625);
        BattleTeams teams({.field = row->key, .ours = {hero}}, *row);
        auto field = FieldOf(teams, *row, 1);
        // No blow is struck: his unit on the field loses the life directly, and the settlement
        // works from that.
        field->GetBattleUnitMatchRoleData(*hero)->ChangeHp(-425);
        BattleReport report{.isWon = isWon};
        SettleLosses(teams, *row, *field, report);
        EXPECT_EQ(hero->Hp, left);
        EXPECT_EQ(report.losses.size(), isWon ? 0u : 2u);
    }
}

TEST_F(Fights, AmongFriendsChangeNobody) {
    auto member = Hero({30, 30, 30, 1, 1});  // so that no luck helps the leader
    member->RoleCtrlValue = RoleControlType::Member;
    ChangeHp(*member, 300, true);
    ChangeHp(*leader, 200, true);
    auto report = Fought({.field = "院里过招", .ours = {leader}, .theirs = {member}});
    EXPECT_FALSE(report.isWon);
    EXPECT_THAT(report.fallen, ElementsAre(leader));
    EXPECT_LT(report.strengthInPercent, 100);
    // He went in with 200 and fell, yet has 200 afterwards: neither the defeat nor any healing
    // reaches him.
    EXPECT_EQ(leader->Hp, 200);
    EXPECT_EQ(member->Hp, 300);
    // He stood on the other side, but must still belong to the leader's people afterwards.
    EXPECT_EQ(member->RoleCtrlValue, RoleControlType::Member);
    EXPECT_EQ(report.experience + report.money + report.fame, 0);
}

TEST_F(Fights, HaveAResultWhoeverComes) {
    // AskNow is called directly, because Fought would throw on the missing result that is expected
    // here.
    EXPECT_FALSE(AskNow(Fight{.field = "没有的战场", .ours = {leader}}));
    EXPECT_TRUE(Fought({.field = "官道拦截", .ours = {leader}}).isWon) << "nobody stands there";
    EXPECT_FALSE(Fought({.field = "官道拦截", .theirs = {leader}}).isWon) << "nobody went";
    auto helped = Fought({.field = "断雁寨门前·后崖有锣", .theirs = {Hero({1, 1, 1, 1, 1})}});
    EXPECT_TRUE(helped.isWon && helped.ours.empty()) << "those who came to help fight on their own";
    // A fighter named twice comes only once, so he doesn't fight beside himself.
    auto twice = Fought({.field = "山道拦路", .ours = {leader, leader}, .theirs = {Hero({1, 1, 1, 1, 1})}});
    EXPECT_THAT(twice.ours, ElementsAre(leader));
    EXPECT_TRUE(twice.isWon) << "also without any art";
}

TEST_F(Fights, LeaveWhatTheFallenDropOnlyToTheWinner) {
    auto owner = Make("断雁寨头目");
    auto blade = GetCurrentEquipment(*owner, ArticleType::Weapon);
    ASSERT_TRUE(blade);
    blade->ArticleDrawProb = 1;
    // With both chances at 1 the draw is certain and the test needs no luck.
    ArticleDrawProbs(*owner) = {1};
    Spoils spoils;
    // ComputeArticleDraw only chooses. The blade stays with its owner until HandOver moves it, so
    // nothing leaves him as long as HandOver isn't called.
    EXPECT_THAT(spoils.ComputeArticleDraw(nullptr, owner), ElementsAre(blade));
    EXPECT_THAT(GetArticleList(*owner), ElementsAre(blade)) << "until the fight is won";
    EXPECT_THAT(spoils.HandOver(*leader), ElementsAre(blade));
    EXPECT_THAT(GetArticleList(*owner), IsEmpty());
}

TEST_F(Fights, CanLeaveEachPieceOfAStack) {
    auto owner = Make("SoldierTemplate");
    auto flour = GenerateNativeAriticle("麦粉");
    flour->SetArticleCount(3);
    flour->ArticleDrawLv = 2;
    flour->ArticleDrawProb = 1;
    AddArticle(*owner, flour);
    // Each entry is a try at one piece. Two certain ones draw 2 of the 3, and further down three
    // certain ones still draw just 1, because only one is left.
    ArticleDrawProbs(*owner) = {1, 1};
    Spoils spoils;
    EXPECT_EQ(spoils.ComputeArticleDraw(nullptr, owner).size(), 2u);
    // The drawn pieces come off the owner's own stack: 3 - 2 leaves 1.
    spoils.HandOver(*leader);
    EXPECT_EQ(flour->ArticleCount(), 1);
    ArticleDrawProbs(*owner) = {1, 1, 1};
    EXPECT_EQ(spoils.ComputeArticleDraw(nullptr, owner).size(), 1u) << "no more than there is";
}

}  // namespace
}  // namespace Vellmoor
