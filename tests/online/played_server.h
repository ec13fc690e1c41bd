// A server that gives the same answer whenever it is asked for an action, for what a real one doesn't say.
#pragma once

#include <atomic>
#include <map>
#include <thread>

#include "net/client/small_server.h"

namespace Vellmoor {

class PlayedServer {
  public:
    explicit PlayedServer(std::map<int, std::string> answers) : answers_(std::move(answers)) {}
    ~PlayedServer() {
        ends_ = true;
        thread_.join();
    }
    std::string Url() const { return server_.Url(); }

  private:
    void Play() {
        while (!ends_) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            if (server_.HasVisitor()) peers_.push_back(server_.Accept());
            for (const auto& peer : peers_) {
                if (!peer.HasInput()) continue;
                auto request = peer.Read();
                if (!request.empty()) peer.Answer(request, answers_.at(std::stoi(request["actionId"])));
            }
        }
    }

    const std::map<int, std::string> answers_;
    const SmallServer server_;
    std::vector<Peer> peers_;
    std::atomic<bool> ends_ = false;
    std::thread thread_{[this] { Play(); }};
};

}  // namespace Vellmoor
