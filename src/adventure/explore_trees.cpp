/*
 * Keeps the open trees in the game's runtime data, with the state of each node as text under its
 * key, and activates nodes in three ways: bought for points, by a script, or by themselves once
 * their conditions hold. All three end in Activate, which sets the state and runs the node's
 * scripts. The last two also queue a Find, and a single TellFinds routine shows these to the
 * player one by one. A node found by itself becomes active only after it has been read, so until
 * then the queue is what keeps it from being found twice.
 */
#include "adventure/explore_trees.h"

#include <deque>

#include "adventure/records/location_explore_tree_sp.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/process_wide.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "script/conditions.h"
#include "script/game_script_system.h"

namespace Vellmoor {

using Tree = Shared<LocationExploreTreeSP>;

namespace {

void SetNodeState(LocationExploreTreeSP& tree, std::string_view nodeKey, int state) {
    tree.KeyValues->Set(nodeKey, std::to_string(state));
}

void Activate(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node) {
    // The state comes before the scripts, so a line that asks for this node, or activates it
    // again, already finds it active.
    SetNodeState(tree, node.nodeKey, ExploreNodeState::Active);
    for (const auto& line : Lines(node.activeFeedbacks)) System<GameScriptSystem>().ExcuteGameScript(line);
}

// --- Finds that the player hasn't read yet. Each waits for its turn ---

struct Find {
    std::string treeKey;
    ExploreNode node;
    bool isStillToCome;  // takes effect when he has read it
};
// One queue for the whole process; isTelling keeps a second TellFinds from starting beside the
// first.
struct Finds : std::deque<Find> {
    bool isTelling = false;
};

engine::Routine TellFinds() {
    auto& finds = ProcessWide<Finds>();
    finds.isTelling = true;
    while (!finds.empty()) {
        // Copied, and left in the queue while the player reads, so that IsToldAlready still sees
        // it.
        Find find = finds.front();
        auto hasRead = co_await Ask(ExploreNodeFound{find.node});
        if (!hasRead) break;  // the game has left for another place: what is due is found again there
        finds.pop_front();
        // Looked up again by key, since the tree or the node's state may have changed while the
        // player was reading.
        auto tree = GetExploreTree(find.treeKey);
        if (!tree)
            GameDebug::LogError("探索树为空：" + find.treeKey);
        else if (find.isStillToCome && GetNodeState(*tree, find.node->nodeKey) == ExploreNodeState::Active)
            GameDebug::LogWarning("【重复激活】改节点已经激活了:" + find.node->nodeKey);
        else if (find.isStillToCome)
            Activate(*tree, *find.node);
        // Asked after Activate, whose scripts may have fulfilled further conditions. A new find
        // lands in this same queue, and the loop goes on with it.
        if (finds.empty()) CheackExploreTreeNodeAutoActive();
    }
    // After a break, finds already in effect lose only their message; those still to come were
    // never set to Active.
    finds.clear();
    finds.isTelling = false;
}

void TellFind(Find find) {
    auto& finds = ProcessWide<Finds>();
    // Queued before the routine starts, since TellFinds ends at once when the queue is empty.
    finds.push_back(std::move(find));
    if (!finds.isTelling) engine::StartRoutine(TellFinds());
}

bool IsToldAlready(const ExploreNode& node) {
    const auto& finds = ProcessWide<Finds>();
    return std::ranges::any_of(finds, [&](const Find& find) { return find.node->nodeKey == node->nodeKey; });
}

}  // namespace

void OpenExploreTree(std::string_view rootKey, int32_t points) {
    auto root = LocationExploreTreeTable::GetTable(rootKey);
    if (!root) return GameDebug::LogError(std::string("开启探索树失败：").append(rootKey));
    if (GetExploreTree(root->treeKey)) return;
    auto tree = MakeShared<LocationExploreTreeSP>();
    tree->TreeKey = root->treeKey;
    tree->TreeRootNodeKey = Text(rootKey);
    tree->PointCount = points;
    // Only the state is set: the root's activeFeedbacks aren't run.
    SetNodeState(*tree, rootKey, ExploreNodeState::Active);
    GameRuntimeData::Instance()->LocationExploreTreeList.push_back(tree);
}

Tree GetExploreTree(std::string_view treeKey) {
    for (const auto& tree : GameRuntimeData::Instance()->LocationExploreTreeList) {
        if (tree->TreeKey.Get() == treeKey) return tree;
    }
    return nullptr;
}

std::vector<ExploreNode> TreeNodes(LocationExploreTreeSP& tree) {
    std::vector<ExploreNode> nodes;
    auto root = LocationExploreTreeTable::GetTable(tree.TreeRootNodeKey.Get());
    if (!root) return nodes;
    nodes.push_back(root);
    // The root's parentNode lists the other nodes of the tree. Keys without a row are left out.
    for (const auto& key : Lines(root->parentNode)) {
        if (auto node = LocationExploreTreeTable::GetTable(key)) nodes.push_back(node);
    }
    return nodes;
}

int GetNodeState(LocationExploreTreeSP& tree, std::string_view nodeKey) {
    if (nodeKey.empty()) GameDebug::Log("节点KEY为空：");
    // A node that was never touched has no entry and counts as NoActive, as does text that is no
    // number.
    return ParseInt(tree.KeyValues->Get(nodeKey)).value_or(ExploreNodeState::NoActive);
}

bool IsNodeCanLook(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node) {
    if (node.nodeKey == tree.TreeRootNodeKey.Get()) return true;  // it names all others, not its parents
    auto parents = Lines(node.parentNode);
    // One active parent is enough, and a node without parents can be seen from the start.
    return parents.empty() || std::ranges::any_of(parents, [&](const std::string& parent) {
               return GetNodeState(tree, parent) == ExploreNodeState::Active;
           });
}

bool IsPassive(const LocationExploreTreeTable& node) {
    return node.activeType == "Passive";
}

bool AreConditionsMet(const LocationExploreTreeTable& node) {
    return ConditionsHold(node.activeConditions);
}

Verdict CanBuyExploreNode(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node) {
    bool isOpen = !IsPassive(node) && GetNodeState(tree, node.nodeKey) == ExploreNodeState::NoActive &&
                  IsNodeCanLook(tree, node);
    // With 10 points of which 7 are spent, a node for 3 can be bought and one for 4 can't.
    bool isPaid = tree.PointCount - tree.SpendPointCount >= node.activeSpendCount;
    return isOpen && isPaid && AreConditionsMet(node) ? Verdict::Yes() : Verdict::No("未满足解锁要求");
}

bool BuyExploreNode(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node) {
    if (!CanBuyExploreNode(tree, node)) return false;
    // A negative cost is taken as 0, so buying never gives points back.
    tree.SpendPointCount = tree.SpendPointCount + std::max(0, node.activeSpendCount);
    Activate(tree, node);
    Tell(ExploreNodeBought());
    return true;
}

void ActiveExploreTreeNode(std::string_view treeKey, std::string_view nodeKey) {
    auto tree = GetExploreTree(treeKey);
    if (!tree) return GameDebug::LogError(std::string("探索树为空：").append(treeKey));
    // Only Active stops it, so a script can also bring back a node that was disabled.
    if (GetNodeState(*tree, nodeKey) == ExploreNodeState::Active)
        return GameDebug::LogWarning(std::string("【重复激活】改节点已经激活了:").append(nodeKey));
    auto node = LocationExploreTreeTable::GetTable(nodeKey);
    if (!node) return;
    Activate(*tree, *node);
    // Already in effect, hence false: TellFinds then shows it without activating it again.
    TellFind({tree->TreeKey, node, false});
    GameDebug::Log("成功激活探索树节点：" + node->titleName);
}

void CloseExploreTreeNode(std::string_view treeKey, std::string_view nodeKey) {
    if (auto tree = GetExploreTree(treeKey))
        SetNodeState(*tree, nodeKey, ExploreNodeState::Disable);
    else
        GameDebug::LogError(std::string("探索树为空：").append(treeKey));
}

void CheackExploreTreeNodeAutoActive() {
    for (const auto& tree : GameRuntimeData::Instance()->LocationExploreTreeList) {
        for (const auto& node : TreeNodes(*tree)) {
            bool isWaiting =
                IsPassive(*node) && GetNodeState(*tree, node->nodeKey) == ExploreNodeState::NoActive;
            // A find that waits to be read is still NoActive and would otherwise be queued again
            // at each check.
            if (!isWaiting || IsToldAlready(node)) continue;
            GameDebug::Log("检测被动探索树节点：" + node->titleName);
            if (!AreConditionsMet(*node)) continue;
            GameDebug::Log("成功激活被动探索树节点：" + node->titleName);
            // One find per call. TellFinds checks again when its queue is empty, so the next node
            // is judged with this one in effect.
            return TellFind({tree->TreeKey, node, true});
        }
    }
}

}  // namespace Vellmoor
