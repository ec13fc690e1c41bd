// A player's game on a screen in memory, and a real server beside it on this machine. Time goes by as it does
// outside, for the server doesn't wait.
#pragma once

#include <chrono>
#include <thread>

#include "engine/platform/settings.h"
#include "net/client/action_client_booter.h"
#include "net/connection/socket_options.h"
#include "net/wire/net_writer.h"
#include "online/online_services.h"
#include "online/servers/player_server.h"
#include "online/session/net.h"
#include "online/session/session.h"
#include "server/test_server.h"
#include "ui/framework/windows.h"
#include "util/container/container.h"

namespace Vellmoor {

class Online : public Windows {
  protected:
    using Events = std::vector<std::string>;

    Online() {
        NetWriterConfig::ForceOldProtocol = true;
        ContainerBySvc::ColdBind();
        ActionClientBooter::IceBind();
        ActionClientBooter::ColdBind();
        Container::Register<SctSocketOptionsDevOnly>([] { return MakeShared<SctSocketOptionsDevOnly>(); });
        RegisterOnlineServices();
        PlayOn(server);
    }

    static void PlayOn(const TestServer& server) {
        engine::Settings().Set(PlayerServer::INDEXSERVER_ADDR, server.Address());
        engine::Settings().Set(PlayerServer::SERVER_PUBLIC_KEY, server.PublicKey());
    }

    // Plays on until that is so, or until it takes too long. While the machine has no time for this test,
    // hardly any passes in the game either: the server has none, too, and nobody should give up on it.
    bool Until(const std::function<bool()>& isSo) {
        using Seconds = std::chrono::duration<float>;
        constexpr Seconds patience{20}, longestFrame{0.05f};
        auto last = std::chrono::steady_clock::now();
        for (Seconds passed{0}; !isSo();) {
            if (passed > patience) return false;
            std::this_thread::sleep_for(std::chrono::milliseconds(2));
            auto now = std::chrono::steady_clock::now();
            auto frame = std::min<Seconds>(now - std::exchange(last, now), longestFrame);
            Pass(speed * frame.count());
            passed += frame;
        }
        return true;
    }
    // So many events, or as many as there are by then.
    Events After(size_t count) {
        Until([&] { return events.size() >= count; });
        return std::exchange(events, {});
    }

    // Notes down what comes of a request.
    auto Note(const std::string& name) {
        return [this, name](const auto&... answer) {
            std::string line = name;
            ((line += " " + Value(answer).ToText()), ...);
            events.push_back(line);
        };
    }
    ServerTools::Failure Failed(const std::string& name) {
        return [this, name](ErrorCode code, const std::string&) {
            events.push_back(name + " failed: " + NameOf(code));
        };
    }

    // Saves wait while it isn't.
    static bool IsSessionWhole() { return Net::Instance() && !Net::Instance()->ActionQueuePaused(); }

    void EnterGameServer() {
        ServerTools::SelectServer(server.Address(), Note("entered"), Failed("entered"));
        ASSERT_THAT(After(1), testing::ElementsAre("entered"));
        server.Seen();
    }

    TestServer server;
    Events events;
    float speed = 1;  // of the game's time, for long pauses
};

}  // namespace Vellmoor
