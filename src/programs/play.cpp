// The game in a window.
#include <exception>

#include "base/process_wide.h"
#include "engine/engine.h"
#include "engine/platform/message_box.h"
#include "engine/platform/sound.h"
#include "programs/options.h"
#include "programs/start.h"

namespace {

void TellWhyItEnded(const std::string& reason) {
    Vellmoor::engine::ShowMessageBox("侠", "游戏无法启动。\n" + reason);
}

}  // namespace

int main(int count, char** words) {
    using namespace Vellmoor;
    // Starts as a failure, so that an exception before Run returns still ends the program with 1.
    int exitCode = 1;
    try {
        // Comes before MakeGame, so that the data folder and the seed are set when the game is
        // made.
        auto options = ProgramOptions::Take(count, words);
        engine::Engine engine(
            {.title = "侠", .width = options.width, .height = options.height, .beside = besideTheScreen},
            MakeGame());
        engine::TheSound().OpenDevice();
        exitCode = engine.Run();
        if (exitCode != 0) TellWhyItEnded(LastError());
    } catch (const std::exception& error) {
        TellWhyItEnded(error.what());
    }
    // The engine lives inside the try block, so it is already gone when the process-wide state is
    // cleared.
    ClearProcessWide();
    return exitCode;
}
