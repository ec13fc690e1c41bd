// The leader's days on the road: what meets him, and that he is missed at home.
#include <set>

#include "adventure/map/days_on_the_map.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/map_period.h"
#include "adventure/map/scene_on_the_road.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/future_stories.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_marks.h"
#include "app/core/events/messages.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "game/tables/element_sets.h"
#include "life/xiake_behavior_system.h"
#include "role/members.h"
#include "role/memory/behavior_reports.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/behavior_event_table.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "round/developers/gm_tool.h"
#include "round/passing_time.h"
#include "script/game_script_system.h"
#include "script/script_values.h"
#include "sect/hallvar_system.h"
#include "sect/sect_requests.h"
#include "story/com_competition_system.h"
#include "story/read_scenes.h"
#include "story/scenes/scene_messages.h"
#include "story/story_notes.h"
#include "story/tables/competition_table.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::HasSubstr;

// The tests share the game's singletons and move the leader through days, periods or single
// scenes. The helpers read the element sets and tables at run time, so people added to them later
// are covered without a change here.
class OnTheRoad : public ReadScenes {
  protected:
    // Flattens the events of all day lines into one set of keys, so a test can ask whether a story
    // is planned without knowing on which line it stands.
    static std::set<std::string> Planned() {
        std::set<std::string> keys;
        for (const auto& line : GameRuntimeData::Instance()->XXStoryDayLineList.Get())
            for (const auto& event : line->StoryEventList.Get()) keys.insert(event->Key.Get());
        return keys;
    }
    // Each line of the two element sets begins with the key of an interaction; what follows the
    // first "^" is dropped. A key that stands in both sets is returned twice.
    static std::vector<std::string> WhoMayBeMet() {
        std::vector<std::string> keys;
        for (const char* set : {"见闻·路上", "见闻·刀剑"})
            for (const auto& line : Split(ElementSets::GetElementSetsStrValue(set), "\n"))
                keys.push_back(Split(line, "^")[0]);
        return keys;
    }
    // Whatever people of the road want to know of: good works, and how long stories ended.
    static void LetOtherStoriesHaveHappened() {
        constexpr std::string_view flag = "CDTHasGameFlag:", member = "CDTHasXiaKeMember:";
        constexpr int often = 3;
        for (const auto& key : WhoMayBeMet()) {
            auto story =
                StoryEventConstruction::GetStoryEvent(StoryOf(*XXMapInteractionTable::GetTable(key)));
            // Conditions stand on lines and, within a line, between "|". All alternatives are
            // fulfilled here, not just one of each line, and conditions with other prefixes are
            // left alone.
            for (const auto& line : Split(story->happenConditions, "\n")) {
                for (const auto& condition : Split(line, "|")) {
                    auto asked = std::string(Trim(condition));
                    if (asked.starts_with(member))
                        AddXiaKeMember(
                            System<XiaKeSystem>().CreateRoleInstanceFromXml(asked.substr(member.size())));
                    // These two kinds of marks mean that somebody was met already. The test over
                    // six years sets them itself at each meeting; set here, they would open the
                    // reunions before anybody was met.
                    bool isMark =
                        asked.find("又见·") != std::string::npos || asked.find("常来·") != std::string::npos;
                    // Only the name before the comma is used, the count asked for is replaced by
                    // 3. "CDTHasGameFlag:X,2" therefore gives the flag "X" with 3.
                    if (asked.starts_with(flag) && !isMark)
                        System<GameRecordSystem>().GameFlags().AddGameFlagNormal(
                            Split(asked.substr(flag.size()), ",")[0], often);
                }
            }
        }
    }
    // The part before the first "·" stands for the person: "独木桥·又见" gives "独木桥", the same as the
    // first story there. So a meeting and a reunion count as two meetings with one person.
    static std::string WhoIsMetIn(const std::string& story) { return Split(story, "·").at(0); }
    // He makes way for the old man, whatever else he hears meanwhile.
    void MeetOnTheBridge(const std::vector<std::string>& feedback = {}) {
        // Declared before the scene, whose callback writes to it by reference, so that it outlives
        // the scene.
        bool isDone = false;
        SceneOnTheRoad scene("独木桥", [&] { isDone = true; });
        answers_ = {"倒着走回去，让他"};
        Scenes().RunAVGStory("独木桥", nullptr);
        // Told between the start and Finish, so the effects arrive while the scene is still
        // running and can become part of what it reports.
        for (const auto& effect : feedback) Tell(SceneFeedback{effect});
        Finish();
        Pass(1);
        EXPECT_TRUE(scene.IsOver());
        EXPECT_TRUE(isDone);
    }
    // The login tells of its end only through the callback, so frames are passed until it comes.
    // After 2000 frames of 0.02 seconds, 40 seconds in all, the loop gives up instead of hanging
    // the test.
    void LiveThroughDay() {
        System<GameWorldSystem>().DayPass(1);
        bool isOver = false;
        RunBehaviorLogin([&] { isOver = true; });
        for (int frame = 0; frame < 2000 && !isOver; ++frame) Pass(0.02f);
    }
};

// As the scenes would have it: whoever was met may come back, and rests for half a year.
TEST_F(OnTheRoad, HeMeetsEverybodyInSixYearsAndNobodyTwiceInHalfAYear) {
    // 36 periods make a year here, so the loop runs 216 times. Each period is nine day steps and
    // one EndXun.
    constexpr int periods = 6 * 36, fameOfAYear = 150;
    SharedRandom().Seed(1);  // luck alone may keep two or three more away
    // Two keys of different kinds: lastDay goes by person, seen by interaction. Several
    // interactions can lead to the same person, and the pause has to hold between those.
    std::map<std::string, int> lastDay;
    std::set<std::string> seen;
    auto& map = System<XingXiaGoSystem>();
    for (int period = 0; period < periods; ++period) {
        // Emptied before each draw, so that what is read below belongs to this period.
        GameRuntimeData::Instance()->XXMapInteractionList.clear();
        // Once at the start of each year, with a growing amount: 150 in the first, 300 in the
        // second, up to 900 in the sixth.
        if (period % 36 == 0)
            System<HallvarSystem>().ChangeShengWang(fameOfAYear * (period / 36 + 1), true, false);
        // That is period 72, the start of the third year. The first two years show who comes
        // without those stories, and four years are left for the others.
        if (period == periods / 3) LetOtherStoriesHaveHappened();
        ConfigXXMapInteraction();
        for (const auto& interaction : map.GetXXMapInteractions()) {
            auto story = StoryOf(*TableOf(*interaction));
            // The order of the two checks matters: an interaction without a story never gets into
            // seen. One that was seen before is passed over, so the pause is measured when a new
            // interaction brings a known person.
            if (story.empty() || !seen.insert(interaction->Key.Get()).second) continue;
            auto who = WhoIsMetIn(story);
            // Compared before the day is overwritten below. Somebody met on day 20 may come again
            // on day 191, but not on day 190. The check with contains comes first because
            // lastDay[who] would add a zero for a stranger.
            if (lastDay.contains(who)) EXPECT_GT(Today() - lastDay[who], 170) << story;
            lastDay[who] = Today();
            // No scene is played in this test, so the marks are set by hand, for example "又见·独木桥".
            // Without them the reunions that ask for these flags couldn't come up.
            for (const char* knows : {"又见·", "常来·"})
                System<GameRecordSystem>().GameFlags().AddGameFlagNormal(knows + who, 1);
            StoryMarks::MarkDone(story);
            RememberMeeting(story);
        }
        for (int day = 1; day <= 9; ++day) System<GameWorldSystem>().DayPass(1);
        EndXun();
    }
    auto missing = WhoMayBeMet();
    std::erase_if(missing, [&](const auto& key) { return seen.contains(key); });
    // Up to 30 keys may stay unmet; if there are more, their names are printed.
    EXPECT_LE(missing.size(), 30u) << Join(missing, " ");
}

TEST_F(OnTheRoad, OnEachOfTheFirstTripsHeCanCrossBladesWithSomebody) {
    // Looks one step ahead: the text after the last comma of a choice is taken as the key of the
    // scene it leads to, and that scene's own script must hold the bout. A bout further on doesn't
    // count, and lines that are no choice give false.
    auto leadsToBout = [](std::string_view line) {
        auto scene = line.starts_with("AVGSelect:")
                         ? StoryEventConstruction::GetStoryEvent(line.substr(line.rfind(',') + 1))
                         : nullptr;
        return scene && scene->scripts.find("AVGBattle:拔刀·") != std::string::npos;
    };
    for (int trip = 1; trip <= 6; ++trip) {
        GameRuntimeData::Instance()->XXMapInteractionList.clear();
        ConfigXXMapInteraction();
        int bouts = 0;
        for (const auto& interaction : System<XingXiaGoSystem>().GetXXMapInteractions()) {
            auto story = StoryEventConstruction::GetStoryEvent(StoryOf(*TableOf(*interaction)));
            // An interaction counts once, however many of its choices lead to a bout, and one
            // without a story counts as none.
            bouts += story && std::ranges::any_of(Split(story->scripts, "\n"), leadsToBout) ? 1 : 0;
        }
        EXPECT_GT(bouts, 0) << trip;
        for (int day = 1; day <= 9; ++day) System<GameWorldSystem>().DayPass(1);
        EndXun();
    }
}

TEST_F(OnTheRoad, HeKeepsEachFeastAndSoDoesSomebodyAtHomeEachYearInAnotherWay) {
    AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年"));
    AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年"));
    // On his birthday somebody may rather keep that.
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) member->Birthday = Text("2/20");
    MapDays::SetOut();
    // Kept over both years and shared by the leader and those at home. A feast page told before
    // isn't new any more, so a repetition makes the count 0 and the test fails.
    std::set<std::string> told;
    auto newPagesOf = [&](const RoleSP& role) {
        return std::ranges::count_if(
            XiaKeExtension::ReportsOfDay(role, GameYear(), GameMonth(), GameDay()), [&](const auto& report) {
                auto event = ConfigTable::Get<BehaviorEventTable>(report->Event.Get());
                // The tag is checked before the insert, so only feast pages are remembered; other
                // events of the day neither count nor use up a key.
                return event && event->tag == "节" && told.insert(event->key).second;
            });
    };
    for (int year : {2, 3}) {
        for (const auto& line : Split(ElementSets::GetElementSetsStrValue("节日"), "\n")) {
            auto feast = Split(line, "#");
            // Time is set to the eve, and LiveThroughDay steps into the feast itself. With 8 and
            // 15 in the two fields the clock is set to day 14 of month 8, and the reports are read
            // on the 15th.
            System<GameWorldSystem>().SetCurrentGameTime(year, ReadInt(feast.at(1)),
                                                         ReadInt(feast.at(2)) - 1);
            LiveThroughDay();
            // The leader is counted before the members. His page is then in told already, so it
            // can't be counted again in the sum for those at home.
            EXPECT_EQ(newPagesOf(*Leader()), 1) << year << line;
            long atHome = 0;
            for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) atHome += newPagesOf(*member);
            EXPECT_EQ(atHome, 1) << year << line;
        }
    }
}

TEST_F(OnTheRoad, WhoeverHasHeldNewYearsEveBeforeHeLeftKeepsTheRealOneInAnotherWay) {
    AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年"));
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) member->Birthday = Text("2/20");
    MapDays::SetOut();
    // Sets the day before in the twelfth month, lives through one day and gathers the events of
    // all members together. Unlike in the test of the feasts, the set is new for each call, so it
    // holds that one day only.
    auto toldOn = [&](int day) {
        System<GameWorldSystem>().SetCurrentGameTime(GameYear(), 12, day - 1);
        LiveThroughDay();
        std::set<std::string> told;
        for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
            for (const auto& report :
                 XiaKeExtension::ReportsOfDay(*member, GameYear(), GameMonth(), GameDay()))
                told.insert(report->Event.Get());
        }
        return told;
    };
    auto run = [](const char* script) { System<GameScriptSystem>().ExcuteGameScript(script); };

    // Has to come before the loop: the evening held early leaves the note that is checked next.
    // Either of two events will do, as the choice between them isn't fixed here.
    auto early = toldOn(19);
    EXPECT_TRUE(early.contains("挂灯·试灯") || early.contains("挂灯·新鞋"));
    EXPECT_TRUE(HasGameStoryNote("年夜·试菜"));
    // One pair for each of three years running, first his own page, then the one at home. They are
    // expected in this order.
    for (auto [onTheRoad, atHome] :
         {std::pair("除夕·又添一碗", "除夕·又做一桌"), std::pair("除夕·没有三十那张", "除夕·今天对了"),
          std::pair("除夕·说来话长", "除夕·没有人想词")}) {
        run("AddGameFlagNormal:年夜");
        run("AddGameFlagNormal:年夜·今年");
        run("AddGameFlagNormal:年夜·一天一张");
        // A superset is enough, since other things may be told on the same day.
        EXPECT_THAT(toldOn(30), testing::IsSupersetOf({std::string(onTheRoad), std::string(atHome)}));
        // toldOn reads the year at each call, so this step is what moves the next round to another
        // New Year's Eve.
        System<GameWorldSystem>().YearPass(1);
    }
}

TEST_F(OnTheRoad, WhatWasPlannedForADateComesOnIt) {
    FutureStories::Plan("放榜", 5);
    MapDays::SetOut();
    System<GameWorldSystem>().DayPass(4);
    // Four of the five days have passed. Another story may be due by now, so only this key is
    // ruled out.
    auto before = StoryCalendar::DueFor(Leader());
    EXPECT_TRUE(!before || before->Key.Get() != "放榜");
    System<GameWorldSystem>().DayPass(1);
    EXPECT_THAT(Planned(), Contains("放榜"));
}

TEST_F(OnTheRoad, HeLivesThereAndNobodyAtHomeMeetsHim) {
    // The members' pages are searched for this name below, so it has to be one that their texts
    // don't hold by themselves.
    Leader()->SurName = Text("沈");
    Leader()->SuffixName = Text("映雪");
    MapDays::SetOut();
    for (int day = 0; day < 9; ++day) LiveThroughDay();
    // One report for each day lived: nine days, nine pages, and below no event among them twice.
    EXPECT_EQ(Leader()->BehaviorReportList.size(), 9u);
    std::set<std::string> told;
    for (const auto& report : Leader()->BehaviorReportList) {
        auto event = BehaviorEventTable::GetBehaviorEvent(report->Event.Get());
        ASSERT_TRUE(event);
        EXPECT_TRUE(told.insert(event->key).second) << event->key << " twice";
        EXPECT_FALSE(event->picture.empty()) << event->key;
    }
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        // The leader is in the list of members too, and his own pages aren't meant here.
        if (member == Leader()) continue;
        for (const auto& report : member->BehaviorReportList)
            EXPECT_THAT(report->Desc.Get(), testing::Not(HasSubstr(Leader()->Name()))) << member->Name();
    }
    MapDays::ComeHome();
    EXPECT_FALSE(XiaKeExtension::HasTrait(*Leader(), "在路上"));
}

// What has been lived stands in the diary with what it brought, and doesn't wait any more.
TEST_F(OnTheRoad, AnEncounterIsOverOnce) {
    MeetOnTheBridge();
    EXPECT_EQ(StoryMarks::TimesDone("独木桥"), 1);
    auto report = XiaKeExtension::GetCurrentBehaviorReport(*Leader());
    ASSERT_TRUE(report);
    EXPECT_THAT(report->Desc.Get(), HasSubstr("倒着走了半座桥"));
    EXPECT_THAT(report->Desc.Get(), HasSubstr("松菌"));

    MeetOnTheBridge();
    const auto& reports = Leader()->BehaviorReportList.Get();
    // Two meetings leave one important page, not two.
    EXPECT_EQ(std::ranges::count_if(reports, [](const auto& one) { return one->IsImportant.Get(); }), 1)
        << "a life has room for the last time only";
}

TEST_F(OnTheRoad, WhatTwoThingsTaughtHimIsOneGain) {
    // The same gain comes once with his name and once without it, and 40 and 2 have to be added up
    // to 42. The third line has "的" after the name, which must go as well.
    MeetOnTheBridge(
        {Leader()->Name() + "内功经验+40", "内功经验+2", Leader()->Name() + "的内功到10了。"});
    auto report = XiaKeExtension::GetCurrentBehaviorReport(*Leader());
    ASSERT_TRUE(report);
    // The signs on both sides belong to the check: they show that the entry holds nothing else,
    // such as a name in front.
    EXPECT_THAT(report->Desc.Get(), HasSubstr(">内功经验+42<"));
    EXPECT_THAT(report->Desc.Get(), HasSubstr(">内功到10了。<")) << "in his own diary he needs no name";
}

// He has done something there, and they still talk about it.
TEST_F(OnTheRoad, WhoeverMeetsHimAgainKnowsWhatHeDid) {
    // The words in known may be heard only at the second meeting, so they show that the scene
    // remembers the answer given at the first.
    const struct {
        std::string place, answer, known, answerThen;
    } meetings[] = {
        {"镇上的擂台", "替那头猪说句话", "镇口看门的那头猪", "押鹅，三文"},
        {"独木桥", "倒着走回去，让他", "上回欠你二十步", "在前头给他指路"},
        {"不说话的同路人", "也写张纸：是跟着你的吧", "背面还有三个字：不客气", "不写，同他并排走"}};
    auto mayBeMet = [](const std::string& key) {
        auto story = StoryEventConstruction::GetStoryEvent(key);
        return StoryMarks::MayHappenAgain(*story) && StoryMarks::FitsTo(*story, Leader());
    };
    for (const auto& [place, answer, known, answerThen] : meetings) {
        auto again = place + "·又见";
        EXPECT_FALSE(mayBeMet(again)) << again;
        EXPECT_THAT(Play(place, {answer}), testing::Not(Contains(HasSubstr(known))));
        // Playing the scene gives its answer, and this closes it. After both, the reunion is open
        // and the first story is shut.
        StoryMarks::MarkDone(place);
        EXPECT_TRUE(mayBeMet(again)) << again;
        EXPECT_FALSE(mayBeMet(place)) << place;
        EXPECT_THAT(Play(again, {answerThen}), Contains(HasSubstr(known)));
    }
}

TEST_F(OnTheRoad, NobodyBeginsTwiceWithTheSameWords) {
    auto stories = RandomElementSets::CreateRandomElementSetsForElementSets("见闻·路上");
    for (const auto& element : stories.randomElenmentSets()) {
        auto story = StoryEventConstruction::GetStoryEvent(element->key);
        // Marked as done first, so that the next line keeps just the stories that can come more
        // than once.
        StoryMarks::MarkDone(element->key);
        if (!StoryMarks::MayHappenAgain(*story)) continue;
        auto lines = Split(story->scripts, "\n");
        // The first description must ask for a flag, so that its words can differ between a first
        // and a later meeting.
        auto first =
            std::ranges::find_if(lines, [](const auto& line) { return line.find("AVGDesc") != line.npos; });
        ASSERT_NE(first, lines.end()) << element->key;
        EXPECT_THAT(*first, HasSubstr("CDTHasGameFlag:")) << element->key;
    }
}

// Whatever he answers, and however a contest ends: each way through each story comes to its end, and no line
// of it fails.
class WaysOfTheRoad : public OnTheRoad {
  protected:
    WaysOfTheRoad() {
        // No choice is answered. The keys are only gathered, and WalkFrom then starts each of
        // those scenes by itself.
        AnswerTo<AddSelectItem>([this](const AddSelectItem& choice) { offered_.push_back(choice.key); });
        AnswerTo<OpenSceneCompetition>([this](const OpenSceneCompetition& contest, const auto& reply) {
            // The reply is kept and not used, so the contest stays open while all four of its
            // results, one lost and three won, are noted as ways to go on.
            contest_ = reply;
            auto row = CompetitionTable::GetTable(contest.rounds.at(0).key);
            offered_ = {row->loseResult, row->winResult1, row->winResult2, row->winResult3};
        });
        // With luck, all of it brings fame enough.
        AnswerTo<ShowShengWangUpgrade>([](const ShowShengWangUpgrade&) {});
    }

    // Takes the ways that lead on from there, one after the other.
    void WalkFrom(const std::string& scene) {
        // Many ways meet again or lead back. A scene is walked once, which also ends the recursion
        // in a circle.
        if (!walked_.insert(scene).second) return;
        offered_.clear();
        Scenes().RunAVGStory(scene, nullptr);
        // Waits at most 30 seconds for the end of the scene or for the first thing offered.
        for (int i = 0; i < 300 && Scenes().CurrentState() != AVGSystemState::OFF && offered_.empty(); ++i)
            Pass(0.1f);
        Pass(0.2f);  // the other answers
        // A copy, because each walk below clears offered_.
        auto next = offered_;
        Scenes().OverAVG();
        contest_.reset();
        Pass(0.2f);
        for (const auto& key : next) WalkFrom(key);
    }

    std::set<std::string> walked_;

  private:
    std::vector<std::string> offered_;
    std::optional<ReplyTo<OpenSceneCompetition>> contest_;
};

TEST_F(WaysOfTheRoad, AllComeToAnEnd) {
    GMTool::GM_ChangeMoney("500");
    auto stories = RandomElementSets::CreateRandomElementSetsForElementSets("见闻·路上");
    for (const auto& story : stories.randomElenmentSets()) WalkFrom(story->key);
    const auto& later = GameRuntimeData::Instance()->StoryFutureRecordList;
    // Goes by index and asks for the size each time, as walks add records to this list and
    // iterators might not survive that.
    for (size_t i = 0; i < later.size(); ++i) WalkFrom(later[i]->StoryKey.Get());  // it grows meanwhile
    // Without this, a walk that got nowhere would pass as one without errors.
    EXPECT_GT(walked_.size(), 100u);
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
