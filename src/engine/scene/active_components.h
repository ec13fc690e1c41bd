// The components whose hooks the loop calls, one list for each hook. A class that turns out not to use a hook
// leaves its list, so a frame costs only what is overridden.
#pragma once

#include <array>
#include <vector>

#include "engine/scene/component.h"

namespace Vellmoor::engine {

class ActiveComponents {
  public:
    void Add(Component& component);
    void Remove(Component& component);

    // Components that come, go or are destroyed meanwhile do no harm; new ones wait for the next time.
    void RunFixedStep() { Run(Hook::FixedStep, &Component::OnFixedStep, "OnFixedStep"); }
    void RunFrame() { Run(Hook::Frame, &Component::OnFrame, "OnFrame"); }
    void RunLateFrame() { Run(Hook::LateFrame, &Component::OnLateFrame, "OnLateFrame"); }

  private:
    using Hook = Component::Hook;
    using List = std::vector<Component*>;  // null where one has left since the last run

    void Run(Hook hook, void (Component::*call)(), const char* name);
    void RunFirstFrames();
    void Leave(Component& component, Hook hook);
    void CloseGaps(Hook hook);
    List& ListOf(Hook hook) { return lists_[static_cast<size_t>(hook)]; }

    std::array<List, 4> lists_;
};

}  // namespace Vellmoor::engine
