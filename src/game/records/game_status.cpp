/*
 * Three statuses count as saved, and the same three are named for the player; a status added to
 * one function needs its case in the other.
 */
#include "game/records/game_status.h"

namespace Vellmoor {

bool IsSavedIn(GameStatus status) {
    return status == GameStatus::GuanLi || status == GameStatus::XingXia ||
           status == GameStatus::IndependentScene;
}

std::string TextOfSavedStatus(GameStatus status, const std::string& independentScene) {
    if (status == GameStatus::GuanLi) return "管理";
    if (status == GameStatus::XingXia) return "行侠";
    return status == GameStatus::IndependentScene ? independentScene : "";
}

}  // namespace Vellmoor
