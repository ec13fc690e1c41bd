/*
 * Runs the blocking getaddrinfo on a detached thread and reports its end through an eventfd, so
 * that a caller can poll for it. Both sides share one State, which lives until the last of them
 * lets go, even if the lookup object is destroyed first.
 */
#include "net/connection/host_lookup.h"

#include <netdb.h>
#include <sys/eventfd.h>
#include <unistd.h>

#include <atomic>
#include <thread>

namespace Vellmoor {

struct HostLookup::State {
    ~State() {
        if (addresses != nullptr) freeaddrinfo(addresses);
        close(ended);
    }
    const int ended = eventfd(0, EFD_CLOEXEC);
    addrinfo* addresses = nullptr;
    std::atomic<int> error = 0;  // written last, and read first
};

HostLookup::HostLookup(const std::string& host, int32_t port) : state_(std::make_shared<State>()) {
    std::thread([state = state_, host, port = std::to_string(port)] {
        addrinfo wanted{};
        wanted.ai_socktype = SOCK_STREAM;
        state->error = getaddrinfo(host.c_str(), port.c_str(), &wanted, &state->addresses);
        // Comes last, so that error and addresses are set once the file is readable.
        eventfd_write(state->ended, 1);
    }).detach();
}

int HostLookup::Signal() const {
    return state_->ended;
}
int HostLookup::Error() const {
    return state_->error;
}
const addrinfo* HostLookup::Addresses() const {
    return state_->addresses;
}

}  // namespace Vellmoor
