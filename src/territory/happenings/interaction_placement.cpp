#include "territory/happenings/interaction_placement.h"

#include "base/not_built.h"

namespace Vellmoor {

void ConfigLocationInteraction() {
    NotBuilt("ConfigLocationInteraction");
}

void ConfigLocationInteraction(std::string_view) {
    NotBuilt("ConfigLocationInteraction");
}

}  // namespace Vellmoor
