// Decides what becomes of the engine's log while the game runs: whether the game's own code writes to it, and
// whether all of it goes to a file as well. The application object sets both switches and reports the quit.
#pragma once

#include <atomic>
#include <memory>
#include <string_view>

namespace Vellmoor {

namespace engine {
class LogListener;
}
class GameFileLogOutPut;

// Main thread only, but for Assert().
class GameLog {
  public:
    using EndsFirst = void;

    static GameLog& Instance();
    GameLog();
    ~GameLog();

    bool EnableDebug() const;
    void SetEnableDebug(bool enable);  // the switch of GameDebug

    bool EnableOutputFile() const { return listener_ != nullptr; }
    // The first time it is switched on, the file of this run is begun.
    void SetEnableOutputFile(bool enable);

    // Logs the text when the condition is false.
    static void Assert(bool condition, std::string_view info);

    // Stops listening; whatever was logged before is in the file when this returns.
    void Close();

  private:
    std::unique_ptr<GameFileLogOutPut> file_;
    std::unique_ptr<engine::LogListener> listener_;  // ends before the file that it writes to
};

}  // namespace Vellmoor
