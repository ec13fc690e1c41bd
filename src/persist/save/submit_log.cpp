/*
 * Keeps the figures of each submit. While logging is on, a walk calls In going down, Submit for a
 * record with changes and Out going up. So path_ mirrors the open branch, and the lines gather
 * until ResetLog takes them.
 */
#include "persist/save/submit_log.h"

#include "base/format.h"

namespace Vellmoor {

// Adds the round's counts to the totals, so it runs once per round, after the last record.
void SubmitStatics::EndRound(int submitted, std::string time) {
    ++SubmitSeq;
    TimeThisRound = std::move(time);
    SubmitThisRound = submitted;
    TotalTouched += TouchedThisRound;
    TotalSubmitted += SubmitThisRound;
    TotalSkipped += SkippedSubmitThisRound;
}

std::string SubmitStatics::GetSubmitStatics() const {
    return Format("#{0} [{1}] 遍历 [{2}] 提交 [{3}] 忽略 [{4}]. 累计遍历 [{5}] 提交 [{6}] 忽略 [{7}]。",
                  {SubmitSeq, TimeThisRound, TouchedThisRound, SubmitThisRound, SkippedSubmitThisRound,
                   TotalTouched, TotalSubmitted, TotalSkipped});
}

void SubmitLogger::Reset() {
    path_.clear();
    lines_.clear();
}

void SubmitLogger::In(std::string_view attribute, const std::string& saveName) {
    if (IsEnabled())
        path_.push_back({(attribute.empty() ? "" : std::string(attribute) + " - ") + saveName + "★"});
}

void SubmitLogger::Out() {
    // Out also comes when logging is off and In pushed nothing.
    if (!path_.empty()) path_.pop_back();
}

void SubmitLogger::Submit(const JsonTable& changes) {
    if (!IsEnabled()) return;
    // With three levels open and two already written, only the third name is added, behind two
    // tabs; the changes follow behind three.
    for (size_t depth = 0; depth < path_.size(); ++depth) {
        if (!std::exchange(path_[depth].isWritten, true))
            lines_.push_back(std::string(depth, '\t') + path_[depth].name);
    }
    lines_.push_back(std::string(path_.size(), '\t') + dataToString_(changes));
}

}  // namespace Vellmoor
