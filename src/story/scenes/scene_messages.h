// When a scene takes the screen, and when it gives it back.
#pragma once

namespace Vellmoor {

struct EnterAVG {};
struct ExitAVG {};

}  // namespace Vellmoor
