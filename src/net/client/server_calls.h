// Calls in the other direction: the server asks, a handler of the client answers. Handlers are found by
// method and classes, on the thread of the client:
//     IServerCallHandlerUtils::RegisterInContainer<EchoMsg, EchoMsg>("echo", [](IActionClient&, const
//     EchoMsg& message) {
//         return message;
//     });
#pragma once

#include <functional>
#include <string>

#include "net/actions/rpc_messages.h"
#include "util/container/container.h"

namespace Vellmoor {

class IActionClient;

class IServerCallHandler {
  public:
    virtual ~IServerCallHandler() = default;
    virtual Shared<RpcMessage> Do(IActionClient& client, const Shared<RpcMessage>& input) = 0;
};

template <class TI, class TO>
class SimpleServerCallhandler : public IServerCallHandler {
  public:
    using Func = std::function<TO(IActionClient& client, const TI& input)>;
    explicit SimpleServerCallhandler(Func func) : func_(std::move(func)) {}

    Shared<RpcMessage> Do(IActionClient& client, const Shared<RpcMessage>& input) override {
        return MakeShared<TO>(func_(client, *input.As<TI>()));
    }

  private:
    const Func func_;
};

namespace IServerCallHandlerUtils {

// "Result method(Argument)", with the full names of the classes.
std::string GenSigniture(const std::string& method, const std::string& arg, const std::string& result);

template <class TI, class TO>
void RegisterInContainer(const std::string& method, typename SimpleServerCallhandler<TI, TO>::Func func,
                         ReuseScope scope = ReuseScope::Container) {
    Container::Register<IServerCallHandler>(
        GenSigniture(method, MessageName<TI>(), MessageName<TO>()),
        [func = std::move(func)] { return MakeShared<SimpleServerCallhandler<TI, TO>>(func); }, scope);
}

}  // namespace IServerCallHandlerUtils

// What goes wrong is logged, and the server is told.
RPC::ServerCallReturn ProcessServerCall(IActionClient& client, const RPC::ServerCall& call);

}  // namespace Vellmoor
