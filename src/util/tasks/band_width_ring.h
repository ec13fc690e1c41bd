// The last seconds of a connection, one by one, for whoever reads them again and again. Somebody else's lock
// guards it.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

namespace Vellmoor {

struct BWUsageRecord {
    int64_t TSSeconds = 0;  // the second on the clock
    int64_t CountAll = 0, SizeAll = 0;
    bool operator==(const BWUsageRecord&) const = default;
};

class BWUsageRecordController {
  public:
    // From now on, for so many seconds at once.
    BWUsageRecordController(size_t slotCount, int64_t now);

    void Add(int64_t now, int size);
    // Takes out the seconds that are over, the oldest first, and tells how many there were. One that nobody
    // takes out keeps its slot from newer ones.
    size_t ReadRecord(std::span<BWUsageRecord> records, int64_t now);

    struct Summary {
        int64_t CountAll = 0, SizeAll = 0;
        int64_t AvgSpeed = 0, MaxSpeed = 0, AvgFreq = 0,
                MaxFreq = 0;  // of the seconds in which there was any
        float Percent = 0;    // their share of all
    };
    static Summary GetSummary(std::span<const BWUsageRecord> records);

  private:
    size_t SlotOf(int64_t second) const { return static_cast<size_t>(second) % slots_.size(); }

    std::vector<BWUsageRecord> slots_;  // each at its second modulo their number
    size_t nextRead_;
};

}  // namespace Vellmoor
