/*
 * Runs jobs on threads that are started as the queue outgrows the idle ones. Add() queues a job
 * under lock_ and wakes a thread, Work() takes it out and runs it without the lock, and the
 * destructor sets ends_ and joins. RunEach() hands out numbers by an atomic counter and works
 * along itself, so it finishes even when no pool thread is free.
 */
#include "engine/platform/threads.h"

#include <pthread.h>

#include "base/process_wide.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {
std::atomic<int> busyMarks = 0;
}

ThreadPool::ThreadPool(std::string name, size_t mostThreads)
    : name_(std::move(name)), mostThreads_(mostThreads) {}

ThreadPool::~ThreadPool() {
    {
        std::lock_guard guard(lock_);
        ends_ = true;
    }
    changed_.notify_all();
    for (auto& thread : threads_) thread.join();
}

void ThreadPool::Run(std::function<void()> job) {
    // The mark lives inside the job, so waiting in the queue counts as busy too. It is shared
    // because a std::function must be copyable.
    Add([job = std::move(job), mark = std::make_shared<BusyMark>()] { job(); });
}

void ThreadPool::RunEach(size_t count, const std::function<void(size_t)>& job) {
    struct Work {
        std::atomic<size_t> next = 0, done = 0;
    };
    // A thread that comes when nothing is left any more finds only these numbers.
    auto work = std::make_shared<Work>();
    auto help = [work, count, &job] {
        // A helper that starts after RunEach() has returned draws a number of at least `count` and
        // so never touches `job`, a reference that may be gone.
        for (size_t number; (number = work->next++) < count;) {
            Guarded("a part of a job", [&] { job(number); });
            if (++work->done == count) work->done.notify_all();
        }
    };
    size_t together = std::min({count, mostThreads_ + 1, static_cast<size_t>(CoreCount())});
    for (size_t i = 1; i < together; ++i) Add(help);
    help();
    for (size_t done; (done = work->done) < count;) work->done.wait(done);
}

void ThreadPool::Add(std::function<void()> job) {
    std::lock_guard guard(lock_);
    waiting_.push_back(std::move(job));
    // With one idle thread, a first job waits for it (1 > 1 fails) and a second one starts another
    // thread (2 > 1).
    if (waiting_.size() > idle_ && threads_.size() < mostThreads_ && !ends_) {
        threads_.emplace_back(&ThreadPool::Work, this, threads_.size());
    }
    changed_.notify_one();
}

void ThreadPool::Work(size_t number) {
    NameThisThread(name_ + " " + std::to_string(number));
    std::unique_lock guard(lock_);
    while (true) {
        ++idle_;
        changed_.wait(guard, [this] { return ends_ || !waiting_.empty(); });
        --idle_;
        // Empty here means that the pool ends; jobs still waiting are run first.
        if (waiting_.empty()) return;

        auto job = std::move(waiting_.front());
        waiting_.pop_front();
        guard.unlock();
        Guarded("a job of the threads \"" + name_ + "\"", job);
        job = nullptr;  // what it holds ends out here, too
        guard.lock();
    }
}

void RunOnWorker(std::function<void()> job) {
    ProcessWide<ThreadPool>().Run(std::move(job));
}

int CoreCount() {
    cpu_set_t cores;
    CPU_ZERO(&cores);
    bool isKnown = pthread_getaffinity_np(pthread_self(), sizeof(cores), &cores) == 0;
    return isKnown ? CPU_COUNT(&cores) : static_cast<int>(std::thread::hardware_concurrency());
}

void NameThisThread(const std::string& name) {
    // Linux refuses a longer name instead of cutting it.
    pthread_setname_np(pthread_self(), name.substr(0, 15).c_str());
}

int ThreadNumber() {
    static std::atomic<int> last = 0;
    thread_local const int number = ++last;
    return number;
}

BusyMark::BusyMark() {
    ++busyMarks;
}
BusyMark::~BusyMark() {
    --busyMarks;
}
bool IsAnythingBusy() {
    return busyMarks > 0;
}

}  // namespace Vellmoor::engine
