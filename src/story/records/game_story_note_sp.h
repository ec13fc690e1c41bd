// A reminder of an open story, which closes by itself when its flags say so.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class GameRecordFlagSP;

class GameStoryNoteSP : public SaveablePojo<GameStoryNoteSP> {
  public:
    GameStoryNoteSP();

    SAVED(Text, Key);
    SAVED(Text, TimeScore);  // when it was added, as shown
    SAVED_AS("NewValue", bool, IsNew);
    SAVED_AS("RemoveValue", bool, IsRemove);
    SAVED_LIST(GameRecordFlagSP, ConditionRecord1);
    SAVED_LIST(GameRecordFlagSP, ConditionRecord2);
};

}  // namespace Vellmoor
