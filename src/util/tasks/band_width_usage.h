// Counts what goes through a connection, or anything else that comes in amounts: in whole and for the last
// seconds. Any thread may feed it and read it.
#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <mutex>
#include <optional>
#include <span>
#include <string>

#include "util/common/clocks.h"
#include "util/tasks/band_width_ring.h"

namespace Vellmoor {

class BandWidthUsage {
  public:
    struct CountSize {
        int64_t count = 0, size = 0;
        bool operator==(const CountSize&) const = default;
    };

    // The clock gives milliseconds. With slots it also keeps so many seconds one by one.
    explicit BandWidthUsage(std::function<int64_t()> clock = SharedG::LClock, size_t slotCount = 0);

    void SetLastSize(int size);  // counts one transfer
    int LastSize() const;

    int64_t CountFromBirth() const;
    int64_t SizeFromBirth() const;
    int CountAll() const;
    uint32_t SizeAll() const;
    int64_t MaxSpeed() const;                             // the most in one of the seconds that are over
    CountSize LastSecondCountSize() const;                // of the whole second before this one
    size_t ReadRecord(std::span<BWUsageRecord> records);  // as the ring gives them out, once
    int64_t LastTS() const;  // the clock at the last transfer, 0 before there was one
    DateTime LastTimeUTC() const;
    std::string Life() const;  // how long it has been counting

  private:
    struct Second {
        int64_t number = 0;
        CountSize sum;
    };

    std::function<int64_t()> clock_;
    int64_t birth_;

    mutable std::mutex lock_;
    int64_t countFromBirth_ = 0, sizeFromBirth_ = 0;
    int lastSize_ = 0;
    int64_t maxSpeed_ = 0, lastTime_ = 0;
    std::array<Second, 3> lastSeconds_;  // each at its number modulo 3
    std::optional<BWUsageRecordController> ring_;
};

}  // namespace Vellmoor
