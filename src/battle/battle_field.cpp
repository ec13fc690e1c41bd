/*
 * Hands each call on to NotBuilt by its name, and Instance always answers null.
 */
#include "battle/battle_field.h"

#include "base/not_built.h"

namespace Vellmoor {

BattleField* BattleField::Instance() {
    NotBuilt("BattleField.Instance");
    return nullptr;
}

void BattleField::ForceBattleOver(bool success) {
    NotBuilt("BattleField.ForceBattleOver", {success});
}

}  // namespace Vellmoor
