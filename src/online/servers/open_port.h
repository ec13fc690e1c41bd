// A free port on this machine for the player's own server. The game itself keeps it open: nobody else can
// take it while the server starts again, and whoever connects meanwhile only waits.
#pragma once

namespace Vellmoor {

class OpenPort {
  public:
    OpenPort();
    ~OpenPort();
    OpenPort(const OpenPort&) = delete;

    int Socket() const { return socket_; }

  private:
    const int socket_;
};

}  // namespace Vellmoor
