// What the boot registers so that the game can speak to its servers.
#pragma once

namespace Vellmoor {

void RegisterOnlineServices();

}  // namespace Vellmoor
