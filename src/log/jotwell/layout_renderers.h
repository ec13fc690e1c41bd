// What the program itself puts into its log lines and the names of its log files.
#pragma once

#include <atomic>
#include <string>

#include "base/date_time.h"

namespace Vellmoor {

struct AppRunCountLayoutRendererOV {
    static inline std::atomic<int> Count = 0;  // which run of the program on this device this is, from 1 on
};

struct LogPathLayoutRendererOV {
    // The folder of the log files, made when it is first asked for.
    static std::string LogPath();
    // Deletes the log files that nobody has written to for so long.
    static void ClearLogFile(TimeSpan keepTS);
};

}  // namespace Vellmoor
