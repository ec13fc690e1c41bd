// The way onto the adventure map: the map itself, and what waits on it in the period that begins.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

class LoadingXingXiaGoProcedure final : public LoadingProcedure {
  public:
    // Set by whoever lets a new period begin on the map, without a return to the sect.
    static bool& s_ContinueXingXiaTag();

  private:
    engine::Routine Load() override;

    void PrepareMap();
    void ConfigXXMapInteraction();
};

}  // namespace Vellmoor
