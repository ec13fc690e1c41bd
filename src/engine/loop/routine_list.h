// Keeps the routines of one owner, and ends them with it.
#pragma once

#include <memory>
#include <vector>

namespace Vellmoor::engine {

class RoutineState;

class RoutineList {
  public:
    RoutineList() = default;
    RoutineList(const RoutineList&) = delete;
    ~RoutineList() { StopAll(); }

    void Add(std::shared_ptr<RoutineState> routine);
    void Remove(RoutineState& routine);
    void StopAll();
    void StopThoseThatEndWhenHidden();

  private:
    std::vector<std::shared_ptr<RoutineState>> routines_;
};

}  // namespace Vellmoor::engine
