// What the desktop says of the machine: its memory, battery and screen. The numbers of the questions are
// those that PlatformMsgManager asks by.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor::GameHelper {

int64_t GetLongFromPlatform(int type);
int GetIntFromPlatform(int type);
std::string GetStringFromPlatform(int type);

}  // namespace Vellmoor::GameHelper
