// The game's side of the boot: it starts the framework's two stages and, between them, registers the services
// that only the game can name.
#pragma once

namespace Vellmoor {

class CrossplatformSetupHelper {
  public:
    // Once in the life of the process; whoever else comes waits for its end.
    static void ColdBind();
    // The registrations alone.
    static void IceBind();
};

}  // namespace Vellmoor
