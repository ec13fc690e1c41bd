// The system's form of an address, and the text that people and settings use.
#pragma once

#include <netinet/in.h>
#include <sys/socket.h>

#include <cstdint>
#include <string>

namespace Vellmoor::server {

// Raises a FormatError for what is no IPv4 address: a game takes its server's port from behind the first
// colon.
sockaddr_in ToSocketAddress(const std::string& address, uint16_t port);

// "127.0.0.1:9003", by getsockname or getpeername.
std::string AddressBy(decltype(getsockname) ask, int socket);

}  // namespace Vellmoor::server
