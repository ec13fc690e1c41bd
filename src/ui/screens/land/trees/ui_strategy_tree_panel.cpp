/*
 * Draws a campaign as a tree of steps and lets the player begin one. Bind() fetches the tree by
 * its key, and ShowTree() hands the visible steps to the NodeTree widget, whose clicks lead by key
 * to LookAt(). That fills the details and keeps the step in looked_, on which Open() acts. The
 * tree is drawn again when ExitAVG arrives, not when a step begins.
 */
#include "ui/screens/land/trees/ui_strategy_tree_panel.h"

#include "base/field_text.h"
#include "base/utf8.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "story/campaign_steps.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/action_pictures.h"
#include "ui/screens/story/scene/where_the_player_is.h"

namespace Vellmoor {

namespace {

// Open and Closed decide by themselves; only for the remaining states does it matter whether the
// step can begin.
TreeNodeState LookOf(NodeState state, bool canBegin) {
    if (state == NodeState::Open) return TreeNodeState::Reached;
    if (state == NodeState::Closed) return TreeNodeState::Closed;
    return canBegin ? TreeNodeState::Offered : TreeNodeState::Locked;
}

// "断雁寨之战·断水路": what comes last is its name.
std::string NameOf(const StrategyTreeTable& step) {
    return Split(step.nodeKey, "·").back();
}

}  // namespace

void UIStrategyTreePanel::OnOpen() {
    WhileInUse(closeBtn->clicked, &UIUtility::CloseLookStrategyTree);
    WhileInUse(confirmBtn->clicked, &UIStrategyTreePanel::Open);
    WhileInUse(&UIStrategyTreePanel::OnExitAVG);
}

void UIStrategyTreePanel::OnClose() {
    currentTree_ = nullptr;
    looked_ = nullptr;
}

void UIStrategyTreePanel::Bind(const LookAtStrategyTree& asked) {
    currentTree_ = GetStrategyTree(asked.treeKey);
    nameText->SetText(asked.treeKey);
    ShowTree();
}

void UIStrategyTreePanel::ShowTree() {
    // Each redraw returns to the view without details, where the picture of the place is seen if
    // there is one.
    detailWin->SetActive(false);
    auto place = WhereThePlayerIs();
    placePic->GetNode().SetActive(bool(place));
    placePic->SetSprite(place);
    // Stands after the picture is set, so that the place shows even without a tree.
    if (!currentTree_) return;
    std::vector<TreeNodeLook> looks;
    for (const auto& step : TreeNodes(*currentTree_)) {
        // Steps that can't be looked at are left out entirely, and NodeTree then draws no lines to
        // them either.
        if (!IsNodeCanLook(*currentTree_, *step)) continue;
        // Row first, then column, and the column is moved one to the left: "2,1" becomes row 2,
        // column 0. Negative columns do no harm, since NodeTree counts from the leftmost.
        auto place = Split(step->nodePos, ",");
        auto state = GetNodeState(*currentTree_, step->nodeKey);
        bool isRoot = step->nodeKey == currentTree_->TreeRootNodeKey.Get();
        // The root has no parent to wait for; any other step needs its parents to pass the check
        // for Open.
        bool canBegin = isRoot || IsParentNodeState(*currentTree_, *step, NodeState::Open);
        looks.push_back({.key = step->nodeKey,
                         .title = NameOf(*step),
                         .picture = step->openingIcon.empty() ? "" : PictureOfAction(step->openingIcon),
                         .row = FromText<int32_t>(place.at(0)),
                         .column = FromText<int32_t>(place.at(1)) - 1,
                         .state = LookOf(state, canBegin),
                         .parents = isRoot || step->parentNode.empty() ? std::vector<std::string>()
                                                                       : Split(step->parentNode, "\n")});
    }
    tree->Show(looks, [this](const std::string& key) { LookAt(StrategyTreeTable::GetTable(key)); });
}

void UIStrategyTreePanel::LookAt(const Step& step) {
    looked_ = step;
    auto state = GetNodeState(*currentTree_, step->nodeKey);
    detailWin->SetActive(true);
    // The picture of the place gives way to the details until ShowTree() brings it back.
    placePic->GetNode().SetActive(false);
    detailTitleText->SetText(NameOf(*step));
    detailDescText->SetText(state == NodeState::Open     ? step->openingDesc
                            : state == NodeState::Closed ? step->closeDesc
                                                         : step->idleDesc);
    auto tips = state == NodeState::Open     ? step->openingTips
                : state == NodeState::Closed ? step->closeTips
                                             : step->idleTips;
    // An open step has been paid for, so only the others name a cost; an empty cost is written as
    // 0.
    detailTipsText->SetText(state == NodeState::Open
                                ? std::string(tips)
                                : tips + "\n消耗交互点数：" +
                                      (step->openSpend.empty() ? "0" : std::string(step->openSpend)));
    bool isRoot = step->nodeKey == currentTree_->TreeRootNodeKey.Get();
    // Same rule as canBegin in ShowTree(), apart from the state. It only decides whether the
    // button is seen; the final word is CanBeginStep() in Open().
    confirmBtn->GetNode().SetActive(state != NodeState::Open &&
                                    (isRoot || IsParentNodeState(*currentTree_, *step, NodeState::Open)));
}

void UIStrategyTreePanel::Open() {
    if (!looked_) return;
    // A refusal carries its own reason, which is shown to the player, and the step is not begun.
    if (auto verdict = CanBeginStep(*currentTree_, *looked_); !verdict)
        return UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    BeginStep(*currentTree_, *looked_);
}

}  // namespace Vellmoor
