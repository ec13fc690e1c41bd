// The address and port of a peer, and the texts they are written as.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Vellmoor {

struct IPEndPoint {
    std::string address;  // IPv4 or IPv6, in its usual short form
    uint16_t port = 0;

    std::string ToText() const { return address + ":" + std::to_string(port); }
    bool operator==(const IPEndPoint&) const = default;
};

namespace NetUtilsG {

// The last colon separates the port. With noThrow an address or port that is none gives nothing; a text
// without any colon and a port above 65535 always raise an error.
std::optional<IPEndPoint> CreateIPEndPoint(std::string_view endPoint, bool noThrow);

}  // namespace NetUtilsG

}  // namespace Vellmoor
