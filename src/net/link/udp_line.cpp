/*
 * Carries datagrams between this machine and one server over a connected UDP socket. Sending
 * happens on the caller's thread, while a thread of the line's own waits for datagrams and hands
 * them to the callbacks in ears_. A refusal by the peer is no failure in either direction, whereas
 * other lasting errors go back to the sender or to ears_.fail. The end has a fixed order: announce
 * it, wake the listener, wait for it, and only then close the socket.
 */
#include "net/link/udp_line.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <system_error>

#include "base/errors.h"
#include "rdt/rdt_global_options.h"
#include "util/common/clocks.h"

namespace Vellmoor {

namespace {

int OpenSocket(const IPEndPoint& server) {
    // One buffer serves both kinds of address, seen through shortPlace for IPv4. The family lies
    // at the same place in both, so sin6_family below is right for either.
    sockaddr_in6 place{};
    auto* shortPlace = reinterpret_cast<sockaddr_in*>(&place);
    socklen_t size = sizeof(sockaddr_in);
    if (inet_pton(AF_INET, server.address.c_str(), &shortPlace->sin_addr) == 1) {
        shortPlace->sin_family = AF_INET;
        shortPlace->sin_port = htons(server.port);
    } else if (inet_pton(AF_INET6, server.address.c_str(), &place.sin6_addr) == 1) {
        place.sin6_family = AF_INET6;
        place.sin6_port = htons(server.port);
        size = sizeof(place);
    }
    int socket = ::socket(place.sin6_family, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    int whole = IP_PMTUDISC_PROBE;  // even where the system believes that the way is narrower
    setsockopt(socket, IPPROTO_IP, IP_MTU_DISCOVER, &whole, sizeof(whole));
    int buffer = RDTGlobalOptions::ClientUDPBufferSize;
    setsockopt(socket, SOL_SOCKET, SO_RCVBUF, &buffer, sizeof(buffer));
    setsockopt(socket, SOL_SOCKET, SO_SNDBUF, &buffer, sizeof(buffer));
    // For UDP this sends nothing. It fixes the peer, so send needs no address, the system keeps
    // out datagrams from others, and a refusal can be reported as ECONNREFUSED.
    if (connect(socket, reinterpret_cast<sockaddr*>(&place), size) == 0) return socket;
    // Read before close, which may change errno.
    auto reason = std::generic_category().message(errno);
    close(socket);
    throw Error("没有到 " + server.ToText() + " 的路: " + reason);
}

}  // namespace

// RDTClient takes its clock and its line only from such a world, so another one can stand in for
// the real network.
LinkWorld LinkWorld::Real() {
    return {SharedG::LClock, [](const IPEndPoint& server, LineEars ears) {
                return std::make_unique<UdpLine>(server, std::move(ears));
            }};
}

UdpLine::UdpLine(const IPEndPoint& server, LineEars ears)
    : ears_(std::move(ears)), socket_(OpenSocket(server)) {
    // Without a hear callback no thread is started, and the line only sends.
    if (ears_.hear) listening_.emplace().Start([this] { Listen(); }, "UdpLine.Listen");
}

// The socket's number may soon belong to somebody else, so it is closed after the thread's end.
UdpLine::~UdpLine() {
    // Set before shutdown wakes recv, so that Listen finds it and leaves without reporting a
    // failure.
    ends_ = true;
    shutdown(socket_, SHUT_RDWR);
    listening_.reset();
    close(socket_);
}

int UdpLine::Send(std::string_view datagram) {
    // The system tells here, too, that nobody listened to an earlier datagram.
    for (int tries = 0; tries < 2; ++tries) {
        if (send(socket_, datagram.data(), datagram.size(), MSG_NOSIGNAL) >= 0) return 0;
        if (errno != ECONNREFUSED) return errno;
    }
    // Two refusals in a row count as a lost datagram, which UDP allows at any time.
    return 0;
}

void UdpLine::Listen() const {
    // 65536 bytes are more than a UDP datagram can hold, so none is cut short.
    std::string buffer(1 << 16, '\0');
    while (!ends_) {
        auto size = recv(socket_, buffer.data(), buffer.size(), 0);
        if (ends_) return;
        if (size > 0) {
            // substr makes a copy, which leaves the buffer free for the next datagram. An empty
            // datagram is passed over.
            ears_.hear(buffer.substr(0, static_cast<size_t>(size)));
        } else if (size < 0 && errno != ECONNREFUSED && errno != EINTR && errno != EMSGSIZE) {
            // Reports once and ends the thread; the errors excluded above concern a single
            // datagram or call, and listening goes on after them.
            return ears_.fail(errno);
        }
    }
}

}  // namespace Vellmoor
