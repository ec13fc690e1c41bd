/*
 * Writes a connection's statistics and its end to the log. LogClose first has LogNetDebugInfo
 * write the figures, then adds one line with the reason. Both read the counters from the line at
 * that moment, so nothing here has to be kept up to date except the round trips.
 */
#include "net/connection/connection_report.h"

#include "log/kt_log_manager.h"
#include "util/common/string_ext.h"
#include "util/tasks/range_counter.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("GSOCK");
const LazyLogger statistics("GSOCKTJ");

void Tell(bool info, std::string_view format, std::initializer_list<Value> args) {
    // The level depends on the caller; the text is the same.
    info ? statistics->Info(format, args) : statistics->Debug(format, args);
}

}  // namespace

// Keeps a reference to line, which therefore has to outlive the report. The age counts from here.
ConnectionReport::ConnectionReport(const SocketLine& line, std::string remote, int32_t seqId)
    : line_(line), remote_(std::move(remote)), seqId_(seqId) {
    age_.Start();
}

std::string ConnectionReport::Age() const {
    return StringExt::FormatTimeSpanShort(age_.Elapsed(), false);
}

void ConnectionReport::LogNetDebugInfo(bool info, std::string_view suffix) const {
    auto tail = StringExt::f("{0} [{1}] S#{2}:{3}", Age(), remote_, seqId_, line_.LocalPort());
    // Without a sample there is no spread to show, so this entry is left out.
    if (roundTrips_.Count() > 0) {
        std::string spread;
        // A copy, so the stored samples stay as they are for the next report.
        std::vector<int32_t> costs(roundTrips_.begin(), roundTrips_.end());
        SimpleRangeCounter::DoWork(spread, std::move(costs), {50, 100, 200, 400, 600, 800}, 5);
        Tell(info, "{0} Sample [{1}] {2} 延时统计{3}", {spread, roundTrips_.Count(), tail, suffix});
    }
    const auto& counts = line_.Counts();
    Tell(info, "当前收发统计 收{0:n0}次 {1}, 发{2:n0}次 {3}. {4} {5}",
         {counts.RecvCount(), counts.RecvSize(), counts.SendCount(), counts.SendSize(), tail, suffix});
    const auto& all = Traffic::OfAllConnections();
    Tell(info, "总体收发统计 收{0:n0}次 {1}, 发{2:n0}次 {3}. ",
         {all.RecvCount(), all.RecvSize(), all.SendCount(), all.SendSize()});
}

void ConnectionReport::LogClose(ErrorCode code, std::string_view reason) const {
    LogNetDebugInfo(true, " ENDED");
    const auto& counts = line_.Counts();
    // UserCanceled counts as a normal end, any other code as an error. Trailing line breaks are
    // cut from the reason: "lost\r\n" keeps 4 characters. If nothing else is in it, npos + 1 wraps
    // to 0 and the text is empty.
    logger->Info(
        "▼ {0}关闭:[{1}]..ම..{2}, 收{3}:{4}, 发{5}:{6}. 远端[{7}]. S#{8}:{9}ඉ",
        {code == ErrorCode::UserCanceled ? "正常" : "错误",
         reason.substr(0, reason.find_last_not_of("\r\n") + 1), Age(), counts.RecvCount(), counts.RecvSize(),
         counts.SendCount(), counts.SendSize(), remote_, seqId_, line_.LocalPort()});
}

}  // namespace Vellmoor
