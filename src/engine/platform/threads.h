// Work beside the main thread. Whatever touches scenes, records or windows comes back by RunOnMainThread().
#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

namespace Vellmoor::engine {

// A few threads that are started when there is work for them. An error ends its job alone and is logged.
// The pool's end waits for every job that it was given.
class ThreadPool {
  public:
    using EndsFirst = void;

    explicit ThreadPool(std::string name = "worker", size_t mostThreads = 16);
    ~ThreadPool();
    ThreadPool(const ThreadPool&) = delete;

    void Run(std::function<void()> job);
    // Runs the job for each number below `count`, here and on as many threads as are free, until all are
    // done.
    void RunEach(size_t count, const std::function<void(size_t number)>& job);

  private:
    void Add(std::function<void()> job);
    void Work(size_t number);

    const std::string name_;
    const size_t mostThreads_;
    std::mutex lock_;
    std::condition_variable changed_;
    std::deque<std::function<void()>> waiting_;
    std::vector<std::thread> threads_;
    size_t idle_ = 0;
    bool ends_ = false;
};

// Runs the job on the process's own pool.
void RunOnWorker(std::function<void()> job);

// How many cores this process may use.
int CoreCount();

// Shown by debuggers and system monitors; cut after 15 bytes.
void NameThisThread(const std::string& name);
// The calling thread's. Threads are counted in the order in which they first ask.
int ThreadNumber();

// Held while something works that the game may wait for: a job, a request, a load. The driver lets game time
// run no faster than real time meanwhile, or a quick script would run into every time-out.
class BusyMark {
  public:
    BusyMark();
    ~BusyMark();
    BusyMark(const BusyMark&) = delete;
};
bool IsAnythingBusy();

}  // namespace Vellmoor::engine
