// An event of a role's past, told in the reports with which the role is created.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class SimpleBehaviorEventTable : public KeyedPojo {
  public:
    FIELD(Text, desc);
    FORM_FIELD("{script}\n...", Text, feedbacks);
};

}  // namespace Vellmoor
