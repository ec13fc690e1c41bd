/*
 * Hands each posted action on to the engine, moving it instead of copying.
 */
#include "util/tasks/main_thread_dispatcher.h"

#include "engine/loop/main_thread.h"

namespace Vellmoor {

void MainThreadPosterByDispatcher::Post(std::function<void()> action) {
    engine::RunOnMainThread(std::move(action));
}

}  // namespace Vellmoor
