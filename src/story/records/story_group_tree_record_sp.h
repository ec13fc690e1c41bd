// How far a group of stories has come.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class StoryGroupTreeRecordSP : public SaveablePojo<StoryGroupTreeRecordSP> {
  public:
    StoryGroupTreeRecordSP();

    SAVED(Text, RootKey);  // the group's name
    SAVED(bool, IsFinish);
    SAVED(Text, EndEventKey);
    SAVED_CHILD_AS("OpenNodeDic", SaveableStringDictionary, finishNodeDic);  // the nodes that were reached
};

}  // namespace Vellmoor
