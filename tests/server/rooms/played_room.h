// Clients and the rooms of a server in one thread, with a way between them that the test makes as bad as it
// likes:
//     PlayedRoom play({.lost = 0.2});
//     auto client = play.Enter(play.MakeRoom());
//     play.RunUntil([&] { return client->Status() == PlayerLinkStatus::Connected; });
#pragma once

#include <gtest/gtest.h>

#include <memory>
#include <vector>

#include "engine/platform/files.h"
#include "net/link/rdt_client.h"
#include "rdt/rooms/room_setups.h"
#include "rdt/test_way.h"
#include "server/rooms/rooms.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

// Puts clients and the server's rooms on one simulated clock, with each datagram of either side
// going through the same lossy way. A client sends through its Line, which hands what arrives to
// the rooms, and what the rooms send comes back through Forge to the ears registered for that
// address. Time stands still except inside RunUntil and RunFor, which call Step until a condition
// or a deadline is met. A test can therefore start a client and add its handlers afterwards
// without missing what the line brings.
class PlayedRoom {
  public:
    explicit PlayedRoom(const TestWay::Kind& kind = {}, uint32_t seed = 1) : way(kind, seed) {}

    uint32_t MakeRoom(const RandomUDRoomSetup& setup = {}) {
        return MakeRoom(RandomUDRoomSetup::ROOM_LOGIC_PK, KTSmartJsonExtensions::KTSmartToJson(setup));
    }
    uint32_t MakeRoom(const FileUpDownRoomSetup& setup) {
        return MakeRoom(FileUpDownRoomSetup::ROOM_LOGIC_PK, KTSmartJsonExtensions::KTSmartToJson(setup));
    }
    // The room takes one user, so a second client for the same key meets a full room.
    uint32_t MakeRoom(const char* logic, const std::string& setup) {
        GameService::CreateRoomBasic request;
        request.RoomLogicPK = logic;
        request.Name = "test";
        request.MaxUserCount = 1;
        request.RoomLogicSetupData = setup;
        request.ExpireMS = 600'000;
        auto response = rooms.Create(request);
        EXPECT_TRUE(response.Success) << response.ErrorMsg;
        return static_cast<uint32_t>(response.RoomInfo.RoomEndPoint.RoomKey);
    }

    std::shared_ptr<RDTClient> Enter(uint32_t roomKey, const RDTClient::Settings& settings = {}) {
        auto client = RDTClient::Create(settings, World());
        Start(client, roomKey);
        return client;
    }
    // The session id is the number of clients now in the list, so it can come again once one has
    // left. A client that doesn't start isn't listed and is never passed.
    void Start(const std::shared_ptr<RDTClient>& client, uint32_t roomKey) {
        bool isOn = client->Start(
            {.server = KTSmartJsonExtensions::KTSmartToJson(SimpleServerEndPoint("10.0.0.9", 9004)),
             .sessionId = static_cast<uint8_t>(clients_.size()),
             .handShakeData = RoomClientHandShakeData::GetBytes(roomKey)});
        if (isOn) clients_.push_back({client, way.Now() + client->CalcUpdateTimeout()});
    }

    // False when it doesn't come to that within so many milliseconds.
    bool RunUntil(const std::function<bool()>& isDone, int64_t longest = 60'000) {
        // The condition is asked before each step, so one that already holds costs no time. A step
        // jumps to the next event and may land beyond the end, hence the last question after the
        // loop.
        for (int64_t end = way.Now() + longest; way.Now() < end;) {
            if (isDone()) return true;
            Step();
        }
        return isDone();
    }
    void RunFor(int64_t time) {
        RunUntil([] { return false; }, time);
    }

    // A datagram out of nowhere, for the client at that place.
    void Forge(const server::Peer& to, std::string datagram) {
        auto found = ears_.find(to);
        if (found != ears_.end() && found->second.hear) found->second.hear(std::move(datagram));
    }

    // What a client has of the world. Each line has an address of its own.
    LinkWorld World() {
        return {[this] { return way.Now(); },
                [this](const IPEndPoint&, LineEars ears) {
                    return std::make_unique<Line>(*this, std::move(ears));
                }};
    }

    TestWay way;
    // When false, arriving datagrams are dropped and the rooms are no longer updated, but the
    // clients aren't told. What the rooms sent before is still delivered.
    bool isServerThere = true;
    const std::string folder = engine::DataFolder() + "/rooms";
    server::Rooms rooms{[this] { return way.Now(); },
                        [this](const server::Peer& to, std::string_view datagram) {
                            way.Send(datagram, false,
                                     [this, to](std::string bytes) { Forge(to, std::move(bytes)); });
                        },
                        folder};

  private:
    class Line : public LinkLine {
      public:
        Line(PlayedRoom& play, LineEars ears) : play_(play), place_{0x0A000001, ++play.lastPort_} {
            play_.ears_[place_] = std::move(ears);
        }
        ~Line() override { play_.ears_.erase(place_); }
        int Send(std::string_view datagram) override {
            // The callback holds the room and a copy of the address, not the line, because the
            // datagram may arrive after the line is destroyed.
            play_.way.Send(datagram, true, [&play = play_, from = place_](std::string bytes) {
                if (play.isServerThere) play.rooms.Take(from, std::move(bytes));
            });
            return 0;
        }

      private:
        PlayedRoom& play_;
        const server::Peer place_;
    };
    struct Player {
        std::shared_ptr<RDTClient> client;
        int64_t due;
    };

    // To the next moment at which anything happens.
    void Step() {
        int64_t next = std::min(way.NextArrival(), isServerThere ? rooms.NextUpdate() : INT64_MAX);
        for (const auto& player : clients_) next = std::min(next, player.due);
        way.PassTo(std::max(next, way.Now() + 1));
        std::erase_if(clients_, [this](Player& player) {
            // Something in the send queue wakes a client before its time, as a new message would
            // wake a waiting thread.
            bool isWoken = player.client->SendQueue().Count() > 0;
            if (!isWoken && way.Now() < player.due) return false;
            bool goesOn = player.client->Pass(isWoken);
            player.due = way.Now() + (goesOn ? player.client->CalcUpdateTimeout() : 0);
            // A client that doesn't go on is ended here and leaves the list in the same step.
            if (!goesOn) player.client->End();
            return !goesOn;
        });
        if (isServerThere) rooms.Update();
    }

    // Declared before clients_ so that it is destroyed after it: a client released there may
    // destroy its Line, which still erases its entry here.
    std::map<server::Peer, LineEars> ears_;
    uint16_t lastPort_ = 1000;
    std::vector<Player> clients_;
};

}  // namespace Vellmoor
