// How scenes go on, and how each of them ends.
#include <set>

#include "app/core/events/messages.h"
#include "base/lines.h"
#include "battle/battle_system.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/purse/personal_money.h"
#include "role/relations/changes_of_heart.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "sect/standing/stability.h"
#include "story/read_scenes.h"
#include "story/scenes/interaction_menu.h"
#include "story/scenes/newly_open.h"
#include "story/scenes/scene_memory.h"
#include "story/scenes/scene_messages.h"
#include "story/scenes/scene_windows.h"
#include "story/story_requests.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {
namespace {

using testing::_;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// The scenes here are short scripts added by each test or taken from the game's tables, and a
// played one leaves what was read in seen_. The field keeps the reply of an opened contest beyond
// the handler that received it, so the contest stays unanswered while the test looks at the scene.
class PlayedScenes : public ReadScenes {
  protected:
    std::optional<ReplyTo<OpenSceneCompetition>> contest_;
};

// Each case is a scene of its own, named after its lines, so no case can overwrite another. A line
// that ends the scene or leads elsewhere must be the last that runs, and a line that fails ends it
// as well. The cases differ in whether that end counts as a fault.
TEST_F(PlayedScenes, AreTheLastToRunALineWhenTheyEnd) {
    AddScene("另一场", {"AVGDescClick:换了一场", "AVGEnd:Over"});
    AddScene("空场", {"AVGDescClick:没有人"});
    // An end is a fault when nothing led to it properly: an unknown command, person, scene or set,
    // a menu that isn't there, or a condition that fails on the last line that could have led on.
    // In the case with 没有这个人, 二 is not read, because the scene stops at the failing line before
    // it.
    const struct {
        std::vector<std::string> lines, seen;
        bool isLogged;  // as a fault of the content
    } cases[] = {
        {{"AVGDescClick:一", "AVGEnd:Over", "AddGameFlagNormal:后来"}, {"一"}, false},
        {{"RunAVGStory:另一场", "AddGameFlagNormal:后来"}, {"换了一场"}, false},
        {{"AVGDescClick:一", "AVGContinue:另一场"}, {"一", "换了一场"}, false},
        {{"AVGDescClick:一", "AVGContinue:没有这一场"}, {"一"}, true},
        {{"AVGContinue:[集合]没有这个集合"}, {}, true},
        {{"AVGEnd:ReturnMenu", "AddGameFlagNormal:后来"}, {}, true},  // there was no menu
        {{"没有这个命令:1", "AVGDescClick:二"}, {}, true},
        {{"AVGDisplayRole:[$没有这个人]", "AVGDescClick:二"}, {}, true},
        {{"AVGDescClick:一", "ConditionRunCommand*CDTHasGameFlag:无#AVGContinue:另一场"}, {"一"}, true},
        {{"ConditionRunCommand*CDTHasGameFlag:无#AVGSelect:走,Over"}, {}, true},
    };
    for (const auto& [lines, seen, isLogged] : cases) {
        auto scene = "试·" + Join(lines, "·");
        AddScene(scene, lines);
        // Takes away what was logged before, so that the check after Play counts the faults of
        // this scene alone.
        Errors();
        EXPECT_EQ(Play(scene), seen) << lines[0];
        EXPECT_EQ(!Errors().empty(), isLogged) << lines[0];
        // Where a case sets this flag, it does so behind the line that ends the scene. Finding it
        // would mean that the script ran on after its end.
        EXPECT_FALSE(HasFlag("后来")) << lines[0];
    }
}

// A line inside a condition has to hold the scene up just as a bare one does. If it did not, 看得见
// and 最后 would run into each other. The line whose condition fails is passed over without stopping
// the scene.
TEST_F(PlayedScenes, WaitUnderAConditionToo) {
    AddScene("试", {"ConditionRunCommand*CDTHasGameFlag:有#AVGDescClick:看得见",
                    "ConditionRunCommand*CDTHasGameFlag:无#AVGDescClick:看不见", "AVGDescClick:最后",
                    "AVGEnd:Over"});
    System<GameRecordSystem>().GameFlags().AddGameFlagNormal("有", 1);
    EXPECT_THAT(Play("试"), ElementsAre("看得见", "最后"));
}

// Those of the last fight stood there, and strangers were made anew for the page behind the picture.
TEST_F(PlayedScenes, ShowInThePictureBeforeAFightWhoWillFight) {
    AddScene("打完了", {"AVGEnd:Over"});
    AddScene("又来了", {"AVGDescClick:过招,他们站成两排。", "AVGBattle:寨里操练,打完了,打完了"});
    auto& battle = System<BattleSystem>();
    // The second round starts with what the first has left behind, so a team that is made once and
    // then kept would show up here.
    for (int i = 0; i < 2; ++i) {
        // Puts 顾长亭 among the enemies before the scene begins. If the picture took over the old
        // team, he would be found in it.
        battle.StandAgainst(Leader(), FindRole("顾长亭"));
        Shared<RoleSP> inPicture, onPage;
        // Reads the team at the moment the words are shown, which is before the fight is asked
        // for. The page receives its own list in the next handler, and the two are compared as
        // objects: an equal stranger made a second time would not do.
        AnswerTo<DisplayDesc>([&](const DisplayDesc&) { inPicture = battle.TeamOn(BattleSide::Enemies)[0]; });
        AnswerTo<DisplaySceneBattle>([&](const DisplaySceneBattle& asked) {
            onPage = asked.theirs;
            return true;
        });
        Play("又来了");
        EXPECT_NE(inPicture, FindRole("顾长亭"));
        EXPECT_EQ(inPicture, onPage);
    }
}

TEST_F(PlayedScenes, LetThePlayerSkipWhatIsSaidButNotWhatCanBeDone) {
    AddScene("试", {"AVGDescClick:一", "AVGDesc:,9,0,二", "AVGSelect:走,Over"});
    Scenes().RunAVGStory("试", nullptr);
    // Gives the scene a moment to reach its first line, so that there is something to skip.
    Pass(0.03f);
    Scenes().Skip();
    // While 一 and 二 are being passed over, the call reports that it skipped. Half a second later
    // the scene stands at AVGSelect, and the same call must report false and leave the choice to
    // the player.
    EXPECT_TRUE(Scenes().SkipDialogue());
    Pass(0.5f);
    EXPECT_FALSE(Scenes().SkipDialogue()) << "there is a choice";
}

// Its only line neither ends the scene nor leads on. One fault is logged, and it carries the name
// of the scene, by which the writer can find it.
TEST_F(PlayedScenes, NameTheOneThatLeadsNowhere) {
    AddScene("死胡同", {"AVGDescClick:没路了"});
    Play("死胡同");
    EXPECT_THAT(Errors(), ElementsAre(HasSubstr("死胡同")));
}

TEST_F(PlayedScenes, HearOnlyTheirOwnLines) {
    AddScene("问", {"AVGSelect:走,Over"});
    // These commands belong to a scene, and none is open yet. The script system must refuse each
    // of them, and none may leave anything behind that would answer or close the scene opened
    // below.
    for (const char* line : {"AVGContinue:Over", "AVGSelect:走,Over", "AVGDescClick:没有人听见"})
        EXPECT_FALSE(System<GameScriptSystem>().ExcuteGameScript(line)) << line;
    Errors();
    Scenes().RunAVGStory("问", nullptr);
    Pass(1);
    EXPECT_TRUE(Scenes().IsOpen()) << "it waits for an answer of its own";
}

TEST_F(PlayedScenes, WaitForWhatALineHasBegunAndForNothingElse) {
    std::vector<ReplyTo<TradeWith>> shops;
    // Keeps each reply instead of sending it, so the test decides when a shop closes, even after
    // its scene is over.
    AnswerTo<TradeWith>([&](const TradeWith&, const auto& reply) { shops.push_back(reply); });
    const std::string shop = "RunTransaction:柳溪杂货铺,柳溪茶馆";
    AddScene("逛", {shop, "AVGDescClick:买好了", shop, "AVGEnd:Over"});
    Scenes().RunAVGStory("逛", nullptr);
    Pass(0.5f);
    EXPECT_THAT(seen_, IsEmpty());
    // The first shop closes, 买好了 is read, and the scene stops again at the second shop. Before
    // this reply nothing may be seen, however much time passes.
    shops.at(0).Send();
    Pass(0.5f);
    EXPECT_THAT(seen_, ElementsAre("买好了"));
    ASSERT_EQ(shops.size(), 2u);
    // Ends the scene while its second shop is still open. The reply in shops[1] now belongs to a
    // scene that is gone.
    Scenes().OverAVG();
    Pass(0.1f);

    // The same scene again, waiting at a shop of its own. The old reply must not move it on: if it
    // did, 买好了 would be read a second time and seen_ would hold two lines.
    Scenes().RunAVGStory("逛", nullptr);
    Pass(0.5f);
    shops.at(1).Send();
    Pass(0.5f);
    EXPECT_EQ(seen_.size(), 1u) << "that shop belonged to the scene before";
}

// Out of context, in a new game: whatever its flags and people are.
TEST_F(PlayedScenes, EndOrLetThePlayerChoose) {
    auto scenes = ConfigTable::GetAll<StoryEventConstruction>();
    // Compares without making a string first, so the keys can be looked up below as string views.
    std::set<std::string, std::less<>> ledTo;
    // Collects each word behind the last colon of a line, since that is where a line names the
    // scene it leads to. "AVGBattle:寨里操练,打完了,打完了" gives 寨里操练 and 打完了. Words that name no scene do
    // no harm. Without a colon rfind gives npos, npos + 1 is 0, and the whole line is split.
    for (const auto& scene : scenes)
        for (const auto& line : Lines(scene->scripts))
            for (const auto& word : Split(line.substr(line.rfind(':') + 1), ",")) ledTo.insert(word);
    bool isAsked = false;
    AnswerTo<AddSelectItem>([&](const AddSelectItem&) { isAsked = true; });
    AnswerTo<OpenSceneCompetition>([&](const OpenSceneCompetition&, const auto& reply) {
        isAsked = true;
        // The contest is left open. For this test it is enough that the player was asked.
        contest_ = reply;
    });
    // The assignment does two things: it notes that the player was asked, and its value true is
    // the answer to the request.
    AnswerTo<DisplaySceneBattle>([&](const DisplaySceneBattle&) { return isAsked = true; });
    int played = 0;
    for (const auto& scene : scenes) {
        // A scene that another one leads to is left out, because it would begin without what came
        // before it.
        if (scene->storyType != "AVG" || ledTo.contains(std::string_view(scene->key))) continue;
        ++played;
        isAsked = false;
        Scenes().RunAVGStory(scene->key, nullptr);
        Scenes().Skip();
        // Stops at the first question or at the end of the scene. The 300 steps are the limit for
        // a scene that does neither, and it then fails by its key.
        for (int i = 0; i < 300 && Scenes().IsOpen() && !isAsked; ++i) Pass(0.1f);
        EXPECT_TRUE(isAsked || !Scenes().IsOpen()) << scene->key;
        // A scene that stopped at a question is still open and has to be closed before the next
        // one starts.
        Scenes().OverAVG();
        Pass(0.1f);
    }
    // Guards the loop itself: if the filter let too few scenes through, the test would pass
    // without having read much.
    EXPECT_GT(played, 100);
    // Out of their context scenes may log faults. They are taken away here and not judged.
    Errors();
}

// The lad who wants to borrow a sword, met at his place. Whoever ends the game meanwhile has not paid yet.
TEST_F(PlayedScenes, CostWhatTheirPlaceAsksForAndAreSavedBeforeAndAfter) {
    auto& sect = System<HallvarSystem>();
    std::vector<int> pointsInSaves;
    // Notes how many points a save would hold at the moment it is asked for, which shows whether
    // the price was paid before or after it.
    AnswerTo<SaveGame>([&](const SaveGame&) { pointsInSaves.push_back(sect.GetLocationInteracionCount()); });
    auto& land = System<GameTerritorySystem>();
    land.SetCurrentEnterScene(HallvarSystem::mainScene);
    auto temple = land.GetTerritoryLocationMatchBuildEntityKey("鹤鸣殿");
    auto lad = AddTerritoryLocationInteraction(*temple, "借剑的少年");
    // The state before the visit. The checks below compare with it, so they don't depend on what a
    // new game starts with.
    int points = sect.GetLocationInteracionCount(), fame = sect.GetShengWang(),
        stability = GetHallvarWenDing();

    answers_ = {"给他一双鞋"};
    ASSERT_TRUE(CanDoInteraction(*lad));
    SpendForInteraction(*lad);
    ExecuteInteraction(temple, lad);
    // Both calls are made, yet the one save so far still holds the full number of points. Whoever
    // loads it gets the visit back unpaid.
    EXPECT_THAT(pointsInSaves, ElementsAre(points));
    Finish();
    EXPECT_THAT(seen_, Contains(HasSubstr("往来时的方向走了")));
    EXPECT_EQ(sect.GetLocationInteracionCount(), points - 1);
    EXPECT_EQ(sect.GetShengWang(), fame + 4);
    EXPECT_EQ(GetHallvarWenDing(), stability + 2);
    // The second save comes once the scene is over and the point is gone. With 5 points at the
    // start, the saves would hold 5 and 4.
    EXPECT_THAT(pointsInSaves, ElementsAre(points, points - 1));
}

TEST_F(PlayedScenes, CloseWhatHasHadItsTurnAndNotWhoeverOffersIt) {
    auto& land = System<GameTerritorySystem>();
    auto teahouse = land.GetTerritoryLocationMatchBuildEntityKey("柳溪茶馆");
    auto friendly = AddTerritoryLocationInteraction(*teahouse, "和石敢喝酒", "石敢");
    // Nothing executes the interaction here, so the test itself makes it the current one before
    // the menu is read and the mark is set.
    land.CurrentInteraction = friendly;
    // Reads the menu anew at each call, because whether an item is open is settled while reading.
    auto menu = [&] { return ReadInteractionMenu(friendly->Table()->configScripts); };
    EXPECT_TRUE(menu()[0].isEnabled);
    // The mark closes the first item, whose text then says when it comes back. The second item and
    // the interaction as a whole stay open, or one used choice would shut out the person who
    // offers the rest.
    Scenes().AVGEveryInteractionMark(1);
    EXPECT_TRUE(CanDoInteraction(*friendly));
    EXPECT_FALSE(menu()[0].isEnabled);
    EXPECT_THAT(menu()[0].text, HasSubstr("下一旬"));
    EXPECT_TRUE(menu()[1].isEnabled);
}

TEST_F(PlayedScenes, MarkWhatHasOpenedUntilItWasTried) {
    std::vector<OfferActions::Item> menu = {{"问起旧事", "RunAVGStory:鹤鸣观旧事", false},
                                            {"告辞", "AVGEnd:Over"}};
    // Marks the menu afresh and returns both marks. The first call finds 问起旧事 closed and the
    // second finds it open, and that is what makes it new. 告辞, open from the start, is not marked
    // in either.
    auto isMarked = [&] {
        MarkWhatIsNew(menu);
        return std::pair(menu[0].isNew, menu[1].isNew);
    };
    EXPECT_EQ(isMarked(), std::pair(false, false));
    menu[0].isEnabled = true;
    EXPECT_EQ(isMarked(), std::pair(true, false));
    // What is remembered is the action and not the text of the item.
    RememberAsTried(menu[0].action);
    EXPECT_EQ(isMarked(), std::pair(false, false));
}

TEST_F(PlayedScenes, LeadBackToTheMenuFromWhichTheyBegan) {
    auto temple = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey("鹤鸣殿");
    auto keeper = AddTerritoryLocationInteraction(*temple, "和守观人说话", "顾长亭");
    // Three answers, but only two menus below: 告辞 is taken from the second one, which comes back
    // once the fight and the words after it are over.
    answers_ = {"切磋一场", "上前过招", "告辞"};
    ExecuteInteraction(temple, keeper);
    Finish();
    EXPECT_THAT(seen_, ElementsAre(_, _, HasSubstr("对顾长亭"), _)) << "he has words before it, and after it";
    EXPECT_EQ(menus_, 2);

    Errors();
    // Played by itself, the scene has no menu to return to. Its two lines are still read, and the
    // fault this may log is taken away afterwards.
    EXPECT_EQ(Play("山上的四位").size(), 2u) << "there is no menu to go back to";
    Errors();
}

TEST_F(PlayedScenes, BeginWithAGreetingAndTellWhatTheyChanged) {
    auto teahouse = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey("柳溪茶馆");
    auto player = AddTerritoryLocationInteraction(*teahouse, "听陆九音弹琴", "陆九音");
    answers_ = {"听一曲", "告辞"};
    ExecuteInteraction(teahouse, player);
    Finish();
    // The first words are the greeting. After the song the menu comes again, and this time it
    // opens with what the song has changed.
    EXPECT_THAT(firstWords_, ElementsAre(HasSubstr("琴"), HasSubstr("心情+3")));
}

TEST_F(PlayedScenes, LetNobodyPromiseWhatTheSectDoesNotHave) {
    // The sect has 4, one short of the five that 借他五两 would promise. The 40 in the leader's own
    // purse must not open that choice.
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 4);
    XiaKeExtension::ChangePersonalMoney(*Leader(), Sign::Becomes, 40);
    Play("赶考的人", {"劝他回家"});
    EXPECT_THAT(closed_, ElementsAre("借他五两"));
}

TEST_F(PlayedScenes, TellWhoWillRememberWhatThePlayerChose) {
    std::vector<std::string> told;
    // Listen takes an owner along with the handler. The number in it means nothing; the pointer is
    // held until the test is over.
    auto listener = std::make_shared<int>();
    Listen<SceneFeedback>(listener, [&](const SceneFeedback& changed) { told.push_back(changed.effect); });
    Play("碗筷·留饭");
    EXPECT_THAT(told, ElementsAre("吃饭的人，会记得这一碗。"));
}

// The last one has what came of it for a title: that is the leader's diary.
TEST_F(PlayedScenes, AreRememberedByWhatWasAskedAndAnswered) {
    auto companion = FindRole("石敢");
    // He has to be chosen before the scene is played, since it is he who will remember it.
    AddSelectWoker(companion);
    Play("岔路·同去", {"走左边"});
    // What is remembered joins 岔路, without the rest of the scene's key, to the answer that was
    // given.
    EXPECT_THAT(TellWhatLiesBetween(*companion, *Leader()), HasSubstr("岔路：走左边"));
}

TEST_F(PlayedScenes, BringTheMenuBackWhenNothingComesOfAChoice) {
    answers_ = {"坏了", "没有", "走"};
    // The first choice runs an unknown command and the second a scene that doesn't exist. After
    // each of them the menu must return, or the player would be stuck. That makes three menus for
    // three answers, and 走 ends it. The last item depends on a chance of 0.
    Scenes().RunInteractionMenuAVG("", "",
                                   "[MenuItem]#坏了#没有这个命令:1\n[MenuItem]#没有#RunAVGStory:没有这一场\n"
                                   "[MenuItem]#走#AVGEnd:Over\n[ConditionMenuItem]#不会有#A:1#CDTRandom:0",
                                   1);
    Finish();
    Errors();
    EXPECT_THAT(answers_, IsEmpty());
    EXPECT_EQ(menus_, 3);
}

}  // namespace
}  // namespace Vellmoor
