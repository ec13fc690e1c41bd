// Objects that client and server exchange whole, each under the full name of its class. A message declares
// its members with FIELD, in the order of their numbers:
//     struct EchoMsg : MessageOf<EchoMsg> {
//         FIELD(Text, Message);
//     };
//     Classes<RpcMessage>().Add<EchoMsg>("KTFrameWork.Sct.RPC.EchoMsg");
#pragma once

#include <string>
#include <string_view>

#include "base/classes.h"
#include "base/fields.h"
#include "base/shared.h"

namespace Vellmoor {

struct RpcMessage {
    virtual ~RpcMessage() = default;
    virtual const Fields& Members() const = 0;
};

template <class Message>
struct MessageOf : RpcMessage {
    const Fields& Members() const override { return FieldsOf<Message>(); }
};

template <class Message>
std::string MessageName() {
    return Classes<RpcMessage>().NameOf<Message>();
}
std::string MessageName(const RpcMessage& message);

std::string MessageToBytes(const RpcMessage& message);
// Empty when no class of that name is known; bytes that are no such message raise a FormatError.
Shared<RpcMessage> MessageFromBytes(std::string_view fullName, std::string_view bytes);

}  // namespace Vellmoor
