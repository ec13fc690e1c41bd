// What the game is to its servers.
#pragma once

namespace Vellmoor {

struct GameSettings {
    // A server lets in only the versions that it names.
    static constexpr const char* GAME_VERSION = "1.2.0";
};

}  // namespace Vellmoor
