// A web client that writes its requests byte by byte, so that it can also write wrong ones.
#pragma once

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <string>
#include <string_view>

namespace Vellmoor {

class RawWebClient {
  public:
    explicit RawWebClient(const std::string& address) : socket_(socket(AF_INET, SOCK_STREAM, 0)) {
        auto colon = address.find(':');
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_port = htons(static_cast<uint16_t>(std::stoi(address.substr(colon + 1))));
        inet_pton(AF_INET, address.substr(0, colon).c_str(), &place.sin_addr);
        timeval patience{.tv_sec = 120, .tv_usec = 0};
        setsockopt(socket_, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof(patience));
        EXPECT_EQ(connect(socket_, reinterpret_cast<sockaddr*>(&place), sizeof(place)), 0);
    }
    ~RawWebClient() { close(socket_); }
    RawWebClient(const RawWebClient&) = delete;

    // False once the server has hung up.
    bool Write(std::string_view bytes) const {
        while (!bytes.empty()) {
            auto count = send(socket_, bytes.data(), bytes.size(), MSG_NOSIGNAL);
            if (count <= 0) return false;
            bytes.remove_prefix(static_cast<size_t>(count));
        }
        return true;
    }
    // All that comes until the server hangs up.
    std::string ReadAll() const {
        std::string all, part(65536, '\0');
        for (ssize_t count; (count = recv(socket_, part.data(), part.size(), 0)) > 0;)
            all.append(part, 0, static_cast<size_t>(count));
        return all;
    }

    static std::string Ask(const std::string& address, const std::string& method, const std::string& path,
                           const std::string& body = "", const std::string& headers = "") {
        RawWebClient client(address);
        client.Write(method + " " + path + " HTTP/1.1\r\nHost: x\r\nConnection: close\r\n" + headers +
                     "Content-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body);
        return client.ReadAll();
    }

  private:
    const int socket_;
};

}  // namespace Vellmoor
