#include "story/theater.h"

#include "base/not_built.h"
#include "story/records/theater_sp.h"

namespace Vellmoor {

void RefreshTheaterMovie(TerritoryLocationSP&, TheaterSP& theater) {
    NotBuilt("VellmoorGame.RefreshTheaterMovie", {theater.Key});
}

}  // namespace Vellmoor
