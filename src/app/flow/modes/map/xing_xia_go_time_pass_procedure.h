// Ten days on the adventure map. Each begins with what can't wait: raids, sudden events, and whoever has
// planned to meet the leader today. Then everybody lives it, and the map's clock runs on to the next one,
// while the player touches whatever he likes. At last the leader goes home, or straight on where the scenario
// has no days at home.
#pragma once

#include "adventure/map/map_requests.h"
#include "app/core/status/zr_procedure_base.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class XingXiaGoTimePassProcedure final : public ZRProcedureBase {
  public:
    void OnEnter() override;
    void OnExit() override { StopAll(); }
    void OnDestroy() override { StopAll(); }

  private:
    void StopAll();
    engine::Routine PassXun();
    engine::Routine LetTimePass();

    void OnTouch(const XXMapTouch& touch);
    engine::Routine AnswerTouch(XXMapTouch touch);

    std::shared_ptr<char> life_;
    engine::RoutineHandle days_, touch_;
};

}  // namespace Vellmoor
