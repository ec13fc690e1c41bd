// Something that changed what a role thinks of another, as it tells of it.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ChangeOfHeartSP : public SaveablePojo<ChangeOfHeartSP> {
  public:
    ChangeOfHeartSP();

    SAVED(Text, Told);
    SAVED(int32_t, Number);  // by so much
    SAVED(Text, Date);       // year/month/day when it last happened; none for the first impression
};

}  // namespace Vellmoor
