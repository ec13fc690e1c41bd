// Ten days of an adventure of stories. Each tells those that wait on it; then everybody lives it, and its
// clock runs until the next one. Meanwhile the player may take up what he has laid aside.
#pragma once

#include "app/core/status/zr_procedure_base.h"
#include "base/shared.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class XXStoryEventSP;

class XingXiaTimePassProcedure final : public ZRProcedureBase {
  public:
    void OnEnter() override;
    void OnExit() override { Stop(); }
    void OnDestroy() override { Stop(); }

  private:
    void Stop();
    engine::Routine PassXun();
    engine::Routine RunDay();
    engine::Routine Tell(Shared<XXStoryEventSP> head);
    engine::Routine LetTimePass();

    std::shared_ptr<char> life_;
    engine::RoutineHandle days_;
    std::string wanted_;  // that was laid aside, and is told as soon as the day is done
    bool isTimeGoing_ = true;
};

}  // namespace Vellmoor
