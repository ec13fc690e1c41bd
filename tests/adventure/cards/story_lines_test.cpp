// Whole stories, card by card.
#include "adventure/cards/told_stories.h"
#include "battle/fight.h"
#include "game/settings/common_setting.h"
#include "story/contests/dice.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

// Tells stories from beginning to end and checks the cards that came, what they cost and how they
// ended. The tests add small stories with AddStory and start them with Tell, which answers the
// cards from the given sides. Left gives answer 1 and right answer 0 where there is one, and
// StoryResult leads from that number to the key of the next story. In contests and duels the
// outcome gives the number instead. Cards stay in `cars` until the next telling, so each check
// belongs to the last one.
TEST_F(ToldStories, LeadFromAnswerToAnswerAndAreRemembered) {
    int calm = GetHallvarWenDing();
    EXPECT_EQ(Tell("井绳", {Side::Left}), StoryEnd::GoesOn);
    EXPECT_EQ(GetHallvarWenDing(), calm + 3);
    EXPECT_THAT(Read(), ElementsAre(HasSubstr("井绳断了第三回"), HasSubstr("新绳有胳膊粗")));
    EXPECT_EQ(GameRuntimeData::Instance()->XXStoryHappenMark->Get("MarkHappenDoStory:井绳"), "1");
    // Read after the first telling, so that just the right answer's 6 is measured.
    int32_t liang = System<HallvarSystem>().GetHallvarMoney().liang;
    Tell("井绳", {Side::Right});
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, liang - 6);
}

TEST_F(ToldStories, TellWhatAnAnswerCostsWhoeverGivesIt) {
    AddStory(
        "出价",
        {"StoryDesc:？\nStorySelect:1,要\nStorySelect:0,不要\nStorySpendMoney:3,0.5\nStoryEarnMoney:3,0.5",
         "StoryResult:1,成交"});
    AddStory("成交", {"StoryDesc:。\nStoryEarnMoneyFinal:PersonalMoney"});
    auto prices = [&] {
        // Declining leads to no further card, so `asked` still holds the prices of this one, and
        // no money moves.
        Tell("出价", {Side::Right});
        return asked;
    };
    auto make = [&](std::string_view attribute, float number) {  // with all that he is by birth
        XiaKeExtension::ForceSetXiaKeBaseAttribute(*worker, attribute, number);
        // Birth adds its share to what is set. If 20 reads back as 23, then 2 * 20 - 23 = 17 is
        // set, and the final number is 20.
        float final = XiaKeExtension::GetXiaKBaseAttributeFinalNumber(*worker, attribute);
        XiaKeExtension::ForceSetXiaKeBaseAttribute(*worker, attribute, 2 * number - final);
    };
    // First the prices with nobody at work, which no attribute changes.
    auto hero = std::exchange(worker, nullptr);
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 100);
    EXPECT_THAT(prices(), ElementsAre("消耗银两：45", "预期银两收益：45"));
    worker = hero;
    make("管理", 20);
    make("智慧", 20);
    // The same offer in skilled hands: it costs 32 instead of 45 and promises 63.
    EXPECT_THAT(prices(), ElementsAre("消耗银两：32", "预期银两收益：63"));
    Tell("出价", {Side::Left});
    // 100 less the cost of 32. The earnings are personal money and do not reach the sect.
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, 68);
}

TEST_F(ToldStories, LetWhoeverCannotPayGoOn) {
    AddStory("过桥", {"StoryDesc:过桥十两。\nStorySelect:1,交钱\nStorySpendMoney:1,0", "StoryResult:1,对岸",
                      "", "Ostrel"});
    AddStory("对岸", {"StoryDesc:对岸。\nStoryAutoSelect:"});
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 0);
    // Nothing can be paid, so left is refused; right then lets the story end on its first card.
    EXPECT_EQ(Tell("过桥", {Side::Left}), StoryEnd::GoesOn);
    EXPECT_EQ(refusals, 1);
    EXPECT_THAT(Read(), ElementsAre("过桥十两。"));
    // A story left unpaid does not count as done and may be told again.
    EXPECT_EQ(StoryMarks::TimesDone("过桥"), 0);
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 100);
    Tell("过桥", {Side::Right});
    EXPECT_THAT(Read(), ElementsAre("过桥十两。", "对岸。")) << "one answer lies on both sides";
}

TEST_F(ToldStories, EndAJourneyOnlyByAnAnswer) {
    // Answer 1 leads to a key that no row has, answer 0 to a story that ends the journey.
    AddStory("岔口", {"StoryDesc:？\nStorySelect:1,写错\nStorySelect:0,回家",
                      "StoryResult:1,没有这一行\nStoryResult:0,回家"});
    AddStory("回家", {"StoryDesc:。\nStoryAutoSelect:", "", "", "End"});
    // Has the type End too, but a line that cannot be read.
    AddStory("断行", {"StoryDesc:？\nNoSuchLine:1", "", "", "End"});
    EXPECT_EQ(Tell("岔口", {Side::Right}), StoryEnd::IsOver);
    // The missing row is reported, and the traveller goes on.
    EXPECT_EQ(Tell("岔口", {Side::Left}), StoryEnd::GoesOn);
    EXPECT_THAT(Errors(), testing::Contains(HasSubstr("没有这一行")));
    EXPECT_EQ(Tell("断行"), StoryEnd::GoesOn);
    // No card was shown and no answer given, so the type End has no effect.
    EXPECT_THAT(cars, IsEmpty());
    EXPECT_EQ(Tell("没有这个故事"), StoryEnd::GoesOn);
    Errors();
}

TEST_F(ToldStories, ShowFourLinesOfDialogueOnACard) {
    AddStory(
        "闲话",
        {"StoryDoRoleSay:一\nStoryDoRoleSay:二\nStoryDoRoleSay:三\nStorySomebodySay:主角,[name],left,四\n"
         "StoryDoRoleSay:五",
         "StoryResult:1,散了"});
    AddStory("散了", {"StoryDesc:散了。\nStoryAutoSelect:"});
    Tell("闲话");
    // Four lines fill the first card, the fifth needs a second one, and 散了 is the third.
    ASSERT_THAT(cars, SizeIs(3));
    EXPECT_THAT(cars[0]->dialogue, SizeIs(4));
    // The line of StorySomebodySay counts among the four and brings its own side.
    EXPECT_EQ(cars[0]->dialogue[3].side, "left");
    ASSERT_THAT(cars[1]->dialogue, SizeIs(1));
    EXPECT_EQ(cars[1]->dialogue[0].text, "五");
    EXPECT_EQ(cars[2]->desc, "散了。");
}

TEST_F(ToldStories, ComeBackToTheCrossroads) {
    AddStory("路口",
             {"StoryDesc:三条路。\nStoryConfigBranchSelect:左边,山道\nStoryConfigBranchSelect:右边,水路",
              "StoryResult:1,到了"});
    AddStory("山道", {"StoryDesc:山道。\nStoryAutoSelect:"});
    AddStory("水路", {"StoryDesc:水路。\nStoryAutoSelect:"});
    AddStory("到了", {"StoryDesc:到了。\nStoryAutoSelect:"});
    // The second branch, 右边, which leads to 水路.
    branch = 1;
    Tell("路口");
    // When the branch has been told, the crossroads' own result leads on to 到了.
    EXPECT_THAT(Read(), ElementsAre("三条路。", "水路。", "到了。"));
}

// A story whose second card is a contest. The number after '$' in a key marks the story for a
// higher victory; the plain key serves where there is none.
class Contests : public ToldStories {
  protected:
    Contests() {
        AddStory("试弦",
                 {"StoryDesc:？\nStoryAutoSelect:", "Level:+,0\nStoryResult:1,试弦·比", "", "Ostrel"});
        AddStory("试弦·比", {"StoryDesc:比一比。\nStoryCompetition:智慧,7",
                             "StoryResult:1,试弦·赢\nStoryResult:0,试弦·输"});
        AddStory("试弦·赢", {"StoryDesc:赢。\nStoryAutoSelect:"});
        AddStory("试弦·输", {"StoryDesc:输。\nStoryAutoSelect:"});
        AddStory("试弦·赢$2", {"StoryDesc:压倒。\nStoryAutoSelect:"});
    }
    // These settings are static and would decide the contests of later tests.
    ~Contests() override {
        CommonSetting::GM_STORY_COMPETITION_RESULT_SUCCESS_TWO = false;
        CommonSetting::GM_STORY_COMPETITION_RESULT_FAUIL = false;
    }
};

TEST_F(Contests, AreWonByTheLevelOfTheStory) {
    auto& sect = System<HallvarSystem>();
    // Gives 0, 50, 100 and so on until the level is reached, without knowing what a level costs.
    for (int fame = 0; sect.GetShengWangLv() < 4; fame += 50) sect.ChangeShengWang(fame, true, false);
    CommonSetting::GM_STORY_COMPETITION_RESULT_SUCCESS_TWO = true;
    Tell("试弦");
    // The first card is the question, the second the contest.
    EXPECT_EQ(cars[1]->contest.targetNumber, "16");
    const auto& contest = System<CompetitionSystem>();
    // 61 points pass 40 and 60 but not 80, which is the victory of '$1'.
    EXPECT_THAT(VictoryTiers(contest.TargetCount()), ElementsAre(40, 60, 80));
    EXPECT_EQ(contest.OurPointCount(), 61);
    // '$1' has no story yet, so the plain one is told and not that of '$2'.
    EXPECT_EQ(Read().back(), "赢。");
    AddStory("试弦·赢$1", {"StoryDesc:大赢。\nStoryAutoSelect:"});
    Tell("试弦");
    EXPECT_EQ(Read().back(), "大赢。");
    CommonSetting::GM_STORY_COMPETITION_RESULT_SUCCESS_TWO = false;
    // The forced success is taken back first, so that the two do not compete.
    CommonSetting::GM_STORY_COMPETITION_RESULT_FAUIL = true;
    Tell("试弦");
    EXPECT_EQ(Read().back(), "输。");
}

TEST_F(ToldStories, AreDecidedByADuel) {
    // The handler below refers to it, so changing it changes how the next duel ends.
    bool isWon = true;
    std::string field;
    AnswerTo<Fight>([&](const Fight& fight) {
        field = fight.field;
        EXPECT_THAT(fight.ours, ElementsAre(worker));
        return BattleReport{.isWon = isWon};
    });
    // Victory and defeat stand in different lines: BattleSuccessResult for the one, answer 0 of
    // StoryResult for the other.
    AddStory("拦路", {"StoryDesc:拔刀。\nSingleCombat:",
                      "EnemyTeam:山道拦路\nBattleSuccessResult:拦路·赢\nStoryResult:0,拦路·输"});
    AddStory("拦路·赢", {"StoryDesc:赢。\nStoryAutoSelect:"});
    AddStory("拦路·输", {"StoryDesc:输。\nStoryAutoSelect:"});
    Tell("拦路");
    // The fight takes place on the field named by EnemyTeam.
    EXPECT_EQ(field, "山道拦路");
    EXPECT_THAT(Read(), ElementsAre("拔刀。", "赢。"));
    isWon = false;
    Tell("拦路");
    EXPECT_THAT(Read(), ElementsAre("拔刀。", "输。"));

    AddStory("没有对手", {"StoryDesc:拔刀。\nSingleCombat:"});
    Tell("没有对手");
    // Without an EnemyTeam not even the text is shown.
    EXPECT_THAT(cars, IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
