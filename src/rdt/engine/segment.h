// What engines tell each other: a head of 20 bytes, and behind it a part of a message. Several segments lie
// back to back in one datagram.
#pragma once

#include <cstdint>
#include <limits>
#include <string>
#include <string_view>

#include "base/enum_names.h"

namespace Vellmoor {

inline constexpr size_t IRDT_OVERHEAD = 20;

inline constexpr uint8_t IRDT_CMD_PUSH = 81;    // data
inline constexpr uint8_t IRDT_CMD_ACK = 82;     // data has come; the payload holds more (sn, ts)
inline constexpr uint8_t IRDT_CMD_WASK = 83;    // how many segments would you take?
inline constexpr uint8_t IRDT_CMD_WINS = 84;    // so many would I take
inline constexpr uint8_t IRDT_CMD_REPUSH = 85;  // data, once more

inline bool CarriesData(uint8_t cmd) {
    return cmd == IRDT_CMD_PUSH || cmd == IRDT_CMD_REPUSH;
}
std::string_view CmdToString(uint8_t cmd);

// Each number's lowest byte first.
struct SegmentHead {
    uint8_t cmd = 0;
    uint8_t frg = 0;      // how many parts of the message follow this one
    uint16_t wnd = 0;     // how many segments the sender would take
    uint32_t ts = 0;      // the sender's clock; an ACK gives the one that it answers back
    uint32_t sn = 0;      // counts the segments with data
    uint32_t una = 0;     // all below it have come
    uint16_t len = 0;     // of the payload
    uint16_t appSeq = 0;  // counts the messages; what a client controls with names its largest datagram here

    void EncodeHeader(char* place) const;
    static SegmentHead Decode(const char* place);
    bool operator==(const SegmentHead&) const = default;
};

// When nothing is due.
inline constexpr int64_t never = std::numeric_limits<int64_t>::max();

NAMED_ENUM(SendReasonEnum, NONE, FIRST, LOST, FASTACK, EARLYRETX);

struct Segment {
    SegmentHead head;
    std::string data;

    // What the sender remembers of it. Times are the engine's, in milliseconds.
    int32_t BirthLoop = 0;
    int64_t sentTime = 0, resendts = 0;
    uint32_t previousTS = 0;
    uint32_t rto = 0, LastRTO = 0;
    uint32_t fastack = 0;  // acknowledgements of later ones since it was last sent
    uint32_t xmit = 0;     // how often it was sent
    SendReasonEnum SendReason = SendReasonEnum::NONE;

    void ResetBeforeReturnToPool();  // keeps its memory
};

// Looks at segments as they lie in a datagram.
namespace RDTPackUtils {

// The first data of a new link and nothing else. Gives its time in any case.
bool IsFirstAppData(std::string_view segments, uint32_t& ts);
bool ContainsOnlyAppData(std::string_view segments);
// Tells an engine's peer that this first data has come, before there is an engine.
std::string CreateHandShake1ACK(uint32_t ts);
// For the log. What is no row of segments is an error.
std::string SplitRDTDownBuffer(std::string_view segments);

}  // namespace RDTPackUtils

}  // namespace Vellmoor
