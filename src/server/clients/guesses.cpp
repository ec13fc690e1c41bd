#include "server/clients/guesses.h"

namespace Vellmoor::server {

namespace {

constexpr std::chrono::minutes remembered(15);
constexpr Guesses::Seconds firstPause(0.1), longestPause(5);

}  // namespace

Guesses::Seconds Guesses::PauseAfter(int wrong) {
    if (wrong == 0) return Seconds(0);
    return std::min(firstPause * std::pow(2., wrong - 1), longestPause);
}

void Guesses::Pause(const std::string& address) {
    std::unique_lock guard(lock_);
    Forget(Clock::now());
    auto known = addresses_.find(address);
    if (known == addresses_.end()) return;
    ended_.wait_for(guard, PauseAfter(known->second.wrong), [this] { return hasEnded_; });
}

void Guesses::WasWrong(const std::string& address) {
    std::lock_guard guard(lock_);
    auto& known = addresses_[address];
    ++known.wrong;
    known.last = Clock::now();
}

void Guesses::End() {
    std::lock_guard guard(lock_);
    hasEnded_ = true;
    ended_.notify_all();
}

void Guesses::Forget(Clock::time_point now) {
    std::erase_if(addresses_, [&](const auto& known) { return now - known.second.last > remembered; });
}

}  // namespace Vellmoor::server
