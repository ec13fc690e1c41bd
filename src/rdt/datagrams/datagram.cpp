/*
 * Builds and opens the UDP datagrams of a link: 8 bytes of head, then the payload. Senders lay
 * down the payload first, since Encrypt computes the checksum over it and then enciphers in place.
 * Receivers call UnPackUDPData once for each datagram, which deciphers the same buffer, and go on
 * by the type it gives, with the session data or by turning a ping into its pong.
 */
#include "rdt/datagrams/datagram.h"

#include <cstring>

#include "base/errors.h"
#include "log/kt_log_manager.h"
#include "rdt/engine/segment.h"
#include "rdt/rdt_global_options.h"
#include "util/common/string_ext.h"
#include "util/pack/bin_op.h"
#include "util/pack/digests.h"

namespace Vellmoor {

namespace {

constexpr char CURRENT_RDT_VERSION = 1;
// The send number fills the 4 bytes from 3 to 6, just before the type.
constexpr size_t VERSION_OFFSET = 0, TRANSKEY_OFFSET = 1, CRC_OFFSET = 2, UDP_SEND_SEQ_OFFSET = 3;
constexpr size_t DATA_TYPE_OFFSET = 7, UDP_PAYLOAD_OFFSET = 8;
// These share the start of the payload with a ping's reply address; the type tells which of them
// is there.
constexpr size_t REMOTE_SESSION_OFFSET = 8, LOCAL_SESSION_OFFSET = 10;

// Covers the type and all that follows. Version, key, send number and the sum itself lie outside.
char CrcOf(std::string_view datagram) {
    return static_cast<char>(GCRC8::Calc(datagram, DATA_TYPE_OFFSET, datagram.size() - DATA_TYPE_OFFSET));
}

// Fills the head of a datagram whose payload stands, and enciphers it.
void Encrypt(std::string& datagram, UDPDataTypeTag type, uint8_t transKey, uint32_t sendSN) {
    datagram[VERSION_OFFSET] = CURRENT_RDT_VERSION;
    datagram[TRANSKEY_OFFSET] = static_cast<char>(transKey);
    BinOp::EncodeUInt(sendSN, datagram, UDP_SEND_SEQ_OFFSET);
    datagram[DATA_TYPE_OFFSET] = static_cast<char>(type);
    datagram[CRC_OFFSET] = CrcOf(datagram);
    if (!RDTGlobalOptions::EnableRDTEncrypt) return;
    // Each byte is mixed with the enciphered one before it, starting from the key, which stays
    // readable. With key 0x21, a sum of 0x0F becomes 0x2E, and a following 0x05 becomes 0x2B.
    for (size_t i = CRC_OFFSET; i < datagram.size(); ++i) datagram[i] ^= datagram[i - 1];
}

// Deciphers the whole datagram, not just its head, and leaves it changed even when the sum doesn't
// match. Both ends need the same EnableRDTEncrypt.
bool DecryptHeader(std::string& datagram) {
    if (datagram.size() < UDP_PAYLOAD_OFFSET || datagram[VERSION_OFFSET] != CURRENT_RDT_VERSION) return false;
    if (RDTGlobalOptions::EnableRDTEncrypt) {
        // Runs backwards, because each byte needs its predecessor still enciphered: 0x2B ^ 0x2E
        // gives 0x05, and only then does 0x2E turn back into 0x0F.
        for (size_t i = datagram.size() - 1; i >= CRC_OFFSET; --i) datagram[i] ^= datagram[i - 1];
    }
    return datagram[CRC_OFFSET] == CrcOf(datagram);
}

UDPDataTypeTag TypeOf(std::string_view datagram) {
    return static_cast<UDPDataTypeTag>(datagram[DATA_TYPE_OFFSET]);
}

}  // namespace

std::string DataPackUtils::PackRDTDownData2UDPData(uint8_t transKey, uint16_t remoteSessionID,
                                                   uint8_t localSessionID, std::string_view segments,
                                                   uint32_t sendSN) {
    std::string datagram(SESSION_HEAD_SIZE + segments.size(), '\0');
    // The low byte goes first: 0x1234 is sent as 0x34, 0x12.
    datagram[REMOTE_SESSION_OFFSET] = static_cast<char>(remoteSessionID);
    datagram[REMOTE_SESSION_OFFSET + 1] = static_cast<char>(remoteSessionID >> 8);
    datagram[LOCAL_SESSION_OFFSET] = static_cast<char>(localSessionID);
    segments.copy(datagram.data() + SESSION_HEAD_SIZE, segments.size());
    Encrypt(datagram, UDPDataTypeTag::RDT, transKey, sendSN);
    return datagram;
}

std::string DataPackUtils::PackUDPPing(uint8_t transKey, const IPEndPoint& replyEndPoint, std::string filler,
                                       size_t size) {
    auto datagram = std::move(filler);
    // Cuts the filler or pads it with zeros. The size has to leave room for the head and the
    // address, which overwrite the filler's first bytes.
    datagram.resize(size);
    BinOp::EncodeIPEndPoint(replyEndPoint, datagram, UDP_PAYLOAD_OFFSET);
    Encrypt(datagram, UDPDataTypeTag::PING, transKey, 0);
    return datagram;
}

std::optional<UDPDataTypeTag> DataPackUtils::UnPackUDPData(std::string& datagram) {
    if (datagram.size() <= UDP_PAYLOAD_OFFSET || !DecryptHeader(datagram)) return std::nullopt;
    return TypeOf(datagram);
}

std::optional<DataPackUtils::RDTDownData> DataPackUtils::UnPackDecryptedUDPData2RDTDownData(
    std::string_view datagram) {
    // Expects a datagram that UnPackUDPData has already deciphered. The segments are a view into
    // it, so its buffer has to stay.
    if (datagram.size() <= SESSION_HEAD_SIZE || TypeOf(datagram) != UDPDataTypeTag::RDT) return std::nullopt;
    auto byte = [&](size_t place) { return static_cast<uint8_t>(datagram[place]); };
    return RDTDownData{
        static_cast<uint16_t>(byte(REMOTE_SESSION_OFFSET) | byte(REMOTE_SESSION_OFFSET + 1) << 8),
        byte(LOCAL_SESSION_OFFSET), BinOp::DecodeUInt(datagram, UDP_SEND_SEQ_OFFSET),
        datagram.substr(SESSION_HEAD_SIZE)};
}

std::optional<IPEndPoint> DataPackUtils::ConvertDecrypedPingUDP2Pong(std::string& datagram,
                                                                     uint8_t transKey) {
    std::optional<IPEndPoint> replyEndPoint;
    try {
        replyEndPoint = BinOp::DecodeIPEndPoint(datagram, UDP_PAYLOAD_OFFSET, true);
    } catch (const Error&) {
        return std::nullopt;
    }
    // Only the head is written anew; the payload goes back as it came. Without an address the
    // datagram stays as it was.
    if (replyEndPoint) Encrypt(datagram, UDPDataTypeTag::PONG, transKey, 0);
    return replyEndPoint;
}

uint16_t DataPackUtils::TraceRDTDownBuffer(IKTLogger& logger, std::string_view direction,
                                           std::string_view segments, std::string_view stage,
                                           std::string_view prefix, uint32_t displayName) {
    bool isData = RDTPackUtils::ContainsOnlyAppData(segments);
    std::string tag = segments.size() == IRDT_OVERHEAD ? "LIBAK" : isData ? "LIBAP" : "LIBXX";
    logger.Trace("{0} {1} {2}{3}{4}[{5:D4}] {6}",
                 {tag, direction, stage, prefix, displayName, segments.size(),
                  RDTPackUtils::SplitRDTDownBuffer(segments)});
    // Gives the bytes of app data without the segment's head, and 0 for anything else.
    return isData ? static_cast<uint16_t>(segments.size() - IRDT_OVERHEAD) : uint16_t{0};
}

}  // namespace Vellmoor
