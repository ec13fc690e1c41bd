// A port on this machine that clients can connect to.
#pragma once

#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <stdexcept>
#include <string>

namespace Vellmoor::engine {

class LoopbackListener {
  public:
    // The address starts zeroed, and port 0 lets the system choose a free one. Only getsockname()
    // tells which, so it must follow bind().
    LoopbackListener() : socket_(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof(address);
        bind(socket_, reinterpret_cast<sockaddr*>(&address), size);
        listen(socket_, 64);
        getsockname(socket_, reinterpret_cast<sockaddr*>(&address), &size);
        port_ = std::to_string(ntohs(address.sin_port));
    }
    ~LoopbackListener() { close(socket_); }
    // A copy would close the same socket a second time.
    LoopbackListener(const LoopbackListener&) = delete;

    const std::string& Port() const { return port_; }
    // Leaves the visitor waiting for Accept(). With 0 it answers at once; a wait that runs out or
    // fails counts as no visitor.
    bool HasVisitor(int waitMS = 0) const {
        pollfd ready{socket_, POLLIN, 0};
        return poll(&ready, 1, waitMS) == 1;
    }
    // A test that nobody visits must fail, not wait for ever.
    int Accept() const {
        if (!HasVisitor(60'000)) throw std::runtime_error("nobody came to port " + port_);
        // The caller owns the connection and has to close it.
        return accept(socket_, nullptr, nullptr);
    }

  private:
    const int socket_;
    std::string port_;
};

}  // namespace Vellmoor::engine
