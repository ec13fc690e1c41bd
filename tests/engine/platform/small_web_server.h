// A web server on this machine that answers each request as the test wants it.
#pragma once

#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <functional>
#include <string>
#include <thread>

namespace Vellmoor::engine {

class SmallWebServer {
  public:
    // Gives the whole answer, from the status line on, for the text of a whole request. An empty one keeps
    // the client waiting.
    using Handler = std::function<std::string(const std::string& request)>;

    explicit SmallWebServer(Handler handler)
        : handler_(std::move(handler)), listener_(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof(address);
        bind(listener_, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener_, 64);
        getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
        url_ = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        thread_ = std::thread(&SmallWebServer::Serve, this);
    }
    ~SmallWebServer() {
        ends_ = true;
        thread_.join();
        for (int client : waiting_) close(client);
        close(listener_);
    }

    const std::string& Url() const { return url_; }

    static std::string Answer(const std::string& body, const std::string& status = "200 OK") {
        return "HTTP/1.1 " + status + "\r\nContent-Length: " + std::to_string(body.size()) +
               "\r\nConnection: close\r\n\r\n" + body;
    }

  private:
    void Serve() {
        while (!ends_) {
            pollfd ready{listener_, POLLIN, 0};
            if (poll(&ready, 1, 10) == 1) ServeOne(accept(listener_, nullptr, nullptr));
        }
    }

    void ServeOne(int client) {
        std::string request = ReadRequest(client);
        std::string answer = IsWhole(request) ? handler_(request) : "";  // a client may give up before
        if (answer.empty()) {
            waiting_.push_back(client);
            return;
        }
        for (size_t sent = 0; sent < answer.size();) {
            auto count = send(client, answer.data() + sent, answer.size() - sent, MSG_NOSIGNAL);
            if (count <= 0) break;
            sent += static_cast<size_t>(count);
        }
        close(client);
    }

    static std::string ReadRequest(int client) {
        std::string request;
        char piece[65536];
        while (!IsWhole(request)) {
            auto count = recv(client, piece, sizeof(piece), 0);
            if (count <= 0) break;
            request.append(piece, static_cast<size_t>(count));
        }
        return request;
    }

    static bool IsWhole(const std::string& request) {
        auto head = request.find("\r\n\r\n");
        if (head == std::string::npos) return false;
        auto length = request.find("Content-Length: ");
        size_t body = length < head ? std::stoul(request.substr(length + 16)) : 0;
        return request.size() >= head + 4 + body;
    }

    const Handler handler_;
    const int listener_;
    std::string url_;
    std::atomic<bool> ends_ = false;
    std::vector<int> waiting_;
    std::thread thread_;
};

}  // namespace Vellmoor::engine
