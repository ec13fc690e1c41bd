/*
 * Runs a single node of the story tree: its state decides which icon, frame and title it shows and
 * whether a click opens a text. The panel binds it, then hands it its children with their lines,
 * and calls RefreshLine once positions are set.
 */
#include "ui/screens/story/log/ui_story_log_node.h"

#include "story/game_story_group_system.h"
#include "story/tables/story_group_node.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using State = UIStoryLogNodeState;

constexpr char frame[] = "Assets/BuildSource/GameUI/GuanLi/gamelog/guanli-gamelog-treeNode-style_0.png";
constexpr char redFrame[] =
    "Assets/BuildSource/GameUI/GuanLi/gamelog/guanli-gamelog-treeRedNode-style_0.png";

}  // namespace

void UIStoryLogNode::OnSpawn() {
    // A spawned node starts without children, or RefreshLine would draw to those of an earlier
    // use.
    nextNodes_.clear();
    tipsText = "未知条件";
    WhileInUse(detailBtn->clicked, [this] { OnDetail(); });
}

engine::Vector2 UIStoryLogNode::Position() const {
    return Rect::Of(GetNode())->Position();
}
void UIStoryLogNode::SetPosition(engine::Vector2 position) {
    Rect::Of(GetNode())->SetPosition(position);
}

void UIStoryLogNode::Bind(State state, const std::string& key) {
    currentState_ = state;
    nodeKey_ = key;
    bool isReached = state == State::Finish || state == State::End;
    unknownTag->SetActive(state == State::UnKnow);
    disableTag->SetActive(state == State::Disable);
    tipsIcon->SetActive(state == State::Tips);
    iconGo->SetActive(isReached);
    detailBtn->SetInteractable(isReached || state == State::Tips);
    frameImage->SetSprite(state == State::End ? redFrame : frame);
    // Other states have no key to look up, and their title stays empty, as it does for a key
    // without a row.
    auto row = isReached ? GameStoryGroupSystem::GetStoryGroupNode(key) : nullptr;
    titleText->SetText(row ? std::string_view(row->nodeTitle) : "");
}

void UIStoryLogNode::OnDetail() const {
    auto row = GameStoryGroupSystem::GetStoryGroupNode(nodeKey_);
    // A hint comes from the panel, a reached node's text from its row; with neither, no window
    // opens.
    auto text = currentState_ == State::Tips ? tipsText : row ? row->GetDesc() : "";
    if (!text.empty()) UIUtility::OpenSystemPopUpPanel2SingleSelect(text, "确定");
}

void UIStoryLogNode::AddNextNode(const Handle<UIStoryLogNode>& node, const Handle<UIConnectingLine>& line) {
    nextNodes_.push_back({node, line});
}

void UIStoryLogNode::RefreshLine() {
    // Lines go down, across, then to the child: from (0, -50) to (400, -150) they turn at (0,
    // -124) and (400, -124).
    constexpr float down = 74;
    auto from = Position();
    for (const auto& [node, line] : nextNodes_) {
        auto to = node->Position();
        line->SetPoints(0, from);
        line->SetPoints(1, {from.x, from.y - down});
        line->SetPoints(2, {to.x, from.y - down});
        line->SetPoints(3, to);
        line->BuildLine();
    }
}

}  // namespace Vellmoor
