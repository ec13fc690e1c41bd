// The game in a window.
#include <cstdio>
#include <exception>

#include "base/process_wide.h"
#include "engine/engine.h"
#include "engine/platform/sound.h"
#include "programs/options.h"
#include "programs/start.h"

int main(int count, char** words) {
    using namespace Vellmoor;
    int exitCode = 1;
    try {
        auto options = ProgramOptions::Take(count, words);
        engine::Engine engine(
            {.title = "侠", .width = options.width, .height = options.height, .beside = besideTheScreen},
            MakeGame());
        engine::TheSound().OpenDevice();
        exitCode = engine.Run();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
    }
    ClearProcessWide();
    return exitCode;
}
