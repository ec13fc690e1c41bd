// Two programs that save into one folder would overwrite each other's saves. Whoever holds this has the
// folder for himself; however he ends, it is free again.
#pragma once

#include <string>

namespace Vellmoor::engine {

class FolderLock {
  public:
    explicit FolderLock(const std::string& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;

    // False while another program has it. A folder that takes nothing new can't be taken either, and belongs
    // to everybody: nothing can be overwritten there.
    bool IsHeld() const { return isHeld_; }

  private:
    int file_ = -1;
    bool isHeld_ = true;
};

}  // namespace Vellmoor::engine
