/*
 * Shows the story groups on record as a list, and one of them as a tree of the nodes reached and
 * the ways still open. OnOpen starts with the list; Bind may then replace it with the tree of a
 * single group. For a tree, the old widgets go first, then CreateTree places nodes from the root
 * downwards by following the record's finished nodes, FitTree sizes the scrolled area, and at last
 * the lines are drawn. isForOneGroup_ remembers how the tree was reached, and so where closing it
 * leads.
 */
#include "ui/screens/story/log/ui_game_story_log_panel.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/game_runtime_data.h"
#include "story/game_story_group_system.h"
#include "story/records/story_group_tree_record_sp.h"
#include "story/tables/story_group_node.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"

namespace Vellmoor {

namespace {

using State = UIStoryLogNodeState;

GameStoryGroupSystem& Groups() {
    return System<GameStoryGroupSystem>();
}

// The last of the nodes to which that story leads, if one was reached.
Row<StoryGroupNode> ReachedAfter(const std::string& story, StoryGroupTreeRecordSP& record) {
    // Last means last in the order of the keys, not in time: of a1, a2 and a3, with a1 and a2
    // finished, the search from the back yields a2. Null if none is finished.
    auto keys = Groups().GetChildsForHeadNode(story);
    std::ranges::sort(keys);
    auto reached = std::find_if(keys.rbegin(), keys.rend(),
                                [&](const auto& key) { return record.finishNodeDic->ContainsKey(key); });
    return reached == keys.rend() ? nullptr : GameStoryGroupSystem::GetStoryGroupNode(*reached);
}

// For these types the first reached result closes the others; with any other type CreateTreeNode
// judges each result by itself.
bool GoesOnlyOneWay(const StoryGroupNode& node) {
    return node.ResultType() == StoryGroupNodeResultType::Or ||
           node.ResultType() == StoryGroupNodeResultType::OrRandom;
}

}  // namespace

void UIGameStoryLogItem::Bind(const Shared<StoryGroupTreeRecordSP>& record, const StoryGroupNode& root,
                              std::function<void()> whenLookedAt) {
    titleText->SetText(root.headNodeEventKey);
    descText->SetText(root.GetDesc());
    doingTagImage->SetActive(!record->IsFinish);
    finishTagImage->SetActive(record->IsFinish);
    WhileInUse(detailBtn->clicked, std::move(whenLookedAt));
}

// Old items are destroyed first, so a second call refills the list instead of doubling it. The
// click handler holds copies of looked and record, because both are references here and the click
// comes long after the call.
void ShowStoryGroups(ZRUIBase& window, const engine::Handle<engine::Node>& content,
                     const std::function<void(const Shared<StoryGroupTreeRecordSP>&)>& looked) {
    window.DestroyAllWidget<UIGameStoryLogItem>();
    for (const auto& record : GameRuntimeData::Instance()->StoryGroupTreeRecordList) {
        auto root = Groups().GetStoryGroupRoot(record->RootKey.Get());
        if (!root) continue;  // content no longer has it
        window.AddWidget<UIGameStoryLogItem>(OriginalOf<UIGameStoryLogItem>("GuanLi"), content)
            .Bind(record, *root, [looked, record] { looked(record); });
    }
}

void UIGameStoryLogPanel::OnOpen() {
    titleText->SetText("事件组详情");
    WhileInUse(closeTreeBtn->clicked, &UIGameStoryLogPanel::CloseTree);
    WhileInUse(closeBtn->clicked, [] { UIUtility::CloseLookStoryLogDetail(); });
    // Clears what an earlier Bind left behind. Bind therefore has to run after OnOpen, or its flag
    // and its tree would be overwritten by the list.
    isForOneGroup_ = false;
    SwitchDisplyLogList();
}

void UIGameStoryLogPanel::Bind(const LookAtStoryLog& asked) {
    auto record = Groups().GetStoryGroupRecord(asked.group);
    isForOneGroup_ = record != nullptr;
    if (record) SwitchDisplyTreeDetail(record);
}

void UIGameStoryLogPanel::CloseTree() {
    isForOneGroup_ ? UIUtility::CloseLookStoryLogDetail() : SwitchDisplyLogList();
}

// Builds the list anew on each return from a tree. The text for an empty list goes by the items
// made, not by the records, so it also appears when no record has a root any more.
void UIGameStoryLogPanel::SwitchDisplyLogList() {
    gameLogDetailGo->SetActive(false);
    listGo->SetActive(true);
    ShowStoryGroups(*this, storyLogItemContent,
                    [this](const auto& record) { SwitchDisplyTreeDetail(record); });
    nothingText->SetActive(GetWidgetList<UIGameStoryLogItem>().empty());
}

void UIGameStoryLogPanel::SwitchDisplyTreeDetail(const Shared<StoryGroupTreeRecordSP>& record) {
    listGo->SetActive(false);
    gameLogDetailGo->SetActive(true);
    // Nodes of an earlier tree must be gone before CreateTree: the search for a parent and FitTree
    // both go through every node of the window.
    DestroyAllWidget<UIConnectingLine>();
    DestroyAllWidget<UIStoryLogNode>();
    CreateTree(*record);
    FitTree();
    // Link has merely paired nodes with lines; they get their points here, when the whole tree
    // stands.
    for (const auto& node : GetWidgetList<UIStoryLogNode>()) node->RefreshLine();
}

// --- The tree ---

engine::Vector2 UIGameStoryLogPanel::GetPositionForRowAndCol(int row, int column) const {
    // With cells 100 high and 200 wide, row 1 and column 2 give (400, -150): the left edge of the
    // column and the middle of the row, with y falling as rows go down.
    return {static_cast<float>(column) * cellSize.y, -(static_cast<float>(row) + 0.5f) * cellSize.x};
}

UIGameStoryLogPanel::NodeHandle UIGameStoryLogPanel::AddUIStoryTreeNode(State state, const std::string& key,
                                                                        std::pair<int, int> place) {
    auto& node = AddWidget<UIStoryLogNode>(uiStoryNodeTemplate, nodesContent);
    node.SetPosition(GetPositionForRowAndCol(place.first, place.second));
    node.Bind(state, key);
    return &node;
}

// Finds the parent for new lines. Nodes in other states are passed over, even End, which has a key
// too. Null if the key has no such node.
UIGameStoryLogPanel::NodeHandle UIGameStoryLogPanel::GetUIStoryTreeNodeForKey(const std::string& key) const {
    for (const auto& node : GetWidgetList<UIStoryLogNode>()) {
        if (node->CurrentState() == State::Finish && node->NodeKey() == key) return node;
    }
    return nullptr;
}

// Without a parent no line is made either, and the child stands unconnected.
void UIGameStoryLogPanel::Link(const NodeHandle& parent, const NodeHandle& child) {
    if (parent) parent->AddNextNode(child, &AddWidget<UIConnectingLine>(uiLineTemplate, linesContent));
}

void UIGameStoryLogPanel::CreateTree(StoryGroupTreeRecordSP& record) {
    auto root = Groups().GetStoryGroupRoot(record.RootKey.Get());
    title->SetText(root->headNodeEventKey);
    tips[0]->SetActive(!record.IsFinish);
    tips[1]->SetActive(record.IsFinish);
    // The root's node must exist before CreateTreeNode runs, since that looks up its parent by
    // key.
    AddUIStoryTreeNode(State::Finish, root->nodeEventKey, {0, 0});
    CreateTreeNode(record, *root);
}

// Draws the results below a node and calls itself for each one reached, so the depth follows the
// player's way and ends where nothing further is finished. If an Or node has results to A, B and
// again A, and A is reached, the first A is followed, B is drawn as disabled and the second A is
// left out.
void UIGameStoryLogPanel::CreateTreeNode(StoryGroupTreeRecordSP& record, const StoryGroupNode& node) {
    auto parent = GetUIStoryTreeNodeForKey(node.nodeEventKey);
    auto results = node.ResultList();
    std::erase_if(results, [](const auto& result) { return result.story.empty(); });
    auto taken = std::ranges::find_if(
        results, [&](const auto& result) { return ReachedAfter(result.story, record) != nullptr; });
    bool isDecided = GoesOnlyOneWay(node) && taken != results.end();

    for (const auto& result : results) {
        auto place = result.GetNodeUIPosition();
        auto reached = ReachedAfter(result.story, record);
        // Tests isDecided first, because taken may be the end of the list otherwise. Comparing
        // addresses works as results no longer changes after the search.
        if (isDecided && &result != &*taken) {
            bool isSameWay = result.story == taken->story;  // under another condition
            if (!isSameWay) Link(parent, AddUIStoryTreeNode(State::Disable, "", place));
        } else if (reached) {
            auto type = reached->NodeType();
            // A reached node of another type gets no widget, yet the tree goes on below it.
            if (type == StoryGroupNodeType::Child || type == StoryGroupNodeType::End) {
                auto state = type == StoryGroupNodeType::End ? State::End : State::Finish;
                Link(parent, AddUIStoryTreeNode(state, reached->nodeEventKey, place));
            }
            CreateTreeNode(record, *reached);
        } else {
            auto open =
                AddUIStoryTreeNode(result.conditonTips.empty() ? State::UnKnow : State::Tips, "", place);
            // Replaces the default text from OnSpawn, so it has to come after the node was added.
            if (!result.conditonTips.empty()) open->tipsText = result.conditonTips;
            Link(parent, open);
        }
    }
}

// As large as the nodes need, so that all can be scrolled to.
void UIGameStoryLogPanel::FitTree() {
    // The node at (400, -150) from cells 100 high and 200 wide asks for 600 by 250: its full
    // width, and half a cell to spare below its row.
    engine::Vector2 size;
    for (const auto& node : GetWidgetList<UIStoryLogNode>()) {
        size.x = std::max(size.x, node->Position().x + cellSize.y);
        size.y = std::max(size.y, cellSize.x - node->Position().y);
    }
    Rect::Of(*layoutContent)->SetSize(size);
}

}  // namespace Vellmoor
