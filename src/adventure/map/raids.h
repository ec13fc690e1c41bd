// Raids of other factions on what the sect holds of their land. They are planned as the leader sets out, and
// each comes on its day:
//     for (auto raid = RaidOf(GameDay()); raid; raid = RaidOf(GameDay())) EndRaid(*raid, co_await
//     Fought(*raid));
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class StrategyTreeSP;

// Each faction that the sect fights, and hasn't beaten yet, may plan one between those days.
void GenerateFactionXiJi(int startDay, int endDay);

struct Raid {
    Shared<StrategyTreeSP> tree;
    std::vector<Shared<RoleSP>> raiders, defenders;  // who works at that place; perhaps nobody
    std::string battleConfig, desc;
    int supportCost;  // of everybody who is sent there to help
};

// The first that is still to come on that day. One that has lost its aim is called off.
std::optional<Raid> RaidOf(int day);
// The sect loses its last step when it has lost, or given up.
void EndRaid(const Raid& raid, bool isWon);
void ClearXiJiDatas();  // who hasn't come by now stays at home

}  // namespace Vellmoor
