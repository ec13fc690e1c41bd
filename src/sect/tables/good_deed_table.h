// Something that silver is good for though it earns nothing: a feast, a school in the valley. The books name
// it once there is enough; its scene tells how it went, and takes the price.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class GoodDeedTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, seen);                                 // what one notices of it afterwards
    FORM_FIELD("{condition}\n...", Text, conditions);  // that it isn't done yet, and what comes before it
    KEY_FIELD(StoryEventConstruction, Text, scene);
};

}  // namespace Vellmoor
