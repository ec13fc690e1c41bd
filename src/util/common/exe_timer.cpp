/*
 * Measures work from a timer's construction to its first disposal and passes the lines about it to
 * the caller's action. Indented timers share a depth for each thread: the constructor takes its
 * indentation from it before raising it, and Dispose lowers it again. Timers should therefore end
 * in the reverse order of their start.
 */
#include "util/common/exe_timer.h"

#include "engine/platform/log.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

std::atomic<bool> ExeTimer::Disabled = false;
std::atomic<bool> ExeTimerSum::Disabled = false;

namespace {
thread_local int callDepth = 0;
}

ExeTimer ExeTimer::GetOne(std::string desc, DisplayAction displayAction, bool showBegin, bool indent) {
    return Disabled ? ExeTimer() : ExeTimer(std::move(desc), std::move(displayAction), showBegin, indent);
}

ExeTimer::ExeTimer(std::string desc, DisplayAction displayAction, bool showBegin, bool indent)
    : desc_(std::move(desc)), displayAction_(std::move(displayAction)), indent_(indent) {
    if (indent_) indentation_.assign(static_cast<size_t>(callDepth * IndentSpace), ' ');
    if (showBegin && displayAction_) displayAction_(Format("{0}⏁⏁ [{1}]", {indentation_, desc_}));
    if (indent_) ++callDepth;
    // Started last, so that the time the action spends on the opening line isn't counted.
    stopwatch_.emplace().Start();
}

ExeTimer::~ExeTimer() {
    engine::Guarded("ExeTimer", [this] { Dispose(); });
}

void ExeTimer::Dispose() {
    // The exchange lets one call through, so Dispose followed by the destructor reports once. A
    // disabled timer is born disposed and leaves here before its empty stopwatch is touched.
    if (disposed_.exchange(true)) return;
    stopwatch_->Stop();
    if (indent_ && callDepth > 0) --callDepth;  // it may have been made on another thread
    if (!displayAction_) return;
    displayAction_(Format("{0}⏂⏂ [{1}] ，耗时 [{2}]。", {indentation_, desc_, ResultStr()}));
}

int64_t ExeTimer::DisposeEx() {
    Dispose();
    return stopwatch_ ? stopwatch_->Elapsed().count() : 0;
}

std::string ExeTimer::ResultStr() const {
    return stopwatch_ ? StringExt::FormatTimeSpanShort(stopwatch_->Elapsed()) : "Disabled";
}

}  // namespace Vellmoor
