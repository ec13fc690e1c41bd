// Typed calls to the server: one message there, one back.
//     CallEx<EchoMsg, EchoMsg>(client, "echo", message, {.callback = [](const Shared<EchoMsg>& answer) { ...
//     }});
#pragma once

#include <functional>
#include <string>

#include "net/actions/rpc_message.h"
#include "net/client/i_action_client.h"

namespace Vellmoor {

// Turns a typed call into an ordinary request. CallRequest puts the method, both class names and
// the input message into the parameters of action 3, then CallEx sends it directly and
// CallExInQueue sends it in turn. These options carry the caller's choices into that request.
template <class TO>
struct CallExOptions {
    std::function<void(const Shared<TO>& answer)> callback;  // empty when the answer can't be read
    ActionErrorCallback errorCallback;
    int32_t timeoutMS = ActionRequest::TIMEOUTMS_NOT_SET;
    bool showLoading = true;
};

namespace detail {

template <class TI, class TO>
ActionRequest CallRequest(const std::string& method, const Shared<TI>& input, CallExOptions<TO> options) {
    ActionRequest request{
        .actionId = 3,
        .param = {{"method", method},
                  {"input", MessageName<TI>()},
                  {"output", MessageName<TO>()},
                  {"object", Shared<RpcMessage>(input)}},
        .errorCallback = std::move(options.errorCallback),
        .timeoutMS = options.timeoutMS,
        .showLoading = options.showLoading,
    };
    // Without a callback the request's own stays unset, since calling an empty std::function would
    // throw.
    if (options.callback) {
        request.callback = [callback = std::move(options.callback)](const ActionResult& result) {
            // The reply holds the message as its base class, so it is converted to TO before the
            // caller sees it.
            callback(result.Get<Shared<RpcMessage>>("ret").template As<TO>());
        };
    }
    return request;
}

}  // namespace detail

template <class TI, class TO>
void CallEx(IActionClient& client, const std::string& method, const Shared<TI>& input,
            CallExOptions<TO> options = {}) {
    // SendEx leaves a failure to errorCallback alone, or to the default handler if there is none.
    client.SendEx(detail::CallRequest<TI, TO>(method, input, std::move(options)));
}

template <class TI, class TO>
void CallExInQueue(IActionClient& client, const std::string& method, const Shared<TI>& input,
                   CallExOptions<TO> options = {}) {
    // Here errorCallback hears only of the final loss of the action, not of each failure that
    // pauses the queue.
    client.SendInActionQueue(detail::CallRequest<TI, TO>(method, input, std::move(options)));
}

}  // namespace Vellmoor
