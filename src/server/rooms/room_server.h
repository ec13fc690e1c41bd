// Serves all rooms on one thread, over one UDP port.
#pragma once

#include <atomic>
#include <string>
#include <string_view>

#include "server/rooms/rooms.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor::server {

class RoomServer {
  public:
    // Port 0 takes a free one. Raises an error when that address or port can't be had. Files for download lie
    // in the folder.
    RoomServer(const std::string& address, uint16_t port, const std::string& folder);
    ~RoomServer();
    RoomServer(const RoomServer&) = delete;

    uint16_t Port() const;
    Rooms& GetRooms() { return rooms_; }

  private:
    void Serve();
    void TakeAll();
    void Send(const Peer& to, std::string_view datagram) const;

    const int socket_;
    Rooms rooms_;
    std::atomic<bool> ends_ = false;
    KTThread thread_;
};

}  // namespace Vellmoor::server
