/*
 * Opens a listening TCP socket on the loopback address and holds it until destruction; the port
 * stays 0 in the request, so the system picks a free one.
 */
#include "online/servers/open_port.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <system_error>

#include "base/errors.h"

namespace Vellmoor {

OpenPort::OpenPort() : socket_(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (bind(socket_, reinterpret_cast<sockaddr*>(&place), sizeof(place)) == 0 &&
        listen(socket_, SOMAXCONN) == 0) {
        return;
    }
    // Read before close(), which may overwrite errno.
    auto reason = std::generic_category().message(errno);
    close(socket_);
    throw Error("no port is free: " + reason);
}

OpenPort::~OpenPort() {
    close(socket_);
}

}  // namespace Vellmoor
