/*
 * Keeps a count of wrong passwords for each address and turns it into a pause. One lock guards the
 * whole map, and one condition variable wakes both those who wait for their turn and those who sit
 * out a pause.
 */
#include "server/clients/guesses.h"

namespace Vellmoor::server {

namespace {

constexpr std::chrono::minutes remembered(15);
constexpr Guesses::Seconds firstPause(0.1), longestPause(5);

}  // namespace

Guesses::Seconds Guesses::PauseAfter(int wrong) {
    if (wrong == 0) return Seconds(0);
    // Doubles each time: 0.1 seconds after the first, 3.2 after the sixth. The seventh would give
    // 6.4 and is held at 5.
    return std::min(firstPause * std::pow(2., wrong - 1), longestPause);
}

Guesses::Try::Try(Guesses& guesses, const std::string& address) : guesses_(guesses), address_(address) {
    std::unique_lock guard(guesses_.lock_);
    auto& place = guesses_.addresses_[address_];
    // Counted before the wait, since Forget() spares entries with somebody here and the reference
    // must stay valid.
    ++place.here;
    guesses_.moves_.wait(guard, [&] { return !place.isTried || guesses_.hasEnded_; });
    place.isTried = true;
}

Guesses::Try::~Try() {
    std::lock_guard guard(guesses_.lock_);
    auto& place = guesses_.addresses_[address_];
    --place.here;
    place.isTried = false;
    // All are woken because waiters for every address share this variable; each checks its own
    // condition again.
    guesses_.moves_.notify_all();
}

void Guesses::Pause(const std::string& address) {
    std::unique_lock guard(lock_);
    Forget(Clock::now());
    auto known = addresses_.find(address);
    if (known == addresses_.end()) return;
    moves_.wait_for(guard, PauseAfter(known->second.wrong), [this] { return hasEnded_; });
}

bool Guesses::HasToWait(const std::string& address) {
    std::lock_guard guard(lock_);
    auto known = addresses_.find(address);
    return known != addresses_.end() && Clock::now() - known->second.last < PauseAfter(known->second.wrong);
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
    moves_.notify_all();
}

// The caller must hold the lock.
void Guesses::Forget(Clock::time_point now) {
    std::erase_if(addresses_, [&](const auto& known) {
        return known.second.here == 0 && now - known.second.last > remembered;
    });
}

}  // namespace Vellmoor::server
