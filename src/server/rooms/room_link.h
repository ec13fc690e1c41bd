// The server's end of a fast line. It begins with a client's first handshake, which anybody could have sent
// in that client's name: until an answer shows that the client has heard the server, it says nothing more.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <random>
#include <string>
#include <string_view>

#include "rdt/datagrams/datagram.h"
#include "rdt/datagrams/hand_shake.h"
#include "rdt/datagrams/records.h"
#include "rdt/engine/rdt_lib_ex.h"

namespace Vellmoor::server {

// Where a client is, as datagrams tell it.
struct Peer {
    uint32_t host = 0;  // IPv4, the highest byte first
    uint16_t port = 0;

    static Peer Of(const IPEndPoint& place);
    std::string ToText() const;
    auto operator<=>(const Peer&) const = default;
};

using SendDatagram = std::function<void(const Peer& to, std::string_view datagram)>;

class RoomLink {
  public:
    struct Ends {
        Peer client;
        uint8_t clientSession = 0;
        uint16_t session = 0;
    };
    using Clock = std::function<int64_t()>;

    RoomLink(const Ends& ends, Clock clock, SendDatagram send);

    // Takes the handshake that began it, and answers with a single datagram.
    void Answer(std::string_view firstSegments, const HandShakeAnswer& answer);
    // Of somebody who isn't wanted, no more than a farewell.
    void TakeLittle() { engine_.WndSize(0, 4); }

    // Gives the messages to `hear`. What can't be read raises an error, and ends the link.
    void Take(const DataPackUtils::RDTDownData& data, const std::function<void(std::string_view)>& hear);
    void Update() { engine_.Update(); }
    int64_t NextUpdate() const { return engine_.NextFlush(); }  // by its clock

    void Send(std::string_view message);
    void Close();            // once all has arrived
    bool WantsMore() const;  // less is under way than the line can carry
    bool IsClosing() const { return hasClosed_; }
    bool HasEnded() const;

    const Ends& GetEnds() const { return ends_; }
    const RDTLib& Engine() const { return engine_; }
    LinkUsage Usage;  // as the client says

  private:
    void SendRecord(RDTUpDataTypeTag type, std::string_view data);
    void Read(std::string_view record, const std::function<void(std::string_view)>& hear);
    void Output(uint32_t sendSeq, std::string_view segments);

    const Ends ends_;
    const Clock clock_;
    const SendDatagram send_;
    std::minstd_rand random_{std::random_device()()};
    RDTLibEx engine_;
    uint16_t seq_ = 0;
    int64_t lastHeard_;
    bool hasClosed_ = false, hasPeerClosed_ = false;
};

}  // namespace Vellmoor::server
