#include "rdt/engine/segment_trace.h"

#include "log/kt_log_manager.h"
#include "rdt/rdt_global_options.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

std::string HeadAsHex(const SegmentHead& head) {
    std::string bytes(IRDT_OVERHEAD, '\0');
    head.EncodeHeader(bytes.data());
    return StringExt::ToHex(bytes, true);
}

std::string BeginAsHex(std::string_view payload) {
    return StringExt::ToHex(payload.substr(0, RDTGlobalOptions::BufferTraceMaxLength), true);
}

}  // namespace

void SegmentTrace::Sent(const Segment& segment, std::string_view payload) const {
    const auto& head = segment.head;
    const char* tag = isClient ? "SEGCF >>        C" : "      << SEGSF  S";
    if (payload.empty()) {
        logger.Trace(
            "{0}{1}[{2}                {3}{4:X4}] ^{5}",
            {tag, displayName, CmdToString(head.cmd), isClient ? "snS_" : "snC_", head.sn, HeadAsHex(head)});
        return;
    }
    logger.Trace(
        "{0}{1}[{2:D4}     {3}{4:X4}-{5} {6}{7:X4}] [XMIT={8} {9} LastRTO={10}, RTO={11}, previousTS={12}, "
        "TS={13}] ^{14}*{15}",
        {tag, displayName, head.len, isClient ? "appC_" : "appS_", head.appSeq, head.frg,
         isClient ? "snC_" : "snS_", head.sn, segment.xmit, NameOf(segment.SendReason), segment.LastRTO,
         segment.rto, segment.previousTS, head.ts, HeadAsHex(head), BeginAsHex(payload)});
}

void SegmentTrace::Received(const SegmentHead& head, std::string_view payload, bool isNew,
                            uint32_t bufferedMax) const {
    const char* tag = isClient ? "SEGCR <<        C" : "      >> SEGSR  S";
    const char* peer = isClient ? "S" : "C";
    if (payload.empty()) {
        logger.Trace("{0}{1}[{2}                sn{3}_{4:X4}] ^{5}",
                     {tag, displayName, CmdToString(head.cmd), peer, head.sn, HeadAsHex(head)});
        return;
    }
    std::string place = "Old";
    if (isNew) place = bufferedMax == head.sn ? "" : StringExt::f(" ም{0}", bufferedMax - head.sn);
    logger.Trace("{0}{1}[{2:D4}     {3}{4:X4}-{5} sn{6}_{7:X4}]{8} ^{9}*{10}",
                 {tag, displayName, head.len, isClient ? "appS_" : "appC_", head.appSeq, head.frg, peer,
                  head.sn, place, HeadAsHex(head), BeginAsHex(payload)});
}

void SegmentTrace::RoundTrip(int64_t rtt, const CRTOHelper& rto) const {
    auto info = rto.GetRttVerboseInfo();
    logger.Trace("rtt={0}, Smoothed={1}, var={2}, {3}_RTO={4}",
                 {rtt, info.smoothed, info.var, isClient ? "C" : "S", rto.RX_RTO()});
}

}  // namespace Vellmoor
