// A reminder of something that the player has begun. It closes by itself once one of its two ends is reached.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class GameStoryNoteTable : public KeyedPojo {
  public:
    FIELD(Text, title);
    FIELD(Text, desc);
    FORM_FIELD("({condition}&...)#{text}\n...", Text, descNow);  // how far it has come: world/text_now.h
    // Where it goes on, and on which page; of several places the first that can be reached.
    FORM_FIELD("{BuildEntity}(#(差事|营建|管事))?\n...", Text, leadsTo);
    FORM_FIELD("{TerritoryLocationInteractionTable}\n...", Text, goesOnWith);  // there
    FORM_FIELD("{int}#...", Text, closeTime);                // year, month, period and day, to sort by
    FORM_FIELD("{recordFlag}\n...", Text, closeCondition1);  // of game records
    FORM_FIELD("{script}\n...", Text, closeFeedback1);
    FIELD(Text, closeTips1);
    FORM_FIELD("{recordFlag}\n...", Text, closeCondition2);
    FORM_FIELD("{script}\n...", Text, closeFeedback2);
    FIELD(Text, closeTips2);

    static Row<GameStoryNoteTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<GameStoryNoteTable>(key, GameDebug::LogError, "获取空的备忘录数据：");
    }
};

}  // namespace Vellmoor
