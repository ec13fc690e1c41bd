// How somebody struck another when they met: what he thought of him, and why.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class FirstImpressionTable : public KeyedPojo {
  public:
    FIELD(int32_t, lowest);  // the liking that it may bring
    FIELD(int32_t, highest);
    // Where the row fits these, the two are told by their characters, and by no row without conditions.
    FORM_FIELD("{condition}\n...", Text, mine);
    FORM_FIELD("{condition}\n...", Text, theirs);
    FIELD(Text, says);  // one a line

    bool Fits(int32_t liking) const { return lowest <= liking && liking <= highest; }
    bool IsOfCharacter() const { return !mine.empty() || !theirs.empty(); }
};

}  // namespace Vellmoor
