// For a warning that would come with every frame: each thread writes the same text only once.
#pragma once

#include "log/kt_log_manager.h"

namespace Vellmoor {

class KTLoggerHelper {
  public:
    static void WarnOnce(IKTLogger& logger, std::string_view format, std::initializer_list<Value> args = {});
};

}  // namespace Vellmoor
