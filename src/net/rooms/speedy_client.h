// How much a line carries: random messages for some seconds, up, down or both.
#pragma once

#include "net/rooms/room_test_client.h"
#include "rdt/rooms/room_setups.h"

namespace Vellmoor {

class SpeedyClient : public RoomTestClient {
  public:
    static std::shared_ptr<SpeedyClient> Start(const User& user, SpeedyDirection direction, int32_t seconds,
                                               const Calls& calls);

  private:
    SpeedyClient(const User& user, const Calls& calls) : RoomTestClient(user, calls, "发送线程") {}
    void MainThread() override;
    void PlayerLink_RecvData(std::string_view data) override;

    RandomUDRoomSetup setup_;
};

}  // namespace Vellmoor
