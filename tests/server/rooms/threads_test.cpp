// The same with real threads, sockets and time, on this machine alone.
#include <gmock/gmock.h>

#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "net/rooms/file_up_down_client.h"
#include "net/rooms/speedy_client.h"
#include "server/rooms/room_server.h"

namespace Vellmoor {
namespace {

// Sends messages and files between real clients and a room server over the loopback address, each
// side on its own threads. Nothing is stepped here: the tests poll until the client's threads have
// released it and then look at the counters. The time a link may stay silent is a global option,
// stretched by the fixture and put back afterwards.
class RealLine : public testing::Test {
  protected:
    // However slow this machine is.
    RealLine() { RDTGlobalOptions::MaxTimeNoData = std::chrono::minutes(5); }
    // The option outlives the fixture, and other tests in the process count on five seconds.
    ~RealLine() override { RDTGlobalOptions::MaxTimeNoData = std::chrono::seconds(5); }

    RoomTestClient::Calls Calls() {
        return {[this](const auto& request, auto answered) {
                    // The room is made by a direct call and answered at once, with no request over
                    // the wire. Only the key of the answer is kept; the address becomes the port
                    // this server really got.
                    auto response = server_.GetRooms().Create(request);
                    auto& place = response.RoomInfo.RoomEndPoint;
                    place = {static_cast<uint32_t>(place.RoomKey), {"127.0.0.1", server_.Port()}};
                    answered(response);
                },
                [](IPlayerLink&) {}, [](const std::string& message) { ADD_FAILURE() << message; }};
    }
    // Until its threads have let go of it.
    static std::shared_ptr<RDTClient> WaitFor(const std::shared_ptr<RoomTestClient>& client) {
        // The caller must hold exactly one reference, and passing it by const reference adds none.
        // Whatever is above one belongs to the client's threads or callbacks.
        while (client.use_count() > 1) {
            // Reads the status from this thread while the others are changing it.
            client->Link()->VerboseStatus();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_EQ(client->Link()->ExitMessage(), "正常退出");
        return client->Link();
    }

    // Declared before the server so that it is still there while the server's threads end.
    const engine::LogListener quiet_{[](const engine::LogLine&) {}, true};
    const std::string folder_ = engine::DataFolder() + "/rooms";
    // With port 0 the system picks a free one, so runs side by side don't collide.
    server::RoomServer server_{"127.0.0.1", 0, folder_};
};

TEST_F(RealLine, CarriesMessagesUpAndDown) {
    std::shared_ptr<RoomTestClient> one =
        SpeedyClient::Start({.name = "one", .sessionId = 1}, SpeedyDirection::BOTH, 1, Calls());
    // Runs beside the first one with the same session id, so the server can't tell them apart by
    // that alone.
    std::shared_ptr<RoomTestClient> two =
        SpeedyClient::Start({.name = "two", .sessionId = 1}, SpeedyDirection::UP, 1, Calls());
    auto link = WaitFor(one);
    EXPECT_GT(link->DebugInfo().AppData.Send.Size(), 0);
    EXPECT_GT(link->DebugInfo().AppData.Recv.Size(), 0);
    WaitFor(two);
}

TEST_F(RealLine, CarriesFilesUpAndDown) {
    engine::WriteFile(folder_ + "/down", std::string(200'000, 'd'));
    auto up = engine::DataFolder() + "/up";
    engine::WriteFile(up, std::string(100'000, 'u'));
    std::shared_ptr<RoomTestClient> client = FileUpDownClient::Start(
        {.name = "files"}, {.upLocal = up, .upRemote = "up", .downRemote = "down"}, Calls());
    auto link = WaitFor(client);
    // More than the file may be counted, such as its head, hence no exact number.
    EXPECT_GE(link->DebugInfo().AppData.Recv.Size(), 200'000);
}

TEST_F(RealLine, AClosedPortIsSilence) {
    // Replaces the five minutes of the fixture, which this test would otherwise have to sit out.
    RDTGlobalOptions::MaxTimeNoData = std::chrono::milliseconds(300);
    auto client = RDTClient::Create({});
    constexpr int64_t longPass = 50;
    client->MinUpdateInterval = longPass;
    int64_t begin = SharedG::LClock();
    // Set on a thread of the client and captured by reference, so the wait below also lasts until
    // nobody else holds the client.
    std::atomic<bool> hasEnded = false;
    client->Connect({.server = R"({"InternetIP":"127.0.0.1","InternetPort":1})"},
                    [&](RDTClient&, PlayerLinkStatus) { hasEnded = true; });
    while (!hasEnded || client.use_count() > 1) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    EXPECT_EQ(client->ExitMessage(), "超时");
    // The loop may not turn faster than its least interval, with one millisecond allowed for
    // rounding. In 300 milliseconds six rounds pass, 6 * 49 = 294, but seven would be 343.
    EXPECT_LE(client->Facts().LoopCount * (longPass - 1), SharedG::LClock() - begin);
}

}  // namespace
}  // namespace Vellmoor
