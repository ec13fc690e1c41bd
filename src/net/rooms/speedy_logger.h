#pragma once

#include "log/kt_log_manager.h"

namespace Vellmoor::speedy {

inline const LazyLogger logger("SpeedyClient");  // of all who try lines out

}  // namespace Vellmoor::speedy
