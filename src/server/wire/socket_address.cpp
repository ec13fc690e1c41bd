/*
 * Translates between dotted IPv4 text and the sockaddr_in that socket calls take, in both
 * directions.
 */
#include "server/wire/socket_address.h"

#include <arpa/inet.h>

#include "base/errors.h"

namespace Vellmoor::server {

sockaddr_in ToSocketAddress(const std::string& address, uint16_t port) {
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_port = htons(port);
    // inet_pton looks up no names, so "localhost" is refused.
    if (inet_pton(AF_INET, address.c_str(), &place.sin_addr) != 1) {
        throw FormatError(address + " is no IPv4 address");
    }
    return place;
}

std::string AddressBy(decltype(getsockname) ask, int socket) {
    sockaddr_in place{};
    socklen_t size = sizeof(place);
    ask(socket, reinterpret_cast<sockaddr*>(&place), &size);
    char text[INET_ADDRSTRLEN] = "";
    inet_ntop(AF_INET, &place.sin_addr, text, sizeof(text));
    return std::string(text) + ":" + std::to_string(ntohs(place.sin_port));
}

}  // namespace Vellmoor::server
