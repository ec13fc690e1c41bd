#include "net/actions/rpc_message.h"

#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {

std::string MessageName(const RpcMessage& message) {
    return Classes<RpcMessage>().NameOf(typeid(message));
}

std::string MessageToBytes(const RpcMessage& message) {
    return DirectProtoBufTools::Serialize(message.Members(), dynamic_cast<const void*>(&message));
}

Shared<RpcMessage> MessageFromBytes(std::string_view fullName, std::string_view bytes) {
    std::shared_ptr<RpcMessage> message = Classes<RpcMessage>().Create(fullName);
    if (message)
        DirectProtoBufTools::Deserialize(bytes, message->Members(), dynamic_cast<void*>(message.get()));
    return message;
}

}  // namespace Vellmoor
