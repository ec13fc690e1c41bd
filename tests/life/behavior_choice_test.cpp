/*
 * Checks how ChooseBehavior picks what a role does and what is told of it. A choice starts at a
 * mood, drawn by weight, goes down through filter rows of the levels 0, 1 and 2 and ends at the
 * key of an event. On the way, conditions, characters and missing partners rule things out, and
 * what was told lately gives way to what has rested. The fixture empties the moods, so that a test
 * starts from the ways it adds itself. ChooseBehavior remembers its choices, so the order of the
 * calls within a test matters.
 */
#include "life/behavior_choice.h"

#include "base/random.h"
#include "life/living_sect.h"
#include "life/participants.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/last_times.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/behavior_filtrate_table.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class Choice : public LivingSect {
  protected:
    Choice() { Moods().clear(); }

    // A way down from a mood to one event.
    Shared<BehaviorFiltrateTable> AddWay(const std::string& key, XiaKeBehavior type, int weight) {
        // For the key A, the rows are A, A1 and A2 and the event is A事. The caller gets A back;
        // the tests reach the other rows through filters.
        AddMood(type, key, weight);
        auto mood = AddFilter(key, 0, key + "1");
        AddFilter(key + "1", 1, key + "2");
        AddFilter(key + "2", 2, key + "事");
        auto event = MakeShared<BehaviorEventTable>();
        event->key = Text(key + "事");
        AddRow(event);
        return mood;
    }
    void AddEvent(const std::string& key, const std::string& picture) {
        auto event = MakeShared<BehaviorEventTable>();
        event->key = Text(key);
        event->picture = Text(picture);
        AddRow(event);
    }
    Shared<BehaviorFiltrateTable> AddFilter(const std::string& key, int level, const std::string& next) {
        auto row = MakeShared<BehaviorFiltrateTable>();
        row->key = Text(key);
        row->hierarchy = level;
        row->relationSets = Text(next);
        AddRow(row);
        // The map holds the same row as the table, so a test can still change a condition or the
        // next steps after the way is laid.
        return filters[key] = row;
    }

    // His character forbids him nothing, and nothing that is told of him gives it the lie.
    static Shared<RoleSP> MakeWithoutTalents() {
        auto role = Make("采药人");
        for (const auto& trait : XiaKeExtension::Traits(XiaKeExtension::GetRoleTraits(*role)))
            XiaKeExtension::RemoveTraits(*role, {trait});
        return role;
    }

    // How often he felt like what, out of many days.
    static std::map<XiaKeBehavior, double> SharesOf(const Shared<RoleSP>& role) {
        constexpr int times = 10000;
        // The fixed seed gives the same draws in each run. With 10000 of them a share strays by
        // about 0.005, well within the 0.02 that the test allows.
        SharedRandom().Seed(1);
        std::map<XiaKeBehavior, double> shares;
        for (int i = 0; i < times; ++i) {
            Participants participants(role);
            shares[ChooseBehavior(participants, {}).type] += 1.0 / times;
        }
        return shares;
    }

    std::map<std::string, Shared<BehaviorFiltrateTable>> filters;
};

TEST_F(Choice, FollowsMoodAndCharacter) {
    auto rest = AddWay("A", XiaKeBehavior::Rest, 4);
    // Adds 10 to the weight of Rest while 心情 is below 0; at 0 itself the condition doesn't hold.
    rest->weightScripts = "ConditionRunCommand*CDTRoleAttributeNumber:心情,<,0#FiltrateAddWeight:10";
    AddWay("B", XiaKeBehavior::Social, 4);
    AddWay("C", XiaKeBehavior::XiWu, 5);
    AddWay("D", XiaKeBehavior::Transaction, 3);
    auto hero = Make("采药人");
    XiaKeExtension::AddTemporaryTrigger(*hero, "TRGT2roleBehaviorDisable:D");

    XiaKeExtension::RefreshTriggerMachine(*hero);

    XiaKeExtension::ChangeMood(*hero, 0, true);
    // D is forbidden by the trigger, so the weights sum up to 4 + 4 + 5 = 13: Rest has 4/13, about
    // 0.31, and XiWu 5/13, about 0.38. In the bad mood below, Rest weighs 14 of 23, about 0.61,
    // and XiWu 5 of 23, about 0.22.
    auto shares = SharesOf(hero);
    EXPECT_NEAR(shares[XiaKeBehavior::Rest], 0.31, 0.02);
    EXPECT_NEAR(shares[XiaKeBehavior::XiWu], 0.38, 0.02);
    EXPECT_EQ(shares[XiaKeBehavior::Transaction], 0);
    XiaKeExtension::ChangeMood(*hero, -20, true);
    shares = SharesOf(hero);
    EXPECT_NEAR(shares[XiaKeBehavior::Rest], 0.61, 0.02);
    EXPECT_NEAR(shares[XiaKeBehavior::XiWu], 0.22, 0.02);
}

TEST_F(Choice, TakesPartnersOnlyWhereAllPlacesAreFilled) {
    struct Case {
        const char *first, *second;
        size_t others, partners;
    };
    // Two conditions with only one other person leave a place empty, so nobody is taken at all. A
    // condition that stands only in the second place takes nobody either, and CDTRandom:0 lets
    // nobody through.
    for (auto [first, second, others, partners] :
         {Case{"Random", "", 2, 1}, Case{"Random", "Random", 2, 2}, Case{"Random", "Random", 1, 0},
          Case{"", "Random", 2, 0}, Case{"CDTRandom:0", "", 2, 0}}) {
        // A new key in each round keeps the rows of the earlier rounds, which are still in the
        // tables, out of this one.
        static int number = 0;
        auto key = "伴" + std::to_string(++number);
        Moods().clear();
        AddWay(key, XiaKeBehavior::Social, 1);
        filters[key + "2"]->memberFiltrateCondition1 = first;
        filters[key + "2"]->memberFiltrateCondition2 = second;

        auto members = People().GetXiaKeMembers();
        Participants participants(members[0]);
        // The first member chooses, so the others begin with the second; two others need a sect of
        // at least three.
        auto chosen = ChooseBehavior(participants, {members.begin() + 1, members.begin() + 1 + others});
        EXPECT_EQ(participants.Members().size(), partners) << first << "/" << second;
        EXPECT_EQ(chosen.event == key + "事", partners > 0) << "else something that anybody can do";
        EXPECT_FALSE(chosen.event.empty());
    }
}

TEST_F(Choice, ChallengesNobodyWhoNeverCrossesSwords) {
    AddWay("比剑", XiaKeBehavior::Social, 1);
    // Borrowed from a row that the test doesn't write, so what is tested is the condition that the
    // tables really use.
    filters["比剑2"]->memberFiltrateCondition1 =
        ConfigTable::Get<BehaviorFiltrateTable>("找人拆招")->memberFiltrateCondition1;
    auto isDrawnIn = [swordsman = MakeWithoutTalents()](const Shared<RoleSP>& other) {
        Participants participants(swordsman);
        return ChooseBehavior(participants, {other}).event == "比剑事";
    };
    EXPECT_TRUE(isDrawnIn(MakeWithoutTalents()));
    EXPECT_FALSE(isDrawnIn(Make("梁七")));
    EXPECT_FALSE(isDrawnIn(Make("葛三娘")));
}

// Neither of his own nor with others.
TEST_F(Choice, TellsOfNobodyWhatGivesHisCharacterTheLie) {
    AddWay("对坐", XiaKeBehavior::Social, 1);
    // The way now ends at 四个字, for which the test adds no row; 对坐事 is no longer reached.
    filters["对坐2"]->relationSets = "四个字";
    filters["对坐2"]->memberFiltrateCondition1 = "Random";
    auto withTalent = [](const char* talent) {
        auto role = MakeWithoutTalents();
        XiaKeExtension::AddTrait(*role, talent, RoleTraitPermission::Public);
        return role;
    };
    // The first talent is that of the role who chooses, the second that of the only candidate. 话痨
    // rules the event out from either side, though the candidate's place could be filled.
    auto sitTogether = [&](const char* one, const char* other) {
        Participants participants(withTalent(one));
        return ChooseBehavior(participants, {withTalent(other)}).event == "四个字";
    };
    EXPECT_TRUE(sitTogether("闷葫芦", "记仇"));
    EXPECT_FALSE(sitTogether("话痨", "闷葫芦"));
    EXPECT_FALSE(sitTogether("闷葫芦", "话痨"));
}

TEST_F(Choice, DoesNotTellTheSameTwiceWhileThereIsMore) {
    AddWay("E", XiaKeBehavior::Rest, 1);
    // By weight alone, 50 to 1 to 1, 数瓦 would come up nearly each time. Three draws give three
    // events only because what was told is held back, also from the other hero.
    filters["E2"]->relationSets = "数瓦^50\n云像驴^1\n晒被子^1";
    std::vector heroes{MakeWithoutTalents(), MakeWithoutTalents()};  // who read each other's letters
    std::set<std::string> told;
    for (size_t i = 0; i < 3; ++i) {
        Participants participants(heroes[i % 2]);
        told.insert(ChooseBehavior(participants, {}).event);
    }
    // A set is sorted by the bytes of its strings, so this isn't the order in which they were
    // told.
    EXPECT_THAT(told, ElementsAre("云像驴", "数瓦", "晒被子"));
}

TEST_F(Choice, PrefersWhatHasRestedLongest) {
    AddWay("F", XiaKeBehavior::Rest, 1);
    // Here the 50 to 1 lies one level higher, between two actions with a single event each. With
    // 30 days between the draws, the event told 60 days ago has to win over the one told 30 days
    // ago, whatever the weights say.
    filters["F1"]->relationSets = "F2^50\nG2^1";
    filters["F2"]->relationSets = "数瓦^1";
    AddFilter("G2", 2, "云像驴");
    std::vector heroes{MakeWithoutTalents(), MakeWithoutTalents()};
    std::vector<std::string> told;
    for (size_t i = 0; i < 6; ++i) {
        Participants participants(heroes[i % 2]);
        told.push_back(ChooseBehavior(participants, {}).event);
        System<GameWorldSystem>().DayPass(30);
    }
    for (size_t i = 2; i < told.size(); ++i)
        EXPECT_NE(told[i], told[i - 1]) << "also where another action has it";
}

// What stands in his own diary is worn for him, though others did the rest only yesterday.
TEST_F(Choice, RepeatsNobodysOwnDiaryWhileOthersDidSomethingElse) {
    AddWay("H", XiaKeBehavior::Rest, 1);
    filters["H2"]->relationSets = "数瓦^1\n云像驴^1";
    auto hero = MakeWithoutTalents();
    XiaKeExtension::AddBehaviorReport(*hero, {XiaKeBehavior::Rest, "数瓦", DateOfToday(), "七片"});
    // At the choice, 数瓦 was last told 26 days ago and 云像驴 one day ago. By rest alone 数瓦 would win;
    // the report in the hero's own diary turns that round.
    LastTimes::Lived().Remember("数瓦", Today());
    System<GameWorldSystem>().DayPass(25);
    LastTimes::Lived().Remember("云像驴", Today());
    System<GameWorldSystem>().DayPass(1);
    Participants participants(hero);
    EXPECT_EQ(ChooseBehavior(participants, {}).event, "云像驴");
}

// Rain looks the same, whatever is told of it.
TEST_F(Choice, ShowsThePictureOfTheseDaysAgainOnlyWhereAllElseIsWorn) {
    AddWay("I", XiaKeBehavior::XingXia, 1);
    for (const char* rainy : {"雨天", "又是雨天", "还是雨天"}) AddEvent(rainy, "雨");
    AddEvent("晴天", "日头");
    // 雨天 itself isn't among the choices; only the picture that it shares holds the two rainy ones
    // back, though they have 100 of 101 parts of the weight. Once 晴天 is told too, both pictures
    // are worn and rain may return.
    filters["I2"]->relationSets = "又是雨天^50\n还是雨天^50\n晴天^1";
    auto hero = Make("采药人");
    XiaKeExtension::AddBehaviorReport(*hero, {XiaKeBehavior::XingXia, "雨天", DateOfToday(), "湿"});
    std::vector<std::string> told;
    for (size_t i = 0; i < 2; ++i) {
        Participants participants(hero);
        told.push_back(ChooseBehavior(participants, {}).event);
    }
    EXPECT_EQ(told[0], "晴天");
    EXPECT_THAT(told[1], testing::HasSubstr("雨天"));
}

}  // namespace
}  // namespace Vellmoor
