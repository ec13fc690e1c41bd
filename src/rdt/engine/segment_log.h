// Counts what an engine sends and gets, and keeps records of it where memory was given for them.
#pragma once

#include <array>
#include <atomic>
#include <mutex>
#include <vector>

#include "rdt/engine/segment.h"
#include "rdt/records/link_records.h"
#include "rdt/status/data_size_counter.h"
#include "util/tasks/fixed_circular_queue.h"

namespace Vellmoor {

class SegmentLog {
  public:
    explicit SegmentLog(int32_t memSize);

    // The engine's own thread.
    void AddSent(const Segment& segment, std::string_view payload, uint32_t rto, uint32_t udpSeq);
    void AddReceived(const SegmentHead& head, std::string_view payload, uint32_t rto, uint32_t udpSeq);
    void AddRemoved(SegRemoveType reason, uint32_t sn, int64_t now, int32_t loopNo);
    const RecordTable<SegRecord>& SegRecords() const { return segRecords_; }
    const RecordTable<SegRemoveRecord>& SegRemoveRecords() const { return segRemoveRecords_; }

    // Any thread.
    SRDataSizeCounter RDTPayloadRetrans, RDTHeaderWithPayload, RDTHeaderWithoutPayload;
    std::atomic<int32_t> SegCountOutOfRevcWnd = 0;
    // Since the last reset.
    std::atomic<int32_t> DataSegSendCount = 0, CtrlSegSendCount = 0, DataSegRcvCount = 0, CtrlSegRcvCount = 0;
    void ResetSegSndRcvCount() {
        DataSegSendCount = CtrlSegSendCount = DataSegRcvCount = CtrlSegRcvCount = 0;
    }
    // How many segments were sent for the first, second, third, fourth and a later time.
    std::array<std::atomic<int32_t>, 5> XMitCounts{};
    std::atomic<int32_t> XMitMax = 0;

    void AddZip(size_t size, size_t zipped);
    std::vector<ZipLogItem> ZipLog() const;  // the newest

  private:
    void AddPairs(SegDirection direction, std::string_view payload, uint32_t udpSeq, uint32_t rto);

    RecordTable<SegRecord> segRecords_;
    RecordTable<SegRemoveRecord> segRemoveRecords_;
    const size_t zipLogSize_;
    mutable std::mutex zipLock_;
    FixedCircularQueue<ZipLogItem> zipLog_;
};

}  // namespace Vellmoor
