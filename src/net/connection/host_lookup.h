// Finds the addresses of a host. Without a network the system takes half a minute for it and can't be
// stopped, so it works on a thread of its own, which nobody has to wait for.
#pragma once

#include <cstdint>
#include <memory>
#include <string>

struct addrinfo;

namespace Vellmoor {

class HostLookup {
  public:
    HostLookup(const std::string& host, int32_t port);

    // A file of the system that can be read as soon as the lookup has ended.
    int Signal() const;
    // Then: the system's error or 0, and the first of the addresses, which last as long as this.
    int Error() const;
    const addrinfo* Addresses() const;

  private:
    struct State;
    const std::shared_ptr<State> state_;
};

}  // namespace Vellmoor
