// The way from one part of the game to another. It clears the screen, lets the loading procedure of the next
// part prepare it, saves where that is due, and enters it:
//     GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
// A newer request ends the one under way. Where something fails, the player is told and comes back to the
// main menu; a part that is only half there is never entered.
#pragma once

#include "app/core/status/zr_base_application_status.h"
#include "base/enum_names.h"
#include "engine/loop/completion.h"
#include "game/records/game_status.h"

namespace Vellmoor {

class UIGameStateLoadingPanel;

NAMED_ENUM(GameScene, GameScene, GameRunScene, XingXiaScene);

class GameLoadingState final : public ZRBaseApplicationStatus {
  public:
    // `save` allows the automatic save on the way. Raises an error for a part that nothing leads to.
    static void LoadGameStatus(GameStatus toStatu, bool save);
    static engine::Completion LoadGameScene(GameScene scene);

    // The part that is being left, or was left last, and the one that follows it.
    static GameStatus s_preState();
    static GameStatus s_targetState();

    // For loading procedures; without the panel there is no progress to be seen.
    void OpenLoadingPanel();
    void RefreshLoadingProgress(float p, const std::string& txt);

  private:
    void OnEnterStatus() override;
    void OnExitStatus() override;

    engine::Routine LoadingState(GameStatus target);
    engine::Routine ClearScreen();
    engine::Routine Prepare(GameStatus target);
    bool LoadingAnimationFinish() const;
    void MatchEnterState();
    void TurnBack(const std::exception& error);

    engine::RoutineHandle change_;
    engine::Handle<UIGameStateLoadingPanel> _uiloadingPanel;
};

}  // namespace Vellmoor
