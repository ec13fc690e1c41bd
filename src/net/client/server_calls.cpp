/*
 * Answers a call from the server by building a signature, finding the handler registered under it,
 * decoding the input, running the handler and encoding its result. Execute does these steps and
 * throws when one fails; ProcessServerCall turns that into an answer with an error text. The two
 * share a Failure, which names the step in progress.
 */
#include "net/client/server_calls.h"

#include "log/kt_log_manager.h"
#include "net/client/i_action_client.h"
#include "util/common/mini.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("AClient");

// What is said when the step that is under way fails.
struct Failure {
    // Only a view, so it must point at text that lasts, such as the literals used below.
    std::string_view log;
    std::string errorInfo;
};

std::string Execute(IActionClient& client, const RPC::ServerCall& call, const std::string& signature,
                    Failure& failure) {
    using StringExt::f;
    // Each step sets its failure text before it can throw, so the catch block reports the right
    // step. Keep that order when adding one.
    failure = {"无法执行来自服务端的调用 {2}，给服务端返回失败：找不到对应的处理函数..ම..N#{0} S#{1}ඉ",
               f("客户端找不到对应的处理函数 {0}", signature)};
    auto handler = Container::TryResolveNamed<IServerCallHandler>(signature);
    Mini::ThrowNullIf(handler, signature);

    failure = {"无法执行来自服务端的调用 {2}，给服务端返回失败：找不到输入类型..ම..N#{0} S#{1}ඉ",
               f("客户端找不到输入类型 [{0}]", call.ArgType)};
    Mini::ThrowIfFalse(Classes<RpcMessage>().Has(call.ArgType), call.ArgType);

    failure = {"无法执行来自服务端的远程调用 {2}，给服务端返回失败：找不到输出类型。N#{0} S#{1}",
               f("客户端找不到输出类型 [{0}]", call.ResultType)};
    // Checked before the handler runs, so a call with an unknown result class has no effects on
    // the client.
    Mini::ThrowIfFalse(Classes<RpcMessage>().Has(call.ResultType), call.ResultType);

    failure = {"无法执行来自服务端的远程调用 {2}，给服务端返回失败：无法反序列化输入。N#{0} S#{1} ",
               f("客户端无法反序列化类型 [{0}]", call.ArgType)};
    auto input = MessageFromBytes(call.ArgType, call.ArgBuffer);

    failure = {"执行来自服务端的远程调用 {2} 出现异常。给服务端返回失败..ම..N#{0} S#{1}ඉ", "客户端执行异常"};
    auto result = handler->Do(client, input);

    failure = {"无法执行来自服务端的远程调用 {2} ，给服务端返回失败：无法序列化输出类型..ම..N#{0} S#{1}ඉ",
               f("客户端无法序列化类型 [{0}]", call.ResultType)};
    return MessageToBytes(*result);
}

}  // namespace

std::string IServerCallHandlerUtils::GenSigniture(const std::string& method, const std::string& arg,
                                                  const std::string& result) {
    // Method "echo" with argument "A" and result "B" gives "B echo(A)". Registration and lookup
    // both use this, so they can't drift apart.
    return result + " " + method + "(" + arg + ")";
}

RPC::ServerCallReturn ProcessServerCall(IActionClient& client, const RPC::ServerCall& call) {
    auto signature = IServerCallHandlerUtils::GenSigniture(call.MethodName, call.ArgType, call.ResultType);
    RPC::ServerCallReturn answer;
    // Set outside the try block, so a failed call's answer carries its number too.
    answer.SeqId = call.SeqId;
    Failure failure;
    try {
        answer.ResultBuffer = Execute(client, call, signature, failure);
        logger->Debug("N#{0} S#{1} 成功执行来自服务端的远程调用 {2}，给服务端返回。",
                      {client.SeqId(), client.SockSeqId(), signature});
    } catch (...) {
        // The exception's details go to the log; the server gets only the general text for the
        // step.
        logger->Error(std::current_exception(), failure.log, {client.SeqId(), client.SockSeqId(), signature});
        answer.ErrorInfo = failure.errorInfo;
    }
    return answer;
}

}  // namespace Vellmoor
