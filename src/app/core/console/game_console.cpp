/*
 * Counts frames on the application's update and switches the log window by key or by call. The
 * window is built when it is first shown and is kept from then on, merely switched on and off.
 */
#include "app/core/console/game_console.h"

#include "app/core/application/zr_application_manager.h"
#include "app/core/console/console_window.h"
#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"
#include "engine/loop/clock.h"
#include "engine/widgets/input.h"

namespace Vellmoor {

GameConsole::GameConsole() {
    engine::TheInput().keyPressed.Add(this, &GameConsole::OnKey);
    ZRApplicationManager::s_OnApplicationUpdate().Add(this, &GameConsole::OnUpdate);
}

void GameConsole::OnUpdate() {
    if (active_) fpsCounter_.Count(engine::TheClock().FrameTime());
}

void GameConsole::OnKey(const std::string& key) {
    // Without a window yet, the key asks for showing, which builds it.
    if (key == "F12") SetShowGUI(!window_ || !window_->GetNode().IsActiveSelf());
}

void GameConsole::SetShowGUI(bool show) {
    if (show && !window_) {
        engine::AddToLayouts<ConsoleWindow>();
        window_ = engine::LoadLayout<ConsoleWindow>("Assets/layouts/Debug/Console.xml");
    }
    // Hiding before the first showing does nothing and loads nothing.
    if (window_) window_->GetNode().SetActive(show);
}

}  // namespace Vellmoor
