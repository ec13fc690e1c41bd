// When a scene takes the screen, and when it gives it back.
#pragma once

#include <string>

namespace Vellmoor {

struct EnterAVG {};
struct ExitAVG {};

// Meanwhile: each row of it that begins, and what it changed, in the player's words.
struct SceneBegins {
    std::string key;
};
struct SceneFeedback {
    std::string effect;
};

}  // namespace Vellmoor
