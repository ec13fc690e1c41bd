// What the sect has found out about a place, and what it could find out next. Each find costs points.
#pragma once

#include "adventure/explore_trees.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/happenings/leads.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/land/trees/node_tree.h"

namespace Vellmoor {

class UILocationExploreTreePanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UILocationExploreTreePanel);

    void Bind(const ExploreLocation& asked);  // opens the tree where it isn't open yet

  private:
    void OnOpen() override;
    void OnClose() override;
    void ShowTree();
    void ShowLeads(bool isFinished);
    void ShowWhatLiesThere();
    void LookAt(const ExploreNode& node);
    void StopLooking();
    void BuyNode();
    void AskAround();
    void CloseClick();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, nameText);
    FIELD(std::vector<Handle<Node>>, doStateTag);  // still to be explored, and done
    FIELD(Handle<Node>, leadsRow);
    FIELD(Handle<Label>, leadsText);  // where more points come from
    FIELD(Handle<Button>, askBtn);
    FIELD(Handle<NodeTree>, tree);
    FIELD(Handle<Image>, unknownPic);  // of what nobody has been to yet
    FIELD(Handle<Node>, detailWin);
    FIELD(Handle<Label>, detailTitleText);
    FIELD(Handle<Label>, detailDescText);
    FIELD(Handle<Label>, detailEffectText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, cancelBtn);
    FIELD(Handle<Label>, cancelText);
    FIELD(Handle<Button>, closeBtn);

    Shared<LocationExploreTreeSP> currentTree_;
    ExploreNode looked_;
    Lead whomToAsk_;
};

// Tells what was found without the player's choice.
class UIExplorerTreeAutoTriggerWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIExplorerTreeAutoTriggerWin);

    void Bind(const ExploreNodeFound& asked, const ReplyTo<ExploreNodeFound>& reply) {
        treeText->SetText(asked.node->treeKey);
        titleText->SetText(asked.node->titleName);
        descText->SetText(asked.node->activeDesc);
        effectText->SetText(asked.node->activeFeedbackDesc);
        WhileInUse(confirmBtn->clicked, [this, reply] { CloseWith(reply, true); });
    }

  private:
    FIELD(Handle<Label>, treeText);  // what the player has looked into, perhaps weeks ago
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, effectText);
    FIELD(Handle<Button>, confirmBtn);
};

}  // namespace Vellmoor
