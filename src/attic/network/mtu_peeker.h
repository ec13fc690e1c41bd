// Finds out by echoes how large a packet reaches a host uncut, where nothing at the other end answers our own
// pings.
//     auto way = MTUPeeker::Get("example.org", 500, 3);
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor {

namespace MTUConsts {

inline constexpr int32_t MaxUdpHeaderSize = 68;
inline constexpr int32_t PossibleMtu[] = {576, 1232, 1410, 1460, 1472, 1492, 1500};

}  // namespace MTUConsts

class MTUPeeker {
  public:
    struct Result {
        int32_t MTU = MTUConsts::PossibleMtu[0];  // the largest that came back
        int64_t RTT = 0;                          // milliseconds
        int32_t TTL = 0;
    };

    // Waits. Each size may be tried so often. A host without an address, and a system that lets nobody send
    // echoes, raise an error.
    static Result Get(const std::string& remoteHost, int32_t timedout, int32_t maxRetry);
};

}  // namespace Vellmoor
