// How long a file takes on a line: one up, one down, or both at once. What comes down is counted, not kept.
#pragma once

#include "net/rooms/room_test_client.h"
#include "util/tasks/auto_reset_event.h"

namespace Vellmoor {

class FileUpDownClient : public RoomTestClient {
  public:
    struct Files {
        std::string upLocal, upRemote, downRemote;  // without a name there is none
    };

    static std::shared_ptr<FileUpDownClient> Start(const User& user, const Files& files, const Calls& calls);

  private:
    FileUpDownClient(const User& user, const Files& files, const Calls& calls)
        : RoomTestClient(user, calls, "主线程"), files_(files) {}
    void MainThread() override;
    void PlayerLink_RecvData(std::string_view data) override;

    const Files files_;
    std::optional<uint32_t> fileLength_;
    uint32_t received_ = 0;
    AutoResetEvent receiveCompeleted_;
};

}  // namespace Vellmoor
