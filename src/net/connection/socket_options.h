// Switches for those who debug the client against a server: they keep a connection open while one of the two
// stands at a breakpoint. All of them are off in the game.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor {

struct SctSocketOptionsDevOnly {
    bool LetServerKeepIdleConnection = false;
    bool NoHeartBeat = false;
    bool NoActionTimeOut = false;

    uint32_t DevFlagToServer() const { return LetServerKeepIdleConnection ? 1 : 0; }  // in every request
    std::string SocketOptionsDesc() const {
        std::string text;
        if (LetServerKeepIdleConnection) text += "[LetServerKeepIdleConnection]";
        if (NoActionTimeOut) text += "[NoSocketTimedOut]";
        if (NoHeartBeat) text += "[NoHeartBeat]";
        return text;
    }
};

}  // namespace Vellmoor
