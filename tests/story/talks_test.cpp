// What people say when the player stops by.
#include "story/talks/talks.h"

#include "base/lines.h"
#include "base/random.h"
#include "game/leader.h"
#include "life/participants.h"
#include "role/condition/mood.h"
#include "role/condition/out_of_bed.h"
#include "role/members.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/relations/relations.h"
#include "role/relations/shared_stories.h"
#include "role/tables/behavior_event_table.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "story/read_scenes.h"
#include "story/scenes/scene_memory.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talk_scenes.h"
#include "work/worker_project_system.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

// Most tests add a talk or two to the game's own, then ask NextTalk what somebody would say or
// read the whole visit through TalkTo. What was said is remembered and time moves only when a test
// passes it, so the order of the calls is part of what is tested.
class Talks : public ReadScenes {
  protected:
    // Looks the member up at each call. When somebody leaves, the same place belongs to the next
    // one. The tests take places 1 to 4 for people other than the leader.
    static Shared<RoleSP> Hero(size_t place) { return System<XiaKeSystem>().GetXiaKeMembers()[place]; }

    // The row is returned after it was added, and the tests go on to change it, so topic,
    // conditions and the rest count from then on. An urgency of 99 puts it before everyday talk.
    // Where a test wants it among its equals, it sets 0.
    static Shared<RoleTalkTable> AddTalk(const std::string& key, const std::string& says) {
        auto row = MakeShared<RoleTalkTable>();
        row->key = Text(key);
        row->says = Text(says);
        row->urgency = 99;
        AddRow(row);
        return row;
    }

    // Calls meet for both directions, since what one feels for another is kept apart from the
    // reverse. Three members give six calls.
    static void ForEachTwo(const std::function<void(RoleSP&, RoleSP&)>& meet) {
        auto members = System<XiaKeSystem>().GetXiaKeMembers();
        for (const auto& one : members)
            for (const auto& other : members)
                if (one != other) meet(*one, *other);
    }
    static void LetAllLikeEachOther(int number) {
        ForEachTwo([&](auto& one, auto& other) {
            XiaKeExtension::ChangeRelationNumber(one, other.Key.Get(), number, true);
        });
    }
    // Counts directions and not pairs, so two who like each other equally count as 2. Each must
    // already have a relation to each other one, as after LetAllLikeEachOther.
    static int WhoLikeEachOther(int number) {
        int count = 0;
        ForEachTwo([&](auto& one, auto& other) {
            count += XiaKeExtension::GetRelationTable(one, other.Key)->RelationNumber == number;
        });
        return count;
    }

    // The measure of time in these tests: greetings and news come round by ten days, and 36 calls
    // make 360 days.
    static void PassTenDays() {
        for (int day = 0; day < 10; ++day) System<GameWorldSystem>().DayPass(1);
    }

    static void RunLines(const Text& lines, const Shared<RoleSP>& role) {
        for (const auto& line : Lines(lines)) {
            auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
            // The lines speak of whoever is the main role, so he is set before they run.
            content.MainRole = role;
            EXPECT_TRUE(System<GameScriptSystem>().ExcuteGameScript(content)) << line;
        }
    }
    // What the player may say first to that which the hero has on his mind then.
    static std::string FirstAnswer(const Shared<RoleSP>& hero, std::string_view topic) {
        // Takes the first row of the topic whose conditions hold for him, and from its first
        // answer the part before '#'. "热的#好，热的。" would give 热的. When no row fits, the result is
        // empty.
        for (const auto& talk : ConfigTable::GetAll<RoleTalkTable>()) {
            if (talk->topic == topic && ConditionsHold(talk->conditions, hero))
                return std::string(CutAt(Lines(talk->answers).front(), '#').first);
        }
        return "";
    }

    std::vector<std::string> TalkTo(const Shared<RoleSP>& hero,
                                    const std::vector<std::string>& answers = {}) {
        // Play knows only the scene. Whom the player meets in it has to be set before.
        AddInteractionRole(hero);
        return Play("弟子·闲谈", answers);
    }
};

TEST_F(Talks, NothingComesAgainWhileThereIsSomethingElseToSay) {
    std::set<std::string> said;
    // Sixty talks shared by four people, fifteen each. A key may come up once among all of them,
    // so what one has said is also spent for the others.
    for (int i = 0; i < 60; ++i) {
        auto talk = NextTalk(Hero(1 + i % 4));
        ASSERT_TRUE(talk);
        EXPECT_TRUE(said.insert(talk->row->key).second) << talk->row->key;
    }
}

// By that the player knows with closed eyes who is speaking.
TEST_F(Talks, WhatOnlyHisCharacterWouldSayMostlyComesBeforeWhatTheSeasonBrings) {
    XiaKeExtension::AddTrait(*Hero(1), "一尘不染", RoleTraitPermission::Public);
    constexpr int times = 200;
    // Chance has a part in the choice. With a fixed seed the count is the same on each run.
    SharedRandom().Seed(9);
    int inHisVoice = 0;
    for (int i = 0; i < times; ++i) {
        // A new topic in each round, so that just two rows compete and neither has been said
        // before. One needs his trait; the other needs a month of at least 1, which holds all
        // year.
        auto topic = "擦桌子" + std::to_string(i), season = topic + "·天热";
        for (const auto& [key, condition] :
             {std::pair(topic, "CDTHasRoleTalent:一尘不染"), {season, "CDTGameWorldTimeMonth:>=,1"}}) {
            auto talk = AddTalk(key, "先擦擦。");
            talk->topic = Text(topic);
            talk->conditions = Text(condition);
            talk->urgency = 0;
        }
        inHisVoice += NextTalk(Hero(1), topic)->row->key == topic;
    }
    // More than 150 of 200. The seasonal row may win now and then, but if both had the same chance
    // it would be about 100.
    EXPECT_GT(inHisVoice, times * 3 / 4);
}

// Nobody reads the sign, and whoever has no reason to smile shows how he feels.
TEST_F(Talks, TheFaceFollowsTheWordsAndElseTheMood) {
    XiaKeExtension::ChangeMood(*Hero(1), -80, true);
    // The sign in 〔〕 sets the face for its own line and is cut from what is read. The second line
    // has none, so the face falls back on the mood, which was pushed down to -80.
    AddTalk("两样", "〔笑〕今天煮了您爱吃的。\n没有煮熟。");
    auto heard = TalkTo(Hero(1));
    EXPECT_THAT(heard, Contains("今天煮了您爱吃的。"));
    EXPECT_THAT(faces_, ElementsAre("笑", "愁"));
}

// By his greeting the player knows whom he has before him.
TEST_F(Talks, NobodyGreetsAsAnotherDoesNorSoonInTheSameWay) {
    std::map<std::string, std::pair<std::string, int>> heard;  // by whom, and in which ten days
    // Eighteen spans of ten days, half a year. The days pass after all four have greeted, so
    // everyone is asked in the same span.
    for (int period = 0; period < 18; ++period, PassTenDays()) {
        for (size_t place = 1; place <= 4; ++place) {
            auto greeting = NextGreeting(Hero(place));
            ASSERT_NE(greeting, "") << Hero(place)->Name() << " in period " << period;
            // One greeting in ten days. An empty text means that he has none left for now.
            EXPECT_EQ(NextGreeting(Hero(place)), "") << "he has greeted already";
            // Adds the greeting with its speaker and span if it is new, and otherwise finds the
            // earlier entry. There the speaker must be the same, and at least 8 spans must lie
            // between: what was heard in span 2 may come again in span 10.
            auto [before, isNew] = heard.try_emplace(greeting, Hero(place)->Key, period);
            if (isNew) continue;
            EXPECT_EQ(before->second.first, Hero(place)->Key.Get()) << greeting;
            EXPECT_GE(period - before->second.second, 8) << greeting;
            // The next gap is measured from this hearing, not from the first.
            before->second.second = period;
        }
    }
}

// What the player may ask first belongs to what he reads above it.
TEST_F(Talks, HeIsAskedWhatHeDoesWhereHeIsSeenAtIt) {
    auto hero = Hero(1);
    hero->RoleTraitList.clear();  // whoever hardly talks, or can't stop, has greetings that come before all else
    auto talk = AddTalk("缝补", "补的是您的袖子。");
    // Ties the talk to the state he is in at this moment, so it counts as being about what he is
    // doing.
    talk->states = Text(std::string(hero->RoleStateMachine.Find()->CurrentStateKey()));
    talk->urgency = 0;
    // Notes a chapter as told today, so that no story of somebody's life pushes in before the
    // talk. This wears off, and so it is repeated after the ten days.
    auto tellNoChapter = [] { LastTimes::Talks().Remember("章回", Today()); };
    tellNoChapter();
    EXPECT_FALSE(IsBusyWithIt(hero)) << "he greets first";
    // The greeting uses up this span: he has spoken, but not of his work. Ten days later he is met
    // busy and can be asked about it. Ten days after that a greeting is due again, and it comes
    // first.
    ASSERT_NE(NextGreeting(hero), "");
    EXPECT_FALSE(TellsWhatHeDoes(hero)) << "he has just spoken of something else";
    PassTenDays();
    tellNoChapter();
    EXPECT_TRUE(IsBusyWithIt(hero));
    EXPECT_TRUE(TellsWhatHeDoes(hero));
    PassTenDays();
    EXPECT_FALSE(IsBusyWithIt(hero)) << "now he greets again";
}

TEST_F(Talks, WhoComesFromTheHillsSpeaksLikeItInAllThatHeSays) {
    AddTalk("俺煮的", "我煮的。");
    // The key of the character decides how he speaks. 牧羊女 says 俺 where the text has 我, and 镖师
    // keeps the words as written.
    Hero(1)->XmlRoleKey = Text("牧羊女");
    Hero(2)->XmlRoleKey = Text("镖师");
    EXPECT_THAT(TalkTo(Hero(1)), Contains("俺煮的。"));
    AddTalk("我包的", "我包的。");
    EXPECT_THAT(TalkTo(Hero(2)), Contains("我包的。"));
    // The same must hold in a written scene, where both speak one after the other and only the
    // first line changes.
    AddScene("谁扫的", {"AVGDialogueClick:" + Hero(1)->Key.Get() + ",[name],主角,我扫的。",
                        "AVGDialogueClick:" + Hero(2)->Key.Get() + ",[name],主角,我看着的。", "AVGEnd:Over"});
    EXPECT_THAT(Play("谁扫的"), ElementsAre("俺扫的。", "我看着的。"));
}

TEST_F(Talks, WhoIsIllGreetsFromHisBedAndIsAskedToNothing) {
    auto hero = Hero(1);
    XiaKeExtension::AddTrait(*hero, "风寒", RoleTraitPermission::Public);
    // The leader has the same illness and still counts among those who can come: the rule keeps
    // back the others, not the player.
    XiaKeExtension::AddTrait(*Leader(), "风寒", RoleTraitPermission::Public);
    EXPECT_THAT(WhoCanComeAlong(0),
                testing::AllOf(Not(Contains(hero)), Contains(Hero(2)), Contains(Leader())));
    // A greeting for somebody on his feet, with an urgency that would put it first. The sick man
    // must pass it by, while his neighbour uses it at once.
    auto greeting = AddTalk("早", "刚翻完一个跟头！");
    greeting->topic = Text("招呼");
    EXPECT_NE(NextGreeting(hero), "刚翻完一个跟头！");
    EXPECT_EQ(NextGreeting(Hero(2)), "刚翻完一个跟头！");
}

// Nobody thanks in the words of somebody who still lives there, nor in his own of the same year.
TEST_F(Talks, WhatSomebodySaidToAPresentIsHisOwn) {
    constexpr char present[] = "收礼·心头好";
    std::map<std::string, std::string> saidBy;
    // Twelve presents to four people, three each, and no row is used twice, neither by another nor
    // by the same one.
    for (int i = 0; i < 12; ++i) {
        auto talk = NextTalk(Hero(1 + i % 4), present);
        EXPECT_TRUE(saidBy.emplace(talk->row->key, talk->speaker->Key).second) << talk->row->key;
    }
    auto hers = AddTalk("今晚不睡了", "今晚我不睡了，看着它。");
    hers->topic = Text(present);
    // Its own rest is only 1, so whatever keeps it back below is the rule about presents.
    hers->rest = 1;
    auto saysIt = [&](size_t place) { return NextTalk(Hero(place), present)->row->key == hers->key; };
    EXPECT_TRUE(saysIt(1));
    // 360 days after she said it, it is still too soon. Ten more days take it past the year, but
    // for somebody else it stays closed as long as she lives there.
    for (int period = 0; period < 36; ++period) PassTenDays();
    EXPECT_FALSE(saysIt(1)) << "not within a year";
    PassTenDays();
    EXPECT_FALSE(saysIt(2)) << "it is hers";
    // With her gone the others move up, so place 1 is now the one who was at place 2 and was
    // refused a moment ago.
    RemoveXiaKeMember(Hero(1));
    EXPECT_TRUE(saysIt(1)) << "she has left";
}

TEST_F(Talks, OneStoryIsToldAtATime) {
    // All four like the leader well enough to begin a story of their lives, so that only the rule
    // of one at a time holds them back.
    for (size_t i = 1; i <= 4; ++i) XiaKeExtension::ChangeRelationNumberWithZhangMen(*Hero(i), 50);
    int chapters = 0;
    // Adds 1 for each talk that is a chapter. Twelve talks with four people bring one, and that
    // one can be read again afterwards.
    for (int i = 0; i < 12; ++i) chapters += NextTalk(Hero(1 + i % 4))->row->chapter;
    EXPECT_EQ(chapters, 1);
    size_t canBeReadAgain = 0;
    for (size_t i = 1; i <= 4; ++i) canBeReadAgain += ChaptersTold(Hero(i)).size();
    EXPECT_EQ(canBeReadAgain, 1U);
    System<GameWorldSystem>().DayPass(10);
    // chapters is not set back, so 2 means that one more was told after the ten days.
    for (int i = 0; i < 12; ++i) chapters += NextTalk(Hero(1 + i % 4))->row->chapter;
    EXPECT_EQ(chapters, 2);
}

// The mark beside his name is gone as soon as he has told it.
TEST_F(Talks, WhoHasNewsIsKnownUntilHeHasToldThem) {
    auto hero = Hero(1);
    // Tells until the mark is gone. The limit of 50 stops the loop if telling did not use anything
    // up.
    for (int told = 0; HasNewsToTell(hero); ++told) {
        ASSERT_LT(told, 50);
        // Asked before he speaks, because speaking changes the answer. With false the stories of
        // his own life are left out, so it must be true just when the next talk is an urgent one.
        bool isMoreThanHisLife = HasNewsToTell(hero, false);
        auto talk = NextTalk(hero);
        EXPECT_EQ(isMoreThanHisLife, talk->row->urgency > 0) << talk->row->key;
        // The mark must keep its word: as long as it is shown, what comes next is a chapter or
        // urgent, and not everyday talk.
        EXPECT_TRUE(talk->row->chapter || talk->row->urgency > 0) << "told first: " << talk->row->key;
    }
    AddTalk("新消息", "山下来了个戏班子。")->rest = 30;
    EXPECT_TRUE(HasNewsToTell(hero));
    EXPECT_THAT(TalkTo(hero), Contains("山下来了个戏班子。"));
    EXPECT_FALSE(HasNewsToTell(hero));
    // Urgent and unheard, but he has just given his news. The mark waits for the next ten days
    // even though there is something to tell.
    AddTalk("又一条", "戏班子走了。");
    EXPECT_FALSE(HasNewsToTell(hero)) << "until the next ten days";
}

TEST_F(Talks, NobodyIsAskedAboutWhatHeWouldNotTell) {
    auto hero = Hero(1);
    auto talk = AddTalk("手上的事", "米还有三寸。");
    // The urgent talk has no states yet and so is not about his work. It would come first, and a
    // question about his work would get the wrong answer.
    EXPECT_FALSE(TellsWhatHeDoes(hero)) << "there is something else that can't wait";
    // Now the same talk belongs to what he is doing, and the question leads to it. Once it is
    // told, there is nothing more to ask.
    talk->states = Text(std::string(hero->RoleStateMachine.Find()->CurrentStateKey()));
    EXPECT_TRUE(TellsWhatHeDoes(hero));
    EXPECT_THAT(TalkTo(hero), Contains("米还有三寸。"));
    EXPECT_FALSE(TellsWhatHeDoes(hero)) << "he has told it";
}

TEST_F(Talks, AStoryOfHisOwnWaitsUntilLaterThatDay) {
    AddTalk("一段柴", "这段不劈。")->chapter = true;
    auto read = TalkTo(Hero(1));
    // The story is looked for in the second place, so there must be two lines before read[1] is
    // touched.
    ASSERT_GE(read.size(), 2u);
    EXPECT_EQ(read[1], "这段不劈。") << "he was met on a ladder";
    PassTenDays();
    // This story begins in brackets, which tell what happens and are not shown. It sets its own
    // scene, so nothing is put before it and it is the first line read.
    AddTalk("一下午", "（他劈了一下午柴。）")->chapter = true;
    EXPECT_EQ(TalkTo(Hero(1))[0], "他劈了一下午柴。") << "it says itself where it happens";
}

TEST_F(Talks, AGuestSpeaksUnderHisOwnName) {
    std::vector<std::string> speakers;
    AnswerTo<DisplayRoleHead>([&](const DisplayRoleHead& shown) { speakers.push_back(shown.name); });
    // 客人 in the text only marks who speaks. The name shown is the one in guest. The line in
    // brackets is told and not spoken.
    AddTalk("敲门", "（有人敲门。）\n客人：开门。")->guest = Text("卖锁的");
    EXPECT_THAT(TalkTo(Hero(1)), Contains("开门。"));
    EXPECT_THAT(speakers, Contains("卖锁的"));
}

TEST_F(Talks, WhoHasHadHisTalkStillSaysAWord) {
    auto hero = Hero(1);
    auto leader = Leader();
    auto liking = [&] { return XiaKeExtension::GetRelationNumberWithSb(*hero, leader->Key); };
    // Two talks without weight, so that there is something for the first visit and for the one
    // after it.
    for (auto talk : {"甲", "乙"}) AddTalk(talk, "没什么。");
    auto before = liking();
    TalkTo(hero);
    // The first talk within ten days raises his liking by 2. The second gives words but no more
    // liking, or the player could win him over in one afternoon. After ten days it counts again: 2
    // + 2 = 4.
    EXPECT_EQ(liking(), before + 2);
    EXPECT_FALSE(TalkTo(hero).empty());
    EXPECT_EQ(liking(), before + 2);
    PassTenDays();
    TalkTo(hero);
    EXPECT_EQ(liking(), before + 4);
}

TEST_F(Talks, WhatTwoHaveSaidIsNotHeardFromOthersWithinAYear) {
    // Said by two: the first line by one, and the line beginning with [name] by the other. closer
    // is what their liking grows by.
    auto scene = AddTalk("水凉了", "水凉了。\n[name]：是你那头凉。");
    scene->topic = Text("泡脚");
    scene->between = Text("两人·和气");
    scene->closer = 4;
    auto silence = AddTalk("水响", "（水响。）");
    silence->topic = Text("泡脚·不说话");
    for (const auto& row : {scene, silence}) row->urgency = 0;
    // The first topic is what they might say, and the second is what is shown when nothing of the
    // first fits.
    AddScene("泡脚", {"AVGInviteMembers:2", "AVGTalkTogether:Over,泡脚,泡脚·不说话"});

    LetAllLikeEachOther(-50);
    EXPECT_THAT(Play("泡脚"), ElementsAre("水响。")) << "it isn't for those who don't get on";
    LetAllLikeEachOther(50);
    EXPECT_THAT(Play("泡脚"), ElementsAre("水凉了。", "是你那头凉。"));
    // 50 + 4 = 54 for the two who spoke. They count once in each direction, which makes 2, and
    // nobody else has changed.
    EXPECT_EQ(WhoLikeEachOther(54), 2);
    EXPECT_THAT(Play("泡脚"), ElementsAre("水响。"));
    // The condition is <=, so this makes 37 rounds or 370 days, just past the year within which
    // the same words are held back.
    for (int period = 0; period <= 36; ++period) PassTenDays();
    EXPECT_THAT(Play("泡脚"), ElementsAre("水凉了。", "是你那头凉。"));
}

TEST_F(Talks, WhoHasNothingNewOfOneKindSaysSomethingOfTheNext) {
    for (auto [topic, says] :
         {std::pair("头一课", "先站着。"), {"上课", "再站一会儿。"}, {"站着", "（站着。）"}}) {
        auto talk = AddTalk(topic, says);
        talk->topic = Text(topic);
        talk->urgency = 0;
    }
    // Topics joined by & are tried in this order. Each is used up after one telling except the
    // last, which comes again when nothing is left. That is why 站着 is heard twice.
    AddScene("教站", {"AVGTalk:Over,头一课&上课&站着"});
    for (auto heard : {"先站着。", "再站一会儿。", "站着。", "站着。"}) {
        // Whom the player meets is set anew for each visit.
        AddInteractionRole(Hero(1));
        EXPECT_THAT(Play("教站"), ElementsAre(heard));
    }
}

// Two of them have each other; whoever is alone with the leader would sit there without a word.
TEST_F(Talks, WhoIsAloneWithTheLeaderTalksWithHim) {
    std::string speaker;
    AnswerTo<DisplayRoleHead>([&](const DisplayRoleHead& shown) {
        if (!shown.name.empty()) speaker = shown.name;  // he is still seen while it is told what he does
    });
    for (auto [topic, says] :
         {std::pair("同坐·掌门", "您那边烫不烫？\n（[name]试了试水。）"), {"同坐·不说话", "（水响。）"}}) {
        auto talk = AddTalk(topic, says);
        talk->topic = Text(topic);
        talk->urgency = 0;
    }
    // One guest only, so there is no second to answer him. The last topic is the one for being
    // alone with the leader, and it goes before the silence. Played again, its single talk is
    // spent and the silence is left.
    AddScene("同坐", {"AVGInviteMembers:1", "AVGTalkTogether:Over,同坐,同坐·不说话,同坐·掌门"});
    auto heard = Play("同坐");
    // [name] inside the narration becomes the name of the one who spoke.
    EXPECT_THAT(heard, ElementsAre("您那边烫不烫？", speaker + "试了试水。"));
    EXPECT_NE(speaker, Leader()->Name());
    EXPECT_THAT(Play("同坐"), ElementsAre("水响。"));
}

TEST_F(Talks, WhoLiesIllIsNotAtTheTable) {
    std::set<std::string> speakers;
    AnswerTo<DisplayRoleHead>([&](const DisplayRoleHead& shown) { speakers.insert(shown.name); });
    AddScene("开饭", {"AVGInviteMembers:2", "AVGTalkTogether:Over,同桌"});
    // Their liking is made equal, so that illness alone decides who sits at the table.
    LetAllLikeEachOther(50);
    for (size_t place : {1, 2}) XiaKeExtension::AddTrait(*Hero(place), "风寒", RoleTraitPermission::Public);
    // Each meal brings one new talk for two, so there is something unsaid each time. Five meals
    // give somebody ill five chances to turn up among the speakers.
    for (auto dish : {"盐", "醋", "姜", "葱", "蒜"}) {
        auto talk = AddTalk(dish, "递一下。\n[name]：给。");
        talk->topic = Text("同桌");
        talk->between = Text("两人·和气");
        talk->urgency = 0;
        Play("开饭");
    }
    EXPECT_THAT(speakers, testing::UnorderedElementsAre(Hero(3)->Name(), Hero(4)->Name()));
}

TEST_F(Talks, WhoAskedRemembersTheAnswer) {
    // Each answer has what the player says before '#' and what he hears after it. A " / " in the
    // reply parts it into two lines, so 等一等就有。 is read by itself.
    AddTalk("问茶", "喝茶么？")->answers = Text("热的#好，热的。\n凉的#凉的，也行。 / 等一等就有。");
    auto later = AddTalk("还记得", "您要的凉茶。");
    later->after = Text("问茶");
    later->afterDays = 10;
    // The flag is made of the key of the talk and the answer that was chosen, and it is set on the
    // one who asked. Somebody else therefore does not know of it.
    later->conditions = Text("CDTHasRoleFlag:问茶·凉的");
    // Less urgent than the question and its sequel, so these are heard only when those two can't
    // come.
    for (auto other : {"甲", "乙"}) AddTalk(other, "没什么。")->urgency = 50;

    auto heard = TalkTo(Hero(1), {"凉的"});
    EXPECT_THAT(heard, Contains("喝茶么？"));
    EXPECT_THAT(heard, Contains("等一等就有。"));
    // The flag is there, but the ten days have not passed. After them both conditions hold for the
    // one who asked.
    EXPECT_THAT(TalkTo(Hero(1)), Not(Contains("您要的凉茶。")));  // not yet
    PassTenDays();
    EXPECT_THAT(TalkTo(Hero(2)), Not(Contains("您要的凉茶。")));  // he hasn't asked
    EXPECT_THAT(TalkTo(Hero(1)), Contains("您要的凉茶。"));
}

TEST_F(Talks, AnAnswerMayLeadElsewhereAlsoWhereNobodyIsMet) {
    auto fork = AddTalk("岔路", "（岔路口。）");
    fork->topic = Text("路上");
    fork->urgency = 0;
    // A third part names a scene to go on with. 往左 leads to 过桥 in place of 到家, which AVGTalk gives
    // for the usual way. 往右 has no third part and comes home.
    fork->answers = Text("往左#（有座桥。）#过桥\n往右#（有口井。）");
    // No one is set as met, so the talk has to work without a speaker.
    AddScene("走走", {"AVGTalk:到家,路上"});
    AddScene("过桥", {"AVGDescClick:桥断了。", "AVGEnd:Over"});
    AddScene("到家", {"AVGDescClick:到家了。", "AVGEnd:Over"});
    EXPECT_THAT(Play("走走", {"往左"}), ElementsAre("岔路口。", "有座桥。", "桥断了。"));
    EXPECT_THAT(Play("走走", {"往右"}), ElementsAre("岔路口。", "有口井。", "到家了。"));
}

TEST_F(Talks, WhoHasJustComeHasNoPastHere) {
    auto talk = AddTalk("罚我洗碗", "还是上回那把扫帚。");
    // The talk needs ten days in the sect. It is urgent enough to come first as soon as that
    // holds, so its absence shows that the days are missing.
    talk->daysHere = 10;
    auto saysIt = [&](size_t place) { return NextTalk(Hero(place))->row->key == talk->key; };
    EXPECT_FALSE(saysIt(1)) << "on the first day";
    PassTenDays();
    // She comes after the ten days have passed, so hers is the only stay that is too short. New
    // members stand at the end, hence size - 1.
    AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceFromXml("宋小满"));
    EXPECT_FALSE(saysIt(System<XiaKeSystem>().GetXiaKeMembers().size() - 1)) << "she came a minute ago";
    EXPECT_TRUE(saysIt(1));
}

TEST_F(Talks, WhoHasJustBegunAJobHasNoYesterdayAtIt) {
    // Needs one finished turn at the present job.
    AddTalk("睡着了", "昨天我睡着了，也干完了。")->conditions = Text("CDTRoleHasWorked:1");
    auto hero = Hero(1);
    auto saysIt = [&] { return NextTalk(hero)->row->key == "睡着了"; };
    auto& work = System<WorkerProjectSystem>();
    auto begin = [&] { work.AddWorkerToWorkProject(work.GetWorkeProject("迎香客"), *hero); };
    EXPECT_FALSE(saysIt()) << "he has none";
    begin();
    work.UpdateWorkTimes(1);
    // Leaving the job ends the count. Though he did a turn before and does the same job again, he
    // has to work once more before he can speak of yesterday.
    work.RemoveWorkerToWorkProject(hero->Key);
    begin();
    EXPECT_FALSE(saysIt()) << "it was another time";
    work.UpdateWorkTimes(1);
    EXPECT_TRUE(saysIt());
}

TEST_F(Talks, WhoCannotSpeakShowsWhatHeMeans) {
    AddXiaKeMember(System<XiaKeSystem>().CreateRoleInstanceFromXml("哑巴棋手"));
    auto player = System<XiaKeSystem>().GetXiaKeMembers().back();
    AddTalk("新消息", "山下来了个戏班子。");
    // The news is urgent but in spoken words, which he can't use, so it gives him no mark.
    EXPECT_FALSE(HasNewsToTell(player));
    // Whatever he is given must begin with a bracket, that is, tell what he does and not what he
    // says.
    for (int i = 0; i < 12; ++i) EXPECT_TRUE(NextTalk(player)->row->says.starts_with("（"));
}

TEST_F(Talks, WhatCannotWaitTakesTurns) {
    // All three are equally urgent and rest for ten days. If the first free one in the table were
    // taken, 腿疼 might never be heard. The one that has waited longest comes next, so each returns
    // after thirty days.
    for (auto key : {"头疼", "牙疼", "腿疼"}) AddTalk(key, "疼。")->rest = 10;
    std::vector<std::string> said;
    for (int period = 0; period < 6; ++period, PassTenDays()) said.push_back(NextTalk(Hero(1))->row->key);
    EXPECT_THAT(said, ElementsAre("头疼", "牙疼", "腿疼", "头疼", "牙疼", "腿疼"));
}

TEST_F(Talks, WhatGoesOnBetweenTwoIsToldByEachInHisWay) {
    auto begun = Hero(1), other = Hero(2);
    // Leaves a story open between the two: the first began it, and the second is the other side.
    SharedStories::LeaveOpen(*begun, *other, *ConfigTable::Get<BehaviorEventTable>("线·一人一半"), Today());
    // The number before the colon says which side may tell it, 0 for the one who began and 1 for
    // the other. [name] becomes the one of the two who isn't speaking.
    AddTalk("起头的", "[name]先吵的。")->story = "0:线·口渴";
    AddTalk("对面的", "是[name]先吵的。")->story = "1:线·口渴";
    EXPECT_THAT(TalkTo(begun), Contains(other->Name() + "先吵的。"));
    EXPECT_THAT(TalkTo(other), Contains("是" + begun->Name() + "先吵的。"));
    // The third has no part in the story, so a talk bound to one must not come to him, urgent as
    // it is.
    auto neighbour = NextTalk(Hero(3));
    EXPECT_TRUE(neighbour->row->story.empty()) << neighbour->row->key;
}

// First yes, wedding or parting: whichever event of their days has led to it, the leader walks in on those
// two.
TEST_F(Talks, WhateverTwoHaveComeToIsMetAtHomeAndOnlyOnce) {
    constexpr char atTheGate[] = "撞见";
    auto one = Hero(1), other = Hero(2);
    int moments = 0;
    for (const auto& event : ConfigTable::GetAll<BehaviorEventTable>()) {
        // Picks the events by what their lines do, the change of a relation with the other one, so
        // new events are tested without being listed here.
        bool isGreat = event->tag == "情" && event->feedbackScripts.find(
                                                 "ChangeRelationShipWithSb:[$BehaviorMember1]") != Text::npos;
        if (!isGreat) continue;
        ++moments;
        // The lines name the other one as [$BehaviorMember1], so both must be set as taking part
        // before any of them runs.
        Participants two(one);
        two.AddMember(other);
        RunLines(event->feedbackScripts, one);
        RunLines(event->memberFeedbackScripts1, other);
        for (const auto& member : {Hero(3), Hero(4)})
            EXPECT_FALSE(CannotWait(member, atTheGate)) << event->key;
        // Stops here if the two have nothing urgent to show, since the scene below would then say
        // nothing about this event.
        ASSERT_TRUE(CannotWait(one, atTheGate)) << event->key;

        AddInteractionRole(one);
        EXPECT_THAT(Play("进门·撞见", {FirstAnswer(one, atTheGate)}),
                    Contains(testing::HasSubstr(other->Name())))
            << event->key;
        // Seen once, it is over: not right after the scene, and not in the next ten days either.
        EXPECT_FALSE(CannotWait(one, atTheGate)) << event->key;
        PassTenDays();
        EXPECT_FALSE(CannotWait(one, atTheGate)) << event->key;
    }
    // If the filter found nothing, the loop would pass without checking anything. This keeps it
    // from becoming empty.
    EXPECT_GE(moments, 9);
}

// Whoever was given just the right thing asks, unless one of them is too young for it or for the other. The
// leader answers for himself.
TEST_F(Talks, WhetherItIsLoveTheLeaderDecides) {
    auto leader = Leader();
    // Looks in one direction only, and two who never had to do with each other may have no
    // relation at all. Hence the check before it is used, and the two calls at the end.
    auto isTied = [](const RoleSP& role, const RoleSP& other) {
        auto tie = XiaKeExtension::GetRelationTable(role, other.Key);
        return tie && XiaKeExtension::CheackIsRalationShipType(*tie, "恋人");
    };
    auto rest = [] {
        for (int period = 0; period < 7; ++period) PassTenDays();
    };
    leader->GenderValue = 1;
    // The steps of one courtship: what he says shyly, what the leader answers to it, what he then
    // asks, and the leader's decision.
    struct Suitor {
        const char *shy, *heart, *asks, *answer;
    };
    // Each in words of his own: who heard them from the one wouldn't believe the next.
    constexpr Suitor suitors[] = {
        {"您上回给我的那件东西，挑了多久？", "看见它，就想起你", "我想问您一声，往后……还能不能接着数？",
         "你是家里人，我没往别处想"},
        {"……您给别人，也是这么挑的么？", "只给你这么挑", "往后，能不能天天走过？", "天黑，先回去睡"},
        {"……纸也没有什么用。就是折得很齐。", "我也留着一张", "往后，能不能天天走过？", "那我送你回去"},
    };
    size_t place = 1;
    for (const auto& suitor : suitors) {
        rest();
        // Somebody else each time, so that no answer given to one suitor weighs on the next.
        auto hero = Hero(place++);
        hero->GenderValue = 0;
        // Liking and the right present are both there from the start, so in the loop below age
        // alone can keep him silent.
        XiaKeExtension::ChangeRelationNumber(*hero, leader->Key.Get(), 60, true);
        RunLines("AddRoleFlagNormal:送到过心坎上", hero);
        // In turn: he is 17; the leader is 64 and he 25, which is 39 years apart; he is 58 and the
        // leader 24, which is 34 apart. With 20 and 24 it is allowed.
        for (auto [his, leaders] : {std::pair(17, 24), {25, 64}, {58, 24}}) {
            hero->Age = his;
            leader->Age = leaders;
            EXPECT_EQ(NextTalk(hero)->row->says.find(suitor.shy), Text::npos) << his << " and " << leaders;
        }
        hero->Age = 20;
        leader->Age = 24;
        // Compared in the form in which he would say it, since a person's way of speaking may
        // change the words of the table.
        EXPECT_THAT(TalkTo(hero, {suitor.heart}), Contains(InHisWords(suitor.shy, *hero)));
        EXPECT_FALSE(isTied(*hero, *leader)) << "so far it was only a present";
        PassTenDays();
        EXPECT_THAT(TalkTo(hero, {suitor.answer}), Contains(InHisWords(suitor.asks, *hero)));
        // Compares addresses to find the last suitor. The first two are turned down, each in other
        // words, and only the third is accepted. The tie must then stand on both sides, and after
        // a refusal on neither.
        bool isYes = &suitor == std::end(suitors) - 1;
        EXPECT_EQ(isTied(*hero, *leader), isYes) << suitor.answer;
        EXPECT_EQ(isTied(*leader, *hero), isYes) << suitor.answer;
    }
}

// Whoever is fifty says 你. The player's own words stay as they are, and lead on.
TEST_F(Talks, AnElderHasWordsOfHisOwn) {
    AddTalk("您问茶", "给您倒茶？")->answers = Text("您先请#那您等着。");
    Hero(1)->Age = 50;
    // The answer is given as it stands in the table, with 您. If the change for elders touched it
    // as well, this choice would not be found and the reply after it would not be read.
    auto heard = TalkTo(Hero(1), {"您先请"});
    EXPECT_THAT(heard, Contains("给你倒茶？"));
    EXPECT_THAT(heard, Contains("那你等着。"));
}

}  // namespace
}  // namespace Vellmoor
