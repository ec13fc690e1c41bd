// An expression, and what it changes in a portrait. Drawings are called as scripts/heads/moods.py calls them.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class FaceTable : public KeyedPojo {
  public:
    FIELD(Text, mouth);
    FIELD(Text, eye);
    FIELD(Text, cheeks);
    FIELD(float, eyeScale);    // how much larger than in calm
    FIELD(float, browRaise);   // in units of the drawings
    FIELD(float, browSoften);  // degrees by which the inner ends rise, and the outer ones sink
    // Who looks so by himself, while his words ask for no other face. The first row holds.
    FORM_FIELD("{condition}\n...", Text, conditions);
};

}  // namespace Vellmoor
