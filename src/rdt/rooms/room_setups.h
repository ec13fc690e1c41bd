// What the two kinds of test rooms are told, and what is said in them. Both ends read it.
#pragma once

#include <optional>
#include <random>
#include <string>
#include <string_view>

#include "base/enum_names.h"
#include "base/fields.h"

namespace Vellmoor {

NAMED_ENUM(SpeedyDirection, UP = 1, DOWN = 2, BOTH = 3);

// Random messages for some seconds.
struct RandomUDRoomSetup {
    static constexpr const char* ROOM_LOGIC_PK = "RandomUDRoomLogic-0.0.1";
    FIELD(Text, UserName);
    FIELD(SpeedyDirection, Direction, SpeedyDirection::BOTH);
    FIELD(int32_t, RunningSeconds, 10);

    bool NeedUp() const { return Direction != SpeedyDirection::DOWN; }
    bool NeedDown() const { return Direction != SpeedyDirection::UP; }
};

// One file in each direction; without a name there is none.
struct FileUpDownRoomSetup {
    static constexpr const char* ROOM_LOGIC_PK = "FileUpDownRoomLogic-0.0.1";
    FIELD(Text, UserName);
    FIELD(Text, DownFileName);
    FIELD(Text, UpFileName);
};

// Tells a room's server which room is meant.
struct RoomClientHandShakeData {
    static std::string GetBytes(uint32_t roomKey, std::string_view data = {});
    static std::optional<uint32_t> RoomKeyIn(std::string_view bytes);
};

// Either side says it when it has sent all of its random messages.
inline constexpr std::string_view bye = "\xFF";

class RandomMessages {
  public:
    std::string Next();  // 100 to 65535 bytes

  private:
    std::mt19937_64 random_{std::random_device()()};
};

// The length of a file as its first message.
std::string FileHead(uint32_t size);
std::optional<uint32_t> ReadFileHead(std::string_view message);

}  // namespace Vellmoor
