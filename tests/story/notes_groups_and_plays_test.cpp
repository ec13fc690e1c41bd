// What goes on between scenes: reminders, long stories and plays.
#include "base/utf8.h"
#include "game/added_rows.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "role/condition/mood.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "round/new_game.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "story/game_story_group_system.h"
#include "story/records/game_story_note_sp.h"
#include "story/records/story_group_tree_record_sp.h"
#include "story/story_notes.h"
#include "story/tables/game_story_note_table.h"
#include "story/tables/theater_movie_table.h"
#include "story/theater.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

// Each test gets its own fixture and with it freshly configured new game data. The tests then act
// on the game's shared systems, setting flags, letting days pass or sending roles to a play, and
// read the outcome from notes, money, moods and reports. The order of calls within a test matters,
// since notes, story groups and plays remember what has happened to them.
class BetweenScenes : public RunningGame {
  protected:
    BetweenScenes() { ConfigNewGameData(); }
};

TEST_F(BetweenScenes, NotesCloseOnceWithWhatTheyBring) {
    auto note = AddGameStoryNote("秋庄主的药单", "");
    ASSERT_TRUE(note);
    EXPECT_FALSE(AddGameStoryNote("秋庄主的药单", "")) << "there is one already";
    // This flag alone doesn't close the note. It takes the one set further down.
    System<GameRecordSystem>().GameFlags().AddGameFlagNormal("药单·限期", 1);
    CheackStoryNoteClose();
    EXPECT_FALSE(note->IsRemove);

    int money = System<HallvarSystem>().GetHallvarMoney().liang;
    System<GameRecordSystem>().GameFlags().AddGameFlagNormal("药单·送到", 1);
    // The check may run any number of times, but the ten liang must come with the closing itself
    // and not with each look at a closed note.
    for (int i = 0; i < 3; ++i) CheackStoryNoteClose();
    EXPECT_TRUE(note->IsRemove);
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, money + 10) << "once";
    EXPECT_FALSE(AddGameStoryNote("秋庄主的药单", "")) << "it never comes back";
    // A key without a row in the table gives no note.
    EXPECT_FALSE(AddGameStoryNote("没有这张", ""));
}

TEST_F(BetweenScenes, NotesAreSortedByTheirTime) {
    // In "0#1" the second part alone counts, and one of it makes 30 days. Text that is no number
    // and an empty one both give 0 instead of failing.
    const std::pair<const char*, int> cases[] = {{"1#2#3#4", 466}, {"x", 0}, {"", 0}, {"0#1", 30}};
    for (const auto& [time, days] : cases) {
        auto row = MakeShared<GameStoryNoteTable>();
        row->key = Text(std::string("试·") + time);
        row->closeTime = Text(time);
        // The note carries only a key, and its time is looked up in the row, so the row must be
        // added before the question is asked.
        AddRow(row);
        GameStoryNoteSP note;
        note.Key = row->key;
        EXPECT_EQ(GetCloseTimes(note), days) << time;
    }
}

TEST_F(BetweenScenes, NotesTellWhoseTimeRunsOutSoon) {
    AddGameStoryNote("秋庄主的药单", "");
    AddGameStoryNote("守观人的话", "");
    System<GameRecordSystem>().GameFlags().AddGameFlagAfterDay("药单·限期", 12);
    auto pending = [](int days) {
        auto notes = NotesThatExpireWithin(days);
        return std::ranges::count(notes, "秋庄主的药单", &GameStoryNoteTable::key);
    };
    // The limit is inclusive: a deadline 12 days away is not within 11 days but is within 12.
    // After one day has passed it is within 11.
    EXPECT_EQ(pending(11), 0);
    EXPECT_EQ(pending(12), 1);
    System<GameWorldSystem>().DayPass(1);
    EXPECT_EQ(pending(11), 1);
    RemoveGameStoryNote("秋庄主的药单");
    // The flag is still running, but a note that was removed is no longer reported.
    EXPECT_EQ(pending(12), 0);

    System<GameRecordSystem>().GameFlags().AddGameFlagAfterDay("首旬·下山期限", 10);
    auto goingDown = GameStoryNoteTable::GetTable("首旬·下山");
    // The flag is ten days off, and still no number of days is given for this note.
    EXPECT_FALSE(DaysLeft(*goingDown)) << "nothing is lost when it closes: he isn't hurried";
}

TEST_F(BetweenScenes, LongStoriesBringTheNextOneIntoTheCalendar) {
    auto& groups = System<GameStoryGroupSystem>();
    // Counts anew at each call, so the same question can be put before and after each step.
    auto planned = [] { return GameRuntimeData::Instance()->StoryFutureRecordList.size(); };
    groups.AddStoryGroupRecord("没有这一组");
    EXPECT_FALSE(groups.GetStoryGroupRecord("没有这一组")) << "nobody could open it";

    groups.AddStoryGroupRecord("断弦之谜");
    EXPECT_EQ(planned(), 0u) << "at home it waits for its root";
    // The first node puts one story into the calendar, and reaching it a second time must not add
    // another.
    for (int i = 0; i < 2; ++i) groups.AddStoryGroupNode("断弦之谜", "断弦之谜·起");
    EXPECT_EQ(planned(), 1u) << "each node counts once";
    groups.AddStoryGroupNode("断弦之谜", "断弦之谜·铜铃");
    // The second node finishes the group, so nothing further is planned and the count stays at
    // one.
    EXPECT_TRUE(groups.GetStoryGroupRecord("断弦之谜")->IsFinish);
    EXPECT_EQ(planned(), 1u);
}

TEST_F(BetweenScenes, PlaysMoveThoseWhoSeeThem) {
    // About eight in ten should be amused. With a thousand watchers the spread is near 13, so the
    // margin of 40 is three times that and chance seldom breaks the test.
    constexpr int watchers = 1000;
    std::vector<Shared<RoleSP>> heroes;
    for (int i = 0; i < watchers; ++i) {
        heroes.push_back(MakeShared<RoleSP>());
        heroes.back()->SuffixName = Text("看客");
    }
    auto reports = GenerateXiaKeSeeMovieReport("三换草鞋", heroes);
    ASSERT_EQ(reports.size(), heroes.size());
    int amused = 0;
    for (int i = 0; i < watchers; ++i) {
        auto at = static_cast<size_t>(i);
        amused += heroes[at]->MoodValue == 10 ? 1 : 0;
        // A report has no empty line inside and no line break at its end, so pieces that were left
        // out must not leave gaps.
        EXPECT_EQ(reports[at].find("\n\n"), std::string::npos);
        EXPECT_FALSE(reports[at].ends_with('\n')) << reports[at];
    }
    EXPECT_NEAR(amused, 800, 40);
}

TEST_F(BetweenScenes, CouplesSitTogetherAtThePlay) {
    std::vector<Shared<RoleSP>> visitors;
    for (const char* name : {"石敢", "梁七", "陆九音"}) {
        visitors.push_back(MakeShared<RoleSP>());
        visitors.back()->Key = visitors.back()->SuffixName = Text(name);
    }
    // Each call is another visit to the play by all three, not just a look at an old report. It
    // returns what is told of the third visitor, 陆九音.
    auto second = [&] { return GenerateXiaKeSeeMovieReport("满街灯", visitors)[2]; };
    constexpr std::string_view held = "陆九音的手让石敢抓疼了";
    // The bond is recorded with one of them only, and the scene needs it on both sides.
    XiaKeExtension::ChangeRelationShip(*visitors[0], "陆九音", "恋人");
    EXPECT_EQ(second().find(held), std::string::npos) << "she doesn't know yet";
    XiaKeExtension::ChangeRelationShip(*visitors[2], "石敢", "恋人");
    // Both reports must come from the same visit, because the scene with the hands is told once
    // and a second call would miss it.
    auto reports = GenerateXiaKeSeeMovieReport("满街灯", visitors);
    EXPECT_NE(reports[2].find(held), std::string::npos);
    EXPECT_NE(reports[0].find("石敢抓住了陆九音的手"), std::string::npos);
    auto again = second();
    EXPECT_EQ(again.find(held), std::string::npos) << "they have held hands there before";
    EXPECT_NE(again.find("石敢"), std::string::npos) << "he is still there with her: " << again;
}

TEST_F(BetweenScenes, NobodyIsSeenAtAPlayAsAnotherWas) {
    std::vector<Shared<RoleSP>> regulars, others;
    for (int i = 0; i < 4; ++i) {
        for (auto* visitors : {&regulars, &others}) {
            visitors->push_back(MakeShared<RoleSP>());
            // All eight have the same name, so a name can't be what makes two reports differ.
            visitors->back()->SuffixName = Text("看客");
        }
    }
    std::set<std::string> told;
    // The lists are copied but the roles in them are shared, so the regulars are the same people
    // on each visit. Five visits of four make twenty reports, and no first line may appear twice.
    for (const auto& visitors : {regulars, regulars, others, regulars, others}) {
        for (const auto& report : GenerateXiaKeSeeMovieReport("鹅将军", visitors))
            EXPECT_TRUE(told.insert(Split(report, "\n")[0]).second) << report;
    }
}

// What he was before shows at his first plays, once.
TEST_F(BetweenScenes, WhatTheLeaderWasIsSeenAtThePlay) {
    constexpr std::pair<const char*, const char*> firstSigns[] = {
        {"戏班出身", "的脚自己动了"}, {"书香出身", "戏单上有个别字"},     {"镖局出身", "先看了后门"},
        {"药铺出身", "送去一包陈皮"}, {"将门出身", "后排跟着都站了起来"}, {"游侠出身", "挑了个靠门的座"},
    };
    for (const auto& [origin, sign] : firstSigns) {
        auto visitor = MakeShared<RoleSP>();
        visitor->XmlRoleKey = Text(origin);
        // Each call sends the same visitor to one more play, so the order counts: the sign must
        // show at the first and stay away at the next two.
        auto seen = [&](const char* play) { return GenerateXiaKeSeeMovieReport(play, {visitor})[0]; };
        EXPECT_THAT(seen("借伞"), testing::HasSubstr(sign)) << origin;
        for (const char* play : {"满街灯", "三坛酒"})
            EXPECT_THAT(seen(play), testing::Not(testing::HasSubstr(sign))) << origin;
    }
}

TEST_F(BetweenScenes, APlayIsToldInFullOnce) {
    auto row = TheaterMovieTable::GetTheaterMovieTable("十年剑");
    EXPECT_EQ(PlayTheMovie(*row), row->scene);
    EXPECT_EQ(PlayTheMovie(*row), row->sceneAgain);
    // Another play still gives its own scene, however often the one before it was shown.
    EXPECT_EQ(PlayTheMovie(*TheaterMovieTable::GetTheaterMovieTable("借伞")), "看戏·借伞");
}

}  // namespace
}  // namespace Vellmoor
