// The adventure map without a picture: its roads, what waits on it, and whom it holds.
#include "adventure/map/days_on_the_map.h"
#include "adventure/map/interaction_targets.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/map_period.h"
#include "adventure/map/map_places.h"
#include "adventure/map/raids.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/tables/map_ways.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/random.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "online/accounts/local_save_data.h"
#include "role/records/role_sp.h"
#include "round/new_game.h"
#include "round/passing_time.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using engine::Vector3;
using testing::ElementsAre;
using testing::HasSubstr;

// Checks the map in two parts: small maps made by hand, for finding ways and for the file, and
// then the game's own map with its events and raids. Told writes a way as start, end and cost, and
// WaysOf lists them in the map's order, so that whole lists can be compared. The second part runs
// in a new game, whose helpers read the time left for an event and how many people of the fort the
// map holds. An event is created, given its target, added and at last removed, and the tests
// follow that order.
std::string Told(const XXMapNavData& way) {
    return way.startlocationTag + way.endlocationTag + std::to_string(way.spend);
}

std::vector<std::string> WaysOf(XXMapConfig& map) {
    // A map has no ways until they are built, and a new path needs another build.
    BuildNav(map);
    std::vector<std::string> ways;
    for (const auto& way : map.Ways()) ways.push_back(Told(way));
    return ways;
}

TEST(MapFile, FindsEachWayThatMeetsNoPlaceTwice) {
    XXMapConfig map;
    map.AddLocation("A", 0, 0);
    map.AddLocation("B", 10, 0);
    map.AddLocation("C", 10, 10);
    map.AddPath("AB", 2, {0, 0}, {10, 0}, 20, 0);
    map.AddPath("BC", 3, {10, 0}, {10, 10}, 20, 1);
    // Three pairs in both directions. A and C have no path of their own, so they are joined
    // through B for 2 + 3 = 5.
    EXPECT_THAT(WaysOf(map), ElementsAre("BA2", "CA5", "AB2", "CB3", "BC3", "AC5"));
    const auto& points = map.GetNearNavData("C", "A")->navPoint;
    EXPECT_EQ(points.size(), 42u);
    // The points run in the direction asked for, from C to A, although the paths were laid the
    // other way.
    EXPECT_EQ(Vector3(points.front()), XXMapGuides().GetPos({10, 10}));
    EXPECT_EQ(Vector3(points.back()), Vector3(0, 0));

    map.AddPath("AC", 9, {0, 0}, {10, 10}, 20, 0);
    WaysOf(map);
    // The direct path costs 9 and the one through B 5; near and far mean the cost.
    EXPECT_EQ(map.GetNearNavData("A", "C")->spend, 5);
    EXPECT_EQ(map.GetFarNavData("A", "C")->spend, 9);
    EXPECT_EQ(map.GetNearNavData("A", "D"), nullptr);
}

TEST(MapFile, RefusesMoreLoopsThanAnyGameCouldLoad) {
    XXMapConfig map;
    auto join = [&](int count) {
        // Starts from the places already there, so a second call adds to the same map. Each new
        // place gets a path to each earlier one.
        for (int last = static_cast<int>(map.GetLocationCount()); last < count; ++last) {
            map.AddLocation(std::to_string(last), last, 0);
            for (int i = 0; i < last; ++i)
                map.AddPath(std::to_string(i) + "-" + std::to_string(last), 1, {static_cast<float>(i), 0},
                            {static_cast<float>(last), 0}, 20, 0);
        }
    };
    join(6);
    // Of six places, 30 ordered pairs have 1 + 4 + 12 + 24 + 24 = 65 ways each, by the number of
    // places between them: 30 * 65 = 1950.
    EXPECT_EQ(WaysOf(map).size(), 1950u);
    join(9);
    // Nine places would have 72 * 13700 = 986400 ways.
    EXPECT_THROW(BuildNav(map), Error);
    // A refused build leaves the ways of the last good one.
    EXPECT_EQ(map.Ways().size(), 1950u);
}

TEST(MapFile, KeepsWhatWasWritten) {
    XXMapConfig map;
    map.key = map.fileName = Text("north");
    auto fresh = WriteXml(map);
    // Ways are left out while there are none, but locations and paths are written even when empty.
    EXPECT_EQ(fresh.find("navDatas"), std::string::npos);
    EXPECT_THAT(fresh, HasSubstr("<locations"));
    EXPECT_THAT(fresh, HasSubstr("<paths"));

    map.AddLocation("A", -3, 4);
    map.AddLocation("B", 0, 0);
    map.AddPath("AB", 2, {-3, 4}, {0, 0}, 20, 2);
    // Moved to uneven numbers, to see fractions and the sign in the text.
    map.paths[0].anchorPoints[0] = Vector3(-10.5f, 2.1f);
    BuildNav(map);
    auto text = WriteXml(map);
    EXPECT_THAT(text, HasSubstr("<Vector3><x>-10.5</x><y>2.1</y><z>0</z></Vector3>"));
    // Reading and writing again must give the same text, so nothing that is written gets lost.
    EXPECT_EQ(WriteXml(*ReadXml<XXMapConfig>(text)), text);
}

class AdventureMap : public RunningGame {
  protected:
    AdventureMap() {
        // Chosen before the new game is set up.
        LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = "游侠出身";
        ConfigNewGameData();
    }
    static XingXiaGoSystem& Map() { return System<XingXiaGoSystem>(); }
    static GameWorldSystem& World() { return System<GameWorldSystem>(); }
    static int TimeLeft(const char* key) {
        auto interaction = Map().GetXXMapInteraction(key);
        bool isThere = interaction && interaction->InteractionState == XXMapInteractionState::Running;
        // -1 for an event that is not there and for one that does not run yet or any more.
        return isThere ? interaction->RemainingTime.Get() : -1;
    }
    static FactionSP& Fort() { return *World().GetFaction("断雁寨"); }
    // Counts the people of the fort whom the map has taken for an event or a raid.
    static auto HeldByTheMap() {
        return std::ranges::count(Fort().FactionRoles.Get(), RoleDriveState::XingXiaNPC,
                                  [](const auto& role) { return role->RoleDriveStateValue.Get(); });
    }
};

// Whoever builds a new road has to find the ways anew.
TEST_F(AdventureMap, HasAWayFromEachPlaceToEachOther) {
    // A copy, so that the ways just found can be held against those of the game's map.
    XXMapConfig map = XXMapCfg();
    BuildNav(map);
    ASSERT_EQ(map.Ways().size(), XXMapCfg().Ways().size());
    for (size_t i = 0; i < map.Ways().size(); ++i) {
        EXPECT_EQ(Told(map.Ways()[i]), Told(XXMapCfg().Ways()[i]));
        // One point stands for the course of the way, with some room for rounding.
        EXPECT_LT((Vector3(map.Ways()[i].navPoint[7]) - Vector3(XXMapCfg().Ways()[i].navPoint[7])).Length(),
                  0.001f);
    }
    std::set<std::string> types, opened;
    for (const auto& from : CurrentScenario().xxMapLocationConfig) {
        for (const auto& to : CurrentScenario().xxMapLocationConfig)
            EXPECT_TRUE(from == to || NearestWay(from, to)) << from << to;
        // Collects the kinds of places that exist and those of which one is open; the two must be
        // equal.
        auto type = XXMapLocationTable::GetTable(from)->type;
        types.insert(type);
        if (IsOpened(from)) opened.insert(type);
    }
    EXPECT_EQ(types, opened) << "at first, one of each kind can be touched";
    EXPECT_GT(types.size(), 6u);
}

TEST_F(AdventureMap, LetsAnEventWaitForItsDaysAndTellsWhatBecameOfIt) {
    MapDays::SetOut();
    constexpr int fame = 10;
    // Some fame to begin with, so that losing 1 can be seen.
    System<HallvarSystem>().ChangeShengWang(fame, true, false);
    std::map<int, int> left;
    for (int day = 1; day <= 11; ++day) {
        // The journey begins on day 1, so the first round must not move on.
        if (day > 1) BeginNextDay();
        Map().UpdateXXMapInteraction();
        left[day] = TimeLeft("渡口争渡");
    }
    // Begins on day 6 with five days left, counts down to 1 on day 10 and is gone on day 11.
    EXPECT_THAT(left, testing::IsSupersetOf({std::pair(5, -1), {6, 5}, {8, 3}, {10, 1}, {11, -1}}));
    EXPECT_FALSE(Map().HasXXMapInteraction("渡口争渡"));
    // Letting it pass unmet costs 1 fame.
    EXPECT_EQ(System<HallvarSystem>().GetShengWang(), fame - 1);
    // The event is gone from the map, but its record stays.
    ASSERT_TRUE(Map().GetXXMapInteractionRecord("渡口争渡"));
    Errors();
}

TEST_F(AdventureMap, NobodyComesAgainSoonWhetherHeWasMetOrMissed) {
    World().UpdateAllFactionRolesList();
    constexpr int fameOfThirdLevel = 300;
    System<HallvarSystem>().ChangeShengWang(fameOfThirdLevel, true, false);
    for (const char* key : {"渡口争渡", "乌啸川下山", "下山·采药"}) {
        auto row = XXMapInteractionTable::GetTable(key);
        ASSERT_TRUE(MayComeNow(*row)) << key;
        Map().AddXXMapInteraction(Map().CreateXXMapInteraction(key, 0, false));
        Map().SetXXMapInteractionLoseEfficacy(key);
        // The update clears away what has lost its effect; after that the event may not come again
        // at once.
        Map().UpdateXXMapInteraction();
        EXPECT_FALSE(MayComeNow(*row)) << key;
    }
    Errors();
}

TEST_F(AdventureMap, HoldsWhomAnEventIsAboutAsLongAsItLasts) {
    // The fort needs people before a robbery can take two of them.
    World().UpdateAllFactionRolesList();
    auto robbery = Map().CreateXXMapInteraction("断雁寨劫道", 0, false);
    ASSERT_TRUE(Map().ConfigInteractionTarget(robbery));
    EXPECT_EQ(InteractionTeam(*robbery).size(), 2u);
    // They are held as soon as the target is set, before the event lies on the map.
    EXPECT_EQ(HeldByTheMap(), 2);
    EXPECT_EQ(XXMapLocationTable::GetTable(robbery->StartLocation.Get())->type, "市镇");
    Map().AddXXMapInteraction(robbery);
    Map().RemoveXXMapInteraction("断雁寨劫道");
    EXPECT_EQ(HeldByTheMap(), 0);

    // One that is refused frees them, too.
    for (int i = 0; i < 2; ++i) {
        auto again = Map().CreateXXMapInteraction("断雁寨劫道", 0, false);
        ASSERT_TRUE(Map().ConfigInteractionTarget(again));
        Map().AddXXMapInteraction(again);
    }
    // The second robbery has the same key and is refused. Its two are free again, so two are held
    // and not four.
    EXPECT_EQ(HeldByTheMap(), 2);
    Errors();
}

TEST_F(AdventureMap, IsRaidedAsOftenAsAFactionIsStrongerThanTheSectIsFamous) {
    OpenStrategyTree("断雁寨之战·起");
    ASSERT_FALSE(GameRuntimeData::Instance()->StrategyTreeSPList.empty());
    auto& tree = *GameRuntimeData::Instance()->StrategyTreeSPList[0];
    // Counts in how many of 1000 periods the fort plans a raid at the given level.
    auto countRaids = [&](int level) {
        Fort().Level = level;
        int raids = 0;
        for (int period = 0; period < 1000; ++period) {
            GenerateFactionXiJi(11, 20);
            // -1 means that no raid was planned.
            if (tree.XiJiDay() == -1) continue;
            ++raids;
            EXPECT_GE(tree.XiJiDay(), 11);
            EXPECT_LE(tree.XiJiDay(), 20);
            EXPECT_LE(HeldByTheMap(), 5);
            // Ends the raid and frees its people, so that each period begins alike.
            ClearXiJiDatas();
            EXPECT_EQ(HeldByTheMap(), 0);
        }
        return raids;
    };
    EXPECT_EQ(countRaids(2), 0) << "as long as the sect holds nothing there";
    // The root is the sect's first foothold; from here on there is something to raid.
    OpenStrategyNode(tree.TreeKey.Get(), tree.TreeRootNodeKey.Get());
    // At level 2 a raid comes in each period, at level 1 in about half of them.
    EXPECT_EQ(countRaids(2), 1000);
    // 1000 tosses of a coin stray by about 16, so 60 leaves ample room for chance.
    EXPECT_NEAR(countRaids(1), 500, 60);
    // The more famous the sect, the rarer somebody dares.
    auto& sect = System<HallvarSystem>();
    // Fame is only ever raised here, so the lower level has to come first.
    for (auto [fameLevel, raids] : {std::pair(2, 750), {5, 300}}) {
        while (sect.GetShengWangLv() < fameLevel) sect.ChangeShengWang(100, false, false);
        EXPECT_NEAR(countRaids(3), raids, 60) << fameLevel;
    }
    for (const auto& node : TreeNodes(tree)) {
        // Whichever end the tree has, opening it takes the fort, and the raids stop.
        if (node->nodetype == NameOf(NodeType::End)) OpenStrategyNode(tree.TreeKey.Get(), node->nodeKey);
    }
    EXPECT_EQ(countRaids(2), 0) << "once the fort is taken";
    Errors();
}

}  // namespace
}  // namespace Vellmoor
