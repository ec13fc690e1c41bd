// The sect's states: blessings, crises and moods that come and go.
//     GainHallvarState("同仇敌忾");
// A state of a series gives way to a stronger one; others may stack.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class GameScriptTriggerMachine;
class HallvarStateSP;
class HallvarStateTable;
enum class DurationMode : int32_t;

struct HallvarStateSeries {
    std::string name = "None";  // of a state that stands alone
    std::string zhengfu;        // its colour: "+" for good, "-" for bad
    int strength = 0;
};
HallvarStateSeries SeriesOf(const HallvarStateTable& row);
std::string DisplyDesc(const HallvarStateSP& state);

void GainHallvarState(std::string_view key);
void RemoveHallvarState(std::string_view key);
void RemoveHallvarState(const Shared<HallvarStateSP>& state);
// A series up or down by so many grades. The keys of its states are skillKey and their grade: "民心1".
void UpgreatHallvarState(std::string_view skillKey, std::string_view series, int lv, int maxLv);
void DemoteHallvarState(std::string_view skillKey, std::string_view series, int lv);

// The first one; empty when there is none.
Shared<HallvarStateSP> GetHallvarState(std::string_view key);
Shared<HallvarStateSP> GetHallvarStateMatchSeries(std::string_view series);
bool HasHallvarState(std::string_view key);
const std::vector<Shared<HallvarStateSP>>& GetAllHallvarState();

// Counts down the states that last for days, or for xun.
void RunHallvarStateLogic(DurationMode mode, int pass);
// What they do at every settlement.
void RunHallvarStateXunFeedback();
// The money that these take each time.
int32_t MoneyForHallvarStates();
// Those that come and go by themselves.
void CheackHallvarStateAutoHappen();

// The effects of all states, as often as they were gained.
GameScriptTriggerMachine GetAllHallvarStateTriggerMachine();
// Those of each state once, as heroes feel them; see AllTriggers().
std::vector<Shared<GameScriptTriggerMachine>> ExportTriggerMachines();

// What a tag in a state's description stands for: "{hallvarXiaYi}" is the sect's chivalry. Others stay.
std::string DoTranslateHallvarStateDesc(std::string_view tag);

}  // namespace Vellmoor
