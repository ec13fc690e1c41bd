/*
 * Opens a listening IPv4 socket, or takes over one that is open already, and hands out a socket
 * for each client that comes in. The caller of Accept owns that socket; the listener closes its
 * own.
 */
#include "server/wire/listener.h"

#include <sys/socket.h>
#include <unistd.h>

#include <system_error>

#include "base/errors.h"
#include "server/wire/socket_address.h"

namespace Vellmoor::server {

namespace {
constexpr int mostWaiting = 1024;
}

Listener::Listener(const std::string& address, uint16_t port)
    : socket_(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
    auto place = ToSocketAddress(address, port);
    int on = 1;
    setsockopt(socket_, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on));  // right after the last server's end, too
    if (bind(socket_, reinterpret_cast<sockaddr*>(&place), sizeof(place)) == 0 &&
        listen(socket_, mostWaiting) == 0) {
        return;
    }
    // This is read before close, which may change errno. The destructor won't run after a throw,
    // so the socket is closed here.
    auto reason = std::generic_category().message(errno);
    close(socket_);
    throw Error("the server can't listen at " + address + ":" + std::to_string(port) + ": " + reason);
}

Listener::~Listener() {
    close(socket_);
}

std::string Listener::Address() const {
    return AddressBy(getsockname, socket_);
}

int Listener::Accept() const {
    return accept4(socket_, nullptr, nullptr, SOCK_CLOEXEC);
}

void Listener::Break() const {
    // On Linux this wakes a blocked Accept, while the number stays taken until the destructor.
    shutdown(socket_, SHUT_RDWR);
}

}  // namespace Vellmoor::server
