// The steps of the boot that tools could share with the game: the container, the logs and the key of the
// packs.
#pragma once

#include "base/text.h"

namespace Vellmoor {

class KTBooterShared {
  public:
    static void IceBind();
    static void ColdBind(const Text& desKey);
};

}  // namespace Vellmoor
