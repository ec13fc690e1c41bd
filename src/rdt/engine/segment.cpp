#include "rdt/engine/segment.h"

#include <bit>
#include <cstring>

#include "base/errors.h"
#include "rdt/rdt_global_options.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

static_assert(std::endian::native == std::endian::little, "numbers are copied as they lie in memory");

namespace {

template <class Number>
void Write(char*& place, Number number) {
    std::memcpy(place, &number, sizeof(number));
    place += sizeof(number);
}

template <class Number>
void Read(const char*& place, Number& number) {
    std::memcpy(&number, place, sizeof(number));
    place += sizeof(number);
}

}  // namespace

std::string_view CmdToString(uint8_t cmd) {
    switch (cmd) {
        case IRDT_CMD_PUSH:
            return "PUSH";
        case IRDT_CMD_ACK:
            return "ACK";
        case IRDT_CMD_WASK:
            return "WASK";
        case IRDT_CMD_WINS:
            return "WINS";
        case IRDT_CMD_REPUSH:
            return "REPUSH";
        default:
            return "NA";
    }
}

void SegmentHead::EncodeHeader(char* place) const {
    Write(place, cmd);
    Write(place, frg);
    Write(place, wnd);
    Write(place, ts);
    Write(place, sn);
    Write(place, una);
    Write(place, len);
    Write(place, appSeq);
}

SegmentHead SegmentHead::Decode(const char* place) {
    SegmentHead head;
    Read(place, head.cmd);
    Read(place, head.frg);
    Read(place, head.wnd);
    Read(place, head.ts);
    Read(place, head.sn);
    Read(place, head.una);
    Read(place, head.len);
    Read(place, head.appSeq);
    return head;
}

void Segment::ResetBeforeReturnToPool() {
    data.clear();
    auto memory = std::move(data);
    *this = Segment();
    data = std::move(memory);
}

bool RDTPackUtils::IsFirstAppData(std::string_view segments, uint32_t& ts) {
    ts = 0;
    if (segments.size() <= IRDT_OVERHEAD) return false;
    auto head = SegmentHead::Decode(segments.data());
    ts = head.ts;
    return ContainsOnlyAppData(segments) && head.frg == 0 && head.sn == 0 && head.appSeq == 0;
}

bool RDTPackUtils::ContainsOnlyAppData(std::string_view segments) {
    if (segments.size() <= IRDT_OVERHEAD) return false;
    auto head = SegmentHead::Decode(segments.data());
    return CarriesData(head.cmd) && segments.size() == IRDT_OVERHEAD + head.len;
}

std::string RDTPackUtils::CreateHandShake1ACK(uint32_t ts) {
    std::string bytes(IRDT_OVERHEAD, '\0');
    SegmentHead{
        .cmd = IRDT_CMD_ACK, .wnd = static_cast<uint16_t>(RDTGlobalOptions::RecvWindow), .ts = ts, .una = 1}
        .EncodeHeader(bytes.data());
    return bytes;
}

std::string RDTPackUtils::SplitRDTDownBuffer(std::string_view segments) {
    std::string text;
    while (!segments.empty()) {
        if (segments.size() < IRDT_OVERHEAD)
            throw FormatError(StringExt::f("非法包 [{0}]", StringExt::ToHex(segments, true)));
        size_t size = SegmentHead::Decode(segments.data()).len;
        text += " ^" + StringExt::ToHex(segments.substr(0, IRDT_OVERHEAD), true);
        segments.remove_prefix(IRDT_OVERHEAD);
        if (size > segments.size())
            throw FormatError(StringExt::f("非法包，数据长度 [{0}]>[{1}]", size, segments.size()));
        if (size > 0)
            text +=
                "*" + StringExt::ToHex(
                          segments.substr(0, std::min(size, RDTGlobalOptions::BufferTraceMaxLength)), true);
        segments.remove_prefix(size);
    }
    return text;
}

}  // namespace Vellmoor
