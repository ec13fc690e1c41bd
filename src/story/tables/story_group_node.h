// A node of a larger story. Once it is reached, its results bring the next events into the calendar.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(StoryGroupNodeType, None, Root, Child, End);
// All results that can happen, one of them, or one by weight.
NAMED_ENUM(StoryGroupNodeResultType, None, And, Or, OrRandom);

class StoryGroupNode : public BasePojo {
  public:
    FIELD(Text, nodeEventKey);
    FIELD(Text, nodeTitle);
    FORM_FIELD("{StoryEventConstruction}|{storyGroup}", Text,
               headNodeEventKey);  // the story that leads to it, or of a root its group
    FIELD(Text, desc);
    FORM_FIELD("{StoryGroupNodeType}", Text, nodeType);
    FORM_FIELD("{StoryGroupNodeResultType}", Text, resultType);
    FORM_FIELD("{int}|{condition}\n...", Text, happenConditionStrList1);
    FIELD(Text, conditonTips1);
    FORM_FIELD("nexMonth|{text}:{int}", Text, happenTime1);
    KEY_FIELD(StoryEventConstruction, Text, story1);
    FORM_FIELD("{int},{int}", Text, uiNodePosition1);
    FORM_FIELD("{int}|{condition}\n...", Text, happenConditionStrList2);
    FIELD(Text, conditonTips2);
    FORM_FIELD("nexMonth|{text}:{int}", Text, happenTime2);
    KEY_FIELD(StoryEventConstruction, Text, story2);
    FORM_FIELD("{int},{int}", Text, uiNodePosition2);
    FORM_FIELD("{int}|{condition}\n...", Text, happenConditionStrList3);
    FIELD(Text, conditonTips3);
    FORM_FIELD("nexMonth|{text}:{int}", Text, happenTime3);
    KEY_FIELD(StoryEventConstruction, Text, story3);
    FORM_FIELD("{int},{int}", Text, uiNodePosition3);
    FORM_FIELD("{int}|{condition}\n...", Text, happenConditionStrList4);
    FIELD(Text, conditonTips4);
    FORM_FIELD("nexMonth|{text}:{int}", Text, happenTime4);
    KEY_FIELD(StoryEventConstruction, Text, story4);
    FORM_FIELD("{int},{int}", Text, uiNodePosition4);

    std::string PK() const override { return nodeEventKey; }

    // One of up to four ways in which it can go on.
    struct Result {
        Text happenConditionStrList;  // or its weight, where one is drawn
        Text conditonTips;
        Text happenTime;
        Text story;
        Text uiNodePosition;  // row, column

        std::pair<int, int> GetNodeUIPosition() const;
    };
    std::vector<Result> ResultList() const;  // always four; those without a story lead nowhere

    StoryGroupNodeType NodeType() const {
        return EnumFrom<StoryGroupNodeType>(nodeType).value_or(StoryGroupNodeType::None);
    }
    StoryGroupNodeResultType ResultType() const {
        return EnumFrom<StoryGroupNodeResultType>(resultType).value_or(StoryGroupNodeResultType::None);
    }
    std::string GetDesc() const;
};

}  // namespace Vellmoor
