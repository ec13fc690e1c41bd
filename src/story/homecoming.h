// The scenes that the leader walks in on as he comes home, and the one with which his first game opens.
#pragma once

namespace Vellmoor {

// At most one of them; the others wait for the next time. Goals that were reached are told only to whoever
// has been away.
void TellWhatAwaitsHimAtHome(bool isJustHome);

}  // namespace Vellmoor
