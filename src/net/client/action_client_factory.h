// Makes clients for a server from what the application has registered in the container: its context, its
// default error handler and the socket options.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class IActionClient;
class IActionClientContext;
class IActionClientDefaultErrorHandler;
struct SctSocketOptionsDevOnly;

class ActionClientFactory {
  public:
    static Shared<IActionClient> Create(const std::string& url);  // "host:port"
    static Shared<IActionClient> Create(const std::string& url, Shared<IActionClientContext> context,
                                        Shared<IActionClientDefaultErrorHandler> errorHandler,
                                        Shared<SctSocketOptionsDevOnly> options);
};

}  // namespace Vellmoor
