#include "round/settlement/settlement.h"

#include "base/not_built.h"

namespace Vellmoor {

void ConfigGuanLi() {
    NotBuilt("ConfigGuanLi");
}

void ConfigXingXiaRoundLogic() {
    NotBuilt("ConfigXingXiaRoundLogic");
}

}  // namespace Vellmoor
