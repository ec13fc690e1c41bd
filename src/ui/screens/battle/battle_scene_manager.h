// Leads into a battle and out of it: doors close over whatever was on the screen, and open on the field; they
// close again when the player has read what came of it.
#pragma once

#include "battle/field/watch_battle.h"
#include "engine/loop/routine.h"
#include "engine/scene/object.h"

namespace Vellmoor {

class BattleScene;
class UIBattleLoadingPanel;

class BattleSceneManager {
  public:
    static BattleSceneManager& Instance();

    // What a fight asks for. A field that can't be shown is fought unseen, and the card tells how it went.
    engine::Routine Watch(WatchBattle asked);
    engine::Routine ShowReport(BattleReport report);
    bool EndsTheGame(const BattleReport& report) const;
    engine::Routine Leave();

    // Whoever only wants to know how it ends, watches none.
    bool showsBattles = true;

  private:
    engine::Routine ShowFight(UIBattleLoadingPanel& doors, WatchBattle asked);
    bool LoadScene(const WatchBattle& asked);
    void Clear();

    engine::Handle<BattleScene> scene_;
    Row<BattleFieldConfigTable> row_;
    std::string preBGM_;
};

// Once, at start-up.
void AddBattleWindows();

}  // namespace Vellmoor
