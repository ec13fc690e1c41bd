// The way into the management of the sect: a new game's first day, or the settlement of the time that the
// player was out, and then the sect's hall.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

class LoadingGuanLiProcedure final : public LoadingProcedure {
  public:
    // The hall, and the largest of those that open from there: later, their first time could be felt.
    static std::vector<std::string> WindowsMadeAhead();

  private:
    engine::Routine Load() override;
};

}  // namespace Vellmoor
