// The two sides of a fight. Each consists of teams, whose numbers say where they belong: 101, 102 ... are
// ours, 201 ... come to help us, 301 ... and 401 ... are the enemy's.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(BattleSide, Ours, Enemies);

constexpr int OUR_TEAM_ID = 100, OUR_TEAM_ID_EX = 200, ENRMY_TEAM_ID = 300, ENRMY_TEAM_ID_EX = 400;

constexpr BattleSide SideOfTeam(int teamID) {
    return teamID < ENRMY_TEAM_ID ? BattleSide::Ours : BattleSide::Enemies;
}
constexpr BattleSide OtherSide(BattleSide side) {
    return side == BattleSide::Ours ? BattleSide::Enemies : BattleSide::Ours;
}

}  // namespace Vellmoor
