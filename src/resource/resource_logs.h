// The loggers of the resource floor, by the names that log configurations know.
#pragma once

#include "log/kt_log_manager.h"

namespace Vellmoor {

inline const LazyLogger AssetLogger("AM");  // assets, templates and pools
inline const LazyLogger ABLogger("ABM");    // bundles, the index and raw files
inline const LazyLogger UnLoadLogger("Unloader");
inline const LazyLogger PoolLogger("Pool");
inline const LazyLogger HotPatchLogger("HotPatch");

}  // namespace Vellmoor
