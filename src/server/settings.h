// What a server is told at its start.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor::server {

// The player who runs a server for himself alone. His game makes a password at each of its starts, which is
// known to this run of the server and kept nowhere: two games on the same data don't shut each other out.
struct Owner {
    std::string account, password;
};

struct Settings {
    std::string dataFile;               // made at the first start
    std::string address = "127.0.0.1";  // at which it can be reached; 0.0.0.0 stands for all that it has
    uint16_t port = 9003;               // 0 takes a free one
    int socket = -1;                    // that listens already; takes the place of both
    // "host:port" that players reach it by, where that isn't its own: behind a forwarded port, in a
    // container.
    std::string publicAddress;
    std::string gameVersion;  // that its players must have
    // Of the game's packed files, handed to the players' games. An empty one leaves each game its own.
    std::string packKey;
    // With the patches of the game, each version in a folder of its own; empty for none.
    std::string patchFolder;
    Owner owner;  // without a name on a server for many
    // All five slots of the longest games that can be played, and the running one.
    size_t largestAccount = 192 << 20;
    // Of scrypt: as it is, each guess at a password takes some 50 ms and 32 MB.
    int32_t passwordCost = 1 << 15;
};

}  // namespace Vellmoor::server
