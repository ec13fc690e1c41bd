/*
 * Moves datagrams between one UDP socket and the rooms. The thread in Serve sleeps in poll until
 * something arrives or the rooms' next update is due, hands over a batch of what came, and then
 * lets the rooms update; what they want to say comes back through Send on the same thread. The
 * constructor opens the socket before it starts that thread, so a port that can't be had raises
 * its error there. Serve closes the socket itself when its loop ends.
 */
#include "server/rooms/room_server.h"

#include <poll.h>
#include <unistd.h>

#include <system_error>

#include "base/errors.h"
#include "engine/platform/log.h"
#include "server/wire/socket_address.h"
#include "util/common/clocks.h"

namespace Vellmoor::server {

namespace {

int OpenSocket(const std::string& address, uint16_t port) {
    auto place = ToSocketAddress(address, port);
    int socket = ::socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC | SOCK_NONBLOCK, 0);
    // Nothing is cut up on its way: clients find out what passes.
    int whole = IP_PMTUDISC_PROBE;
    setsockopt(socket, IPPROTO_IP, IP_MTU_DISCOVER, &whole, sizeof(whole));
    int buffer = RDTGlobalOptions::ServerUDPBufferSize;
    setsockopt(socket, SOL_SOCKET, SO_RCVBUF, &buffer, sizeof(buffer));
    setsockopt(socket, SOL_SOCKET, SO_SNDBUF, &buffer, sizeof(buffer));
    if (bind(socket, reinterpret_cast<sockaddr*>(&place), sizeof(place)) == 0) return socket;
    // Read before close, which may change errno.
    auto reason = std::generic_category().message(errno);
    close(socket);
    throw Error("the server can't open rooms at " + address + ":" + std::to_string(port) + ": " + reason);
}

}  // namespace

RoomServer::RoomServer(const std::string& address, uint16_t port, const std::string& folder)
    : socket_(OpenSocket(address, port)),
      rooms_(
          SharedG::LClock, [this](const Peer& to, std::string_view datagram) { Send(to, datagram); },
          folder) {
    // Started last, when the members that Serve uses are all built.
    thread_.Start([this] { Serve(); }, "RoomServer.Serve");
}

RoomServer::~RoomServer() {
    // Serve notices this after its current round, in which poll waits 100 ms at most.
    ends_ = true;
}

uint16_t RoomServer::Port() const {
    sockaddr_in place{};
    socklen_t size = sizeof(place);
    // Asked of the system, because for port 0 it chose the number at bind.
    getsockname(socket_, reinterpret_cast<sockaddr*>(&place), &size);
    return ntohs(place.sin_port);
}

void RoomServer::Serve() {
    constexpr int64_t longestPause = 100;  // ms, until it looks whether it shall end
    while (!ends_) {
        // An update that is overdue gives 0, so poll only looks and returns; one that is 5000 ms
        // away gives 100.
        auto pause = std::clamp<int64_t>(rooms_.NextUpdate() - SharedG::LClock(), 0, longestPause);
        pollfd ready{socket_, POLLIN, 0};
        if (poll(&ready, 1, static_cast<int>(pause)) > 0) TakeAll();
        rooms_.Update();
    }
    close(socket_);
}

// What has come, but not without end: acknowledgements wait for it.
void RoomServer::TakeAll() {
    // Leftovers keep the socket ready, so the next round goes on with them right after the rooms'
    // update.
    constexpr int most = 64;
    // 65536 bytes hold the largest UDP datagram there can be, so none is cut off.
    std::string buffer(1 << 16, '\0');
    for (int i = 0; i < most; ++i) {
        sockaddr_in from{};
        socklen_t fromSize = sizeof(from);
        auto size =
            recvfrom(socket_, buffer.data(), buffer.size(), 0, reinterpret_cast<sockaddr*>(&from), &fromSize);
        // The socket doesn't block: this is also how an empty queue shows. A datagram of 0 bytes
        // is no error and goes on.
        if (size < 0) return;
        engine::Guarded("a datagram for the rooms", [&] {
            rooms_.Take({ntohl(from.sin_addr.s_addr), ntohs(from.sin_port)},
                        buffer.substr(0, static_cast<size_t>(size)));
        });
    }
}

// What the system doesn't take is lost like any other datagram.
void RoomServer::Send(const Peer& to, std::string_view datagram) const {
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(to.host);
    place.sin_port = htons(to.port);
    sendto(socket_, datagram.data(), datagram.size(), 0, reinterpret_cast<sockaddr*>(&place), sizeof(place));
}

}  // namespace Vellmoor::server
