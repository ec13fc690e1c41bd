// How the program starts: which game, in which status, how fast, and what it shows of itself.
#pragma once

#include "base/fields.h"

namespace Vellmoor {

// In a release the first status is entered as it is; otherwise it loads its test data first.
NAMED_ENUM(ApplicationMode, Developing, QA, Release);

struct ZRApplicationConfig {
    FIELD(ApplicationMode, appMode);
    FIELD(Text, GameNameSpace);  // of the game and of its first status
    FIELD(Text, games);          // the class of the game object
    FIELD(Text, status);         // the class of the first status
    FIELD(Text, labels);         // the layout of what the program itself says; without one it says nothing
    FIELD(bool, displySystemInfo, true);
    FIELD(bool, debugLogEnable, true);
    FIELD(bool, debugLogFileOutPutEnable);
    FIELD(bool, gameConsoleEnable);
    FIELD(int32_t, frameRate, 30);
    FIELD(float, gameSpeed, 1.f);
    FIELD(bool, runInBackground, true);
    FIELD(bool, neverSleep, true);
};

}  // namespace Vellmoor
