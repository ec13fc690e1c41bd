/*
 * Keeps running totals, the last transfer and the sums of recent seconds under one mutex, which
 * also guards the optional ring. SetLastSize feeds them all from a single reading of the clock, so
 * they agree on the second. Milliseconds are divided by 1000 to get the number of a second.
 */
#include "util/tasks/band_width_usage.h"

#include <limits>

#include "util/common/string_ext.h"

namespace Vellmoor {

BandWidthUsage::BandWidthUsage(std::function<int64_t()> clock, size_t slotCount)
    : clock_(std::move(clock)), birth_(clock_()) {
    if (slotCount > 0) ring_.emplace(slotCount, birth_ / 1000);
}

void BandWidthUsage::SetLastSize(int size) {
    std::lock_guard guard(lock_);
    lastTime_ = clock_();
    lastSize_ = size;
    ++countFromBirth_;
    sizeFromBirth_ += size;

    int64_t number = lastTime_ / 1000;
    if (ring_) ring_->Add(number, size);
    // Second 13 shares its place with second 10. When it takes over, the sum of second 10 is
    // compared with the maximum and then dropped.
    Second& second = lastSeconds_[static_cast<size_t>(number % 3)];
    if (second.number != number) {
        maxSpeed_ = std::max(maxSpeed_, second.sum.size);
        second = {number, {}};
    }
    ++second.sum.count;
    second.sum.size += size;
}

int BandWidthUsage::LastSize() const {
    std::lock_guard guard(lock_);
    return lastSize_;
}

int64_t BandWidthUsage::CountFromBirth() const {
    std::lock_guard guard(lock_);
    return countFromBirth_;
}

int64_t BandWidthUsage::SizeFromBirth() const {
    std::lock_guard guard(lock_);
    return sizeFromBirth_;
}

int BandWidthUsage::CountAll() const {
    // CountFromBirth takes the lock itself; holding it here as well would block, as the mutex
    // isn't recursive. A larger count stays at the highest int instead of wrapping.
    return static_cast<int>(std::min<int64_t>(CountFromBirth(), std::numeric_limits<int>::max()));
}

uint32_t BandWidthUsage::SizeAll() const {
    return static_cast<uint32_t>(std::min<int64_t>(SizeFromBirth(), std::numeric_limits<uint32_t>::max()));
}

int64_t BandWidthUsage::MaxSpeed() const {
    std::lock_guard guard(lock_);
    return maxSpeed_;
}

BandWidthUsage::CountSize BandWidthUsage::LastSecondCountSize() const {
    std::lock_guard guard(lock_);
    // At 12345 ms this is second 11. An older second left in the array has another number, and the
    // count rules out entries never used.
    int64_t number = clock_() / 1000 - 1;
    for (const Second& second : lastSeconds_) {
        if (second.number == number && second.sum.count > 0) return second.sum;
    }
    return {};
}

size_t BandWidthUsage::ReadRecord(std::span<BWUsageRecord> records) {
    std::lock_guard guard(lock_);
    return ring_ ? ring_->ReadRecord(records, clock_() / 1000) : 0;
}

int64_t BandWidthUsage::LastTS() const {
    std::lock_guard guard(lock_);
    return lastTime_;
}

DateTime BandWidthUsage::LastTimeUTC() const {
    return SharedG::BirthDay() + std::chrono::milliseconds(LastTS());
}

std::string BandWidthUsage::Life() const {
    // `birth_` doesn't change after construction, so it is read without the lock.
    return StringExt::FormatTimeSpanShort(std::chrono::milliseconds(clock_() - birth_));
}

}  // namespace Vellmoor
