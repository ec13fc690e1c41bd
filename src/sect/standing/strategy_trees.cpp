/*
 * Runs campaigns as trees of steps: the table gives their layout, and the saved tree keeps the
 * state of each step under its key. OpenStrategyTree must come first; then OpenStrategyNode opens
 * steps, brings their jobs and sends home whoever held them. CreateXiJi notes a raid, and
 * RemoveXiJi ends it. If the sect lost, that closes the furthest open main step and leaves the
 * raiders there as holders, until the step is opened again.
 */
#include "sect/standing/strategy_trees.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "territory/records/territory_location_sp.h"
#include "work/worker_project_system.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Node = Row<StrategyTreeTable>;
// Marks a tree without a raid, so no raid may be given this day.
constexpr int noDay = -1;

int RowOf(const StrategyTreeTable& node) {
    return FromText<int32_t>(Split(node.nodePos, ",")[0]);
}

bool IsChild(const StrategyTreeTable& node) {
    return node.nodetype == NameOf(NodeType::Child);
}

// A missing one is an error, and changes nothing.
Node NodeOf(const StrategyTreeSP& tree, std::string_view nodeKey) {
    for (const auto& node : TreeNodes(tree)) {
        if (node->nodeKey == nodeKey) return node;
    }
    throw Error("the strategy " + tree.TreeKey + " has no step " + std::string(nodeKey));
}

// Written as "巡山#1#-1#2": the project, its level, duration and places for workers.
void AddJobs(const StrategyTreeSP& tree, const StrategyTreeTable& node) {
    for (const auto& line : Lines(node.workproject)) {
        auto job = Split(line, "#");
        auto number = [&](size_t part) { return FromText<int32_t>(job.at(part)); };
        System<WorkerProjectSystem>().AddWorkProject(job[0], tree.LocationID.Get(), number(1), number(2),
                                                     number(3));
        GameDebug::Log(tree.TreeKey + "@" + node.nodeKey + "@添加攻略树附带差事：" + job[0]);
    }
}

// Name and place are enough to find the job; level, duration and worker places play no part.
void RemoveJobs(const StrategyTreeSP& tree, const StrategyTreeTable& node) {
    for (const auto& line : Lines(node.workproject)) {
        auto job = Split(line, "#")[0];
        System<WorkerProjectSystem>().RemoveWorkProject(job, tree.LocationID.Get());
        GameDebug::Log(tree.TreeKey + "@" + node.nodeKey + "@移除攻略树附带差事：" + job);
    }
}

// Whoever held that step. Once the last one is taken, nobody holds any of them.
void SendHoldersHome(const StrategyTreeSP& tree, const StrategyTreeTable& taken) {
    auto faction = System<GameWorldSystem>().GetFaction(tree.FactionKey.Get());
    if (!faction) return;
    bool isOver = taken.nodetype == NameOf(NodeType::End);
    for (const auto& role : faction->FactionRoles) {
        if (XiaKeExtension::GetRoleDriveState(*role) != RoleDriveState::DefenseNPC) continue;
        // A holder of another step stays where he is, unless the step just taken is the end of the
        // tree.
        if (!isOver && role->DefenseNPCStrategyNode.Get() != taken.nodeKey) continue;
        SendHolderHome(*role);
    }
}

// Takes away the jobs that AddJobs brought, so that opening the step again can add them anew.
void Close(StrategyTreeSP& tree, const StrategyTreeTable& node) {
    SetNodeState(tree, node.nodeKey, NodeState::Closed);
    RemoveJobs(tree, node);
}

}  // namespace

// An unknown root is logged and opens nothing, and a tree that is already open is left as it is.
// No step is opened here: all of them read as Idle until OpenStrategyNode.
void OpenStrategyTree(std::string_view treeRootKey) {
    auto root = StrategyTreeTable::GetTable(treeRootKey);
    if (!root) return GameDebug::LogError(std::string("开启攻略树失败：").append(treeRootKey));
    if (GetStrategyTree(root->treeKey)) return;

    // In the root's row mainNode holds two lines: the faction, then the building key that leads to
    // the place.
    auto factionAndPlace = Split(root->mainNode, "\n");
    auto tree = MakeShared<StrategyTreeSP>();
    tree->TreeKey = root->treeKey;
    tree->TreeRootNodeKey = treeRootKey;
    tree->FactionKey = factionAndPlace[0];
    auto place = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(factionAndPlace.at(1));
    if (place)
        tree->LocationID = place->LocationID();
    else
        GameDebug::LogError("关联地块为空：" + root->mainNode);
    GameRuntimeData::Instance()->StrategyTreeSPList.push_back(tree);
}

Shared<StrategyTreeSP> GetStrategyTree(std::string_view treeKey) {
    return FindFirst(GameRuntimeData::Instance()->StrategyTreeSPList,
                     [treeKey](const auto& tree) { return tree.TreeKey.Get() == treeKey; });
}

// Whether the parents allow this step is not asked here; that is up to the caller. A step that is
// already open only brings a warning, so its jobs are not added twice.
void OpenStrategyNode(std::string_view treeKey, std::string_view nodeKey) {
    auto tree = GetStrategyTree(treeKey);
    if (!tree) return GameDebug::LogError(std::string("攻略树为空：").append(treeKey));
    auto node = NodeOf(*tree, nodeKey);
    // Read before the state is set, as it decides below between a first opening and a reopening.
    auto before = GetNodeState(*tree, nodeKey);
    if (before == NodeState::Open)
        return GameDebug::LogWarning(std::string("【重复开启】改节点已经开启了:").append(nodeKey));

    SetNodeState(*tree, nodeKey, NodeState::Open);
    // Only a step that was closed before runs these scripts, and they already find it open.
    if (before == NodeState::Closed) {
        for (const auto& line : Lines(node->reOpenFeedback))
            System<GameScriptSystem>().ExcuteGameScript(line);
    }
    AddJobs(*tree, *node);
    SendHoldersHome(*tree, *node);
    GameDebug::Log(std::string("成功激活攻略树节点：").append(nodeKey));
}

// An unknown tree is passed over in silence, but an unknown step in a known tree throws.
void CloseStrategyTreeNode(std::string_view treeKey, std::string_view nodeKey) {
    if (auto tree = GetStrategyTree(treeKey)) Close(*tree, *NodeOf(*tree, nodeKey));
}

std::vector<Node> TreeNodes(const StrategyTreeSP& tree) {
    std::vector<Node> nodes;
    auto root = StrategyTreeTable::GetTable(tree.TreeRootNodeKey);
    if (!root) return nodes;
    nodes.push_back(root);
    // In the root's row parentNode lists the other steps of the tree, while in a child's row it
    // lists the parents. Keys without a row are left out.
    for (const auto& key : Lines(root->parentNode)) {
        if (auto node = StrategyTreeTable::GetTable(key)) nodes.push_back(node);
    }
    return nodes;
}

std::vector<Node> GetMainNode(const StrategyTreeSP& tree) {
    // Sorted by falling row number; steps in the same row keep their order from the table.
    std::multimap<int, Node, std::greater<>> byRow;
    for (const auto& node : TreeNodes(tree)) {
        if (!IsChild(*node)) byRow.emplace(RowOf(*node), node);
    }
    std::vector<Node> nodes;
    for (const auto& [row, node] : byRow) nodes.push_back(node);
    return nodes;
}

// Goes by the layout, not by when steps were opened: with rows 1 and 2 open and row 3 closed it is
// the one in row 2. Null when no main step is open.
Node GetLastOpenNode(StrategyTreeSP& tree) {
    for (const auto& node : GetMainNode(tree)) {
        if (GetNodeState(tree, node->nodeKey) == NodeState::Open) return node;
    }
    return nullptr;
}

NodeState GetNodeState(StrategyTreeSP& tree, std::string_view nodeKey) {
    if (nodeKey.empty()) GameDebug::Log("节点KEY为空：");
    // A step without a stored state counts as 0, which is Idle. The number is read back as the
    // enum, so its order must stay.
    return static_cast<NodeState>(ParseInt(tree.KeyValues->Get(nodeKey)).value_or(0));
}

void SetNodeState(StrategyTreeSP& tree, std::string_view nodeKey, NodeState state) {
    if (nodeKey.empty()) return GameDebug::Log("节点KEY为空：");
    tree.KeyValues->Set(nodeKey, state);
}

// Main steps and helpers without parents can be seen from the start. Other helpers appear once any
// parent has been opened, and stay when it is closed again.
bool IsNodeCanLook(StrategyTreeSP& tree, const StrategyTreeTable& node) {
    if (!IsChild(node) || node.parentNode.empty()) return true;
    return std::ranges::any_of(Lines(node.parentNode), [&](const auto& parent) {
        return GetNodeState(tree, parent) != NodeState::Idle;
    });
}

// One parent in that state is enough; a step without parents gives false.
bool IsParentNodeState(StrategyTreeSP& tree, const StrategyTreeTable& node, NodeState state) {
    return std::ranges::any_of(Lines(node.parentNode),
                               [&](const auto& parent) { return GetNodeState(tree, parent) == state; });
}

// Replaces the raiders of an earlier raid without changing their state, so end that one with
// RemoveXiJi first.
void CreateXiJi(StrategyTreeSP& tree, int day, std::vector<Shared<RoleSP>> xijiRoles) {
    tree.SetXiJiDay(day);
    tree.XiJiRoles = std::move(xijiRoles);
}

// A result of true means that the sect has lost. Without a raid under way nothing happens, so a
// second call does no harm.
void RemoveXiJi(StrategyTreeSP& tree, bool result) {
    if (tree.XiJiDay() == noDay) return;
    tree.SetXiJiDay(noDay);
    // Found before closing, since afterwards the same question would lead to an earlier step.
    auto lost = result ? GetLastOpenNode(tree) : nullptr;
    if (lost) Close(tree, *lost);
    for (const auto& raider : tree.XiJiRoles) {
        if (lost) {
            XiaKeExtension::SetRoleDriveState(*raider, RoleDriveState::DefenseNPC);
            // State and step belong together: SendHoldersHome looks for both when the sect takes
            // the step back.
            raider->DefenseNPCStrategyNode = lost->nodeKey;
        } else if (!result) {
            XiaKeExtension::SetRoleDriveState(*raider, RoleDriveState::Idle);
        }
    }
    tree.XiJiRoles.clear();
}

// Clears the step along with the state, so that no old key is left on a role who holds nothing.
void SendHolderHome(RoleSP& raider) {
    XiaKeExtension::SetRoleDriveState(raider, RoleDriveState::Idle);
    raider.DefenseNPCStrategyNode = "";
}

}  // namespace Vellmoor
