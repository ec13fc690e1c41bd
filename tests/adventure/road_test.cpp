// The leader's days on the road: what meets him, and that he is missed at home.
#include <set>

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/road/encounters.h"
#include "adventure/road/road_system.h"
#include "adventure/stories/future_stories.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_marks.h"
#include "app/core/events/messages.h"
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
#include "script/game_script_system.h"
#include "script/script_values.h"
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

class OnTheRoad : public ReadScenes {
  protected:
    static RoadSystem& Road() { return System<RoadSystem>(); }
    static std::set<std::string> Stories() {
        std::set<std::string> keys;
        for (int day = 1; day <= 30; ++day) {
            for (const auto& line : GameRuntimeData::Instance()->XXStoryDayLineList.Get()) {
                if (line->Day != day) continue;
                for (const auto& event : line->StoryEventList.Get()) keys.insert(event->Key.Get());
            }
        }
        return keys;
    }
    static bool IsDuel(const std::string& story) {
        auto duels = Split(ElementSets::GetElementSetsStrValue("路上的刀剑"), "\n");
        return std::ranges::any_of(duels, [&](const auto& line) { return CutAt(line, '^').first == story; });
    }
    void MeetOnTheBridge() {
        StoryCalendar::Add("独木桥", GameDay());
        answers_ = {"倒着走回去，让他"};
        EXPECT_TRUE(Road().IsAwaited());
        engine::StartRoutine(Road().MeetWhoWaits());
        Finish();
        Pass(1);
        EXPECT_FALSE(Road().IsAwaited());
    }
    void LiveThroughDay() {
        System<GameWorldSystem>().DayPass(1);
        bool isOver = false;
        RunBehaviorLogin([&] { isOver = true; });
        for (int frame = 0; frame < 2000 && !isOver; ++frame) Pass(0.02f);
    }
};

TEST_F(OnTheRoad, NobodyMeetsHimTwiceInHalfAYear) {
    constexpr int periods = 18;
    std::set<std::string> met;
    for (int period = 0; period < periods; ++period) {
        StoryCalendar::Clear();
        PlanEncountersOfXun(Leader());
        auto stories = Stories();
        EXPECT_GE(stories.size(), 1u);
        EXPECT_LE(stories.size(), 3u);
        EXPECT_EQ(std::ranges::count_if(stories, IsDuel), 1) << "in period " << period;
        for (const auto& story : stories) {
            auto who = Split(story, "·").at(0);
            EXPECT_TRUE(met.insert(who).second) << story << " in period " << period;
            for (const char* knows : {"又见·", "常来·"})
                System<GameRecordSystem>().GameFlags().AddGameFlagNormal(knows + who, 1);
            StoryMarks::MarkDone(story);
            XiaKeExtension::AddBehaviorReport(
                *Leader(),
                {.type = XiaKeBehavior::XingXia, .event = story, .date = DateOfToday(), .isImportant = true});
        }
        for (int day = 0; day < 10; ++day) System<GameWorldSystem>().DayPass(1);
    }
}

TEST_F(OnTheRoad, HeKeepsEachFeastAndSoDoesSomebodyAtHomeEachYearInAnotherWay) {
    AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年"));
    AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceFromXml("山里少年"));
    // On his birthday somebody may rather keep that.
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) member->Birthday = Text("2/20");
    Road().SetOut();
    std::set<std::string> told;
    auto newPagesOf = [&](const RoleSP& role) {
        return std::ranges::count_if(
            XiaKeExtension::ReportsOfDay(role, GameYear(), GameMonth(), GameDay()), [&](const auto& report) {
                auto event = ConfigTable::Get<BehaviorEventTable>(report->Event.Get());
                return event && event->tag == "节" && told.insert(event->key).second;
            });
    };
    for (int year : {2, 3}) {
        for (const auto& line : Split(ElementSets::GetElementSetsStrValue("节日"), "\n")) {
            auto feast = Split(line, "#");
            System<GameWorldSystem>().SetCurrentGameTime(year, ReadInt(feast.at(1)),
                                                         ReadInt(feast.at(2)) - 1);
            LiveThroughDay();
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
    Road().SetOut();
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

    auto early = toldOn(19);
    EXPECT_TRUE(early.contains("挂灯·试灯") || early.contains("挂灯·新鞋"));
    EXPECT_TRUE(HasGameStoryNote("年夜·试菜"));
    for (auto [onTheRoad, atHome] :
         {std::pair("除夕·又添一碗", "除夕·又做一桌"), std::pair("除夕·没有三十那张", "除夕·今天对了"),
          std::pair("除夕·说来话长", "除夕·没有人想词")}) {
        run("AddGameFlagNormal:年夜");
        run("AddGameFlagNormal:年夜·今年");
        run("AddGameFlagNormal:年夜·一天一张");
        EXPECT_THAT(toldOn(30), testing::IsSupersetOf({std::string(onTheRoad), std::string(atHome)}));
        System<GameWorldSystem>().YearPass(1);
    }
}

TEST_F(OnTheRoad, NobodyMeetsHimOnAFeast) {
    System<GameWorldSystem>().SetCurrentGameTime(1, 8, 11);
    for (int i = 0; i < 30; ++i) {
        StoryCalendar::Clear();
        PlanEncountersOfXun(Leader());
        EXPECT_FALSE(StoryCalendar::HasStoryOn(15));
    }
}

TEST_F(OnTheRoad, WhatWasPlannedForADateComesOnIt) {
    FutureStories::Plan("放榜", 5);
    Road().SetOut();
    System<GameWorldSystem>().DayPass(4);
    auto before = StoryCalendar::DueFor(Leader());
    EXPECT_TRUE(!before || before->Key.Get() != "放榜");
    System<GameWorldSystem>().DayPass(1);
    EXPECT_THAT(Stories(), Contains("放榜"));
}

TEST_F(OnTheRoad, HeLivesThereAndNobodyAtHomeMeetsHim) {
    Leader()->SurName = Text("沈");
    Leader()->SuffixName = Text("映雪");
    Road().SetOut();
    for (int day = 0; day < 9; ++day) LiveThroughDay();
    EXPECT_EQ(Leader()->BehaviorReportList.size(), 9u);
    std::set<std::string> told;
    for (const auto& report : Leader()->BehaviorReportList) {
        auto event = BehaviorEventTable::GetBehaviorEvent(report->Event.Get());
        ASSERT_TRUE(event);
        EXPECT_TRUE(told.insert(event->key).second) << event->key << " twice";
        EXPECT_FALSE(event->picture.empty()) << event->key;
    }
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (member == Leader()) continue;
        for (const auto& report : member->BehaviorReportList)
            EXPECT_THAT(report->Desc.Get(), testing::Not(HasSubstr(Leader()->Name()))) << member->Name();
    }
    Road().ComeHome();
    EXPECT_FALSE(XiaKeExtension::HasTrait(*Leader(), "在路上"));
}

// What has been lived stands in the diary with what it brought, and doesn't wait any more.
TEST_F(OnTheRoad, AnEncounterIsOverOnce) {
    Road().SetOut();
    StoryCalendar::Clear();
    MeetOnTheBridge();
    EXPECT_EQ(StoryMarks::TimesDone("独木桥"), 1);
    auto report = XiaKeExtension::GetCurrentBehaviorReport(*Leader());
    ASSERT_TRUE(report);
    EXPECT_THAT(report->Desc.Get(), HasSubstr("倒着走了半座桥"));
    EXPECT_THAT(report->Desc.Get(), HasSubstr("松菌"));

    MeetOnTheBridge();
    const auto& reports = Leader()->BehaviorReportList.Get();
    EXPECT_EQ(std::ranges::count_if(reports, [](const auto& one) { return one->IsImportant.Get(); }), 1)
        << "a life has room for the last time only";
}

TEST_F(OnTheRoad, WhatTwoThingsTaughtHimIsOneGain) {
    StoryCalendar::Clear();
    StoryCalendar::Add("独木桥", GameDay());
    answers_ = {"倒着走回去，让他"};
    engine::StartRoutine(Road().MeetWhoWaits());
    Tell(SceneFeedback{Leader()->Name() + "内功经验+40"});
    Tell(SceneFeedback{"内功经验+2"});
    Finish();
    Pass(1);
    auto report = XiaKeExtension::GetCurrentBehaviorReport(*Leader());
    ASSERT_TRUE(report);
    EXPECT_THAT(report->Desc.Get(), HasSubstr(">内功经验+42<"));
}

// He has done something there, and they still talk about it.
TEST_F(OnTheRoad, WhoeverMeetsHimAgainKnowsWhatHeDid) {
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
        StoryMarks::MarkDone(place);
        EXPECT_TRUE(mayBeMet(again)) << again;
        EXPECT_FALSE(mayBeMet(place)) << place;
        EXPECT_THAT(Play(again, {answerThen}), Contains(HasSubstr(known)));
    }
}

TEST_F(OnTheRoad, NobodyBeginsTwiceWithTheSameWords) {
    auto stories = RandomElementSets::CreateRandomElementSetsForElementSets("路上的奇遇");
    for (const auto& element : stories.randomElenmentSets()) {
        auto story = StoryEventConstruction::GetStoryEvent(element->key);
        StoryMarks::MarkDone(element->key);
        if (!StoryMarks::MayHappenAgain(*story)) continue;
        auto lines = Split(story->scripts, "\n");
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
        AnswerTo<AddSelectItem>([this](const AddSelectItem& choice) { offered_.push_back(choice.key); });
        AnswerTo<OpenSceneCompetition>([this](const OpenSceneCompetition& contest, const auto& reply) {
            contest_ = reply;
            auto row = CompetitionTable::GetTable(contest.rounds.at(0).key);
            offered_ = {row->loseResult, row->winResult1, row->winResult2, row->winResult3};
        });
        // With luck, all of it brings fame enough.
        AnswerTo<ShowShengWangUpgrade>([](const ShowShengWangUpgrade&) {});
    }

    // Takes the ways that lead on from there, one after the other.
    void WalkFrom(const std::string& scene) {
        if (!walked_.insert(scene).second) return;
        offered_.clear();
        Scenes().RunAVGStory(scene, nullptr);
        for (int i = 0; i < 300 && Scenes().CurrentState() != AVGSystemState::OFF && offered_.empty(); ++i)
            Pass(0.1f);
        Pass(0.2f);  // the other answers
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
    auto stories = RandomElementSets::CreateRandomElementSetsForElementSets("路上的奇遇");
    for (const auto& story : stories.randomElenmentSets()) WalkFrom(story->key);
    const auto& later = GameRuntimeData::Instance()->StoryFutureRecordList;
    for (size_t i = 0; i < later.size(); ++i) WalkFrom(later[i]->StoryKey.Get());  // it grows meanwhile
    EXPECT_GT(walked_.size(), 100u);
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
