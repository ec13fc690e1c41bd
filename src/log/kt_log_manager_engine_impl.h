// Loggers that write straight to the engine's log and need no configuration: before the boot, in tools, and
// where the configured ones fail.
#pragma once

#include <atomic>

#include "log/kt_log_manager.h"

namespace Vellmoor {

void WriteToEngineLog(KTLogLevel level, std::string_view line);

class KTLogManagerEngineImpl final : public KTLogManager {
  public:
    static inline std::atomic<bool> TraceEnabled = false;
    static inline std::atomic<bool> DebugEnabled = false;

    // The same one for every name.
    std::shared_ptr<IKTLogger> GetLoggerInner(const std::string& name) override;
};

}  // namespace Vellmoor
