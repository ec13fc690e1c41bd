// The campaign against 断雁寨, as its rows tell it.
#include "sect/standing/strategy_trees.h"

#include "game/running_game.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/small_land.h"
#include "territory/records/work_project_sp.h"
#include "work/worker_project_system.h"

namespace Vellmoor {
namespace {

// Opens a campaign up to its second step, lets a raid run against it and checks what winning or
// losing does to the steps, the jobs at a place and the raider. The constructor prepares this for
// each test: place first, then tree and nodes, then the faction with its raider, and last the
// raid. RemoveXiJi ends the raid, and its flag says whether the raiders won.
constexpr char war[] = "断雁寨之战", camp[] = "断雁寨之战·起", river[] = "断雁寨之战·断水路",
               gate[] = "断雁寨之战·破寨门";

class Strategy : public RunningGame {
  protected:
    Strategy() {
        place_ = AddPlace("芦花荡", 10);
        OpenStrategyTree(camp);
        OpenStrategyNode(war, camp);
        OpenStrategyNode(war, river);
        raider_->Key = "乌啸川";
        auto faction = MakeShared<FactionSP>();
        faction->Key = "断雁寨";
        faction->FactionRoles.push_back(raider_);
        GameRuntimeData::Instance()->FactionList.push_back(faction);
        CreateXiJi(Tree(), 7, {raider_});
    }
    // Looked up at each call and dereferenced, so the tree must have been opened.
    static StrategyTreeSP& Tree() { return *GetStrategyTree(war); }
    bool IsGoingOn(const char* job) {
        return System<WorkerProjectSystem>().GetWorkeProject(job, *place_) != nullptr;
    }

    Shared<TerritoryLocationSP> place_;
    Shared<RoleSP> raider_ = MakeShared<RoleSP>();
};

TEST_F(Strategy, LosesItsLastStepToARaid) {
    EXPECT_TRUE(IsGoingOn("巡山"));
    // The raiders win: the last open step closes, its job stops, and the raider stays behind to
    // hold that step.
    RemoveXiJi(Tree(), true);
    EXPECT_EQ(GetNodeState(Tree(), river), NodeState::Closed);
    EXPECT_EQ(GetLastOpenNode(Tree())->nodeKey, camp);
    EXPECT_FALSE(IsGoingOn("巡山"));
    EXPECT_TRUE(IsGoingOn("守苇营"));
    EXPECT_EQ(raider_->RoleDriveStateValue.Get(), RoleDriveState::DefenseNPC);
    EXPECT_EQ(raider_->DefenseNPCStrategyNode, river);

    // A second ending without a raid must change nothing, or the camp would be lost as well.
    RemoveXiJi(Tree(), true);
    EXPECT_EQ(GetNodeState(Tree(), camp), NodeState::Open) << "there was no other raid";
    // A closed step can be opened again, and its job comes back with it.
    OpenStrategyNode(war, river);
    EXPECT_TRUE(IsGoingOn("巡山"));
}

// However the step was won back: they may also have been asked in to eat.
TEST_F(Strategy, LetsNobodyHoldWhatItHasTaken) {
    // Winning back the river frees its holder, and so does opening the gate beyond it. Each round
    // closes the river and posts the raider there anew, since the round before has undone both.
    for (const char* taken : {river, gate}) {
        CloseStrategyTreeNode(war, river);
        raider_->RoleDriveStateValue = RoleDriveState::DefenseNPC;
        raider_->DefenseNPCStrategyNode = river;
        OpenStrategyNode(war, taken);
        EXPECT_EQ(raider_->RoleDriveStateValue.Get(), RoleDriveState::Idle) << taken;
        EXPECT_EQ(raider_->DefenseNPCStrategyNode, "") << taken;
    }
}

TEST_F(Strategy, KeepsWhatItHasAfterARaidThatFailed) {
    RemoveXiJi(Tree(), false);
    EXPECT_EQ(GetNodeState(Tree(), river), NodeState::Open);
    EXPECT_EQ(raider_->RoleDriveStateValue.Get(), RoleDriveState::Idle);
    // Opening an unknown step throws, while asking for its state just answers Idle.
    EXPECT_THROW(OpenStrategyNode(war, "没有这一步"), Error);
    EXPECT_EQ(GetNodeState(Tree(), "没有这一步"), NodeState::Idle);
}

}  // namespace
}  // namespace Vellmoor
