// The way of log lines to a service outside. The log knows no network: the boot installs whoever posts them,
// where somebody has set such a service.
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "base/date_time.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {

struct CloudLine {
    DateTime time;  // in UTC
    std::string logger;
    KTLogLevel level;
    std::string message;
};

class CloudOutput {
  public:
    virtual ~CloudOutput() = default;
    // From any thread. Never waits for the network.
    virtual void Write(CloudLine line) = 0;

    // A store without a name is the service's own choice.
    using Opener = std::function<std::shared_ptr<CloudOutput>(const std::string& store)>;
    // At boot, before the first logger is made.
    static void Install(Opener opener);
    static bool IsThere();
    static std::shared_ptr<CloudOutput> Open(const std::string& store);
};

}  // namespace Vellmoor
