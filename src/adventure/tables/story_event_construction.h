// An event of a story, wherever it happens: on the adventure map, on a road, or as a scene with dialogue.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(StoryEventConstructionType, Test, AVG, Story, NeiWu, Ostrel, YingSheng, Erron, Child, End, Travel,
           Condition, Config, Finish);

class StoryEventConstruction : public KeyedPojo {
  public:
    FIELD(Text, bookName);  // a prefix, "-" and the title
    FORM_FIELD("{?BuildSource/GameUI/storyCarPicture/~.png}", Text, picture);
    FORM_FIELD("{StoryEventConstructionType}", Text, storyType);
    // StoryResult: which event follows which choice.
    FORM_FIELD(
        "(Level:(+|=),{int}|WaiteTimes:{int}|WaiteTimeOverStory:{StoryEventConstruction}|ExStoryResultProb:{"
        "real}"
        "|StoryResult:{int},{StoryEventConstruction}"
        "|ExStoryResult:{int},(story,{StoryEventConstruction}|sets,{ElementSets of "
        "StoryEventConstruction}),{int}"
        "|PreparePic:{text}|HappenMode:(Repeat|DisplayOne|DoOne)|(EnemyTeam|EnemyTeamEX|OurTeamEX):{text}"
        "|(BattleSuccessResult|BattleFailureResult):{StoryEventConstruction}|BattleDefeatOver:{text})\n...",
        Text, attributes);
    FIELD(Text, tags);
    FORM_FIELD("{script}\n...", Text, scripts);
    FORM_FIELD("{condition}\n...", Text, happenConditions);
    FORM_FIELD("{script}\n...", Text, feedbackScripts);
    FORM_FIELD("{condition}\n...", Text, selectConditions);

    static Row<StoryEventConstruction> GetStoryEvent(std::string_view key) {
        return ConfigTable::GetOrLog<StoryEventConstruction>(key, GameDebug::LogError,
                                                             "获取一个错误的空事件：");
    }
};

}  // namespace Vellmoor
