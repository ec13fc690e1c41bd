/*
 * Shows the exploration tree of one place, the details of a node that is touched, and whom to ask
 * for more points. Bind() fetches the tree, opening it if need be, and ShowTree() turns its nodes
 * into looks for the NodeTree widget, whose clicks come back by key to LookAt(). BuyNode() acts on
 * the node kept in looked_ and then draws both the details and the tree anew. Much of the code
 * reads currentTree_ without a check, so it has to be set before a node is looked at.
 */
#include "ui/screens/land/trees/ui_location_explore_tree_panel.h"

#include "adventure/records/location_explore_tree_sp.h"
#include "app/core/events/messages.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "places/territory_messages.h"
#include "story/scenes/scene_messages.h"
#include "territory/records/territory_location_sp.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/action_pictures.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

namespace {

TreeNodeLook LookOf(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node) {
    // Row first, then column: "2,3" is row 2, column 3. Both parts have to be there, since at()
    // throws otherwise.
    auto place = Split(node.coords, ",");
    int state = GetNodeState(tree, node.nodeKey);
    bool canLook = IsNodeCanLook(tree, node);
    TreeNodeLook look{.key = node.nodeKey,
                      .title = node.titleName,
                      .picture = node.icon.empty() ? "" : PictureOfAction(node.icon),
                      .row = FromText<int32_t>(place.at(0)),
                      .column = FromText<int32_t>(place.at(1)),
                      .canBeTouched = canLook || state != ExploreNodeState::NoActive};
    // Whether a node can be looked at matters only while it is NoActive: it parts Offered from
    // Locked. A state other than Active and NoActive counts as Closed.
    if (state == ExploreNodeState::Active)
        look.state = TreeNodeState::Reached;
    else if (state == ExploreNodeState::NoActive)
        look.state = canLook ? TreeNodeState::Offered : TreeNodeState::Locked;
    else
        look.state = TreeNodeState::Closed;
    // Passive nodes are not bought, so they carry no price.
    if (look.state == TreeNodeState::Offered && !IsPassive(node))
        look.price = Format("{0}点", {node.activeSpendCount});
    // Parent keys stand one to a line. The root gets none, even if its row names some.
    if (node.nodeKey != tree.TreeRootNodeKey.Get() && !node.parentNode.empty())
        look.parents = Split(node.parentNode, "\n");
    return look;
}

// Only NoActive counts as still to be found, so a disabled node does not hold the tree open, and a
// tree without nodes counts as all found.
bool IsAllFound(LocationExploreTreeSP& tree) {
    return std::ranges::none_of(TreeNodes(tree), [&](const ExploreNode& node) {
        return GetNodeState(tree, node->nodeKey) == ExploreNodeState::NoActive;
    });
}

// The picture of the first thing that nobody has found out yet.
std::string SeenFromOutside(LocationExploreTreeSP& tree) {
    for (const auto& node : TreeNodes(tree)) {
        bool isUnknown = GetNodeState(tree, node->nodeKey) == ExploreNodeState::NoActive;
        // An unknown node without a picture is passed over, and the search goes on in the order of
        // TreeNodes().
        if (isUnknown && !node->noActivePic.empty()) return node->noActivePic;
    }
    return "";
}

// What keeps it closed, as far as the player can do something about it.
std::vector<std::string> NeedsOf(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node) {
    std::vector<std::string> needs;
    if (!IsNodeCanLook(tree, node)) {
        std::vector<std::string> ways;
        for (const auto& key : Split(node.parentNode, "\n")) {
            // Keys without a row in the table are dropped, so only parents with a title are named.
            if (auto way = LocationExploreTreeTable::GetTable(key)) ways.push_back(way->titleName);
        }
        needs.push_back("先查明" + Join(ways, "或"));
    }
    // What is lacking after the unspent points are used: with a cost of 3, 5 points in all and 4
    // spent, it is 3 - (5 - 4) = 2. Zero or less means that there are enough.
    int missing = node.activeSpendCount - (tree.PointCount - tree.SpendPointCount);
    if (!IsPassive(node) && missing > 0) needs.push_back(Format("探索点还差{0}", {missing}));
    if (!node.activeConditionDesc.empty()) needs.push_back(node.activeConditionDesc);
    return needs;
}

}  // namespace

void UILocationExploreTreePanel::OnOpen() {
    WhileInUse(closeBtn->clicked, &UILocationExploreTreePanel::CloseClick);
    WhileInUse(confirmBtn->clicked, &UILocationExploreTreePanel::BuyNode);
    WhileInUse(cancelBtn->clicked, &UILocationExploreTreePanel::StopLooking);
    WhileInUse(askBtn->clicked, &UILocationExploreTreePanel::AskAround);
    StopLooking();
}

void UILocationExploreTreePanel::OnClose() {
    currentTree_ = nullptr;
    looked_ = nullptr;
    whomToAsk_ = {};
}

void UILocationExploreTreePanel::Bind(const ExploreLocation& asked) {
    // Opening goes by the root node and the first points, so the tree is then fetched by its own
    // key in the next line.
    if (!GetExploreTree(asked.treeKey)) OpenExploreTree(asked.rootNodeKey, asked.initialPoints);
    currentTree_ = GetExploreTree(asked.treeKey);
    // Comes after the tree is set, because the outside picture is taken from it, and drops a node
    // that may belong to the tree shown before.
    StopLooking();
    ShowTree();
}

void UILocationExploreTreePanel::ShowTree() {
    if (!currentTree_) return;
    int all = currentTree_->PointCount, left = all - currentTree_->SpendPointCount;
    titleText->SetText(Format("探索点：{0}/{1}", {left, all}));
    nameText->SetText(currentTree_->TreeKey);
    // Either is enough: the tree's own mark, or no node left to find.
    bool isFinished = currentTree_->FinishTag || IsAllFound(*currentTree_);
    doStateTag.at(0)->SetActive(!isFinished);
    doStateTag.at(1)->SetActive(isFinished);
    ShowLeads(isFinished);
    std::vector<TreeNodeLook> looks;
    for (const auto& node : TreeNodes(*currentTree_)) looks.push_back(LookOf(*currentTree_, *node));
    tree->Show(looks, [this](const std::string& key) { LookAt(LocationExploreTreeTable::GetTable(key)); });
}

// Points don't come by waiting: somebody has to be asked.
void UILocationExploreTreePanel::ShowLeads(bool isFinished) {
    leadsRow->SetActive(!isFinished);
    auto leads = LeadsTo(currentTree_->TreeKey);
    // Without leads the former value stays, but the button that uses it is hidden in the next
    // line.
    if (!leads.empty()) whomToAsk_ = leads.front();
    askBtn->GetNode().SetActive(!leads.empty());
    // Asks the same question as the confirm button in LookAt(), so the hint to go on appears only
    // if at least one node can be bought now. It goes before any talk of leads.
    bool canGoOn = std::ranges::any_of(TreeNodes(*currentTree_), [this](const auto& node) {
        return bool(CanBuyExploreNode(*currentTree_, *node));
    });
    if (canGoOn) return leadsText->SetText("打听来的够走一步了。点一处还没去过的地方。");
    if (leads.empty()) return leadsText->SetText("探索点要靠打听。眼下没有人知道得更多，下一旬再来。");
    std::vector<std::string> names;
    for (const auto& lead : leads)
        names.push_back(Format("{0}「{1}」", {lead.place->ShowName(), lead.title}));
    leadsText->SetText("探索点要靠打听：" + Join(names, "、"));
}

void UILocationExploreTreePanel::ShowWhatLiesThere() {
    // Shown only while no node is looked at. A null picture hides the image.
    auto picture = currentTree_ && !looked_ ? GetStoryCarPicture(SeenFromOutside(*currentTree_)) : nullptr;
    unknownPic->GetNode().SetActive(bool(picture));
    unknownPic->SetSprite(picture);
}

// Fills the details according to the node's state. An active node shows what was found and ends
// there; any other shows its cost and, if it can't be bought, what is missing.
void UILocationExploreTreePanel::LookAt(const ExploreNode& node) {
    looked_ = node;
    ShowWhatLiesThere();
    int state = GetNodeState(*currentTree_, node->nodeKey);
    detailWin->SetActive(state != ExploreNodeState::Disable);
    detailTitleText->SetText(node->titleName);
    bool canBuy = bool(CanBuyExploreNode(*currentTree_, *node));
    confirmBtn->GetNode().SetActive(canBuy);
    cancelText->SetText(state == ExploreNodeState::Active ? "知道了" : "再想想");
    if (state == ExploreNodeState::Active) {
        detailDescText->SetText(node->activeDesc);
        return detailEffectText->SetText(node->activeFeedbackDesc);
    }
    detailDescText->SetText(node->noActiveDesc);
    auto effect = Format("·消耗【探索点】：{0}\n", {node->activeSpendCount});
    if (!canBuy) {
        for (const auto& need : NeedsOf(*currentTree_, *node)) effect += "·" + need + "\n";
        // Closing the panel by its button runs the check for nodes that open by themselves, which
        // is why the text promises the outcome on return.
        if (IsPassive(*node) && AreConditionsMet(*node)) effect += "·都齐了，返回就见分晓\n";
        effect += IsPassive(*node) ? "【被动解锁】" : "【未满足解锁要求】";
    }
    detailEffectText->SetText(effect);
}

void UILocationExploreTreePanel::StopLooking() {
    looked_ = nullptr;
    detailWin->SetActive(false);
    ShowWhatLiesThere();
}

void UILocationExploreTreePanel::BuyNode() {
    // If the purchase is refused, nothing on the screen changes.
    if (!looked_ || !BuyExploreNode(*currentTree_, *looked_)) return;
    // The node's state is read again here, so the details now tell what was found and the confirm
    // button follows.
    LookAt(looked_);
    ShowTree();
}

void UILocationExploreTreePanel::AskAround() {
    // Copied before closing, because OnClose() empties whomToAsk_. The messages and the popup
    // below use the copies.
    auto [place, title] = whomToAsk_;
    CloseClick();
    Tell(TerritoryLocationMapUIRefresh{place});
    Tell(HappeningPointedOut{title});
    UIUtility::DisplyPopUpText(Format("到了{0}。要打听的是「{1}」。", {place->ShowName(), title}));
}

void UILocationExploreTreePanel::CloseClick() {
    // OnClose() lets go of the tree, so nothing after this may rely on currentTree_. The check
    // that follows takes no tree from the panel.
    Close();
    CheackExploreTreeNodeAutoActive();
    Tell(ExitAVG());
}

}  // namespace Vellmoor
