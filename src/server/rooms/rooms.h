// The rooms of a server, and everybody in them. It has neither a thread nor a socket: room_server.h gives it
// both, a test its own clock and line. Anybody may send it anything. What is made for those who have only
// said hello is bounded, and costs nobody who is in a room his place.
#pragma once

#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <unordered_map>

#include "backend/game_service.h"
#include "server/rooms/room_link.h"
#include "server/rooms/room_logic.h"

namespace Vellmoor::server {

class Rooms {
  public:
    // Files for download lie in the folder.
    Rooms(RoomLink::Clock clock, SendDatagram send, std::string folder);
    ~Rooms();

    // From any thread. The answer lacks the place of the server.
    GameService::CreateRoomResponse Create(const GameService::CreateRoomBasic& request);
    // Those of one game. They don't tell who is in them, only how many.
    std::vector<GameService::Room> List(std::string_view roomLogicPK);

    // The rooms' own thread.
    void Take(const Peer& from, std::string datagram);
    void Update();
    int64_t NextUpdate();  // by their clock

    struct Counts {
        size_t rooms, links, guests;  // guests have only said hello
    };
    Counts Count();
    uint32_t LargestDatagramOf(uint16_t session);  // 0 for nobody

  private:
    struct Room;
    struct Guest;  // has said hello, and got one answer
    struct Visit;  // somebody's link, and what happens with him
    using Links = std::map<uint16_t, Visit>;

    void TakeHandShake(const Peer& from, uint8_t clientSession, std::string_view segments);
    void TakePing(const Peer& from, std::string& datagram);
    void TakeData(const Peer& from, const DataPackUtils::RDTDownData& data);
    std::string RefusalOf(uint32_t roomKey) const;
    bool LetIn(uint16_t session, const Guest& guest);
    Links::iterator Leave(Links::iterator place);
    void EndRooms(int64_t now);
    void ForgetGuests(int64_t now);
    uint16_t FreeSession() const;

    const RoomLink::Clock clock_;
    const SendDatagram send_;
    const std::string folder_;

    std::mutex lock_;
    std::map<uint32_t, Room> rooms_;  // by their keys
    Links links_;                     // by their sessions
    std::unordered_map<uint16_t, Guest> guests_;
    std::deque<uint16_t> oldestGuests_;
    int32_t lastId_ = 0;
};

}  // namespace Vellmoor::server
