// The game played by commands: one a line on standard input. `vellmoor-drive --data DIR --seed N --size WxH`.
#include <cstdio>
#include <exception>
#include <iostream>

#include "base/process_wide.h"
#include "driver/driver.h"
#include "engine/engine.h"
#include "programs/options.h"
#include "programs/start.h"

int main(int count, char** words) {
    using namespace Vellmoor;
    int exitCode = 1;
    try {
        auto options = ProgramOptions::Take(count, words);
        engine::Engine engine({.width = options.width, .height = options.height, .inMemory = true}, MakeGame());
        exitCode = Driver(engine).Run(std::cin, std::cout);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
    }
    ClearProcessWide();
    return exitCode;
}
