// Tries a line out: has a room made, enters it, and carries data there and back until the room is done with
// it. What the two kinds of it share.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "backend/game_service.h"
#include "net/link/rdt_client.h"
#include "util/tasks/interlocked_flag.h"

namespace Vellmoor {

class RoomTestClient : public std::enable_shared_from_this<RoomTestClient> {
  public:
    struct User {
        std::string name;
        uint32_t id = 0;
        uint8_t sessionId = 0;
        RDTClient::Settings link;  // room for records
    };
    struct Calls {
        // Asks the platform for a room, and gives its answer on.
        using Answered = std::function<void(const GameService::CreateRoomResponse&)>;
        std::function<void(const GameService::CreateRoomAsGuest& request, Answered answered)> rest;
        // Comes twice: at the last status, and at the end of the link's thread.
        std::function<void(IPlayerLink& link)> exit;
        std::function<void(const std::string& message)> error;
    };
    virtual ~RoomTestClient() = default;

    // None until there is a room.
    std::shared_ptr<RDTClient> Link() const { return link_; }

  protected:
    RoomTestClient(User user, Calls calls, const char* threadName)
        : user_(std::move(user)), calls_(std::move(calls)), threadName_(threadName) {}

    void CreateRoom(const char* roomLogicPK, const std::string& setup, int32_t expireMS);
    // A thread of its own from the moment at which the link is connected.
    virtual void MainThread() = 0;
    virtual void PlayerLink_RecvData(std::string_view data) = 0;

    // Sends what `next` gives, until it gives nothing, as quickly as the line takes it. False when the link
    // ends first.
    bool SendAll(const std::function<std::optional<std::string>()>& next);

    const User user_;

  private:
    void Enter(const GameService::CreateRoomResponse& response);
    void PlayerLink_Event(PlayerLinkStatus status);
    void RunMainThread();
    bool WaitForRoom(int64_t most);
    int64_t WindowSize() const;

    const Calls calls_;
    const char* const threadName_;  // in the log
    const char* roomLogicPK_ = "";
    std::shared_ptr<RDTClient> link_;
    InterlockedFlag sendThreadRunning_;
};

}  // namespace Vellmoor
