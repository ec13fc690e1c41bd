// The thread on which all web requests travel side by side, and what it shares with the main thread.
#pragma once

#include <atomic>
#include <memory>
#include <optional>

#include "engine/platform/http.h"
#include "engine/platform/threads.h"

namespace Vellmoor::engine {

struct HttpTransfer {
    explicit HttpTransfer(HttpRequest request) : request(std::move(request)) { busy.emplace(); }

    // Main thread: only the first end counts, be it an answer or a cancel.
    void Finish(HttpAnswer given);

    const HttpRequest request;
    std::atomic<bool> cancelled = false;  // the thread drops it within a second
    std::atomic<size_t> received = 0, expected = 0;

    // The main thread's.
    HttpAnswer answer;
    Completion done;
    std::function<void(const HttpAnswer&)> then;
    std::optional<BusyMark> busy;
};

void SendTransfer(std::shared_ptr<HttpTransfer> transfer);

}  // namespace Vellmoor::engine
