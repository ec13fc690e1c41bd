// The game played by commands: one a line on standard input. `vellmoor-drive --data DIR --seed N --size WxH`.
#include <cstdio>
#include <exception>
#include <iostream>

#include "base/process_wide.h"
#include "driver/driver.h"
#include "engine/engine.h"
#include "engine/widgets/group.h"
#include "programs/game_commands.h"
#include "programs/options.h"
#include "programs/start.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/progress_panel.h"
#include "ui/framework/popups/ui_common_feedback_popu_win.h"
#include "ui/framework/popups/ui_waiting_loading_panel.h"

namespace Vellmoor {
namespace {

// While a cover fades, no window can be used.
std::vector<SeenWindow> OpenWindows() {
    auto& manager = ZRUIManager::Instance();
    bool isCovering = manager.uiOcclusionManager->IsFading();
    std::vector<SeenWindow> windows;
    for (const auto& ui : manager.uiLayerManager->ShownWindows()) {
        // A window counts as moving while its animation plays and also while its canvas isn't
        // fully opaque, so at an alpha of 0.5 it is reported as not usable yet.
        bool isMoving = ui->EnterOrExitAnimatinPlaying() || ui->PanelCanvas().Alpha() < 1;
        bool isLoading = ui->GetNode().Get<ProgressPanel>() || ui->GetNode().Get<UIWaitingLoadingPanel>();
        windows.push_back({ui->UIName(), &ui->GetNode(), isCovering || isMoving, isLoading});
        // This writes into the entry added just above, so it has to stay behind the push_back.
        if (auto news = ui->GetNode().Get<UICommonFeedbackPopuWin>()) windows.back().passing = &news->Strip();
    }
    return windows;
}

}  // namespace
}  // namespace Vellmoor

int main(int count, char** words) {
    using namespace Vellmoor;
    // The exit code stays 1 unless Run returns one of its own: bad options or a failed start throw
    // past that assignment.
    int exitCode = 1;
    try {
        auto options = ProgramOptions::Take(count, words);
        engine::Engine engine(
            {.width = options.width, .height = options.height, .inMemory = true, .beside = besideTheScreen},
            MakeGame());
        Driver driver(engine);
        driver.listWindows = &OpenWindows;
        AddGameCommands(driver);
        exitCode = driver.Run(std::cin, std::cout);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
    }
    // The engine and the driver live inside the try block, so both are destroyed by now, after a
    // normal run as after a caught exception. What is process-wide goes last, because their
    // destructors may still use it.
    ClearProcessWide();
    return exitCode;
}
