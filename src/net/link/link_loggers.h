// Where links log: their lives, their messages, their datagrams, their passes, and their engines.
#pragma once

#include "log/kt_log_manager.h"

namespace Vellmoor::link {

inline const LazyLogger life("RDTCL0"), messages("RDTCL1"), datagrams("RDTCL2"), passes("RDTCL3"),
    engines("RDTCLX");

}  // namespace Vellmoor::link
