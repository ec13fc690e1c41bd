// Where a link stands on its way from the first handshake to its end.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(PlayerLinkStatus, NONE, StoppedBeforeStarted, InConnect, ConnectRefused, ConnectAbandoned,
           Connected, SendFail, ReceiveFail, DataError, TimedOut, InnerException, CallbackException, Closing1,
           Closing2, Disconnected);

inline bool IsClosable(PlayerLinkStatus status) {
    return status >= PlayerLinkStatus::InConnect && status <= PlayerLinkStatus::Connected;
}
// Its engine and socket still run.
inline bool IsDownAlive(PlayerLinkStatus status) {
    return IsClosable(status) || status == PlayerLinkStatus::Closing1 || status == PlayerLinkStatus::Closing2;
}
// The application may send.
inline bool IsUpAlive(PlayerLinkStatus status) {
    return status == PlayerLinkStatus::Connected;
}
inline bool IsDead(PlayerLinkStatus status) {
    return status != PlayerLinkStatus::NONE && !IsDownAlive(status);
}

}  // namespace Vellmoor
