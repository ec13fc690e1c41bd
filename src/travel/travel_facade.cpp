/*
 * Passes a fixed name to NotBuilt; the number plays no part.
 */
#include "travel/travel_facade.h"

#include "base/not_built.h"

namespace Vellmoor {

void TravelFacade::TravelXunPassLogic(int /*number*/) {
    NotBuilt("VellmoorGame.TravelXunPassLogic");
}

}  // namespace Vellmoor
