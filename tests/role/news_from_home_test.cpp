// What the leader hears on the road of those at home.
#include "role/memory/news_from_home.h"

#include <set>

#include "arts/records/wu_xue_sp.h"
#include "base/utf8.h"
#include "game/added_rows.h"
#include "game/records/screen_play_time_sp.h"
#include "game/running_game.h"
#include "role/attributes/base_attributes.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/growth_report.h"
#include "role/memory/learning_report.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/behavior_event_table.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::EndsWith;

// Sets up five bare people, who are addressed by index: 0 is 甲 and 4 is 戊. Write puts a report
// into somebody's memory, and a test then asks NewsFromHome for the lines of a day. Lines have the
// form name, full-width colon, text, which is why the tests split them there.
class News : public RunningGame {
  protected:
    News() {
        for (const auto* key : {"甲", "乙", "丙", "丁", "戊"}) {
            auto role = MakeShared<RoleSP>();
            role->InitBind();
            role->Key = Text(key);
            role->SurName = Text(key);
            people.push_back(role);
        }
    }

    // The text begins with the index of its owner, while the event itself stays the same for
    // whoever shares it. Write(3, 1, "夜宵") is kept under the event 夜宵 with the text 3夜宵, so a line
    // shows whose version was told.
    void Write(size_t who, int day, const std::string& event, bool isImportant = false) {
        XiaKeExtension::AddBehaviorReport(*people[who],
                                          {XiaKeBehavior::Common, event, "1/1/" + std::to_string(day),
                                           std::to_string(who) + event, "", isImportant});
    }

    std::vector<Shared<RoleSP>> people;
};

TEST_F(News, TellsOfEverybodyInTurn) {
    // One object serves all four days here, unlike in the tests further down that make a new one
    // for each question.
    NewsFromHome home(people);
    std::set<std::string> told;
    for (int day = 1; day <= 4; ++day) {
        for (size_t who = 0; who < people.size(); ++who)
            Write(who, day, "一人" + std::to_string(day) + std::to_string(who));
        Write(1, day, "两人" + std::to_string(day));  // these two always do something together
        Write(0, day, "两人" + std::to_string(day));
        // Behind the colon stands the index that Write put there, so the first character says whom
        // the line is about. Day and index are part of the event names, so none of these events
        // comes up on two days.
        for (const auto& line : home.OfDay(1, 1, day, 2)) told.insert(Split(line, "：")[1].substr(0, 1));
    }
    EXPECT_THAT(told, ElementsAre("1", "2", "3", "4"));
}

TEST_F(News, PutsFirstWhatMattersAndTellsOnceWhatTwoDid) {
    Write(0, 1, "数瓦");
    Write(3, 1, "夜宵");  // whose idea it was
    Write(1, 1, "夜宵");
    Write(4, 1, "打架", true);
    // Four lines are asked for and four reports exist, yet three come back: 夜宵 is told once, in
    // the words of person 3, who wrote it first. The important one leads although it was written
    // last.
    auto lines = NewsFromHome(people).OfDay(1, 1, 1, 4);
    std::vector<std::string> texts;
    for (const auto& line : lines) texts.push_back(Split(line, "：")[1]);
    EXPECT_THAT(texts, ElementsAre("4打架", "3夜宵", "0数瓦"));
}

TEST_F(News, TellsWhatSomebodyHasGrownIn) {
    // Takes stock of everybody now, so it has to be made before the attributes change; Remember
    // then reports the difference.
    Growth growth(people);
    XiaKeExtension::SetXiaKeBaseAttributeLv(*people[0], "外功", 4);
    XiaKeExtension::SetXiaKeBaseAttributeExp(*people[1], "外功", 5);  // not enough to speak of
    growth.Remember();
    // Remember dates its reports by the game's clock, so the news is asked for that very day.
    const auto& now = *GameRuntimeData::Instance()->CurrentGameTime;
    EXPECT_THAT(NewsFromHome(people).OfDay(now.Year, now.Month, now.Day, 4),
                ElementsAre(EndsWith("（外功4）")));
}

TEST_F(News, TellsOfGrowthInOtherWordsEachTime) {
    std::set<std::string> told;
    for (int level = 1; level <= 24; ++level) {
        // Moves the clock on with each level, so that every report has a day of its own, from the
        // 1st to the 24th.
        GameRuntimeData::Instance()->CurrentGameTime->SetTime(1, 3, level);
        // Made anew in each round, so that the growth is measured from the level before and not
        // from the beginning.
        Growth growth({people[0]});
        XiaKeExtension::SetXiaKeBaseAttributeLv(*people[0], "轻功", level);
        growth.Remember();
        // Cuts off the bracket with the level, which would make all texts differ by itself. What
        // is compared is the wording alone.
        told.insert(Split(XiaKeExtension::GetCurrentBehaviorReport(*people[0])->Desc, "（")[0]);
    }
    EXPECT_EQ(told.size(), 24u);
}

TEST_F(News, TellsOfEachWhoHasLearnedTheSameOnOneDay) {
    WuXueSP art;
    art.Key = "推云掌";
    // Two reports of the same art on the same day are not merged into one, unlike a shared event
    // such as 夜宵 above. The 0 in the expected lines is the 外功 of these bare roles.
    for (size_t who : {0, 1}) RememberLearning(*people[who], art);
    const auto& now = *GameRuntimeData::Instance()->CurrentGameTime;
    EXPECT_THAT(NewsFromHome(people).OfDay(now.Year, now.Month, now.Day, 4),
                ElementsAre("甲：练成了推云掌，外功有0了。人闲下来了。",
                            "乙：练成了推云掌，外功有0了。人闲下来了。"));
}

// Once read, a page is worn out, also under another name; what matters is told each time.
TEST_F(News, TellsNoPageTwiceWithinAYear) {
    auto textsOf = [&](int year, int day) {
        std::vector<std::string> texts;
        // A new NewsFromHome is made for each question, so what has been read must be remembered
        // outside of it.
        for (const auto& line : NewsFromHome(people).OfDay(year, 1, day, 2))
            texts.push_back(Split(line, "：")[1]);
        return texts;
    };
    Write(0, 1, "数瓦");
    Write(1, 2, "数瓦");
    Write(2, 2, "生日", true);
    Write(3, 3, "生日", true);
    EXPECT_THAT(textsOf(1, 1), ElementsAre("0数瓦"));
    // Two lines were allowed, but 数瓦 was used up on day 1 by somebody else. 生日 is important and
    // comes again on day 3.
    EXPECT_THAT(textsOf(1, 2), ElementsAre("2生日"));
    EXPECT_THAT(textsOf(1, 3), ElementsAre("3生日"));
    EXPECT_THAT(textsOf(1, 1), ElementsAre("0数瓦")) << "whoever turns back finds the same";
}

// A story that the player has begun to read is told to its end; of one whose beginning he has missed,
// nothing.
TEST_F(News, GoesOnWithWhatThePlayerFollows) {
    // Links events into stories: next names the keys that may follow, one to a line, and an empty
    // next ends the story.
    auto add = [](const char* key, const char* next) {
        auto event = MakeShared<BehaviorEventTable>();
        event->key = key;
        event->next = next;
        AddRow(event);
    };
    // Makes two stories. 头一盘 can lead to 末一盘 directly or by way of 第二盘, and 借了伞 leads to 还了伞.
    add("头一盘", "第二盘^2\n末一盘"), add("第二盘", "末一盘"), add("末一盘", ""), add("借了伞", "还了伞"),
        add("还了伞", "");
    // Asking also counts as reading, so the order of the calls matters: day 1 has to be asked
    // before day 2 for the player to be following the first story.
    auto countOf = [&](int day) { return NewsFromHome(people).OfDay(1, 1, day, 1).size(); };
    Write(0, 1, "头一盘", true);
    Write(1, 2, "末一盘", true);
    Write(2, 2, "第二盘", true);
    Write(3, 2, "还了伞", true);
    Write(4, 2, "数瓦");
    EXPECT_EQ(countOf(1), 1u);
    // Both parts of the followed story come although one line was asked for. 还了伞 is left out in
    // spite of being important, because 借了伞 was never told.
    EXPECT_EQ(countOf(2), 2u) << "both parts, though a day has one line";
    Write(3, 3, "还了伞", true);
    Write(4, 3, "晒太阳");
    // The untold story stays untold on the next day too, and the one line goes to an unimportant
    // report instead.
    EXPECT_THAT(NewsFromHome(people).OfDay(1, 1, 3, 1), ElementsAre("戊：4晒太阳"));
}

TEST_F(News, IsGreenOnlyWhereItIsGood) {
    // Looks for the one colour code in the marked-up text; a false says that the green is missing,
    // not which colour is there instead.
    auto isGreen = [](const char* effect) {
        return XiaKeExtension::ColourEffects(effect).find("#3F8A40") != std::string::npos;
    };
    EXPECT_TRUE(isGreen("心情+3"));
    EXPECT_FALSE(isGreen("气血-6"));
    EXPECT_TRUE(isGreen("顾长亭添了【手气正旺】"));
    // Has the same form as the line above it, so it is the trait itself that decides and not the
    // word for gaining one.
    EXPECT_FALSE(isGreen("顾长亭添了【鼻青脸肿】"));
    // The trait outweighs what stands in its brackets: a bad one stays without green despite +5%,
    // and a good one below is green despite -12.
    EXPECT_FALSE(isGreen("添了【一杯倒】（抗药+5%）")) << "small comfort";
    EXPECT_TRUE(isGreen("添了【浑身是胆】（外功+1，对胆小如鼠的好感-12）")) << "a small price";
}

}  // namespace
}  // namespace Vellmoor
