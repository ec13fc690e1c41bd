// A connection of a test to a server, byte by byte.
#pragma once

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <string>
#include <string_view>

namespace Vellmoor {

class RawConnection {
  public:
    // From another address of this machine, where one is named.
    explicit RawConnection(const std::string& address, const char* from = nullptr)
        : socket_(socket(AF_INET, SOCK_STREAM, 0)) {
        if (from != nullptr) ComeFrom(from);
        auto colon = address.find(':');
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_port = htons(static_cast<uint16_t>(std::stoi(address.substr(colon + 1))));
        inet_pton(AF_INET, address.substr(0, colon).c_str(), &place.sin_addr);
        timeval patience{.tv_sec = 120, .tv_usec = 0};
        setsockopt(socket_, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof(patience));
        EXPECT_EQ(connect(socket_, reinterpret_cast<sockaddr*>(&place), sizeof(place)), 0);
    }
    ~RawConnection() { close(socket_); }
    RawConnection(const RawConnection&) = delete;

    // False once the server has hung up.
    bool Write(std::string_view bytes) const {
        while (!bytes.empty()) {
            auto count = send(socket_, bytes.data(), bytes.size(), MSG_NOSIGNAL);
            if (count <= 0) return false;
            bytes.remove_prefix(static_cast<size_t>(count));
        }
        return true;
    }

  protected:
    const int socket_;

  private:
    void ComeFrom(const char* address) const {
        sockaddr_in place{};
        place.sin_family = AF_INET;
        inet_pton(AF_INET, address, &place.sin_addr);
        EXPECT_EQ(bind(socket_, reinterpret_cast<sockaddr*>(&place), sizeof(place)), 0);
    }
};

}  // namespace Vellmoor
