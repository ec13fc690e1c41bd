// Lines of script in a new game: what they change, and what the player reads.
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "persist/tables/config_table_basic.h"
#include "places/game_territory_system.h"
#include "role/attributes/base_attributes.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"
#include "role/traits/studies.h"
#include "role/wuxue/training.h"
#include "role/xiake_system.h"
#include "round/game_over.h"
#include "round/new_game.h"
#include "script/conditions.h"
#include "script/flags/game_record_system.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memory_system.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "story/records/game_story_note_sp.h"
#include "story/scenes/scene_memory.h"
#include "story/story_notes.h"
#include "territory/building/building_system.h"
#include "territory/economy/location_services.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_team_table.h"
#include "travel/offers.h"
#include "work/worker_project_system.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

// Runs single lines of script in a new game and compares both the state of the game and the
// sentence told to the player. Run expects success and returns that sentence; lines that have to
// be refused go straight to ExcuteGameScript or JudgeConditionExcute instead. The current result
// belongs to the line run last, so it must be read before another one runs. "@" and a key at the
// end of a line name the role it is about.
class LinesInPlay : public RunningGame {
  protected:
    LinesInPlay() { ConfigNewGameData(); }

    static GameScriptSystem& Scripts() { return System<GameScriptSystem>(); }
    // What the player reads.
    std::string Run(std::string_view line) {
        // A failure is noted but doesn't stop the test, so the sentence is still returned and
        // compared.
        EXPECT_TRUE(Scripts().ExcuteGameScript(line)) << Scripts().CurrentExcuteResult()->ToDesc();
        return Scripts().CurrentExcuteResult()->GetEffectDesc();
    }
    static bool HasFlag(std::string_view key) {
        return System<GameRecordSystem>().GameFlags().HasGameFlagKey(key);
    }
};

// A journey and a scene may both wait: neither lets the other one go on.
TEST_F(LinesInPlay, WaitEachForWhatItHasBegun) {
    std::map<std::string, engine::Completion> ends;
    // Each word has its own end in the map, which a waiting line holds on to. Adding another key
    // to a std::map doesn't move those already there.
    Scripts().Commands().Add(
        {Command("WaitFor", [&](std::string what) -> engine::Routine { co_await ends[what]; })});
    for (const std::string what : {"茶", "船"})
        Scripts().ExecuteGameScriptCollectionProgress({"WaitFor:" + what, "AddGameFlagNormal:" + what});
    Pass(1);
    EXPECT_FALSE(HasFlag("茶") || HasFlag("船"));
    // The one begun last is finished first. If the two shared one queue, it would still be stuck
    // behind the other.
    ends["船"].Finish();
    Pass(0.6f);
    EXPECT_FALSE(HasFlag("茶"));
    EXPECT_TRUE(HasFlag("船"));
    // The flag has just been set, so the condition holds and the inner line runs. Its end isn't
    // finished yet, and the outer line's result must show that work as running.
    Run("ConditionRunCommand*CDTHasGameFlag:船#WaitFor:茶");
    EXPECT_TRUE(Scripts().CurrentExcuteResult()->work.IsRunning()) << "whoever runs it can wait for it, too";
}

TEST_F(LinesInPlay, LeaveTheJournalOnceSomebodyElseDoesIt) {
    // The note is held from before the offer is made, so its mark can be read here even once it is
    // out of the journal.
    auto note = AddGameStoryNote("三车药材", "");
    Run("AddTravel:往返沧陵府,1");
    TravelOffers::Renew();
    TravelOffers::CheckAndRemovePassedTravel();
    EXPECT_TRUE(note->IsRemove);
}

TEST_F(LinesInPlay, ChangeHowOthersSeeTheSect) {
    // Looks the faction up at each call, so the second check sees the changed number: -20 + 5 =
    // -15.
    auto relation = [] { return System<GameWorldSystem>().GetFaction("断雁寨")->RelationNumber.Get(); };
    EXPECT_EQ(relation(), -20);
    EXPECT_EQ(Run("ChangeFactionRelation:断雁寨,+,5"), "断雁寨关系+5");
    EXPECT_EQ(relation(), -15);
}

TEST_F(LinesInPlay, TellThePlayerWhatHappened) {
    // The cases share one game and their order counts: two pieces of wood can be taken because
    // three were brought in just before. Those that tell nothing must still succeed, since Run
    // expects it.
    const std::pair<const char*, const char*> cases[] = {
        {"AddMaterialsAriticle:杉木,3,WareHouse", "获得杉木×3"},
        {"RemoveArticle:WareHouse,杉木,2", "失去杉木×2"},
        {"ChangeWenDingNumber:+,3", "稳定+3"},
        {"ChangeHallvarMoney:+,30", "门派资金+30"},
        {"GainHallvarState:同仇敌忾", "门派添了【同仇敌忾】"},
        {"ChangeAllMemberAdvAttribute:心情,+,5", "众人心情+5"},
        {"AddWorkProject:看炉子,柳溪茶馆,1,3,1", "柳溪茶馆有了差事：看炉子"},
        {"ConditionRunCommand*CDTGameWorldTimeYear:>=,1#AddNativeAriticle:折扇,WareHouse", "获得折扇"},
        // Nothing happened
        {"ChangRelationNumberWithSb:主角,+,5@主角", ""},
        {"AddXiaKeMemberCache:主角", ""},
        {"DestroyXiaKe:采药人", ""},
    };
    for (const auto& [line, told] : cases) EXPECT_EQ(Run(line), told) << line;
}

TEST_F(LinesInPlay, RefuseWhatCantBeMeant) {
    Run("AddNativeAriticle:折扇,WareHouse");
    Run("AddXiaKeMemberXML:宋小满");
    // Counted after the setup, so that the refused lines are compared with a sect that already has
    // this member and one fan.
    auto members = System<XiaKeSystem>().GetXiaKeMembers().size();
    auto post = Leader()->HallvarPost.Get();
    // A post out of range, a negative count and somebody who is a member already. Taken literally,
    // removing -5 of one fan would leave 1 + 5 = 6, so the count is checked below as well.
    for (const char* line :
         {"ChangeXiaKePost:99@主角", "RemoveArticle:WareHouse,折扇,-5", "AddXiaKeMemberXML:宋小满"})
        EXPECT_FALSE(Scripts().ExcuteGameScript(line)) << line;
    EXPECT_EQ(System<XiaKeSystem>().GetXiaKeMembers().size(), members);
    EXPECT_EQ(Leader()->HallvarPost.Get(), post);
    EXPECT_EQ(System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey("折扇")->ArticleCount(), 1);

    auto money = System<HallvarSystem>().GetHallvarMoney().liang;
    // False alone wouldn't be enough: the line could have paid out before it was judged. So the
    // money is compared, too.
    EXPECT_FALSE(JudgeConditionExcute("ChangeHallvarMoney:+,5")) << "it does something, it asks nothing";
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, money);
}

TEST_F(LinesInPlay, GiveAwayOnceWhatWasHandedOver) {
    auto member = System<XiaKeSystem>().GetXiaKeMembers().back();
    auto fan = GenerateNativeAriticle("折扇");
    AddSubmitArticle(fan);
    Run("AVGSubmitArticleToHallvar:");
    // The first line has already handed the fan over, so this one and the next find nothing left
    // to give. Otherwise the list would hold it twice, or the member would have one as well.
    Run("AVGSubmitArticleToHallvar:");
    Run("AVGSubmitArticleGiveToRole:" + member->Key.Get());
    EXPECT_EQ(std::ranges::count(System<ArticleSystem>().GetWareHouseArticleList(), fan), 1);
    EXPECT_FALSE(XiaKeExtension::HasArticleMatchSourceKey(*member, "折扇"));
}

TEST_F(LinesInPlay, CallLoyaltyWhatAMemberThinksOfHisLeader) {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    // The two must be different people and neither of them the leader, so the sect needs at least
    // three members.
    auto member = members.back(), friendOfHis = members.at(1);
    auto by = "@" + member->Key.Get();
    // The same command words it in two ways: towards the leader the change is called loyalty,
    // towards anybody else affection.
    EXPECT_EQ(Run("ChangRelationNumberWithSb:主角,+,5" + by), member->Name() + "忠诚+5");
    EXPECT_EQ(Run("ChangRelationNumberWithSb:" + friendOfHis->Key.Get() + ",+,5" + by),
              member->Name() + "对" + friendOfHis->Name() + "的好感+5");
}

// He is made anew for each line, and nobody else holds him.
TEST_F(LinesInPlay, MaySpeakOfSomebodyWhoHasLeft) {
    // The two commands go in opposite directions. WithSb changes what the one after "@" thinks of
    // the one named, FromSb what the named one thinks of him.
    EXPECT_EQ(Run("ChangRelationNumberWithSb:主角,-,5@铁二丫"), "铁二丫对" + Leader()->Name() + "的好感-5");
    EXPECT_EQ(Run("ChangRelationNumberFromSb:主角,-,5@铁二丫"), Leader()->Name() + "对铁二丫的好感-5");
}

TEST_F(LinesInPlay, LetAllAtHomeLearnFromALesson) {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    auto teacher = members.back(), pupil = members.at(1);
    auto lessons = System<WorkerProjectSystem>().GetWorkeProject("带早课");
    // He has to be put to the lesson before the line runs in his name; the pupil gets no duty at
    // all.
    System<WorkerProjectSystem>().AddWorkerToWorkProject(lessons, *teacher);
    auto exp = [](const auto& role) { return XiaKeExtension::GetXiaKeBaseAttributeExp(*role, "内功"); };
    Run("BehaviorWorkLesson:2,内功@" + teacher->Key.Get());
    EXPECT_GT(exp(pupil), 0);
    EXPECT_GT(exp(teacher), exp(pupil));
    EXPECT_EQ(exp(members.front()), 0) << "the leader is on the road";
}

TEST_F(LinesInPlay, LetWhoStudiesGrowInWhatItAsksOfHim) {
    auto member = System<XiaKeSystem>().GetXiaKeMembers().back();
    auto study = "GrowByStudies:1@" + member->Key.Get();
    EXPECT_EQ(Run(study), "") << "he learns nothing";
    XiaKeExtension::BeginWuXueTraining(*member, "归潮劲");
    EXPECT_THAT(Run(study), testing::StartsWith("内功经验+"));
    // The first study is ended before the next begins, so the experience below can only come from
    // the skill. Just the start of the sentence is compared, as the amount isn't what matters
    // here.
    XiaKeExtension::EndWuXueTraining(*member);
    XiaKeExtension::BeginSkillStudy(*member, *Leader(), "锻造L1");
    EXPECT_THAT(Run(study), testing::StartsWith("外功经验+"));
}

TEST_F(LinesInPlay, KnowWhoIsAroundAndWhereItIsBeingBuilt) {
    auto& land = System<GameTerritorySystem>();
    auto member = System<XiaKeSystem>().GetXiaKeMembers().back();
    auto isAround = "CDTIsAround:" + member->Key.Get();
    EXPECT_TRUE(JudgeConditionExcute(isAround));
    // The same member is given a house twice. One of the sect's own leaves him around, so it is
    // where the house stands that counts, not that he has one.
    SetLocationRegulator(*land.GetTerritoryLocationMatchBuildEntityKey("鹤鸣殿"), *member);
    EXPECT_TRUE(JudgeConditionExcute(isAround));
    SetLocationRegulator(*land.GetTerritoryLocationMatchBuildEntityKey("柳溪茶馆"), *member);
    EXPECT_FALSE(JudgeConditionExcute(isAround)) << "he keeps a house in the town";

    auto& building = System<BuildingSystem>();
    auto inn = land.GetTerritoryLocationMatchBuildEntityKey("客舍");
    EXPECT_FALSE(JudgeConditionExcute("CDTIsBeingBuilt:客舍"));
    auto plan = building.ConnectBuilTeamToBuildingPlan(building.GenerateRepairPlan(*inn),
                                                       building.GetCurrentBuildTeam());
    // The plan needs its team before it can be confirmed. Without a confirmed plan the last check
    // would say nothing, so the test stops here.
    ASSERT_TRUE(building.ComfirmBuildingPlan(inn, plan));
    EXPECT_TRUE(JudgeConditionExcute("CDTIsBeingBuilt:客舍"));
}

TEST_F(LinesInPlay, LetFlagsLastForDaysAndMonths) {
    auto& world = System<GameWorldSystem>();
    world.SetCurrentGameTime(1, 1, 29);
    Run("AddGameFlagAfterDay:D,3");
    Run("AddGameFlagAfterMonth:M,1");
    EXPECT_TRUE(JudgeConditionExcute("CDTHasGameFlag:M")) << "a deadline holds from its first day";
    // A flag with a deadline has a count, too, and it is at least 1 while the flag lasts.
    EXPECT_FALSE(JudgeConditionExcute("CDTHasGameFlag:M,<,1"));
    // The three-day flag outlasts this step and the month's, and goes with the third. The month's
    // flag is gone as soon as the month has passed.
    world.DayPass(1);
    EXPECT_TRUE(HasFlag("D") && HasFlag("M"));
    world.MonthPass(1);
    EXPECT_TRUE(HasFlag("D") && !HasFlag("M"));
    world.DayPass(1);
    EXPECT_FALSE(HasFlag("D"));
}

// A delayed line that takes time itself doesn't come due again by that.
TEST_F(LinesInPlay, RunLaterOnce) {
    GameRuntimeData::Instance()->GameScriptDelayMachineList.Edit().clear();  // what the new game plans
    auto& sect = System<HallvarSystem>();
    sect.ChangeLocationInteracionCount(HallvarSystem::mainScene, Sign::Becomes, 5);
    Run("AddDelayGameScript*茶凉#Hour#2#ChangeLocationInteractionPoint:-,2");
    // This line takes 5 to 3 and uses up time, by which the delayed one comes due and takes 3 to
    // 1. If that one's own time set it off again, two more would go.
    Run("ChangeLocationInteractionPoint:-,2");
    EXPECT_EQ(sect.GetLocationInteracionCount(), 1);
    EXPECT_TRUE(GameRuntimeData::Instance()->GameScriptDelayMachineList.empty());
}

TEST_F(LinesInPlay, RememberNobodyFromTheGameBefore) {
    // The key is there before the round is cleared, so its absence afterwards is due to the
    // clearing.
    Run("CreateRoleXml:采药人,[$X]");
    EXPECT_TRUE(System<GameMemorySystem>().GetRole("[$X]"));
    ClearGameRound();
    EXPECT_FALSE(System<GameMemorySystem>().HasData("[$X]"));
}

// Each further mark adds its percentage to what there is, and each step rounds.
TEST_F(LinesInPlay, WorkAsStronglyAsTheArticleInUse) {
    // A copy, so the new key and effects leave the fan's own row as it is. It must be in the table
    // before an article can be generated from it.
    auto tea = MakeShared<ArticleTable>(*ArticleTable::GetArticleTable("折扇"));
    tea->key = "浓茶";
    tea->effects =
        "TRGT1AttributeAddMark:体力,10\nTRGT1AttributeAddPerMark:火候,25\nTRGT1AttributeAddPerMark:药性,25";
    ConfigTable::Instance().Values().Find("Vellmoor.ArticleTable")->Add("浓茶", tea);
    // The feedback line takes its strength from the article under this key, so it has to be in
    // memory first.
    auto article = GameMemeoryDataCreate::CreateArticle("[$UsingArticle]", GenerateNativeAriticle("浓茶"));
    System<GameMemorySystem>().AddData(article, GameMemorySaveType::Story);
    Run("RunArticleFeedback*体力&火候&药性#Number#0#AddGameFlagNormal:F,{number}");
    // 10 and a quarter is 12.5, kept as 12; 12 and a quarter is 15. Rounding up to 13 would lead
    // to 16.25, and adding both quarters to the first 10 would give no more than 15 only without
    // rounding between.
    EXPECT_EQ(System<GameRecordSystem>().GameFlags().GetGameFlagKey("F")->CurrentCount, 15);
}

}  // namespace
}  // namespace Vellmoor
