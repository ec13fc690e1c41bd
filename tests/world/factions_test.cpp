// The other powers of the real scenario, and the places where they are met.
#include "adventure/records/xx_map_interaction_sp.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/running_game.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"
#include "sect/tables/faction_table.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

class Factions : public RunningGame {
  protected:
    GameWorldSystem& World() { return System<GameWorldSystem>(); }
    // Read while the fixture is built, after its RunningGame part and before SetUp, so the config
    // has to be loaded by then.
    const std::string key = GetCurrentGameScreenPlayConfig()->screenFactionConfig[0];
};

TEST_F(Factions, ComeIntoBeingOnce) {
    auto faction = World().GenFaction(key);
    ASSERT_TRUE(faction);
    EXPECT_EQ(World().GenFaction(key), faction);
    EXPECT_FALSE(World().GenFaction("没有这个势力"));
    // Neither the second call with the same key nor the unknown key adds an entry.
    EXPECT_EQ(World().GetFactionList().size(), 1);
    EXPECT_EQ(std::to_string(faction->Level), FactionTable::GetTable(key)->level);

    const auto& place = GetCurrentGameScreenPlayConfig()->xxMapLocationConfig[0];
    auto location = World().GenLocation(place);
    EXPECT_EQ(World().GenLocation(place), location);
    EXPECT_EQ(World().GetLocation(place), location);
    EXPECT_FALSE(World().GenLocation("没有这个地方"));
    // There is one error for each unknown name, in the order of the calls; asking again for a
    // known one reports nothing.
    EXPECT_THAT(Errors(),
                testing::ElementsAre(testing::HasSubstr("没有这个势力"), testing::HasSubstr("没有这个地方")));
}

TEST_F(Factions, ChangeTheirMindAboutTheSect) {
    World().GenFaction(key);
    World().ChangeFactionRelation(key, Sign::Becomes, 10);
    World().ChangeFactionRelation(key, Sign::Minus, 4);
    World().ChangeFactionRenQing(key, Sign::Plus, 3);
    // Becomes sets 10 and Minus takes 4 off, which leaves 6. The 3 from ChangeFactionRenQing is
    // kept as a number of its own.
    EXPECT_EQ(World().GetFactionLocationRelation(key), 6);
    EXPECT_EQ(World().GetFactionLocationRenQing(key), 3);
    World().ChangeFactionRelation("没有这个势力", Sign::Becomes, 10);
    // An unknown faction reads as -1, and the change just before it neither throws nor creates
    // one.
    EXPECT_EQ(World().GetFactionLocationRelation("没有这个势力"), -1);
}

TEST_F(Factions, TakeInPeopleOnlyWhileTheyLiveAndLackSome) {
    auto faction = World().GenFaction(key);
    auto population = std::stoul(FactionTable::GetTable(key)->population);
    auto people = [&] { return faction->FactionRoles.size(); };
    faction->FactionRoles.clear();
    World().ChangeFactionState(key, FactionState::Dead);
    // The list was emptied, so there are places to fill, but a dead faction gets nobody.
    World().UpdateAllFactionRolesList();
    EXPECT_EQ(people(), 0u);

    World().ChangeFactionState(key, FactionState::Normal);
    while (people() < population) faction->FactionRoles.push_back(MakeShared<RoleSP>());
    // The list is exactly full here, so the update must add nobody; one too many would show in the
    // count.
    World().UpdateAllFactionRolesList();
    EXPECT_EQ(people(), population);
}

TEST_F(Factions, HaveNobodyWithoutAFace) {
    for (const auto& row : ConfigTable::GetAll<FactionTable>()) World().GenFaction(row->key);
    auto hasFace = [](const auto& role) { return !role->LiHuiData.Get().empty(); };
    for (const auto& faction : World().GetFactionList()) {
        for (const auto& role : faction->FactionRoles) EXPECT_TRUE(hasFace(role)) << role->XmlRoleKey.Get();
    }

    // As it was in old saves.
    auto oarsman = World().GetFaction("夜航船")->FactionRoles.Get().back();
    oarsman->LiHuiData = "";
    // The update also mends roles that are already in the list: this one gets its face in place,
    // and the pointer held here sees it.
    World().UpdateAllFactionRolesList();
    EXPECT_TRUE(hasFace(oarsman));
}

}  // namespace
}  // namespace Vellmoor
