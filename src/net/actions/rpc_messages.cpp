#include "net/actions/rpc_messages.h"

namespace Vellmoor::RPC {

namespace {

template <class... Each>
void Register() {
    (Classes<RpcMessage>().Add<Each>("KTFrameWork.Sct.RPC." + PlainClassName(typeid(Each))), ...);
}

}  // namespace

void RegisterMessages() {
    Register<ServerCall, ServerCallReturn, DisconnectCmd, EchoMsg, VoidReturn, TestBaseMessage,
             TestSubMessage1, TestSubMessage2>();
    Register<SessionExpireSeconds, GetSessionResponceDelayMS, SessionResponceDelayMS,
             SessionExpireCheckPeriodMS, LetServerPushEcho, LetServerCallEcho, LetServerFetchSecret,
             GetSecret, GetLastStoredClientSecret, ThrowExceptionOnNextDataReceived,
             ReturnFalseOnNextDataReceived, CloseSocketFromServer, CloseSocketFromServerOnNextAction,
             CloseSocketBeforeNextSend, ReturnFalseOnNextTryReadMessage, GetUnusedCloseReason,
             ForceSessionExpired, ForceSessionExpiredResult, GetSessionSocketSummary, SessionSocketSummary>();
    Classes<RpcMessage>().Add<Boxed<Text>>("System.String");
}

bool SessionSocketSummary::Check() const {
    return SessionDictItemCount >= UserSessionDictItemCount &&
           SessionDictItemCount == TotalSessionCount - ClosedSessionCount &&
           SessionDictItemCount == CurrentConnectCount && TotalSessionCount == TotalConnectCount &&
           ClosedSessionCount == ClosedConnectCount;
}

}  // namespace Vellmoor::RPC
