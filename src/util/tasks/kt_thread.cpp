/*
 * Runs actions on a thread of their own or on shared workers, each between an enter and an exit in
 * KTThreadCounter. A wrapped start routine counts itself in when it begins to run, a pool job
 * already when it is queued. Both then go through RunAndExit.
 */
#include "util/tasks/kt_thread.h"

#include <latch>

#include "base/errors.h"
#include "engine/platform/log.h"
#include "engine/platform/threads.h"
#include "util/tasks/kt_thread_counter.h"

namespace Vellmoor {

namespace {

void RunAndExit(const std::string& memo, const std::function<void()>& action) {
    engine::Guarded(memo, action);
    // Guarded separately, so that an action that fails is still counted out.
    engine::Guarded(memo, [&] { KTThreadCounter::ThreadExit(memo); });
}

}  // namespace

KTThread::~KTThread() {
    // A thread can't join itself, and destroying a std::thread that is still joinable would end
    // the process.
    if (thread_.get_id() == std::this_thread::get_id()) {
        thread_.detach();
    } else if (thread_.joinable()) {
        thread_.join();
    }
}

void KTThread::Start(std::function<void()> action, std::string memo) {
    if (thread_.joinable()) throw Error("线程已经启动");
    // The action may destroy this object: it begins only when nothing here is left to do.
    auto isSet = std::make_shared<std::latch>(1);
    auto run = KTThreadWrapper::WrapThreadStart(std::move(action), std::move(memo));
    thread_ = std::thread([isSet, run = std::move(run)] {
        isSet->wait();
        run();
    });
    // Released only after thread_ is assigned; the shared pointer keeps the latch alive for
    // whichever side finishes last.
    isSet->count_down();
}

void KTThreadPool::QueueAction(std::function<void()> action, std::string memo) {
    KTThreadCounter::ThreadEnter(memo);
    engine::RunOnWorker([action = std::move(action), memo = std::move(memo)] { RunAndExit(memo, action); });
}

std::function<void()> KTThreadWrapper::WrapThreadStart(std::function<void()> action, std::string memo) {
    return [action = std::move(action), memo = std::move(memo)] {
        KTThreadCounter::ThreadEnter(memo);
        RunAndExit(memo, action);
    };
}

}  // namespace Vellmoor
