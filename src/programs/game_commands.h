// What the driver can do to the running game beside what a player can.
#pragma once

namespace Vellmoor {

class Driver;

void AddGameCommands(Driver& driver);

}  // namespace Vellmoor
