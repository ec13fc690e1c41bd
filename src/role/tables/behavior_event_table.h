// An event in a hero's day: what it brings the hero and those who took part, and how their reports tell it.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class BehaviorEventTable : public KeyedPojo {
  public:
    FIELD(Text, tag);
    FORM_FIELD("{BuildSource/GameUI/storyCarPicture/~.png}", Text, picture);  // above the diary of the road
    FORM_FIELD("{condition}\n...", Text, conditionScripts);
    FORM_FIELD("{script}\n...", Text, weightScripts);
    FORM_FIELD("{script}\n...", Text, feedbackScripts);
    // How it goes on between the same two, at the earliest after so many days.
    FORM_FIELD("{BehaviorEventTable}(^{int})?\n...", Text, next);
    FIELD(int32_t, nextDays);
    FIELD(int32_t, importanceTag);  // 1 for what the player should not miss, 2 for a great day of their lives
    FORM_FIELD("{script}\n...", Text, memberFeedbackScripts1);
    FORM_FIELD("{script}\n...", Text, memberFeedbackScripts2);
    FORM_FIELD("{script}\n...", Text, memberFeedbackScripts3);
    // One text for everybody, or lines for the hero (0:) and the members (1: to 3:).
    FIELD(Text, desc1);
    FIELD(Text, desc2);
    FIELD(Text, desc3);
    FIELD(Text, desc4);
    FIELD(Text, desc5);

    static Row<BehaviorEventTable> GetBehaviorEvent(std::string_view key) {
        return ConfigTable::GetOrLog<BehaviorEventTable>(key, GameDebug::LogError, "行为事件为空：");
    }
};

}  // namespace Vellmoor
