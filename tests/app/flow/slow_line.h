// A line to a server on this machine that lets some answers through, and holds back all others until it is
// told to go on. Or somebody sits on it who answers in the server's place.
#pragma once

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <functional>
#include <string>
#include <thread>
#include <vector>

#include "engine/platform/loopback_listener.h"

namespace Vellmoor {

class SlowLine {
  public:
    SlowLine(const std::string& server, int quickAnswers)
        : port_(std::stoi(server.substr(server.find(':') + 1))), quickAnswers_(quickAnswers) {}
    ~SlowLine() {
        ends_ = true;
        thread_.join();
        for (const auto& call : calls_) {
            close(call.client);
            close(call.server);
        }
    }

    std::string Address() const { return "127.0.0.1:" + listener_.Port(); }
    void GoOn() { quickAnswers_ = 1'000'000; }

    // Gives an answer to what a client sends, or nothing to let it through. Before the first client comes.
    using Forger = std::function<std::string(const std::string& question)>;
    void Let(Forger forger) { forger_ = std::move(forger); }

  private:
    struct Call {
        int client, server;
        std::string answers;  // that the client hasn't been given
    };

    void Run() {
        while (!ends_) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            if (listener_.HasVisitor()) calls_.push_back({listener_.Accept(), Connect(), ""});
            for (auto& call : calls_) {
                auto questions = Read(call.client);
                if (auto lie = forger_ && !questions.empty() ? forger_(questions) : ""; !lie.empty()) {
                    send(call.client, lie.data(), lie.size(), MSG_NOSIGNAL);
                    continue;
                }
                send(call.server, questions.data(), questions.size(), MSG_NOSIGNAL);
                call.answers += Read(call.server);
                if (call.answers.empty() || quickAnswers_ == 0) continue;
                --quickAnswers_;
                send(call.client, call.answers.data(), call.answers.size(), MSG_NOSIGNAL);
                call.answers.clear();
            }
        }
    }
    int Connect() const {
        int connection = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in place{.sin_family = AF_INET, .sin_port = htons(static_cast<uint16_t>(port_))};
        place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        connect(connection, reinterpret_cast<const sockaddr*>(&place), sizeof(place));
        return connection;
    }
    static std::string Read(int connection) {
        char bytes[65536];
        auto count = recv(connection, bytes, sizeof(bytes), MSG_DONTWAIT);
        return {bytes, count > 0 ? static_cast<size_t>(count) : 0};
    }

    const int port_;
    const engine::LoopbackListener listener_;
    std::vector<Call> calls_;
    std::atomic<bool> ends_ = false;
    std::atomic<int> quickAnswers_;
    Forger forger_;
    std::thread thread_{[this] { Run(); }};
};

}  // namespace Vellmoor
