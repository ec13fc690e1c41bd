// A location's theater and the plays on its bill.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class TheaterSP : public SaveablePojo<TheaterSP> {
  public:
    TheaterSP();

    SAVED(Text, Key);
    SAVED(Text, Name);
    SAVED(Text, Desc);
    SAVED(Text, MovieSets);                            // the element set that it chooses from
    SAVED_CHILD(SaveableStringDictionary, KeyValues);  // each play and its last day
};

}  // namespace Vellmoor
