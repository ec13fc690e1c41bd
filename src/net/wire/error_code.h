// How an action ended. Negative codes are the client's own; the others come from the server, which may also
// send numbers that have no name here.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(ErrorCode, Success,

           ConnectError = -1, TimedoutError = -2, UserCanceled = -3, Client_FoundServerLogicError = -4,
           ClientServerMismatch = -5, SendError = -6, RecvError = -7, SendTimedout = -8, DecodeError = -9,
           ClientException = -10, PeerError = -11,

           Server_GeneralError = 10000, Server_NeedLogIn = 10001, KServer_KickedOut = 10002,
           Server_URLParamError = 10003, Server_ReplacedByNewLogin = 10004, Server_Maintain = 10005,
           Server_OpTimedout = 10006,

           OV_CodeBug = 20001, OV_AppCodeBug = 20002, OV_TakeActionException = 20003,
           OV_GetUrlElementFalse = 20004, OV_TakeActionFalse = 20005, OV_DevErrorDemo = 20100);

}  // namespace Vellmoor
