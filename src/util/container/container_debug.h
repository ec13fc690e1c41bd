// Hears what is registered as a service, for whoever looks for one that is replaced or missing:
//     ContainerDebug::DebugOutputAction = [](const std::string& line) { ... };  // "注册 [IKTRestful]"
#pragma once

#include <functional>
#include <string>

namespace Vellmoor {

struct ContainerDebug {
    // Set it before the boot, or where no other thread registers.
    static inline std::function<void(const std::string& line)> DebugOutputAction;
};

}  // namespace Vellmoor
