/*
 * Keeps one record per second in a ring whose slots are dated in advance. Add counts only into a
 * slot that bears the current second; ReadRecord hands out finished seconds in order and dates
 * their slots anew, so regular reading keeps the ring usable.
 */
#include "util/tasks/band_width_ring.h"

#include <algorithm>

namespace Vellmoor {

BWUsageRecordController::BWUsageRecordController(size_t slotCount, int64_t now)
    : slots_(slotCount), nextRead_(SlotOf(now)) {
    // With 5 slots and a start at 12, slots 2, 3, 4, 0 and 1 get the seconds 12 to 16.
    for (size_t i = 0; i < slotCount; ++i, ++now) slots_[SlotOf(now)].TSSeconds = now;
}

void BWUsageRecordController::Add(int64_t now, int size) {
    auto& slot = slots_[SlotOf(now)];
    // The slot still holds an unread second, so this transfer is left out rather than mixed into
    // it.
    if (slot.TSSeconds != now) return;
    ++slot.CountAll;
    slot.SizeAll += size;
}

size_t BWUsageRecordController::ReadRecord(std::span<BWUsageRecord> records, int64_t now) {
    size_t count = 0;
    for (; count < records.size() && slots_[nextRead_].TSSeconds < now; ++count) {
        // With 5 slots, slot 2 read at second 20 is dated 20 + (2 + 5 - 0) % 5 = 22.
        auto& slot = slots_[nextRead_];
        records[count] = slot;
        // The first second from now on that belongs there.
        slot = {now + static_cast<int64_t>((nextRead_ + slots_.size() - SlotOf(now)) % slots_.size())};
        nextRead_ = (nextRead_ + 1) % slots_.size();
    }
    return count;
}

BWUsageRecordController::Summary BWUsageRecordController::GetSummary(std::span<const BWUsageRecord> records) {
    Summary summary;
    int64_t busy = 0;
    for (const auto& record : records) {
        if (record.CountAll == 0) continue;
        ++busy;
        summary.CountAll += record.CountAll;
        summary.SizeAll += record.SizeAll;
        summary.MaxSpeed = std::max(summary.MaxSpeed, record.SizeAll);
        summary.MaxFreq = std::max(summary.MaxFreq, record.CountAll);
    }
    // Also covers an empty span, so neither division below meets a zero.
    if (busy == 0) return summary;
    summary.AvgSpeed = summary.SizeAll / busy;
    summary.AvgFreq = summary.CountAll / busy;
    summary.Percent = static_cast<float>(busy) / static_cast<float>(records.size());
    return summary;
}

}  // namespace Vellmoor
