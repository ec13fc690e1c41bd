// A server for a test, on threads of its own and on a free port of this machine:
//     TestServer server;
//     Net::ResetURL(server.Address());
//     ...
//     EXPECT_THAT(server.Seen(), ElementsAre(101, 112, 110));
// Its threads write to the log, so it is made after ClearProcessWide() and ends before the next call of it.
// A test that kills a server, or plays as a game does that runs its own, takes ServerProcess.
// The test's folder says so in cmake/House.cmake: TESTS_USE server.
#pragma once

#include <gtest/gtest.h>

#include <cstdio>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "env/game_settings.h"
#include "server/data/accounts.h"
#include "server/server.h"

namespace Vellmoor {

class TestServer {
  public:
    // With a key, clients that log in here open packed files with that one from then on.
    explicit TestServer(const std::string& packKey = "", const std::string& publicAddress = "") {
        settings_.packKey = packKey;
        settings_.publicAddress = publicAddress;
        Start();
    }

    // Clients lose their connection. Start() then opens the same port again, with the same data.
    void Stop() { server_.reset(); }
    void Start() {
        server_.emplace(settings_);
        address_ = server_->Address();
        settings_.port = static_cast<uint16_t>(std::stoi(address_.substr(address_.find(':') + 1)));
    }

    void Offer(const std::string& patchFolder) {
        Stop();
        settings_.patchFolder = patchFolder;
        Start();
    }

    const std::string& Address() const { return address_; }
    std::string PublicKey() const { return server_->PublicKey(); }
    void AddAccount(const std::string& name, const std::string& password) const {
        server::DataFile data(settings_.dataFile);
        EXPECT_TRUE(server::Accounts(data, settings_).Add(name, password));
    }

    // The actions that clients have asked for since the last call, without heartbeats.
    std::vector<int> Seen() {
        std::lock_guard guard(lock_);
        return std::exchange(seen_, {});
    }

  private:
    static std::string NewDataFile() {
        static int count = 0;
        auto folder = engine::DataFolder();
        return folder + "/server" + std::to_string(++count) + ".db";
    }

    void Hear(const engine::LogLine& line) {
        int actionId = 0, msgId = 0;
        if (std::sscanf(line.message.c_str(), "A#%d M#%d", &actionId, &msgId) != 2) return;
        std::lock_guard guard(lock_);
        seen_.push_back(actionId);
    }

    server::Settings settings_{
        .dataFile = NewDataFile(), .port = 0, .gameVersion = GameSettings::GAME_VERSION, .passwordCost = 16};
    std::mutex lock_;
    std::vector<int> seen_;
    engine::LogListener listener_{[this](const engine::LogLine& line) { Hear(line); }};
    std::string address_;
    std::optional<server::Server> server_;
};

}  // namespace Vellmoor
