// The places of the adventure map: which kinds there are, which of them the sect's fame has opened, and how
// one gets from each to the others.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "adventure/tables/map_squares.h"
#include "adventure/tables/xx_map_config.h"
#include "adventure/tables/xx_map_location_table.h"

namespace Vellmoor {

// Of the scenario. One without places where its file can't be read, which is in the log.
const XXMapConfig& XXMapCfg();

// Where it stands; null for a place that isn't on the map.
const XXMapLocationTag* TagOf(std::string_view location);
engine::Vector2 SquareOf(const XXMapLocationTag& tag);
MapViewScale ViewOfTheMap();  // at the sect's fame
// Whether the player sees it and can touch what happens there.
bool IsOpened(std::string_view location);

std::vector<Row<XXMapLocationTable>> LocationsOfType(std::string_view type);
// One that is opened; empty where there is none.
std::string GetRandomLocationMatchType(std::string_view type);
// One to which a road leads from there.
std::string GetEnableEndLocationForType(std::string_view startTag, std::string_view type);
const XXMapNavData* NearestWay(std::string_view from, std::string_view to);  // null where none leads there

// Days on the road from the sect; 0 where it lies itself.
int DaysFromHome(std::string_view location);
// In squares; the sect lies at home.
float GetLocationCoordinateFarawayHallvar(std::string_view location);
// What it costs to send somebody so far.
int GetInteractionDistanceSpend(float distance);

}  // namespace Vellmoor
