// One dated line in the report book of a location.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ReportMessageSP : public SaveablePojo<ReportMessageSP> {
  public:
    ReportMessageSP();

    SAVED(Text, ReportTime);  // year/month/day
    SAVED(Text, Desc);
};

}  // namespace Vellmoor
