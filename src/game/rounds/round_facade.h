// A round of the game from its first day to its end: how the world of a new one comes into being, how a saved
// one is taken up again, and what happens when the player has lost.
#pragma once

#include <functional>
#include <string>

namespace Vellmoor {

class RoundFacade {
  public:
    using Callback = std::function<void(int result)>;  // 0 when it is done

    // The first day of a new game, by the current scenario and the player's choices. The run must be empty.
    void ConfigNewGameData();
    // Takes up the game of a save slot. Nothing changes when it can't be loaded.
    void LoadGameSave(int id, Callback callback = {});
    // How often a game may be loaded by then.
    static int GetLoadGameLimitCout(int cout) { return cout * 3 + 10; }
    // Into the automatic slot; calls back whatever becomes of it.
    void ForceSaveGame(std::function<void()> callback = {});

    // The end. It is marked first; the panel shows it when the moment has come, and the player goes on from
    // there.
    bool isGameOver() const { return isGameOver_; }
    const std::string& GameOverDesc() const { return gameOverDesc_; }
    const std::string& GameOverPic() const { return gameOverPic_; }  // see GetStoryCarPicture()
    void SetGameOverTag(bool value, const std::string& desc, const std::string& pic);
    void ReadyGameOver();
    // `clear` also empties all save slots.
    void RunGameOverLogic(bool clear);

    // Forgets the run in memory. The slots stay until ClearGameSaves(), when a new game really begins.
    void ClearGameRound();
    void ClearGameSaves(Callback callback = {});
    void GameOverReLoad();

    void GameOverExitGame();
    // For what can't be gone on with: a message, and its only button quits.
    void ForceExitGame(const std::string& msg);
    void ServerBroadcastListen(const std::string& msg, int type);

    // What the sect and its people are worth, in liang.
    int ComputeGameAsset();

  private:
    bool isGameOver_ = false;
    std::string gameOverDesc_, gameOverPic_;
};

}  // namespace Vellmoor
