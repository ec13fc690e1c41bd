// The battle that is being fought.
#pragma once

namespace Vellmoor {

class BattleField {
  public:
    static BattleField* Instance();  // null while there is none
    void ForceBattleOver(bool success);
};

}  // namespace Vellmoor
