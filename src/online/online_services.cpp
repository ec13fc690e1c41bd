/*
 * Tells the container how to get the action client's two services: External wraps the one
 * SctContext instance, while the error handler is made by its factory.
 */
#include "online/online_services.h"

#include "online/reconnect/reconnect_ui_default_error_handler.h"
#include "online/session/sct_context.h"
#include "util/container/container.h"

namespace Vellmoor {

void RegisterOnlineServices() {
    Container::Register<IActionClientContext>(
        [] { return External<IActionClientContext>(SctContext::Instance()); });
    Container::Register<IActionClientDefaultErrorHandler>(
        [] { return MakeShared<ReconnectUIDefaultErrorHandler>(); });
}

}  // namespace Vellmoor
