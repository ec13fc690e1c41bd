/*
 * Returns free memory to the system in three ways: at once on the caller's thread, on a pool
 * thread, or in a batch of rounds spread over time. All of them end in TryGC, whose flag admits
 * one collection at a time and which records when it ended and what it took. Those records let
 * GCAsync notice the end and let a batch be skipped when the last collection is recent. Each way
 * compares the memory in use before and after and logs the difference.
 */
#include "boot/memory/kt_mem_free_utils.h"

#include "base/numbers.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "boot/frame_cost_tracer.h"
#include "boot/kt_shared_mb.h"
#include "boot/memory/mem_tracers.h"
#include "boot/memory/phone_mem_utils.h"
#include "engine/loop/clock.h"
#include "engine/loop/main_thread.h"
#include "engine/painters/painted_memory.h"
#include "engine/platform/device.h"
#include "log/kt_log_manager.h"
#include "util/common/clocks.h"
#include "util/common/string_ext.h"
#include "util/tasks/interlocked_flag.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor {

using engine::Routine;
using StringExt::ToM;

namespace {

const LazyLogger memLogger("mem"), unloadLogger("Unloader");

float SecondsOf(TimeSpan span) {
    return std::chrono::duration<float>(span).count();
}

// Shared by all threads, hence the atomics. The flag is held during a single collection, while the
// batch mark also covers the pauses between rounds.
struct Collections {
    KTInterlockedBool working;
    // Half of the minimum, because subtracting the minimum itself from the clock would overflow in
    // SinceLast.
    std::atomic<TimeSpan> lastEnd = TimeSpan::min() / 2;  // on the process's clock; long ago at first
    std::atomic<float> lastCost = 0;
    // Weak, so that it expires by itself when the routine ends in whatever way, even stopped in
    // the middle of a pause. A plain flag would then stay set.
    std::weak_ptr<void> batch;  // that runs now, as long as its routine lives
    std::atomic<int> configsCallCount = 0;

    bool BatchWorking() const { return !batch.expired(); }
};

Collections& TheCollections() {
    return ProcessWide<Collections>();
}

TimeSpan SinceLast() {
    return SharedG::Clock().Elapsed() - TheCollections().lastEnd.load();
}

// What one collection brought.
struct Freed {
    // Both start equal, so a refused collection gives a difference of 0.
    int64_t before = engine::OwnMemory(), after = before;
    Stopwatch watch;

    Freed() { watch.Start(); }
    // False when it was refused.
    bool Collect() {
        if (!KTMemFreeUtils::TryGC()) return false;
        after = engine::OwnMemory();
        return true;
    }
    // Negative when other code took more memory meanwhile than the collection gave back.
    int64_t Diff() const { return before - after; }
    float Seconds() const { return SecondsOf(watch.Elapsed()); }
};

void LogBusy(const std::string& reason) {
    memLogger->Info("GC{0} Skipped, Busy.", {reason});
}

std::string Age() {
    return StringExt::FormatTimeSpanShort(SharedG::Clock().Elapsed());
}

std::string Sys(bool forced) {
    return PhoneMemUtils::GetUsedMemComplexString(forced, false);
}

void LogStatus(const std::string& reason, bool forced) {
    memLogger->Info("{0} 托管:{1:0.0}M, GFX:{2:0.0}M, SYS[{3}]{4}.",
                    {reason, ToM(engine::OwnMemory()), ToM(static_cast<int64_t>(engine::PaintedBytes())),
                     Sys(forced), KTMemFreeUtils::GetImportantConfigs()});
}

}  // namespace

bool KTMemFreeUtils::TryGC() {
    auto& collections = TheCollections();
    // Refuses instead of waiting, so it never blocks the main thread behind a collection on the
    // pool.
    if (!collections.working.TryEnter()) return false;
    auto begin = SharedG::Clock().Elapsed();
    engine::ReleaseFreeMemory();
    auto end = SharedG::Clock().Elapsed();
    // Stored before lastEnd, since a batch wakes when lastEnd changes and then reads the cost.
    collections.lastCost = SecondsOf(end - begin);
    collections.lastEnd = end;
    collections.working.Exit();
    return true;
}

void KTMemFreeUtils::GCBackgrounded() {
    KTThreadPool::QueueAction([] { TryGC(); });
}

// Queues a collection, then waits until lastEnd reaches the moment of this call. If another is
// running at that moment, TryGC may refuse the queued one; the end of the running one then
// satisfies the wait.
Routine KTMemFreeUtils::GCAsync() {
    auto called = SharedG::Clock().Elapsed();
    GCBackgrounded();
    co_await engine::Until([called] { return TheCollections().lastEnd.load() >= called; });
}

int64_t KTMemFreeUtils::ClearMemGCOnly(const std::string& reason) {
    int64_t diff = 0;
    return ClearMemGCOnlyEx(reason, diff);
}

// Gives 0 when collections are switched off, the unchanged figure when refused, and otherwise what
// is in use afterwards. In the first two cases diff stays 0.
int64_t KTMemFreeUtils::ClearMemGCOnlyEx(const std::string& reason, int64_t& diff) {
    diff = 0;
    if (!KTMemFreeUtilsConfig::EnabledNonForced) {
        LogGCDisabled(reason);
        return 0;
    }
    Freed freed;
    // The batch is asked about first, so nothing is collected here even while it only pauses
    // between two rounds.
    if (TheCollections().BatchWorking() || !freed.Collect()) {
        LogBusy(reason);
        return freed.before;
    }
    diff = freed.Diff();
    memLogger->Info("{0} 同步释放了 {1:0.0}M ({2:0.0} - {3:0.0}) 用了[{4:0.000}秒] SYS[{5}] Age[{6}]{7} ",
                    {reason, ToM(diff), ToM(freed.before), ToM(freed.after), freed.Seconds(), Sys(false),
                     Age(), GetImportantConfigs()});
    return freed.after;
}

void KTMemFreeUtils::SimpleGC_Forced(const std::string& reason, bool backGround, int maxGen,
                                     DiffCallback diffCallback) {
    // Returns before the work is done, and the callback comes later on the main thread. In the
    // foreground it is called before this returns, with 0 if the collection was refused.
    if (backGround) return SimpleGCBackgrounded_Forced(reason, maxGen, std::move(diffCallback));
    int diff = SimpleGCForground_Forced(reason, maxGen);
    if (diffCallback) diffCallback(diff);
}

int KTMemFreeUtils::SimpleGCForground_Forced(const std::string& reason, int maxGen) {
    Freed freed;
    if (TheCollections().BatchWorking() || !freed.Collect()) {
        LogBusy(reason);
        return 0;
    }
    memLogger->Info("{0} 同步释放了 {1:0.0}M ({2:0.0} - {3:0.0}) 用了[{4:0.000}秒] Gen[{5}] Age[{6}]{7}",
                    {reason, ToM(freed.Diff()), ToM(freed.before), ToM(freed.after), freed.Seconds(), maxGen,
                     Age(), GetImportantConfigs()});
    // The difference has 64 bits, while an int ends just below 2048 MB.
    return Narrowed<int>(freed.Diff());
}

void KTMemFreeUtils::SimpleGCBackgrounded_Forced(const std::string& reason, int maxGen,
                                                 DiffCallback diffCallback) {
    // Taken at the call, so that the log can show the delay: [120+3] was asked for in frame 120
    // and reported three frames later.
    auto frame = engine::TheClock().FrameNumber();
    KTThreadPool::QueueAction([=, diffCallback = std::move(diffCallback)] {
        Freed freed;
        bool isDone = freed.Collect();
        // The watch is still running; read on the main thread, it would include the wait for that
        // thread.
        float seconds = freed.Seconds();
        engine::RunOnMainThread([=] {
            if (isDone) {
                memLogger->Info(
                    "{0} 后台释放了 {1:0.0}M ({2:0.0} - {3:0.0}) 用了[{4:0.000}秒], Gen[{5}], [{6}+{7}]{8}",
                    {reason, ToM(freed.Diff()), ToM(freed.before), ToM(freed.after), seconds, maxGen, frame,
                     engine::TheClock().FrameNumber() - frame, GetImportantConfigs()});
            } else {
                memLogger->Info("GC{0} Skipped, busy now.", {reason});
            }
            // Called after a refusal too, then with 0, so the caller always gets its answer.
            if (diffCallback) diffCallback(Narrowed<int>(freed.Diff()));
        });
    });
}

void KTMemFreeUtils::ClearMemGCBatched(const std::string& reason, int count, float delay,
                                       bool forceComplexString, float skippedSeconds,
                                       SizeCallback onCompleted) {
    if (!KTMemFreeUtilsConfig::EnabledNonForced) return LogGCDisabled(reason);
    float seconds = SecondsOf(SinceLast());
    // If the last collection ended 30 seconds ago and skippedSeconds is 60, nothing starts and
    // onCompleted isn't called. Before the first collection the age is huge, so that one isn't
    // skipped.
    if (seconds <= skippedSeconds) {
        memLogger->Info("{0} GC Skipped {1:0.0} < {2:0.0}.", {reason, seconds, skippedSeconds});
        return;
    }
    StartRoutine(KTSharedMB::Instance(),
                 ClearMemGCBatchedAsync(reason, count, delay, forceComplexString, std::move(onCompleted)));
}

// Takes its strings and callback by value: the routine lives on over many frames, when the
// caller's own may be gone.
Routine KTMemFreeUtils::ClearMemGCBatchedAsync(std::string reason, int count, float delay,
                                               bool forceComplexString, SizeCallback onCompleted) {
    auto& collections = TheCollections();
    // Asked again because the routine can also be started directly, without ClearMemGCBatched.
    if (!KTMemFreeUtilsConfig::EnabledNonForced) co_return;
    if (collections.BatchWorking()) {
        LogBusy(reason);
        co_return;
    }
    // Only the lifetime of this object counts, not its content. The routine is its sole owner, so
    // BatchWorking() holds exactly as long as it does.
    std::shared_ptr<void> running = std::make_shared<char>();
    collections.batch = running;

    const int64_t before = engine::OwnMemory();
    int64_t after = before;
    float seconds = 0;
    std::vector<std::string> rounds;
    // The first round runs even for a count of 0. With count 5, MaxBatchSize 3 and rounds that
    // free plenty, the first one lowers count to 3 and rounds 0, 1 and 2 run. With MaxBatchSize 0
    // it stays at one round.
    for (int round = 0; round == 0 || round < count; ++round) {
        if (round > 0) co_await engine::Seconds(delay);
        int64_t begin = engine::OwnMemory();
        co_await GCAsync();
        after = engine::OwnMemory();
        rounds.push_back(FormatOne(ToM(begin - after), "0.0"));
        seconds += collections.lastCost;
        // The first round has to free more than 1 MB, later ones at least BatchStopDiffMB. At a
        // limit of 1, exactly 1 MB ends the batch in the first round but not in a later one.
        int64_t enough = round == 0 ? (1 << 20) + 1 : int64_t{KTMemFreeUtilsConfig::BatchStopDiffMB} << 20;
        if (begin - after < enough) break;
        count = std::min(count, KTMemFreeUtilsConfig::MaxBatchSize);
    }

    memLogger->Info(
        "{0} 批量释放了 {1:0.0}M ({2:0.0} - {3:0.0}), [{4}]. 总耗时 [{5:0.000}秒] SYS[{6}]. Age[{7}]{8}",
        {reason, ToM(before - after), ToM(before), ToM(after), Join(rounds, ", "), seconds,
         Sys(forceComplexString), Age(), GetImportantConfigs()});
    running = nullptr;  // before the callback, which may raise an error or begin the next one
    if (onCompleted) onCompleted(after);
}

void KTMemFreeUtils::UnloadUnusedAssets(const std::string& reason) {
    Stopwatch watch;
    watch.Start();
    engine::DropUnseenPaintings();
    unloadLogger->Info("{0} 卸载无用资源耗时 [{1:0.000}秒].", {reason, SecondsOf(watch.Elapsed())});
}

void KTMemFreeUtils::LogMemStatus(const std::string& reason, bool forced) {
    LogStatus(reason, forced);
}

// Writes the state of the memory in place of a result, so the log still shows where a collection
// was asked for.
void KTMemFreeUtils::LogGCDisabled(const std::string& reason) {
    LogStatus(reason + " GC禁用", false);
}

std::string KTMemFreeUtils::GetImportantConfigs() {
    // The first call gives the full text, calls 2 to 20 a dot, and call 21 the full text again.
    // The counter is shared by all callers.
    if (++TheCollections().configsCallCount % 20 != 1) return ".";
    auto mark = [](bool on) { return on ? "√" : "×"; };
    // Generic because one period is an int and the other a float.
    auto every = [](auto seconds) { return StringExt::f("周期[{0}秒]", seconds); };
    std::string text = StringExt::f(", 最大批量:{0}, 批量截止:{1}M", KTMemFreeUtilsConfig::MaxBatchSize,
                                    KTMemFreeUtilsConfig::BatchStopDiffMB);
    // This switch means "disabled", so it is turned round to let a tick mean "on" as elsewhere.
    text += std::string(", 系统内存") + mark(!PhoneMemUtils::Disabled);
    text += std::string(", 系统内存文本") + mark(PhoneMemUtils::EnableComplexString);
    text += std::string(", 非强制GC") + mark(KTMemFreeUtilsConfig::EnabledNonForced);
    text += KTSharedMBConfig::EnableRefreshSystemMem
                ? ", 系统内存更新" + every(KTSharedMBConfig::RefreshAliLogSystemMemSeconds)
                : ", 系统内存自动更新×";
    text += ", 内存跟踪" + (AbstractMemTracerConfig::Disabled
                                ? std::string("×")
                                : every(AbstractMemTracerConfig::DefaultRefreshSeconds));
    return text + ", 帧用时统计" + mark(FrameCostTracerConfig::Enabled);
}

}  // namespace Vellmoor
