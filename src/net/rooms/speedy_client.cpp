/*
 * Loads a line with random messages for a set time and closes it by an exchange of `bye`. Start
 * fills in the setup that both the room and MainThread follow; MainThread sends, and
 * PlayerLink_RecvData waits for the other side's `bye`.
 */
#include "net/rooms/speedy_client.h"

#include "net/rooms/speedy_logger.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

std::shared_ptr<SpeedyClient> SpeedyClient::Start(const User& user, SpeedyDirection direction,
                                                  int32_t seconds, const Calls& calls) {
    auto client = std::shared_ptr<SpeedyClient>(new SpeedyClient(user, calls));
    client->setup_.UserName = user.name;
    client->setup_.Direction = direction;
    client->setup_.RunningSeconds = seconds;
    // The room outlives the run: 5 seconds give the minimum of 20000 ms, 30 seconds give 60000 ms.
    client->CreateRoom(RandomUDRoomSetup::ROOM_LOGIC_PK, KTSmartJsonExtensions::KTSmartToJson(client->setup_),
                       1000 * std::max(20, 2 * seconds));
    return client;
}

void SpeedyClient::MainThread() {
    Stopwatch watch;
    watch.Start();
    RandomMessages messages;
    if (setup_.NeedUp()) {
        bool isThrough = SendAll([&]() -> std::optional<std::string> {
            // Running out of time ends SendAll with true, so `bye` still follows.
            if (watch.Elapsed() > std::chrono::seconds(setup_.RunningSeconds)) return std::nullopt;
            return messages.Next();
        });
        if (!isThrough) return;
    }
    speedy::logger->Info("BYE>>");
    Link()->Send(bye);
}

void SpeedyClient::PlayerLink_RecvData(std::string_view data) {
    if (data != bye) return;  // counted by the link
    speedy::logger->Info("收到BYE，Close>>");
    Link()->CloseGracefully();
}

}  // namespace Vellmoor
