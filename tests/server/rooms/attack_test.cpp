// What strangers may send to the rooms, and what it must not do: crash anything, fill the memory, end
// somebody's link, or hit others.
#include <gmock/gmock.h>

#include "engine/logged_errors.h"
#include "rdt/engine/segment.h"
#include "server/rooms/played_room.h"

namespace Vellmoor {
namespace {

using enum PlayerLinkStatus;
using server::Peer;

class Attack : public testing::Test {
  protected:
    // Somebody who wants nothing but his messages.
    Attack() {
        RandomUDRoomSetup setup;
        setup.RunningSeconds = 60;
        bystander_ = play_.Enter(play_.MakeRoom(setup));
        play_.RunUntil([&] { return bystander_->Status() == Connected; });
    }
    ~Attack() override { errors_.Take(); }  // of links that were ended
    void ExpectNobodyWasHurt() {
        int64_t before = bystander_->DebugInfo().AppData.Recv.Size();
        play_.RunFor(1000);
        EXPECT_EQ(bystander_->Status(), Connected);
        EXPECT_GT(bystander_->DebugInfo().AppData.Recv.Size(), before);
    }
    std::string RandomBytes(size_t size) {
        std::string bytes(size, '\0');
        for (char& byte : bytes) byte = static_cast<char>(random_());
        return bytes;
    }
    static std::string HandShake(uint32_t roomKey, int64_t birth) {
        auto record = DataPackUtils::ConvertAppData2RDTUpData(
            RDTUpDataTypeTag::HANDSHAKE1,
            DataPackUtils::PackHandShakeData(
                {.serverEndPoint = "10.0.0.9:9004",
                 .sendlogMaxSize = INT32_MAX,
                 .udpRecvRecordLength = INT32_MAX,
                 .clockBase = {birth},
                 .appHandShakeData = RoomClientHandShakeData::GetBytes(roomKey)}),
            0);
        std::string segment(IRDT_OVERHEAD, '\0');
        SegmentHead{.cmd = IRDT_CMD_PUSH, .wnd = 64, .len = static_cast<uint16_t>(record.size())}
            .EncodeHeader(segment.data());
        return DataPackUtils::PackRDTDownData2UDPData(1, 0, 1, segment + record, 0);
    }

    std::mt19937 random_{7};
    engine::LoggedErrors errors_;
    PlayedRoom play_;
    std::shared_ptr<RDTClient> bystander_;
};

TEST_F(Attack, RandomDatagrams) {
    auto known = bystander_->Facts().ServerSessionId;
    for (int i = 0; i < 20'000; ++i) {
        auto bytes = RandomBytes(random_() % 1500);
        if (i % 2 == 0 && i != known)  // whoever hits it from the right address may end the link
            bytes = DataPackUtils::PackRDTDownData2UDPData(1, static_cast<uint16_t>(i), 0, bytes, 0);
        Peer from{random_() % 3 == 0 ? 0x0A000001 : static_cast<uint32_t>(random_()),
                  static_cast<uint16_t>(1001 + i % 3)};
        play_.rooms.Take(from, bytes);
        if (i % 100 == 0) play_.RunFor(1);
    }
    ExpectNobodyWasHurt();
}

// Whoever knows a link's numbers can end it, but no other.
TEST_F(Attack, TrueDatagramsWithChangedBytes) {
    for (int round = 0; round < 100; ++round) {
        std::vector<std::string> seen;
        RandomUDRoomSetup setup;
        setup.RunningSeconds = 1;
        auto victim = play_.Enter(play_.MakeRoom(setup));
        play_.way.Watch = [&](std::string_view datagram) { seen.emplace_back(datagram); };
        play_.RunFor(200);
        play_.way.Watch = nullptr;
        auto end = NetUtilsG::CreateIPEndPoint(victim->Facts().ClientEndPoint, false);
        for (int i = 0; i < 200; ++i) {
            auto changed = seen[random_() % seen.size()];
            if (DataPackUtils::UnPackUDPData(changed) != UDPDataTypeTag::RDT) continue;
            auto data = *DataPackUtils::UnPackDecryptedUDPData2RDTDownData(changed);
            std::string segments(data.segments);
            for (size_t changes = 1 + random_() % 3; changes > 0; --changes)
                segments[random_() % std::min<size_t>(segments.size(), 40)] = static_cast<char>(random_());
            auto forged = DataPackUtils::PackRDTDownData2UDPData(1, data.remoteSessionID, data.localSessionID,
                                                                 segments, 0);
            play_.rooms.Take(Peer::Of(*end), forged);
            play_.Forge(Peer::Of(*end), forged);
            if (i % 20 == 0) play_.RunFor(5);
        }
        victim->CloseForcefully();
        play_.RunFor(10);
    }
    ExpectNobodyWasHurt();
    play_.RunFor(10'000);
    EXPECT_EQ(play_.rooms.Count().links, 1u);
}

TEST_F(Attack, AFloodOfForgedHandShakes) {
    uint32_t room = play_.MakeRoom();
    int sent = 0;
    uint32_t host = 0x14000000;
    for (int wave = 0; wave < 2; ++wave) {
        constexpr int count = 20'000;
        play_.way.Watch = [&](std::string_view) { ++sent; };
        for (int i = 0; i < count; ++i) play_.rooms.Take({++host, 99}, HandShake(i % 2 == 0 ? room : 1, i));
        play_.way.Watch = nullptr;
        EXPECT_EQ(std::exchange(sent, 0), count);  // one answer for each, and nothing more
        ExpectNobodyWasHurt();
    }
    EXPECT_EQ(play_.rooms.Count().guests, 32768u);

    auto late = play_.Enter(room);  // there is still a place for who really comes
    EXPECT_TRUE(play_.RunUntil([&] { return late->Status() == Connected; }));
    play_.RunFor(6000);
    EXPECT_EQ(play_.rooms.Count().guests, 0u);
}

TEST_F(Attack, HandShakesThatMakeNoSense) {
    auto whole = HandShake(1, 1);
    DataPackUtils::UnPackUDPData(whole);
    auto segments = whole.substr(DataPackUtils::SESSION_HEAD_SIZE);
    for (int i = 0; i < 20'000; ++i) {
        auto changed = segments.substr(0, random_() % 4 == 0 ? random_() % segments.size() : segments.size());
        for (size_t changes = random_() % 4; changes > 0 && !changed.empty(); --changes)
            changed[random_() % changed.size()] = static_cast<char>(random_());
        play_.rooms.Take({1, 1}, DataPackUtils::PackRDTDownData2UDPData(1, 0, 1, changed, 0));
    }
    ExpectNobodyWasHurt();
}

// A ping names who gets its answer.
TEST_F(Attack, PingsInTheNameOfOthers) {
    play_.RunUntil([&] { return play_.rooms.Count().links == 1; });
    auto inside = Peer::Of(*NetUtilsG::CreateIPEndPoint(bystander_->Facts().ClientEndPoint, false));
    auto answers = [&](const Peer& from, const IPEndPoint& reply) {
        int count = 0;
        play_.way.Watch = [&](std::string_view datagram) {
            std::string copy(datagram);
            count += DataPackUtils::UnPackUDPData(copy) == UDPDataTypeTag::PONG;
        };
        play_.rooms.Take(from, DataPackUtils::PackUDPPing(1, reply, "", 600));
        play_.way.Watch = nullptr;
        return count;
    };
    IPEndPoint own{"10.0.0.1", inside.port};
    EXPECT_EQ(answers({inside.host, 5}, own), 1);
    EXPECT_EQ(answers({inside.host + 1, 5}, own), 0);
    EXPECT_EQ(answers({inside.host, 5}, {"10.0.0.1", 1}), 0);
    EXPECT_EQ(answers({0x01010101, 5}, {"1.1.1.1", 5}), 0);
}

TEST_F(Attack, MoreRoomsThanThereIsRoomFor) {
    GameService::CreateRoomBasic request;
    request.RoomLogicPK = RandomUDRoomSetup::ROOM_LOGIC_PK;
    request.Name = "x";
    request.MaxUserCount = INT32_MAX;
    request.ExpireMS = INT32_MAX;
    request.RoomLogicSetupData = "{\"RunningSeconds\":2147483647}";
    int made = 1;
    while (play_.rooms.Create(request).Success) ++made;
    EXPECT_EQ(made, 32);
    play_.RunFor(601'000);
    EXPECT_EQ(play_.rooms.Count().rooms, 0u);

    for (const char* setup : {"", "{", "[]", "{\"Direction\":\"SIDEWAYS\"}"}) {
        request.RoomLogicSetupData = setup;
        play_.rooms.Create(request);
    }
    request.RoomLogicPK = "Nothing";
    EXPECT_FALSE(play_.rooms.Create(request).Success);
}

}  // namespace
}  // namespace Vellmoor
