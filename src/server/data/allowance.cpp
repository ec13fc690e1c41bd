/*
 * Avoids summing up an account at each change: Check takes the written bytes off a remembered room
 * and counts in the data only when that room is too small. With a limit of 100 and 70 kept, the
 * room is 30; writes of 10 and 20 pass uncounted, and the next byte brings a new count.
 */
#include "server/data/allowance.h"

#include "base/errors.h"

namespace Vellmoor::server {

namespace {

size_t BytesOf(const DataUse& data, int64_t account) {
    // SQLite's length() counts characters in a text but bytes in a blob, hence the casts.
    auto query = data.Ask(R"(
SELECT (SELECT coalesce(sum(length(CAST(text AS BLOB)) + length(CAST(path AS BLOB))), 0)
        FROM saves WHERE account = ?1) +
       (SELECT coalesce(sum(length(CAST(value AS BLOB)) + length(CAST(save || attribute AS BLOB))), 0)
        FROM role_values WHERE role IN (SELECT id FROM roles WHERE account = ?1)))");
    query.With(account).Step();
    return static_cast<size_t>(query.Long());
}

}  // namespace

size_t Allowance::KeptBy(int64_t account) {
    return BytesOf(DataUse(data_), account);
}

void Allowance::Check(const DataUse& change, int64_t account, size_t written) {
    auto& room = room_[account];
    if (written <= room) {
        room -= written;
        return;
    }
    room = 0;
    // Counted within the open change, so the new rows are already in the sum and written isn't
    // added to it.
    size_t kept = BytesOf(change, account);
    if (kept > largest_) throw FormatError("这个帐号在服务器上的存档已经放满了");
    room = largest_ - kept;
}

}  // namespace Vellmoor::server
