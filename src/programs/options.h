// What a program is told on its command line: --data DIR, --seed N, --size WxH.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace Vellmoor {

struct ProgramOptions {
    int width = 1080, height = 1920;

    // Sets the data folder and the seed at once. Raises an error that says what it can't read.
    static ProgramOptions Take(int count, char** words);
};

}  // namespace Vellmoor
