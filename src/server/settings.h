// What a server is told at its start.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor::server {

struct Settings {
    std::string dataFile;               // made at the first start
    std::string address = "127.0.0.1";  // at which it can be reached; 0.0.0.0 stands for all that it has
    uint16_t port = 9003;               // 0 takes a free one
    std::string gameVersion;            // that its players must have
    // Of the game's packed files, handed to the players' games. An empty one leaves each game its own.
    std::string packKey;
};

}  // namespace Vellmoor::server
