// How a saved game is taken up again, and how the running one is saved at once.
#pragma once

#include <functional>

namespace Vellmoor {

constexpr int scenarioIsGone = 2;
// Nothing changes when it can't be loaded. Calls back with 0 when it is done, and with the number above when
// its scenario is no longer part of the game.
void LoadGameSave(int id, std::function<void(int result)> callback = {});
// How often a game may be loaded by then.
constexpr int GetLoadGameLimitCout(int cout) {
    return cout * 3 + 10;
}
// Into the automatic slot; calls back whatever becomes of it.
void ForceSaveGame(std::function<void()> callback = {});
// When the program ends, or might: what he did at home or on the road since the last save stays done. In the
// middle of a scene or of a day nothing is saved: it begins anew.
void SaveAtRest();

}  // namespace Vellmoor
