// The program's look at itself: how fast the frames come, how much memory is used, and, while ShowGUI is on,
// a window with the log. The key F12 shows it, too. Main thread only.
#pragma once

#include "app/core/console/fps_counter.h"
#include "app/core/console/memory_detector.h"
#include "base/process_wide.h"
#include "base/signal.h"
#include "engine/scene/object.h"

namespace Vellmoor {

class ConsoleWindow;

class GameConsole : public Listener {
  public:
    GameConsole();
    static GameConsole* Instance() { return &ProcessWide<GameConsole>(); }

    // Frames are only counted while it is.
    bool Active() const { return active_; }
    void SetActive(bool active) { active_ = active; }

    std::string FpsMsg() const { return "FPS:" + std::to_string(fpsCounter_.Fps()); }
    std::string MemoryMsg() { return memoryDetector_.MemoryMsg(); }

    // A switch for debugging.
    void SetShowGUI(bool show);

  private:
    void OnUpdate();
    void OnKey(const std::string& key);

    bool active_ = true;
    FPSCounter fpsCounter_;
    MemoryDetector memoryDetector_;
    engine::Handle<ConsoleWindow> window_;
};

}  // namespace Vellmoor
