// The two places to which KTUtils can send its lines. Each ColdBind() installs one.
#pragma once

#include <string>

namespace Vellmoor {

// The logger "Default"; for the game.
struct KTUtilsKTLogImpl {
    static void ColdBind();
};

// The engine's log, each line with its time and thread; for tools that never boot.
struct KTUtilsEngineImpl {
    static inline std::string LogFile;  // also gets every line, where it is set

    static void ColdBind();
};

}  // namespace Vellmoor
