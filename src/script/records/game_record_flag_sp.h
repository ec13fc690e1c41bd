// A mark that story content sets and tests. It may count what happens, and go on or away by itself.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

NAMED_ENUM(RecordFlagType, System = -1, Normal, CountFinish, RandomFinish, ConditionFinish);
NAMED_ENUM(RecordFlagState, Off, On, Remove);
NAMED_ENUM(RecordFlagTargetType, AnyOne, TargetRole);
NAMED_ENUM(RecordFlagAutoRemoveMode, None, WhenIsOn);

// One thing that may have happened.
class GameRecordTag : public SaveablePojo<GameRecordTag> {
  public:
    GameRecordTag();
    SAVED(Text, TagKey);
    SAVED(Text, TagValues);
};

// Several of them, of which one is enough.
class GameRecordTagRow : public SaveablePojo<GameRecordTagRow> {
  public:
    GameRecordTagRow();
    SAVED_LIST(GameRecordTag, TagRow);
};

class GameRecordFlagSP : public SaveablePojo<GameRecordFlagSP> {
  public:
    GameRecordFlagSP();

    // Under which scripts find it; empty when it has none.
    std::string GetKey() const;
    // The value of the first tag of that name; empty when there is none.
    std::string GetRecordTag(std::string_view tagKey) const;

    SAVED_AS("TypeValue", RecordFlagType, FlagType);
    SAVED_AS("StateValue", RecordFlagState, FlagState);
    SAVED_AS("TargetTypeValue", RecordFlagTargetType, TargetType);
    SAVED_AS("AutoRemoveModeValue", RecordFlagAutoRemoveMode, AutoRemoveMode);
    SAVED(int32_t, CurrentCount);
    SAVED(Text, OwnerKey);                        // the role of a TargetRole flag
    SAVED(Text, TagParam);                        // what the type needs: a count, a probability or conditions
    SAVED_LIST(GameRecordTagRow, RecordTagList);  // all rows must match
};

}  // namespace Vellmoor
