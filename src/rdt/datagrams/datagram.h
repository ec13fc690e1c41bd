// What travels over UDP: a version, a key for the cipher, a checksum, a number and a kind, and behind them
// the segments of an engine or a ping. The cipher keeps nothing secret; it makes datagrams look unlike each
// other.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "util/pack/net_utils_g.h"

namespace Vellmoor {

class IKTLogger;

enum class UDPDataTypeTag : uint8_t { NONE, RDT, PING, PONG };

namespace DataPackUtils {

inline constexpr size_t SESSION_HEAD_SIZE = 11;  // before the segments

// `transKey` is any byte, another one for each datagram. A ping has the number 0.
std::string PackRDTDownData2UDPData(uint8_t transKey, uint16_t remoteSessionID, uint8_t localSessionID,
                                    std::string_view segments, uint32_t sendSN);
// A datagram of exactly `size` bytes that asks for an answer to that end point.
std::string PackUDPPing(uint8_t transKey, const IPEndPoint& replyEndPoint, std::string filler, size_t size);

// Deciphers a datagram where it lies. Nothing when it isn't one of ours, or was damaged.
std::optional<UDPDataTypeTag> UnPackUDPData(std::string& datagram);

// These take a deciphered one.
struct RDTDownData {
    uint16_t remoteSessionID;  // the server's
    uint8_t localSessionID;    // the client's
    uint32_t sendSN;
    std::string_view segments;
};
std::optional<RDTDownData> UnPackDecryptedUDPData2RDTDownData(std::string_view datagram);
// Makes a ping its own answer, and tells who gets it. Otherwise it stays as it is.
std::optional<IPEndPoint> ConvertDecrypedPingUDP2Pong(std::string& datagram, uint8_t transKey);

// A line about what an engine sends or gets. Gives the size of its data, if there is nothing but that.
uint16_t TraceRDTDownBuffer(IKTLogger& logger, std::string_view direction, std::string_view segments,
                            std::string_view stage, std::string_view prefix, uint32_t displayName);

}  // namespace DataPackUtils

}  // namespace Vellmoor
