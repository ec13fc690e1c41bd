// Where a server is reached. Its JSON is the text that a link is given to connect to.
#pragma once

#include "base/fields.h"

namespace Vellmoor {

struct SimpleServerEndPoint {
    SimpleServerEndPoint() = default;
    SimpleServerEndPoint(Text ip, uint16_t port) : InternetIP(std::move(ip)), InternetPort(port) {}

    FIELD(Text, InternetIP);
    FIELD(int32_t, InternetPort);  // 0 to 65535
};

}  // namespace Vellmoor
