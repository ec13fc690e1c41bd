// What the game may know of the machine that it runs on.
#pragma once

#include <string>

#include "base/enum_names.h"

namespace Vellmoor::engine {

struct Device {
    std::string id;     // made at the first start and kept in the stored settings
    std::string model;  // "" where the machine doesn't say
    std::string name;   // that its owner gave it
    std::string system;
    std::string processor;
    int processorCount = 0;
    float memory = 0;  // in megabytes
};

const Device& ThisDevice();
float FreeMemory();  // in megabytes

// What this program has of it, in bytes.
struct MemoryUse {
    int64_t allocated = 0;       // in use
    int64_t reserved = 0;        // taken from the system
    int64_t unusedReserved = 0;  // taken, and free again
    int64_t heap = 0;            // the part for small objects, and what of it is in use
    int64_t heapUsed = 0;
};
MemoryUse UsedMemory();

// What the system counts for this program, in bytes.
struct DirtyMemory {
    int64_t ofItsOwn = 0, shared = 0;
};
DirtyMemory ReadDirtyMemory();  // looks through all of it, which takes milliseconds
int64_t OwnMemory();            // without what files stand behind: the heap, above all
void ReleaseFreeMemory();       // gives back to the system what was taken and isn't in use

NAMED_ENUM(Network, None, Carrier, Local);
Network ReachableNetwork();

// While this is on, the screen neither goes dark nor shows a saver.
void KeepScreenOn(bool on);

// Shows a web page in the player's browser. Without a window, as for the driver, the link is only logged.
void OpenLink(const std::string& url);

}  // namespace Vellmoor::engine
