// A campaign of the sect: the steps behind it, and the next one.
#pragma once

#include "persist/tables/row_type.h"
#include "sect/tables/strategy_tree_table.h"
#include "story/scenes/scene_messages.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/land/trees/node_tree.h"

namespace Vellmoor {

// Joins a campaign's record to the window that displays it. The window holds the tree and the step
// last looked at; Bind() sets the tree, LookAt() the step, and OnClose() lets go of both. A
// forward declaration is enough here, as the header only names the type.
class StrategyTreeSP;

class UIStrategyTreePanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIStrategyTreePanel);

    void Bind(const LookAtStrategyTree& asked);

  private:
    using Step = Row<StrategyTreeTable>;

    void OnOpen() override;
    void OnClose() override;
    void ShowTree();
    void LookAt(const Step& step);
    void Open();
    // A scene may have changed the steps, so the states are read anew; open details are hidden by
    // this.
    void OnExitAVG(const ExitAVG&) { ShowTree(); }

    FIELD(Handle<Label>, nameText);
    FIELD(Handle<NodeTree>, tree);
    FIELD(Handle<Image>, placePic);  // until a step is looked at
    FIELD(Handle<Node>, detailWin);
    FIELD(Handle<Label>, detailTitleText);
    FIELD(Handle<Label>, detailDescText);
    FIELD(Handle<Label>, detailTipsText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    Shared<StrategyTreeSP> currentTree_;
    Step looked_;
};

}  // namespace Vellmoor
