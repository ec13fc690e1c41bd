/*
 * Turns the flat columns of a node's row into values to loop over or show: its results, their
 * places, and a description without the root's group name.
 */
#include "story/tables/story_group_node.h"

#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

std::pair<int, int> StoryGroupNode::Result::GetNodeUIPosition() const {
    auto parts = Split(uiNodePosition, ",");
    if (parts.size() < 2) return {};
    return {ParseInt(parts[0]).value_or(0), ParseInt(parts[1]).value_or(0)};
}

std::vector<StoryGroupNode::Result> StoryGroupNode::ResultList() const {
    // Filled by position: five Text fields each, so a swapped pair would still compile.
    return {{happenConditionStrList1, conditonTips1, happenTime1, story1, uiNodePosition1},
            {happenConditionStrList2, conditonTips2, happenTime2, story2, uiNodePosition2},
            {happenConditionStrList3, conditonTips3, happenTime3, story3, uiNodePosition3},
            {happenConditionStrList4, conditonTips4, happenTime4, story4, uiNodePosition4}};
}

std::string StoryGroupNode::GetDesc() const {
    if (NodeType() != StoryGroupNodeType::Root) return desc;
    // Only the first line of a root counts: "甲*乙" gives 乙, and a line without * stays whole.
    auto parts = Split(Split(desc, "\n")[0], "*");  // the group's name stands before it
    return parts.size() > 1 ? parts[1] : parts[0];
}

}  // namespace Vellmoor
