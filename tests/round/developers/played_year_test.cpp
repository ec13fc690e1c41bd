/*
 * Lets a whole played year run as a routine and then looks for people whom it left in the wrong
 * state. Play drives the routine frame by frame and hands back its report, in which the test looks
 * for errands and victories, so that a year without them cannot pass. After that the records are
 * compared with each other: a role's drive state against the map's interactions and the strategy
 * trees, and the members against the state they have at home.
 */
#include "round/developers/played_year.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/xingxia_go_system.h"
#include "game/leader.h"
#include "game/running_game.h"
#include "role/identity/identity.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "story/scenes/scene_memory.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::ContainsRegex;
using testing::IsEmpty;

class PlayedYear : public RunningGame {
  protected:
    std::string Play(YearToPlay year) {
        std::string report;
        auto playing = engine::StartRoutine(PlayYear(year, report));
        // Only a bound against waiting forever: 200,000 frames of 1/30 second are about 6,667
        // seconds of game time. A year that needs longer fails below as still running.
        constexpr int patience = 200'000;
        for (int frame = 0; frame < patience && playing.IsRunning(); ++frame) Pass(1.f / 30);
        EXPECT_FALSE(playing.IsRunning()) << "somebody still waits";
        EXPECT_FALSE(playing.Error());
        return report;
    }

    // Nobody can win back a step of a campaign that is over.
    static bool IsHeld(const RoleSP& holder) {
        auto step = StrategyTreeTable::GetTable(holder.DefenseNPCStrategyNode.Get());
        auto tree = step ? GetStrategyTree(step->treeKey) : nullptr;
        // A holder without a step, or whose step has no tree, holds nothing. Otherwise the step
        // must be Closed, and no End node of the same tree may be Open.
        if (!tree || GetNodeState(*tree, step->nodeKey) != NodeState::Closed) return false;
        return std::ranges::none_of(TreeNodes(*tree), [&](const auto& node) {
            return node->nodetype == "End" && GetNodeState(*tree, node->nodeKey) == NodeState::Open;
        });
    }

    // Those who belong to the map, or to a campaign, although nobody can meet them there any more.
    static std::vector<std::string> LostPeople() {
        std::vector<Shared<RoleSP>> stillMet;
        for (const auto& interaction : System<XingXiaGoSystem>().GetXXMapInteractions())
            std::ranges::copy(InteractionTeam(*interaction), std::back_inserter(stillMet));
        // Collects names instead of stopping at the first, so that a failure lists everybody who
        // is lost.
        std::vector<std::string> lost;
        for (const auto& faction : System<GameWorldSystem>().GetFactionList()) {
            for (const auto& role : faction->FactionRoles) {
                auto state = XiaKeExtension::GetRoleDriveState(*role);
                bool isOnTheMap = state == RoleDriveState::XingXiaNPC;
                bool holdsStep = state == RoleDriveState::DefenseNPC;
                // The two states are checked against different books: someone on the map must be
                // in the team of an interaction, someone in a campaign must pass IsHeld. Roles in
                // other states are not looked at.
                if ((isOnTheMap && std::ranges::count(stillMet, role) == 0) || (holdsStep && !IsHeld(*role)))
                    lost.push_back(role->Name());
            }
        }
        return lost;
    }
};

TEST_F(PlayedYear, OfAFighterBringsEverybodyHome) {
    auto report = Play({.seed = 3, .periods = 11, .fights = true});
    // The digit after the word must not be 0, so at least one errand is needed; the same goes for
    // victories in the next line.
    EXPECT_THAT(report, ContainsRegex("差遣[1-9]"));
    EXPECT_THAT(report, ContainsRegex("胜[1-9]"));

    EXPECT_THAT(LostPeople(), IsEmpty());
    EXPECT_FALSE(XiaKeExtension::HasTrait(*Leader(), "在路上"));
    EXPECT_THAT(GetWorkers(), IsEmpty());
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
        EXPECT_EQ(XiaKeExtension::GetRoleDriveState(*member), RoleDriveState::UserXiaKe) << member->Name();
}

}  // namespace
}  // namespace Vellmoor
