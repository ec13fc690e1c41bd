// Walks over a save tree, a parent before its children. Comes to each record once, though several may refer
// to it, and leaves out temporary ones.
#pragma once

#include "persist/save/saveable.h"

namespace Vellmoor {

class SaveWalk {
  public:
    virtual ~SaveWalk() = default;
    // Main thread only, and no two walks at once.
    void Run(Saveable& root);

  protected:
    // `attribute` is the parent's that led here, and empty for the root.
    virtual void Enter(std::string_view attribute, Saveable& record) = 0;
    virtual void Leave() {}

  private:
    void Visit(std::string_view attribute, Saveable& record);

    uint32_t number_ = 0;
};

}  // namespace Vellmoor
