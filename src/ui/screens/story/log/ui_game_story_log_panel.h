// The larger stories that the player has begun, and the way that he has taken through each of them.
#pragma once

#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/story/log/ui_story_log_node.h"

namespace Vellmoor {

class StoryGroupNode;
class StoryGroupTreeRecordSP;

// One entry of the list. ShowStoryGroups can put it into any window, so what a click does is
// handed in rather than fixed here.
class UIGameStoryLogItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIGameStoryLogItem);

    void Bind(const Shared<StoryGroupTreeRecordSP>& record, const StoryGroupNode& root,
              std::function<void()> whenLookedAt);

  private:
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Node>, doingTagImage);
    FIELD(Handle<Node>, finishTagImage);
    FIELD(Handle<Button>, detailBtn);
};

// All that have begun, in place of what the window's list showed.
void ShowStoryGroups(ZRUIBase& window, const engine::Handle<engine::Node>& content,
                     const std::function<void(const Shared<StoryGroupTreeRecordSP>&)>& looked);

// List and tree share this window: each of the two Switch methods turns one of listGo and
// gameLogDetailGo on and the other off.
class UIGameStoryLogPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGameStoryLogPanel);

    // A group without a record leaves the list as it is.
    void Bind(const LookAtStoryLog& asked);
    void SwitchDisplyLogList();
    void SwitchDisplyTreeDetail(const Shared<StoryGroupTreeRecordSP>& record);

  private:
    using NodeHandle = Handle<UIStoryLogNode>;

    void OnOpen() override;

    void CreateTree(StoryGroupTreeRecordSP& record);
    // Expects the widget of the given node to be there already if lines are to lead from it.
    void CreateTreeNode(StoryGroupTreeRecordSP& record, const StoryGroupNode& node);
    // The place is row, then column. Nodes not yet reached get an empty key.
    NodeHandle AddUIStoryTreeNode(UIStoryLogNodeState state, const std::string& key,
                                  std::pair<int, int> place);
    NodeHandle GetUIStoryTreeNodeForKey(const std::string& key) const;
    void CloseTree();
    engine::Vector2 GetPositionForRowAndCol(int row, int column) const;
    void Link(const NodeHandle& parent, const NodeHandle& child);
    void FitTree();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Node>, listGo);
    FIELD(Handle<Node>, storyLogItemContent);
    FIELD(Handle<Node>, nothingText);
    FIELD(Handle<Node>, gameLogDetailGo);
    // Resized by FitTree to hold the nodes.
    FIELD(Handle<Node>, layoutContent);
    // Line points are node positions taken over unconverted, so this and nodesContent need the
    // same origin.
    FIELD(Handle<Node>, linesContent);
    FIELD(Handle<Node>, nodesContent);
    FIELD(Handle<Label>, title);
    FIELD(std::vector<Handle<Node>>, tips);  // in progress, and finished
    FIELD(Handle<Button>, closeTreeBtn);
    FIELD(Handle<Button>, closeBtn);
    FIELD(engine::Vector2, cellSize);  // its height, then its width
    FIELD(Handle<Node>, uiLineTemplate);
    FIELD(Handle<Node>, uiStoryNodeTemplate);

    // True if Bind found the group asked for; CloseTree then closes the whole view instead of
    // going back to the list.
    bool isForOneGroup_ = false;
};

}  // namespace Vellmoor
