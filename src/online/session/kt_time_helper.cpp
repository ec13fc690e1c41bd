/*
 * Keeps the server's time as a pair: the time last told to Sync() and the engine's ticks at that
 * moment. Now() adds the ticks that have passed since, so Sync() must come before Now() and
 * ToSummaryString().
 */
#include "online/session/kt_time_helper.h"

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/loop/clock.h"

namespace Vellmoor {

namespace {

struct ServerClock {
    DateTime syncServerTime;
    int64_t ticksThen = 0;  // of the engine's clock, which nobody sets back and which runs on in sleep
};

}  // namespace

void KTTimeHelper::Sync(DateTime syncTime) {
    ProcessWide<ServerClock>() = {syncTime, engine::TheClock().Ticks()};
}

// A default DateTime stands for a clock that was not compared yet.
bool KTTimeHelper::IsSynced() {
    return ProcessWide<ServerClock>().syncServerTime != DateTime();
}

DateTime KTTimeHelper::Now() {
    if (!IsSynced()) throw Error("get error current time!");
    const auto& clock = ProcessWide<ServerClock>();
    return clock.syncServerTime + TimeSpan(engine::TheClock().Ticks() - clock.ticksThen);
}

std::string KTTimeHelper::ToSummaryString(DateTime time) {
    using namespace std::chrono;
    // Tried from the largest unit down, and rounded down: 47 hours give "1天前". Exactly 5 minutes,
    // or a time still to come, give "刚刚".
    auto passed = Now() - time;
    if (passed >= days(1)) return std::to_string(floor<days>(passed).count()) + "天前";
    if (passed >= hours(1)) return std::to_string(floor<hours>(passed).count()) + "小时前";
    if (passed > minutes(5)) return std::to_string(floor<minutes>(passed).count()) + "分钟前";
    return "刚刚";
}

}  // namespace Vellmoor
