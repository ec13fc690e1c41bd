// Where the records learn the classes of their children, so that their headers need none of them.
#include "travel/records/travel_global_sp.h"

namespace Vellmoor {

TravelGlobalSP::TravelGlobalSP() = default;

}  // namespace Vellmoor
