// An expression, and what it changes in a portrait. Drawings are called as scripts/heads/moods.py calls them.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class FaceTable : public KeyedPojo {
  public:
    FIELD(Text, mouth);
    FIELD(Text, eye);
    FIELD(Text, brow);
    FIELD(Text, cheeks);
    // Who looks so by himself, while his words ask for no other face. The first row holds.
    FORM_FIELD("{condition}\n...", Text, conditions);
};

}  // namespace Vellmoor
