// The credential store of the player's desktop. Its library is loaded when the game runs: where it is
// missing, or no store answers, nothing is kept.
#pragma once

#include <memory>
#include <string>

namespace Vellmoor {

// A call may take as long as the player does to unlock his store, so it belongs on a thread of its own.
class DesktopKeyring {
  public:
    DesktopKeyring();
    ~DesktopKeyring();

    void Store(const std::string& name, const std::string& secret);
    void Remove(const std::string& name);
    std::string Find(const std::string& name);  // empty when there is none
    // Ends the call that waits, and all later ones at once. From any thread.
    void Cancel();

  private:
    struct Library;
    const std::unique_ptr<const Library> library_;  // null without one
    const std::string folder_;  // each data folder has secrets of its own, as it has settings
};

}  // namespace Vellmoor
