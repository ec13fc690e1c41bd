// How likely a recruit of each grade is, by where he is looked for.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class SimpleSelectXiaKeConfig : public BasePojo {
  public:
    FIELD(Text, id);
    FORM_FIELD("{int}", Text, Lv1Weight);
    FORM_FIELD("{int}", Text, Lv2Weight);
    FORM_FIELD("{int}", Text, Lv3Weight);
    FORM_FIELD("{int}", Text, Lv4Weight);
    FORM_FIELD("{int}", Text, Lv5Weight);

    std::string PK() const override { return id; }
};

}  // namespace Vellmoor
