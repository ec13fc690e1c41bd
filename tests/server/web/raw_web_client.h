// A web client that writes its requests byte by byte, so that it can also write wrong ones.
#pragma once

#include <string>
#include <string_view>

#include "server/raw_connection.h"

namespace Vellmoor {

class RawWebClient : public RawConnection {
  public:
    using RawConnection::RawConnection;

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
};

}  // namespace Vellmoor
