/*
 * Registers the message classes, two trial handlers and the built-in actions, so that server calls
 * and requests can find them by name or number.
 */
#include "net/client/action_client_booter.h"

#include "net/actions/built_in_actions.h"
#include "net/client/server_calls.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

RPC::EchoMsg Echo(IActionClient&, const RPC::EchoMsg& message) {
    KTUtils::LogWarning("收到服务端的消息：[EchoMsg[{0}]]", {message.Message});
    RPC::EchoMsg answer;
    // Joined without a separator: "Hi" comes back as "Echo From ClientHi".
    answer.Message = "Echo From Client" + message.Message;
    return answer;
}

// Answers with the class of what came.
RPC::Boxed<Text> Any(IActionClient&, const RPC::TestBaseMessage& message) {
    // The outer message's class is the answer when neither part is set. If both are, SubMessage1
    // wins.
    RPC::Boxed<Text> name;
    name.Value = MessageName(message);
    if (message.SubMessage1) {
        name.Value = MessageName(*message.SubMessage1);
        KTUtils::LogWarning("收到服务端的消息：[{0}] {1}", {name.Value, message.SubMessage1->Addr});
    } else if (message.SubMessage2) {
        name.Value = MessageName(*message.SubMessage2);
        KTUtils::LogWarning("收到服务端的消息：[{0}] {1}", {name.Value, message.SubMessage2->Tel});
    }
    return name;
}

}  // namespace

void ActionClientBooter::IceBind() {
    RPC::RegisterMessages();
    // Method and both classes form the key, so "echo" with other classes finds no handler.
    IServerCallHandlerUtils::RegisterInContainer<RPC::EchoMsg, RPC::EchoMsg>("echo", Echo);
    IServerCallHandlerUtils::RegisterInContainer<RPC::TestBaseMessage, RPC::Boxed<Text>>("any", Any);
}

void ActionClientBooter::ColdBind() {
    RegisterBuiltInActions();
}

}  // namespace Vellmoor
