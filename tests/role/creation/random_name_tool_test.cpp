/*
 * Draws random names and checks which ones come out and which are refused. The first group of
 * tests packs small name lists of its own, so that the possible results are known in advance. The
 * second group runs inside a game and adds members and candidates whose names must then be
 * avoided. Since the draws are random, the tests repeat them and compare sets of results, or
 * counts within a margin. Lists and people have to be in place before the first draw or check of a
 * test.
 */
#include "role/creation/random_name_tool.h"

#include <gmock/gmock.h>

#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "log/game_log.h"
#include "resource/packed_game.h"
#include "resource/paths/con_str.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "util/container/container.h"

namespace Vellmoor {
namespace {

class Names : public PackedGame {
  protected:
    Names() {
        ContainerBySvc::ColdBind();
        GameLog::Instance().SetEnableDebug(true);
    }

    // The same lists for all three sets, so that only these can be drawn.
    void Write(const std::string& lists) {
        // A list has five lines: family names, men's names, women's names, names of sects and
        // their endings. The filter file supplies a forbidden word.
        Add("names.bundle", {{ConStr::Names, lists},
                             {ConStr::Names2, lists},
                             {ConStr::Names3, lists},
                             {ConStr::Filtertext, "filter1.0\n外挂\n"}});
    }
};

TEST_F(Names, AreDrawnFromTheLineThatFits) {
    // Blanks and carriage returns around the entries must not end up in the names.
    Write("林 \r\n 风,云\r\n雪,月\r\n青云\r\n派,门\r\n");
    std::set<std::string> men, women, sects;
    // With two choices for each draw, 200 rounds make it practically certain that both turn up.
    for (int i = 0; i < 200; ++i) {
        men.insert(RandomNameTool::NextLastMale());
        women.insert(RandomNameTool::NextLastFemale());
        sects.insert(RandomNameTool::NextHallvarName() + RandomNameTool::NextHallvarLast());
    }
    EXPECT_EQ(RandomNameTool::NextFirst(), "林");
    EXPECT_THAT(men, testing::ElementsAre("云", "风"));
    EXPECT_THAT(women, testing::ElementsAre("月", "雪"));
    EXPECT_THAT(sects, testing::UnorderedElementsAre("青云派", "青云门"));
}

TEST_F(Names, ComeMostlyFromTheEverydayList) {
    // Each list repeats one letter on all its lines, so the name drawn tells which list it came
    // from. The shares are about 61, 30 and 9 percent.
    Add("names.bundle", {{ConStr::Names, "a\na\na\na\na"},
                         {ConStr::Names2, "b\nb\nb\nb\nb"},
                         {ConStr::Names3, "c\nc\nc\nc\nc"}});
    std::map<std::string, int> drawn;
    for (int i = 0; i < 10000; ++i) ++drawn[RandomNameTool::NextFirst()];
    EXPECT_NEAR(drawn["a"], 6100, 300);
    EXPECT_NEAR(drawn["b"], 3000, 300);
    EXPECT_NEAR(drawn["c"], 900, 200);
}

TEST_F(Names, AreGivenEvenWhenNoneIsLeft) {
    // The family name 林 appears again in both given names, and a repeated character is refused.
    // Each attempt therefore fails, and after the last one the name is handed out anyway, with an
    // error in the log.
    Write("林\n林风\n林雪\n青云\n派");
    auto woman = RandomNameTool::GetRandomNames(0), man = RandomNameTool::GetRandomNames(1);
    EXPECT_EQ(woman.first + woman.last, "林林雪");
    EXPECT_EQ(man.first + man.last, "林林风");
    EXPECT_THAT(Errors(), testing::Contains("随机名字生成超市："));
}

TEST_F(Names, NeedAllTheirLists) {
    // The fifth line is missing. Even a draw that needs only the first line must then throw.
    Write("林\n风\n雪\n青云");
    EXPECT_THROW(RandomNameTool::NextFirst(), FormatError);
}

using NamesInTheGame = RunningGame;

TEST_F(NamesInTheGame, BelongToOnePersonAlone) {
    auto member = MakeShared<RoleSP>();
    member->InitBind();
    member->Key = "[User]叶舟";
    member->SurName = "叶";
    member->SuffixName = "舟";
    GameRuntimeData::Instance()->XiaKeMembers.Edit().push_back(member);
    auto candidate = MakeShared<RoleSP>();
    // He has only a key and no separate family and given name, so the check has to compare the
    // joined name with the key.
    candidate->Key = "云归";
    ReadySelectXiaKes() = {candidate};

    for (auto [first, last, isFree] : std::vector<std::tuple<const char*, const char*, bool>>{
             {"林", "风", true},
             {"林", "林风", false},  // a character twice
             {"外", "挂", false},    // a forbidden word
             {"叶", "舟", false},    // a member's name
             {"[User]叶", "舟", false},
             {"云", "归", false},    // somebody who would like to join
             {"石", "敢", false},    // the key of a template
             {"顾", "长亭", false},  // the name in a template
         }) {
        EXPECT_EQ(RandomNameTool::CheackNameEnable(first, last), isFree) << first << last;
    }
}

TEST_F(NamesInTheGame, AreSeldomGivenTwice) {
    std::set<std::string> names;
    for (int i = 0; i < 300; ++i) {
        auto [first, last] = RandomNameTool::GetRandomNames(i % 2);
        names.insert(first + last);
    }
    // Names drawn are not reserved, so a few repeats among the 300 are allowed.
    EXPECT_GT(names.size(), 280u);
    // No error means that no draw ran out of attempts.
    EXPECT_EQ(Errors(), std::vector<std::string>());
}

TEST_F(NamesInTheGame, AreNotMistakenForSomebodyElse) {
    auto member = MakeShared<RoleSP>();
    member->InitBind();
    // Only the given name is set, so it is avoided whatever family name stands before it.
    member->SuffixName = "长风";
    GameRuntimeData::Instance()->XiaKeMembers.Edit().push_back(member);
    std::set<std::string> given, families;
    // So many draws are made because a name missing from a short series would prove little.
    for (int i = 0; i < 3000; ++i) {
        auto name = RandomNameTool::GetRandomNames(i % 2);
        given.insert(name.last);
        families.insert(name.first);
    }
    EXPECT_FALSE(given.contains("长风")) << "a member's";
    EXPECT_FALSE(given.contains("白露")) << "of 秋白露, whom every player meets";
    EXPECT_FALSE(families.contains("葛")) << "葛三娘 has none left, and that matters";
}

}  // namespace
}  // namespace Vellmoor
