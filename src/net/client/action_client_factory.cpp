/*
 * Builds clients either from explicitly given parts or from those in the container, both by way of
 * the longer Create.
 */
#include "net/client/action_client_factory.h"

#include "net/client/action_client.h"
#include "util/container/container.h"

namespace Vellmoor {

Shared<IActionClient> ActionClientFactory::Create(const std::string& url) {
    // Resolved on each call, so a later registration affects only clients made afterwards.
    return Create(url, Container::Resolve<IActionClientContext>(),
                  Container::Resolve<IActionClientDefaultErrorHandler>(),
                  Container::Resolve<SctSocketOptionsDevOnly>());
}

Shared<IActionClient> ActionClientFactory::Create(const std::string& url,
                                                  Shared<IActionClientContext> context,
                                                  Shared<IActionClientDefaultErrorHandler> errorHandler,
                                                  Shared<SctSocketOptionsDevOnly> options) {
    // The handles are taken by value and moved on, while url is copied.
    return MakeShared<ActionClient>(url, std::move(context), std::move(errorHandler), std::move(options));
}

}  // namespace Vellmoor
