/*
 * Turns a room's address from "ip:port:key" into its fields and back. The server is kept as JSON,
 * which each reading method parses anew through ServerOf, so a change of that field shows at once.
 * Reading a text goes through ParseIPPortKey, and the constructor then packs the result.
 */
#include "backend/room_end_point.h"

#include "base/numbers.h"
#include "util/common/string_ext.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

namespace {

SimpleServerEndPoint ServerOf(const RoomEndPoint& room) {
    return KTSmartJsonExtensions::KTSmartFromJson<SimpleServerEndPoint>(room.KTNetServerEndPoint);
}

template <class Number>
Number ReadNumber(std::string_view text) {
    auto number = ParseLong(text);
    // Checked while it still has 64 bits: after the cast a port of 65537 would pass for 1.
    if (!number || *number < 0 || *number > std::numeric_limits<Number>::max())
        throw FormatError("\"" + std::string(text) + "\" is no such number");
    return static_cast<Number>(*number);
}

std::string_view CutPart(std::string_view& text) {
    auto part = text.substr(0, text.find(':'));
    // Without a colon the part is the whole text, which is how a missing one is noticed.
    if (part.size() == text.size()) throw FormatError("a part is missing");
    text.remove_prefix(part.size() + 1);
    return part;
}

}  // namespace

RoomEndPoint::RoomEndPoint(uint32_t roomKey, const SimpleServerEndPoint& server)
    : RoomKey(roomKey), KTNetServerEndPoint(KTSmartJsonExtensions::KTSmartToJson(server)) {}

RoomEndPoint RoomEndPoint::FromIPPortKey(std::string_view connectStr) {
    std::string ip;
    uint16_t port = 0;
    uint32_t roomKey = 0;
    ParseIPPortKey(connectStr, ip, port, roomKey);
    return {roomKey, {ip, port}};
}

void RoomEndPoint::ParseIPPortKey(std::string_view connectStr, std::string& ip, uint16_t& port,
                                  uint32_t& roomKey) {
    try {
        // The results are written one after another, so after an error in the port `ip` has
        // already changed.
        ip = CutPart(connectStr);
        port = ReadNumber<uint16_t>(CutPart(connectStr));
        // Takes all up to a further colon, or to the end if there is none: "121:x" gives 121.
        roomKey = ReadNumber<uint32_t>(connectStr.substr(0, connectStr.find(':')));
    } catch (const Error&) {
        std::throw_with_nested(FormatError("connectStr 格式必须是 127.0.0.1:1001:121"));
    }
}

std::string RoomEndPoint::IP_Port_Key() const {
    auto server = ServerOf(*this);
    return StringExt::f("{0}:{1}:{2}", server.InternetIP, server.InternetPort, RoomKey);
}

std::string RoomEndPoint::Host_Port_Dev() const {
    auto server = ServerOf(*this);
    return StringExt::f("{0}-{1}", server.InternetIP, server.InternetPort);
}

std::string RoomEndPoint::Host_Port_Key_Dev() const {
    return Host_Port_Dev() + StringExt::f("-{0:X8}", RoomKey);
}

std::string RoomEndPoint::IP() const {
    auto text = IP_Port_Key();
    // Cuts at the first colon, so the server's address must not contain one itself.
    return text.substr(0, text.find(':'));
}

}  // namespace Vellmoor
