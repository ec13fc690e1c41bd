// Works out anew what acts on places, roles and the sect, so that all their numbers are those of today.
#pragma once

namespace Vellmoor {

void SystemRefresh();

}  // namespace Vellmoor
