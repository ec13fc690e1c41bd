#include "attic/network/mtu_peeker.h"

#include <netdb.h>
#include <netinet/in.h>
#include <netinet/ip_icmp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <optional>
#include <span>
#include <system_error>

#include "base/errors.h"
#include "log/kt_log_manager.h"
#include "util/common/clocks.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("MTUPeeker");

// Sends echoes to one host, and never lets them be cut up.
class Echo {
  public:
    explicit Echo(const std::string& host)
        : socket_(socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, IPPROTO_ICMP)) {
        if (socket_ < 0) throw std::system_error(errno, std::generic_category(), "echoes");
        int on = 1, whole = IP_PMTUDISC_PROBE;
        setsockopt(socket_, IPPROTO_IP, IP_MTU_DISCOVER, &whole, sizeof(whole));
        setsockopt(socket_, IPPROTO_IP, IP_RECVTTL, &on, sizeof(on));
        addrinfo wanted{}, *found = nullptr;
        wanted.ai_family = AF_INET;
        bool isReached = getaddrinfo(host.c_str(), nullptr, &wanted, &found) == 0 &&
                         connect(socket_, found->ai_addr, found->ai_addrlen) == 0;
        if (found != nullptr) freeaddrinfo(found);
        if (isReached) return;
        close(socket_);
        throw Error("没有到 " + host + " 的路");
    }
    ~Echo() { close(socket_); }
    Echo(const Echo&) = delete;

    // The system's error, ETIMEDOUT when nothing has come back, or 0.
    int Send(int32_t size, int32_t timedout, MTUPeeker::Result& result) {
        std::string packet(sizeof(icmphdr) + static_cast<size_t>(size), '\0');
        icmphdr head{};
        head.type = ICMP_ECHO;
        head.un.echo.sequence = htons(++sequence_);
        std::memcpy(packet.data(), &head, sizeof(head));
        int64_t begin = SharedG::LClock();
        if (send(socket_, packet.data(), packet.size(), 0) < 0) return errno;
        for (int64_t left = timedout; left > 0; left = begin + timedout - SharedG::LClock()) {
            pollfd ready{socket_, POLLIN, 0};
            if (poll(&ready, 1, static_cast<int>(left)) <= 0) break;
            auto ttl = Receive(packet);
            if (!ttl) continue;  // the answer to an earlier one
            result = {size, SharedG::LClock() - begin, *ttl};
            return 0;
        }
        return ETIMEDOUT;
    }

  private:
    std::optional<int32_t> Receive(std::span<char> packet) const {
        alignas(cmsghdr) char control[CMSG_SPACE(sizeof(int))];
        iovec place{packet.data(), packet.size()};
        msghdr message{};
        message.msg_iov = &place;
        message.msg_iovlen = 1;
        message.msg_control = control;
        message.msg_controllen = sizeof(control);
        icmphdr head{};
        if (recvmsg(socket_, &message, 0) < static_cast<ssize_t>(sizeof(head))) return std::nullopt;
        std::memcpy(&head, packet.data(), sizeof(head));
        if (head.un.echo.sequence != htons(sequence_)) return std::nullopt;
        int32_t ttl = 0;
        auto* facts = CMSG_FIRSTHDR(&message);
        if (facts != nullptr && facts->cmsg_type == IP_TTL) std::memcpy(&ttl, CMSG_DATA(facts), sizeof(ttl));
        return ttl;
    }

    const int socket_;
    uint16_t sequence_ = 0;
};

}  // namespace

MTUPeeker::Result MTUPeeker::Get(const std::string& remoteHost, int32_t timedout, int32_t maxRetry) {
    Echo echo(remoteHost);
    Result result;
    for (int32_t size : std::span(MTUConsts::PossibleMtu).subspan(1)) {
        int error = ETIMEDOUT;
        for (int tries = 0; error == ETIMEDOUT && tries < maxRetry; ++tries)
            error = echo.Send(size, timedout, result);
        if (error != 0) {
            logger->Debug("Ping {0} len[{1}]: Error [{2}]",
                          {remoteHost, size, std::generic_category().message(error)});
            break;
        }
        logger->Debug("Ping {0} len[{1}]: [Success, TTL={2}, RTT={3}]",
                      {remoteHost, size, result.TTL, result.RTT});
    }
    return result;
}

}  // namespace Vellmoor
