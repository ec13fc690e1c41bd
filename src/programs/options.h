// What a program is told on its command line: --data DIR, --seed N, --size WxH. Also on whose server the
// player plays from now on: --server HOST:PORT and --server-key KEY, as that server prints them. With
// --server "" he plays alone again.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace Vellmoor {

struct ProgramOptions {
    int width = 1080, height = 1920;

    // Sets the data folder, the seed and the server at once. Raises an error that says what it can't read.
    static ProgramOptions Take(int count, char** words);
};

}  // namespace Vellmoor
