// Prepares one part of the game while the screen is on its way there: what the part needs of data, scenes and
// windows. It may take many frames; the part is entered when the routine has ended, and never when it failed:
//     class LoadingTravelProcedure final : public LoadingProcedure {
//         engine::Routine Load() override {
//             ShowProgress(0.5f, "正在备马...");
//             co_await LoadRoad();
//         }
//     };
#pragma once

#include "app/core/status/zr_procedure_base.h"
#include "app/loading/game_loading_state.h"

namespace Vellmoor {

class LoadingProcedure : public ZRProcedureBase {
  public:
    const engine::RoutineHandle& Loading() const { return loading_; }

  protected:
    virtual engine::Routine Load() = 0;

    GameLoadingState& State() const { return *GetOwneState<GameLoadingState>(); }
    void OpenLoadingPanel() { State().OpenLoadingPanel(); }
    void ShowProgress(float p, const std::string& txt) { State().RefreshLoadingProgress(p, txt); }

  private:
    void OnEnter() final { loading_ = Start(Load()); }

    engine::RoutineHandle loading_;
};

}  // namespace Vellmoor
