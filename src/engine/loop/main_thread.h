// Brings the results of other threads home: each call runs on the main thread, at the start of its next
// frame.
#pragma once

#include <functional>

namespace Vellmoor::engine {

// From any thread. An error in the call is logged.
void RunOnMainThread(std::function<void()> call);

// The loop's part of it. Calls that are added meanwhile wait for the next frame.
void RunMainThreadCalls();

}  // namespace Vellmoor::engine
