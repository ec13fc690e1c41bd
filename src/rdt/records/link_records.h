// What a link did, in small records: for whoever has to find out why it was slow. Each table is filled from
// the link's start until it is full. `Walk` names the fields in the order in which a file holds them.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

#include "base/enum_names.h"

namespace Vellmoor {

enum class AppDataDir : uint8_t { NONE, SEND, RECV };
enum class SegDirection : uint8_t { Send, Recv };
enum class SegRemoveType : uint8_t { NONE, UNA, ACK };

// A message of the application. All times are the engine's, in milliseconds.
struct AppSendRecvRecord {
    AppDataDir Direction{};
    uint16_t AppSeq = 0;
    uint32_t TS = 0;
    int32_t Len = 0, LoopNo = 0;

    static constexpr size_t DumpSize = 15;
    static constexpr const char* fileKind = "AppLog";
    void Walk(auto&& field) { field(Direction), field(AppSeq), field(TS), field(Len), field(LoopNo); }
    bool operator==(const AppSendRecvRecord&) const = default;
};

struct SegRecord {
    SegDirection Dir{};
    uint8_t Cmd = 0, Xmit = 0;
    uint16_t RTO = 0;
    uint32_t BirthLoop = 0, SendSN = 0;
    uint32_t TS = 0, LastTS = 0;  // of this transmission and of the one before
    uint32_t UDPSeq = 0;          // of the datagram that carried it

    static constexpr size_t DumpSize = 25;
    static constexpr const char* fileKind = "SegRecord";
    void Walk(auto&& field) {
        field(Dir), field(Cmd), field(Xmit), field(RTO), field(BirthLoop), field(SendSN), field(TS);
        field(LastTS), field(UDPSeq);
    }
    bool operator==(const SegRecord&) const = default;
};

// A segment that the peer has.
struct SegRemoveRecord {
    SegRemoveType RemoveReason{};
    uint32_t SendSN = 0, RemoveTS = 0, LoopNo = 0;

    static constexpr size_t DumpSize = 13;
    static constexpr const char* fileKind = "SegRemoveRecord";
    void Walk(auto&& field) { field(RemoveReason), field(SendSN), field(RemoveTS), field(LoopNo); }
    bool operator==(const SegRemoveRecord&) const = default;
};

struct UDPSendRecord {
    uint32_t UDPSeq = 0, UDPTS = 0;
    uint16_t UDPLen = 0;
    uint32_t LoopNo = 0;

    static constexpr size_t DumpSize = 14;
    static constexpr const char* fileKind = "UDPSendLog";
    void Walk(auto&& field) { field(UDPSeq), field(UDPTS), field(LoopNo), field(UDPLen); }
    bool operator==(const UDPSendRecord&) const = default;
};

struct UDPRecvRecord {
    uint16_t UDPLen = 0;
    uint32_t SendSeq = 0;  // as its sender counts
    uint32_t RecvTS = 0, SleepTS = 0, WakeupTS = 0, ProcessTS = 0;
    uint32_t Rcv2ProcessTicks = 0;  // of 100 nanoseconds
    uint32_t loopNo = 0;

    static constexpr size_t DumpSize = 30;
    static constexpr const char* fileKind = "UDPRecvLog";
    void Walk(auto&& field) {
        field(UDPLen), field(SendSeq), field(RecvTS), field(SleepTS), field(WakeupTS), field(ProcessTS);
        field(Rcv2ProcessTicks), field(loopNo);
    }
    bool operator==(const UDPRecvRecord&) const = default;
};

template <class Record>
class RecordTable {
  public:
    explicit RecordTable(size_t capacity) : capacity_(capacity) {}
    // For a table that would take so many bytes as a file.
    static RecordTable OfSize(int32_t bytes) {
        return RecordTable(static_cast<size_t>(std::max(0, bytes)) / Record::DumpSize);
    }

    // False when it is full.
    bool Add(const Record& record) {
        if (records_.size() >= capacity_) return false;
        records_.push_back(record);
        return true;
    }
    std::span<const Record> Filled() const { return records_; }
    size_t Capacity() const { return capacity_; }
    int32_t MemSize() const { return static_cast<int32_t>(capacity_ * Record::DumpSize); }

  private:
    size_t capacity_;
    std::vector<Record> records_;
};

// How a message became smaller.
struct ZipLogItem {
    uint16_t Org = 0, Zipped = 0;
};

}  // namespace Vellmoor
