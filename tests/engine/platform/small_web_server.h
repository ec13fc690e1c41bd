// A web server on this machine that answers each request as the test wants it.
#pragma once

#include <atomic>
#include <functional>
#include <string>
#include <thread>
#include <vector>

#include "engine/platform/loopback_listener.h"

namespace Vellmoor::engine {

class SmallWebServer {
  public:
    // Gives the whole answer, from the status line on, for the text of a whole request. An empty one keeps
    // the client waiting.
    using Handler = std::function<std::string(const std::string& request)>;

    explicit SmallWebServer(Handler handler)
        : handler_(std::move(handler)), thread_(&SmallWebServer::Serve, this) {}
    ~SmallWebServer() {
        ends_ = true;
        thread_.join();
        for (int client : waiting_) close(client);
    }

    std::string Url() const { return "http://127.0.0.1:" + listener_.Port(); }

    static std::string Answer(const std::string& body, const std::string& status = "200 OK") {
        return "HTTP/1.1 " + status + "\r\nContent-Length: " + std::to_string(body.size()) +
               "\r\nConnection: close\r\n\r\n" + body;
    }

  private:
    void Serve() {
        while (!ends_) {
            if (listener_.HasVisitor(10)) ServeOne(listener_.Accept());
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
    const LoopbackListener listener_;
    std::atomic<bool> ends_ = false;
    std::vector<int> waiting_;
    std::thread thread_;  // the last, for it uses the others
};

}  // namespace Vellmoor::engine
