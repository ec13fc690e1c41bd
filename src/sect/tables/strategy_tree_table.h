// One step of a campaign against a faction over a place of the territory.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(NodeType, Root, Main, Child, End);

class StrategyTreeTable : public BasePojo {
  public:
    FIELD(Text, treeKey);
    FIELD(Text, nodeKey);
    FORM_FIELD("{NodeType}", Text, nodetype);
    FORM_FIELD("{int},{int}", Text, nodePos);  // row and column
    // Goes on while the step is open: the project, its level, duration and places. Who works for the root
    // meets the raids.
    FORM_FIELD("{WorkProjectTable}#{int}#{int}#{int}\n...", Text, workproject);
    KEY_FIELD(BattleFieldConfigTable, Text, battleConfig);  // against a raid, and to win the step back
    // In the root: the faction and the place that it is all about.
    FORM_FIELD("{StrategyTreeTable}|{FactionTable}\n{BuildEntity}", Text, mainNode);
    // In the root: all other steps.
    FORM_FIELD("{StrategyTreeTable}\n...", Text, parentNode);
    FIELD(Text, idleDesc);
    FIELD(Text, idleTips);
    FORM_FIELD("{int}", Text, openSpend);
    FIELD(Text, openingDesc);
    FIELD(Text, openingTips);
    FIELD(Text, openingIcon);
    KEY_FIELD(StoryEventConstruction, Text, openEvent);  // it must lead to an OpenStrategyTreeNode
    FORM_FIELD("{script}\n...", Text, openFeedback);
    FIELD(Text, closeDesc);
    FIELD(Text, closeTips);
    KEY_FIELD(StoryEventConstruction, Text, reOpenEvent);
    FORM_FIELD("{script}\n...", Text, reOpenFeedback);

    std::string PK() const override { return nodeKey; }

    static Row<StrategyTreeTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<StrategyTreeTable>(key, GameDebug::LogError, "空的攻略树配置：");
    }
};

}  // namespace Vellmoor
