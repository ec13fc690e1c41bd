// What an interaction of the adventure map is, when it begins, and whom it is about. What becomes of it:
// xingxia_go_system.h.
#pragma once

#include <vector>

#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/tables/xx_map_interaction_table.h"

namespace Vellmoor {

class RoleSP;

// Empty, with an error in the log, for one whose row is gone. Then it is an event of no place.
Row<XXMapInteractionTable> TableOf(const XXMapInteractionSP& interaction);
XXMapInteractionType TypeOf(const XXMapInteractionSP& interaction);
XXMapInteractionMode ModeOf(const XXMapInteractionSP& interaction);
int LevelOf(const XXMapInteractionSP& interaction);

// Those whom it is about; who is gone is left out.
std::vector<Shared<RoleSP>> InteractionTeam(const XXMapInteractionSP& interaction);
Shared<RoleSP> InteractionMainRole(const XXMapInteractionSP& interaction);

// The story that it tells; empty where it does anything else.
std::string StoryOf(const XXMapInteractionTable& row);

void SetHappenTimes(XXMapInteractionSP& interaction, int year, int month, int day);
void SetHappenTimesAfterDay(XXMapInteractionSP& interaction, int days);            // from today
bool IsMatchTimes(XXMapInteractionSP& interaction, int year, int month, int day);  // day -1: in that month
bool HappensToday(XXMapInteractionSP& interaction);

}  // namespace Vellmoor
