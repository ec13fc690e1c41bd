// What heroes may do on their own, in three levels: a base behaviour leads to sub-behaviours, these to actual
// ones, and those to events.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class BehaviorFiltrateTable : public KeyedPojo {
  public:
    FIELD(int32_t, hierarchy);  // 0, 1 or 2
    FORM_FIELD("{condition}\n...", Text, conditionScripts);
    FORM_FIELD("{script}\n...", Text, weightScripts);
    // The next level's rows, with their weights.
    FORM_FIELD("({BehaviorFiltrateTable}|{BehaviorEventTable})(^{int})?\n...", Text, relationSets);
    // Who else takes part; "Random" is anybody, and empty nobody.
    FORM_FIELD("Random|{condition}\n...", Text, memberFiltrateCondition1);
    FORM_FIELD("Random|{condition}\n...", Text, memberFiltrateCondition2);
    FORM_FIELD("Random|{condition}\n...", Text, memberFiltrateCondition3);
};

}  // namespace Vellmoor
