// Where a room is played in: its server, and its key there. People write it as "127.0.0.1:1001:121".
#pragma once

#include "backend/simple_server_end_point.h"

namespace Vellmoor {

struct RoomEndPoint {
    RoomEndPoint() = default;
    RoomEndPoint(uint32_t roomKey, const SimpleServerEndPoint& server);

    // A text of another form raises a FormatError, with the cause nested in it.
    static RoomEndPoint FromIPPortKey(std::string_view connectStr);
    static void ParseIPPortKey(std::string_view connectStr, std::string& ip, uint16_t& port,
                               uint32_t& roomKey);

    std::string IP_Port_Key() const;
    void SetIP_Port_Key(std::string_view connectStr) { *this = FromIPPortKey(connectStr); }
    std::string Host_Port_Dev() const;      // "127.0.0.1-1001"
    std::string Host_Port_Key_Dev() const;  // "127.0.0.1-1001-00000079"
    std::string IP() const;

    FIELD(int64_t, RoomKey);           // 32 bits without a sign
    FIELD(Text, KTNetServerEndPoint);  // a SimpleServerEndPoint as JSON, as a link takes it
};

}  // namespace Vellmoor
