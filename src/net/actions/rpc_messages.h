// The framework's own messages. The first group does its work in the client; the rest is for those who test a
// server: the client can send and receive it, and does nothing with it.
#pragma once

#include "net/actions/rpc_message.h"

namespace Vellmoor::RPC {

// Makes all of them known by name.
void RegisterMessages();

// A call from the server, and the client's answer with the same number: a result or an error.
struct ServerCall : MessageOf<ServerCall> {
    FIELD(int32_t, SeqId);
    FIELD(Text, MethodName);
    FIELD(Text, ArgType);
    FIELD(Text, ResultType);
    FIELD(Text, ArgBuffer);
};
struct ServerCallReturn : MessageOf<ServerCallReturn> {
    FIELD(int32_t, SeqId);
    FIELD(Text, ResultBuffer);
    FIELD(Text, ErrorInfo);
};
struct DisconnectCmd : MessageOf<DisconnectCmd> {
    FIELD(Text, Reason);
};
struct EchoMsg : MessageOf<EchoMsg> {
    FIELD(Text, Message);
};
struct VoidReturn : MessageOf<VoidReturn> {};
// A single value where a message is wanted.
template <class T>
struct Boxed : MessageOf<Boxed<T>> {
    FIELD(T, Value);
};

// A message that comes in two kinds: what a kind adds travels as a member of its own.
struct TestSubMessage1 : MessageOf<TestSubMessage1> {
    FIELD(Text, Addr);
};
struct TestSubMessage2 : MessageOf<TestSubMessage2> {
    FIELD(Text, Tel);
};
struct TestBaseMessage : MessageOf<TestBaseMessage> {
    FIELD(Text, Name);
    FIELD(Shared<TestSubMessage1>, SubMessage1);
    FIELD(Shared<TestSubMessage2>, SubMessage2);
};

struct SessionExpireSeconds : MessageOf<SessionExpireSeconds> {
    static constexpr int32_t ExpiredSeconds_NOT_SET = -1, ExpiredSeconds_INFINITE = 0;
    FIELD(int32_t, ExpiredSeconds);
};
struct GetSessionResponceDelayMS : MessageOf<GetSessionResponceDelayMS> {};
struct SessionResponceDelayMS : MessageOf<SessionResponceDelayMS> {
    FIELD(int32_t, Value);
};
struct SessionExpireCheckPeriodMS : MessageOf<SessionExpireCheckPeriodMS> {
    static constexpr int32_t ExpireCheckPeriodMS_ServerDefault = -1;
    FIELD(int32_t, Value);
};
struct LetServerPushEcho : MessageOf<LetServerPushEcho> {
    FIELD(int32_t, DelayMS);
};
struct LetServerCallEcho : MessageOf<LetServerCallEcho> {
    FIELD(int32_t, DelayMS);
};
struct LetServerFetchSecret : MessageOf<LetServerFetchSecret> {
    FIELD(int32_t, DelayMS);
    FIELD(int32_t, TimeoutMS);
    FIELD(int32_t, State);
};
struct GetSecret : MessageOf<GetSecret> {
    FIELD(int32_t, State);
};
struct GetLastStoredClientSecret : MessageOf<GetLastStoredClientSecret> {};
struct ThrowExceptionOnNextDataReceived : MessageOf<ThrowExceptionOnNextDataReceived> {};
struct ReturnFalseOnNextDataReceived : MessageOf<ReturnFalseOnNextDataReceived> {};
struct CloseSocketFromServer : MessageOf<CloseSocketFromServer> {
    FIELD(int32_t, DelayMS);
};
struct CloseSocketFromServerOnNextAction : MessageOf<CloseSocketFromServerOnNextAction> {};
struct CloseSocketBeforeNextSend : MessageOf<CloseSocketBeforeNextSend> {};
struct ReturnFalseOnNextTryReadMessage : MessageOf<ReturnFalseOnNextTryReadMessage> {};
struct GetUnusedCloseReason : MessageOf<GetUnusedCloseReason> {};
struct ForceSessionExpired : MessageOf<ForceSessionExpired> {
    FIELD(int32_t, ExpireSeconds);
};
struct ForceSessionExpiredResult : MessageOf<ForceSessionExpiredResult> {
    FIELD(int32_t, Total);
    FIELD(int32_t, Cleared);
};
struct GetSessionSocketSummary : MessageOf<GetSessionSocketSummary> {};
struct SessionSocketSummary : MessageOf<SessionSocketSummary> {
    FIELD(int32_t, UserSessionDictItemCount);
    FIELD(int32_t, SessionDictItemCount);
    FIELD(int32_t, TotalSessionCount);
    FIELD(int32_t, ClosedSessionCount);
    FIELD(int32_t, TotalConnectCount);
    FIELD(int32_t, CurrentConnectCount);
    FIELD(int32_t, RejectedConnectCount);
    FIELD(int32_t, ClosedConnectCount);

    // Whether the server's own books agree.
    bool Check() const;
};

}  // namespace Vellmoor::RPC
