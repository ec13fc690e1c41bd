// The game's log manager: where a logger's lines go is decided by the configuration of this run.
#pragma once

#include <atomic>

#include "log/kt_log_manager_engine_impl.h"

namespace Vellmoor {

class KTLogManagerALogImpl final : public KTLogManager {
  public:
    // Once a logger could not be made, all further ones write to the engine's log alone.
    std::shared_ptr<IKTLogger> GetLoggerInner(const std::string& name) override;

  private:
    std::atomic<bool> exception_ = false;
    KTLogManagerEngineImpl failBack_;
};

}  // namespace Vellmoor
