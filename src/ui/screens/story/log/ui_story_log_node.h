// A node in the tree of a story group: reached, still open, or passed over.
#pragma once

#include "ui/framework/widgets/ui_connecting_line.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

// Finish and End are reached and carry a key. Tips can be clicked for its hint, while UnKnow and
// Disable do not react to clicks.
NAMED_ENUM(UIStoryLogNodeState, UnKnow, Tips, Finish, Disable, End);

class UIStoryLogNode final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIStoryLogNode);

    void Bind(UIStoryLogNodeState state, const std::string& key);
    void AddNextNode(const Handle<UIStoryLogNode>& node, const Handle<UIConnectingLine>& line);
    void RefreshLine();

    // The panel searches by state and key together to find the parent of a new node.
    UIStoryLogNodeState CurrentState() const { return currentState_; }
    const std::string& NodeKey() const { return nodeKey_; }
    engine::Vector2 Position() const;
    void SetPosition(engine::Vector2 position);

    // Shown in the state Tips alone; OnSpawn resets it, so set it after spawning.
    std::string tipsText;  // what has to happen first

  private:
    void OnSpawn() override;
    void OnDetail() const;

    FIELD(Handle<Image>, frameImage);
    FIELD(Handle<Button>, detailBtn);
    FIELD(Handle<Node>, iconGo);
    FIELD(Handle<Node>, unknownTag);
    FIELD(Handle<Node>, disableTag);
    FIELD(Handle<Node>, tipsIcon);
    FIELD(Handle<Label>, titleText);

    // A child and the line that leads to it; the line has no points until RefreshLine.
    struct Below {
        Handle<UIStoryLogNode> node;
        Handle<UIConnectingLine> line;
    };
    std::vector<Below> nextNodes_;
    UIStoryLogNodeState currentState_ = UIStoryLogNodeState::UnKnow;
    std::string nodeKey_;
};

}  // namespace Vellmoor
