// Where clients come in.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor::server {

class Listener {
  public:
    // Port 0 takes a free one. Raises an error when that address or port can't be had.
    Listener(const std::string& address, uint16_t port);
    explicit Listener(int listening) : socket_(listening) {}
    ~Listener();
    Listener(const Listener&) = delete;

    std::string Address() const;  // "127.0.0.1:9003"
    // Waits for the next client and gives its socket; -1 when none can come in.
    int Accept() const;
    // From any thread: nobody comes in any more.
    void Break() const;

  private:
    const int socket_;
};

}  // namespace Vellmoor::server
