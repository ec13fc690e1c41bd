#include "ui/screens/land/trees/ui_location_explore_tree_panel.h"

#include "adventure/records/location_explore_tree_sp.h"
#include "app/core/events/messages.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "story/scenes/scene_messages.h"
#include "ui/screens/land/action_pictures.h"

namespace Vellmoor {

namespace {

TreeNodeLook LookOf(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node) {
    auto place = Split(node.coords, ",");
    int state = GetNodeState(tree, node.nodeKey);
    bool canLook = IsNodeCanLook(tree, node);
    TreeNodeLook look{.key = node.nodeKey,
                      .title = node.titleName,
                      .picture = node.icon.empty() ? "" : PictureOfAction(node.icon),
                      .row = FromText<int32_t>(place.at(0)),
                      .column = FromText<int32_t>(place.at(1)),
                      .canBeTouched = canLook || state != ExploreNodeState::NoActive};
    if (state == ExploreNodeState::Active)
        look.state = TreeNodeState::Reached;
    else if (state == ExploreNodeState::NoActive)
        look.state = canLook ? TreeNodeState::Offered : TreeNodeState::Locked;
    else
        look.state = TreeNodeState::Closed;
    if (node.nodeKey != tree.TreeRootNodeKey.Get() && !node.parentNode.empty())
        look.parents = Split(node.parentNode, "\n");
    return look;
}

}  // namespace

void UILocationExploreTreePanel::OnOpen() {
    WhileInUse(closeBtn->clicked, &UILocationExploreTreePanel::CloseClick);
    WhileInUse(confirmBtn->clicked, &UILocationExploreTreePanel::BuyNode);
    WhileInUse(cancelBtn->clicked, &UILocationExploreTreePanel::StopLooking);
    StopLooking();
}

void UILocationExploreTreePanel::OnClose() {
    currentTree_ = nullptr;
    looked_ = nullptr;
}

void UILocationExploreTreePanel::Bind(const ExploreLocation& asked) {
    if (!GetExploreTree(asked.treeKey)) OpenExploreTree(asked.rootNodeKey, asked.initialPoints);
    currentTree_ = GetExploreTree(asked.treeKey);
    StopLooking();
    ShowTree();
}

void UILocationExploreTreePanel::ShowTree() {
    if (!currentTree_) return;
    titleText->SetText(Format("探索点：{0}/{1}", {currentTree_->PointCount - currentTree_->SpendPointCount,
                                                  currentTree_->PointCount.Get()}));
    nameText->SetText(currentTree_->TreeKey);
    doStateTag.at(0)->SetActive(!currentTree_->FinishTag);
    doStateTag.at(1)->SetActive(currentTree_->FinishTag);
    std::vector<TreeNodeLook> looks;
    for (const auto& node : TreeNodes(*currentTree_)) looks.push_back(LookOf(*currentTree_, *node));
    tree->Show(looks, [this](const std::string& key) { LookAt(LocationExploreTreeTable::GetTable(key)); });
}

void UILocationExploreTreePanel::LookAt(const ExploreNode& node) {
    looked_ = node;
    int state = GetNodeState(*currentTree_, node->nodeKey);
    detailWin->SetActive(state != ExploreNodeState::Disable);
    detailTitleText->SetText(node->titleName);
    bool canBuy = bool(CanBuyExploreNode(*currentTree_, *node));
    confirmBtn->GetNode().SetActive(canBuy);
    if (state == ExploreNodeState::Active) {
        detailDescText->SetText(node->activeDesc);
        return detailEffectText->SetText(node->activeFeedbackDesc);
    }
    detailDescText->SetText(node->noActiveDesc);
    auto effect = Format("·消耗【探索点】：{0}\n", {node->activeSpendCount});
    if (!canBuy) {
        if (!node->activeConditionDesc.empty()) effect += "·" + node->activeConditionDesc;
        effect += IsPassive(*node) ? "\n【被动解锁】" : "\n【未满足解锁要求】";
    }
    detailEffectText->SetText(effect);
}

void UILocationExploreTreePanel::StopLooking() {
    looked_ = nullptr;
    detailWin->SetActive(false);
}

void UILocationExploreTreePanel::BuyNode() {
    if (!looked_ || !BuyExploreNode(*currentTree_, *looked_)) return;
    LookAt(looked_);
    ShowTree();
}

void UILocationExploreTreePanel::CloseClick() {
    Close();
    CheackExploreTreeNodeAutoActive();
    Tell(ExitAVG());
}

}  // namespace Vellmoor
