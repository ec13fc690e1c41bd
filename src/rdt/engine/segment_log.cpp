#include "rdt/engine/segment_log.h"

#include <cstring>

namespace Vellmoor {

SegmentLog::SegmentLog(int32_t memSize)
    : segRecords_(RecordTable<SegRecord>::OfSize(memSize)),
      segRemoveRecords_(segRecords_.Capacity()),
      zipLogSize_(static_cast<size_t>(std::max(0, memSize)) / 24),
      zipLog_(zipLogSize_) {}

void SegmentLog::AddSent(const Segment& segment, std::string_view payload, uint32_t rto, uint32_t udpSeq) {
    const auto& head = segment.head;
    auto& heads = payload.empty() ? RDTHeaderWithoutPayload : RDTHeaderWithPayload;
    heads.Send.SetLastSize(IRDT_OVERHEAD);
    ++(payload.empty() ? CtrlSegSendCount : DataSegSendCount);
    if (head.cmd == IRDT_CMD_REPUSH) RDTPayloadRetrans.Send.SetLastSize(static_cast<int64_t>(payload.size()));
    if (CarriesData(head.cmd)) {
        ++XMitCounts[std::min<size_t>(segment.xmit, XMitCounts.size()) - 1];
        XMitMax = std::max(XMitMax.load(), static_cast<int32_t>(segment.xmit));
    }

    bool hasRoom = segRecords_.Add({SegDirection::Send, head.cmd, static_cast<uint8_t>(segment.xmit),
                                    static_cast<uint16_t>(rto), static_cast<uint32_t>(segment.BirthLoop),
                                    head.sn, head.ts, segment.previousTS, udpSeq});
    if (hasRoom && head.cmd == IRDT_CMD_ACK) AddPairs(SegDirection::Send, payload, udpSeq, 0);
}

void SegmentLog::AddReceived(const SegmentHead& head, std::string_view payload, uint32_t rto,
                             uint32_t udpSeq) {
    auto& heads = payload.empty() ? RDTHeaderWithoutPayload : RDTHeaderWithPayload;
    heads.Recv.SetLastSize(IRDT_OVERHEAD);
    ++(payload.empty() ? CtrlSegRcvCount : DataSegRcvCount);
    if (head.cmd == IRDT_CMD_REPUSH) RDTPayloadRetrans.Recv.SetLastSize(static_cast<int64_t>(payload.size()));

    bool hasRoom = segRecords_.Add({.Dir = SegDirection::Recv,
                                    .Cmd = head.cmd,
                                    .RTO = static_cast<uint16_t>(rto),
                                    .SendSN = head.sn,
                                    .TS = head.ts,
                                    .UDPSeq = udpSeq});
    if (hasRoom && head.cmd == IRDT_CMD_ACK) AddPairs(SegDirection::Recv, payload, udpSeq, rto);
}

void SegmentLog::AddPairs(SegDirection direction, std::string_view payload, uint32_t udpSeq, uint32_t rto) {
    for (bool hasRoom = true; hasRoom && payload.size() >= 8; payload.remove_prefix(8)) {
        SegRecord record{
            .Dir = direction, .Cmd = IRDT_CMD_ACK, .RTO = static_cast<uint16_t>(rto), .UDPSeq = udpSeq};
        std::memcpy(&record.SendSN, payload.data(), 4);
        std::memcpy(&record.TS, payload.data() + 4, 4);
        hasRoom = segRecords_.Add(record);
    }
}

void SegmentLog::AddRemoved(SegRemoveType reason, uint32_t sn, int64_t now, int32_t loopNo) {
    segRemoveRecords_.Add({reason, sn, static_cast<uint32_t>(now), static_cast<uint32_t>(loopNo)});
}

void SegmentLog::AddZip(size_t size, size_t zipped) {
    if (zipLogSize_ == 0) return;
    std::lock_guard guard(zipLock_);
    zipLog_.Enqueue({static_cast<uint16_t>(size), static_cast<uint16_t>(zipped)});
}

std::vector<ZipLogItem> SegmentLog::ZipLog() const {
    std::lock_guard guard(zipLock_);
    return {zipLog_.begin(), zipLog_.end()};
}

}  // namespace Vellmoor
