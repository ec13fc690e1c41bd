// The records of the back end: what their JSON holds, and the few that can compute something.
#include <gmock/gmock.h>

#include "backend/game_service.h"
#include "backend/general_messages.h"
#include "backend/id_service.h"
#include "backend/npc_service.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;
using testing::Not;

// Both helpers go through the same extensions as the records themselves, so a test can send a
// record there and back.
template <class T>
std::string Json(const T& record) {
    return KTSmartJsonExtensions::KTSmartToJson(record);
}
template <class T>
T FromJson(std::string_view json) {
    return KTSmartJsonExtensions::KTSmartFromJson<T>(json);
}

// The end point sits in the JSON as a text that itself holds JSON, hence the escaped quotes. The
// Dev form writes the key as eight hexadecimal digits: 121 is 00000079.
TEST(RoomEndPoint, IsReadFromAndWrittenAsOneLine) {
    auto room = RoomEndPoint::FromIPPortKey("10.0.0.7:1001:121");
    EXPECT_EQ(
        Json(room),
        R"({"RoomKey":121, "KTNetServerEndPoint":"{\"InternetIP\":\"10.0.0.7\", \"InternetPort\":1001}"})");
    EXPECT_EQ(room.IP_Port_Key(), "10.0.0.7:1001:121");
    EXPECT_EQ(room.Host_Port_Dev(), "10.0.0.7-1001");
    EXPECT_EQ(room.Host_Port_Key_Dev(), "10.0.0.7-1001-00000079");
    EXPECT_EQ(room.IP(), "10.0.0.7");
    // The largest port and the largest 32-bit key are accepted, and whatever follows the third
    // part is ignored.
    EXPECT_EQ(RoomEndPoint::FromIPPortKey("a:65535:4294967295:more").Host_Port_Key_Dev(), "a-65535-FFFFFFFF");

    // Too few parts, a port or key out of range, and one that is empty or no number are refused
    // rather than cut to fit.
    for (auto broken : {"", "a:1", "a:70000:1", "a:-1:1", "a:1:4294967296", "a:1:x", "a::1"}) {
        EXPECT_THROW(RoomEndPoint::FromIPPortKey(broken), FormatError) << broken;
    }
}

TEST(BackendMessages, WhatIsComputedStaysOutOfTheJson) {
    GameService::Room room;
    room.Users = {"甲", "乙"};
    EXPECT_EQ(room.UserCount(), 2);
    // The quote before the name matters: a field such as MaxUserCount contains the word too and
    // must not count.
    EXPECT_THAT(Json(room), Not(HasSubstr("\"UserCount")));

    IDService::AppHostInfo host;
    host.ComputerName = "a";
    host.ExePath = "/opt/rooms/host.exe";
    // The key is computed from the fields at each call, so it changes with SourceIP; one taken
    // earlier no longer fits.
    auto key = host.AutoUniqueKey();
    EXPECT_EQ(host.ExeName(), "host");
    host.SourceIP = "10.0.0.7";
    EXPECT_NE(host.AutoUniqueKey(), key);
    EXPECT_THAT(Json(host), Not(HasSubstr("AutoUniqueKey")));
    EXPECT_EQ(FromJson<IDService::GetAllAppHost>(Json(IDService::GetAllAppHost{host})).at(0).SourceIP,
              "10.0.0.7");
}

// A missing list and null both leave Rooms empty, while [] gives a list of no rooms. Callers can
// tell "no answer" from "no rooms", and must check before they use it.
TEST(BackendMessages, AnAnswerWithoutAListIsNoEmptyOne) {
    EXPECT_FALSE(FromJson<GameService::GetRoomListResponse>(R"({"ClientIP":"x"})").Rooms);
    EXPECT_FALSE(FromJson<GameService::GetRoomListResponse>(R"({"Rooms":null})").Rooms);
    EXPECT_TRUE(FromJson<GameService::GetRoomListResponse>(R"({"Rooms":[]})").Rooms);
    auto answer = FromJson<GameService::GetRoomListResponse>(R"({"Rooms":[{"Id":3}, {"Id":4}]})");
    EXPECT_EQ(answer.Rooms->at(1).Id, 4);
    EXPECT_EQ(FromJson<GameService::GetRoomListResponse>(Json(answer)).Rooms->size(), 2u);
}

// A name of nothing but blanks counts as none, and a room needs a place for at least one user.
TEST(BackendMessages, ARoomNeedsAGameANameAndAPlace) {
    GameService::CreateRoom room;
    EXPECT_EQ(room.ExpireMS, 20000);
    room.RoomLogicPK = "game";
    room.Name = "name";
    room.MaxUserCount = 1;
    EXPECT_TRUE(room.IsValid());
    room.Name = " \t";
    EXPECT_FALSE(room.IsValid());
    room.Name = "name";
    room.MaxUserCount = 0;
    EXPECT_FALSE(room.IsValid());
}

}  // namespace
}  // namespace Vellmoor
