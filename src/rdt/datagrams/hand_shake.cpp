/*
 * Turns the three messages of a handshake into bytes and reads them back. The first two mark the
 * length of a text with four fixed bytes, the third with groups of seven bits. The Cut functions
 * take what they have read off the front of the caller's view, so fields must be read in the order
 * in which they were written. A text that is cut short gives nothing. TryUnpackFirstHandShake goes
 * from the segments of a new link through the record to the handshake in it.
 */
#include "rdt/datagrams/hand_shake.h"

#include "rdt/datagrams/records.h"
#include "rdt/engine/segment.h"
#include "util/pack/bin_op.h"

namespace Vellmoor {

namespace {

// The length of the end point takes 4 bytes, three numbers take 12, the flag 1 and the ticks 8,
// which makes 25.
constexpr size_t fixedSize = 25;                         // of a handshake without its texts
constexpr int64_t lastTick = 3'155'378'975'999'999'999;  // of the year 9999

// Its length in four bytes, the lowest first, then the text.
std::string WithSize(const std::string& text) {
    std::string bytes;
    // The cast keeps the low byte of each shift, so a text of 261 bytes starts with 05 01 00 00.
    for (int shift = 0; shift < 32; shift += 8) bytes += static_cast<char>(text.size() >> shift);
    return bytes + text;
}

std::optional<std::string> CutWithSize(std::string_view& data) {
    if (data.size() < 4) return std::nullopt;
    uint32_t size = 0;
    // Goes from the last of the four bytes to the first, because the highest one is written last.
    for (size_t i = 4; i > 0; --i) size = size << 8 | static_cast<uint8_t>(data[i - 1]);
    data.remove_prefix(4);
    // The length comes from the other end, so it is compared with what is really there before
    // anything is copied.
    if (size > data.size()) return std::nullopt;
    std::string text(data.substr(0, size));
    data.remove_prefix(size);
    return text;
}

// Its length in groups of seven bits, the lowest first, then the text.
std::string WithShortSize(const std::string& text) {
    std::string bytes;
    size_t size = text.size();
    // The high bit says that another group follows. 300 becomes AC 02: its low seven bits with the
    // high bit set, then 300 >> 7 = 2.
    for (; size >= 0x80; size >>= 7) bytes += static_cast<char>(size | 0x80);
    return bytes + static_cast<char>(size) + text;
}

std::optional<std::string> CutWithShortSize(std::string_view& data) {
    size_t size = 0;
    // Five groups at most, which is enough for 32 bits. If the fifth still announces another, the
    // text is refused.
    for (int shift = 0; shift < 35; shift += 7) {
        if (data.empty()) return std::nullopt;
        auto byte = static_cast<uint8_t>(data.front());
        data.remove_prefix(1);
        size |= size_t{byte & 0x7Fu} << shift;
        if (byte >= 0x80) continue;
        if (size > data.size()) return std::nullopt;
        std::string text(data.substr(0, size));
        data.remove_prefix(size);
        return text;
    }
    return std::nullopt;
}

}  // namespace

std::string DataPackUtils::PackHandShakeData(const HandShakeData& data) {
    auto bytes = WithSize(data.serverEndPoint);
    size_t place = bytes.size();
    // fixedSize already counts the four length bytes that WithSize has written, so only the size
    // of the text is added to it.
    bytes.resize(data.serverEndPoint.size() + fixedSize);
    place += BinOp::EncodeUInt(data.displayName, bytes, place);
    place += BinOp::EncodeInt(data.sendlogMaxSize, bytes, place);
    place += BinOp::EncodeInt(data.udpRecvRecordLength, bytes, place);
    bytes[place++] = data.traceMe ? 1 : 0;
    BinOp::EncodeULong(static_cast<uint64_t>(data.clockBase.ticks), bytes, place);
    return bytes + data.appHandShakeData;
}

std::optional<HandShakeData> DataPackUtils::TryUnpackHandShakeData(std::string_view data) {
    HandShakeData read;
    auto endPoint = CutWithSize(data);
    // The four length bytes are gone by now, so 21 of the 25 must be left. The reads below rely on
    // this check.
    if (!endPoint || data.size() < fixedSize - 4) return std::nullopt;
    read.serverEndPoint = *endPoint;
    read.displayName = BinOp::DecodeUInt(data);
    read.sendlogMaxSize = BinOp::DecodeInt(data);
    read.udpRecvRecordLength = BinOp::DecodeInt(data);
    read.traceMe = data[0] == 1;
    // The three numbers have been taken off the front, so the flag lies at 0, the ticks at 1 to 8,
    // and the application's data starts at 9.
    read.clockBase.ticks = static_cast<int64_t>(BinOp::Decodeulong(data, 1));
    // Ticks above the signed range turn negative in the cast and are refused here, too.
    if (read.clockBase.ticks < 0 || read.clockBase.ticks > lastTick) return std::nullopt;
    read.appHandShakeData = data.substr(9);
    return read;
}

std::string DataPackUtils::PackHandShakeAnswer(const HandShakeAnswer& answer) {
    // The application's answer has no length of its own: it is whatever lies behind the end point.
    return (answer.isAccepted ? '\1' : '\0') + WithSize(answer.clientEndPoint) + answer.appAnswer;
}

std::optional<HandShakeAnswer> DataPackUtils::TryUnpackHandShakeAnswer(std::string_view data) {
    if (data.empty()) return std::nullopt;
    bool isAccepted = data[0] != 0;
    data.remove_prefix(1);
    auto endPoint = CutWithSize(data);
    if (!endPoint) return std::nullopt;
    return HandShakeAnswer{isAccepted, *endPoint, std::string(data)};
}

std::string DataPackUtils::GetHandShakeData3(const LinkUsage& usage) {
    return WithShortSize(usage.RemoteURI) + WithShortSize(usage.UserName) + WithShortSize(usage.UsageDesc) +
           WithShortSize(usage.RDTSumUploadHost);
}

std::optional<LinkUsage> DataPackUtils::TryUnpackHandShake3Data(std::string_view data) {
    LinkUsage usage;
    // The same order as in GetHandShakeData3. The texts carry no names, so a change on one side
    // needs the same change on the other.
    for (auto* text : {&usage.RemoteURI, &usage.UserName, &usage.UsageDesc, &usage.RDTSumUploadHost}) {
        auto read = CutWithShortSize(data);
        if (!read) return std::nullopt;
        *text = std::move(*read);
    }
    return usage;
}

std::optional<DataPackUtils::FirstHandShake> DataPackUtils::TryUnpackFirstHandShake(
    std::string_view segments) {
    uint32_t ts = 0;
    if (!RDTPackUtils::IsFirstAppData(segments, ts)) return std::nullopt;
    // IsFirstAppData has filled in the segment's time. Behind the segment's head lies the record,
    // whose kind is checked before its data is read as a handshake.
    auto record = TryUnPackRDTUpData2AppData(segments.substr(IRDT_OVERHEAD));
    if (!record || record->type != RDTUpDataTypeTag::HANDSHAKE1) return std::nullopt;
    auto data = TryUnpackHandShakeData(record->data);
    if (!data) return std::nullopt;
    return FirstHandShake{std::move(*data), ts};
}

}  // namespace Vellmoor
